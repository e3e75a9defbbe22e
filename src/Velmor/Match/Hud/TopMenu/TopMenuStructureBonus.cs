/*
 * Shows the match's structure bonus on a card at the top and the structures in a row below it.
 * Make builds the fixed parts, including a plate for each BuildingType. Refresh then fills the
 * card from the match and marks what the shown player has built. Either step is left out when its
 * bonus or player is missing, and that part of the page stays as it was.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>What structures are worth at the end of this match, what each of them does, and which the own player has built.</summary>
public sealed class TopMenuStructureBonus : TopMenuPage
{
    const float INACTIVE_OPACITY = 0.3f, CardHeight = 78, Gap = 8;

    /// <summary>
    /// The parts of a plate that change when its structure is built.
    /// </summary>
    sealed record Structure(Plate Plate, UiGroup Content, SceneObject Tick);

    Label structureBonusTitle = null!, structureBonusDescription = null!;
    Image structureBonusIcon = null!;
    SceneObject structureBonusValues = null!;
    Structure[] structures = [];

    protected override Screens Screen => Screens.tab_structure_bonus;

    public static TopMenuStructureBonus Make(SceneObject page)
    {
        var bonus = page.Add<TopMenuStructureBonus>();
        // Anchored to the top edge and 78 high. The structures begin 90 below that edge, which
        // leaves a gap of 12.
        SceneObject card = Skin.Parchment(page, "Card");
        (card.Rect.AnchorMin, card.Rect.OffsetMin) = (new(0, 1), new(0, -CardHeight));
        bonus.structureBonusIcon = Skin.Picture(card, "Picture").Place(new(0, 0.5f), new(58), new(41, 0));
        // Begins right of the picture, which is 58 wide around 41 and so ends at 70.
        SceneObject row = Skin.Row(card, "Row", 6).Fill(82, 0, 12, 0);
        SceneObject texts = Skin.Column(row, "Texts", 1);
        texts.KeepWidth(150, takesRest: true);
        bonus.structureBonusTitle = Skin.Title(texts, "Title");
        (bonus.structureBonusTitle.Align, bonus.structureBonusTitle.Size, bonus.structureBonusTitle.Color) = (Alignment.MiddleLeft, 18, Palette.Ink);
        bonus.structureBonusDescription = Skin.InkText(texts, "Description", 12.5f);
        bonus.structureBonusValues = Skin.Row(row, "Values", 6);

        SceneObject four = Skin.Row(page, "Structures", Gap).Fill(0, 0, 0, CardHeight + Gap + 4);
        (four.Get<HorizontalLayoutGroup>()!.ExpandWidth, four.Get<HorizontalLayoutGroup>()!.ExpandHeight) = (true, true);
        // Plates stand in the order of the enum, and UpdateUnlockedBuildings turns the index back
        // into a BuildingType. That holds as long as its values count up from 0 without gaps.
        bonus.structures = [.. Enum.GetValues<BuildingType>().Select(type => MakeStructure(four, type))];
        return bonus;
    }

    static Structure MakeStructure(SceneObject row, BuildingType type)
    {
        Plate plate = Skin.Plate(row, $"{type}");
        LayoutElement size = plate.Object.Get<LayoutElement>()!;
        size.PreferredWidth = 100;
        // A negative value means that no height is preferred here; the flexible sizes let the
        // plates share the row.
        size.PreferredHeight = -1;
        size.FlexibleWidth = 1;
        size.FlexibleHeight = 1;
        SceneObject content = Skin.Group(plate.Object, "Content");
        // The sign lies inside its medal, so the parent is placed and both move together.
        Skin.MedalSign(content, "Medal", 84, $"{type}").Object.Parent!.Place(new(0.5f, 1), new(84), new(0, -52));
        Label name = Skin.Title(content, "Name", $"PlayerMat/{type}").Place(new(0.5f, 1), new(130, 26), new(0, -112));
        (name.Size, name.Wrap) = (19, false);
        Label description = Skin.Text(content, "Description", $"MatHelp/{type}").Fill(10, 8, 10, 128);
        (description.Align, description.AutoSize) = (Alignment.UpperCenter, (9, 13.5f));
        Image tick = Skin.Picture(plate.Object, "Tick", "Check").Place(new(1), new(18), new(-17, -17));
        // The tick hangs on the plate and not on the content, so the content's opacity does not
        // touch it.
        return new(plate, content.Add<UiGroup>(), tick.Object);
    }

    public override void Refresh()
    {
        if (Match.StructureBonus is { } card) ShowCard(card);
        if (PlayerShown is { } player) UpdateUnlockedBuildings(player);
    }

    void ShowCard(StructureBonusCard card)
    {
        structureBonusIcon.Sprite = BoardPictures.Get($"StructureBonus{card.CardId}");
        structureBonusTitle.Text = GameController.GetStructureBonusName(card.CardId);
        structureBonusDescription.Text = GameController.GetStructureBonusDescription(card.CardId);
        // The children are copied first, so destroying them cannot disturb the loop.
        foreach (Transform old in structureBonusValues.Transform.Children.ToArray()) old.Object.Destroy();
        List<int> bonuses = card.structureBonus.bonusList;
        // Joins equal neighbours into one chip. The entry at index 0 is labelled 1, so a list of
        // 2, 2, 4 gives "1 – 2" with 2 coins and "3" with 4 coins. An empty list gives no chips.
        for (int first = 0, next; first < bonuses.Count; first = next)
        {
            // Stops at the first different value or at the end of the list; next is then both the
            // last label of this run and the index where the following one starts.
            for (next = first + 1; next < bonuses.Count && bonuses[next] == bonuses[first];) next++;
            SceneObject value = Skin.Stretched(structureBonusValues, $"Value{first + 1}", "ChipGain").Object;
            value.KeepWidth(60, 46);
            Label text = Skin.InkText(value, "Text", 13, align: Alignment.MiddleCenter);
            text.Font = "BodyBold";
            text.Text = (next == first + 1 ? $"{next}" : $"{first + 1} – {next}") + $"\n<sprite name=Coin> {bonuses[first]}";
        }
    }

    void UpdateUnlockedBuildings(Player player)
    {
        for (int i = 0; i < structures.Length; i++)
        {
            // A building that is null has not been built; its plate is off, its content faded and
            // its tick hidden.
            bool isBuilt = player.matPlayer.GetBuilding((BuildingType)i) != null;
            structures[i].Plate.State = isBuilt ? PlateState.Plain : PlateState.Off;
            structures[i].Content.Alpha = isBuilt ? 1 : INACTIVE_OPACITY;
            structures[i].Tick.SetActive(isBuilt);
        }
    }
}
