/*
 * Builds the two pages of the faction mat that stand behind tabs, the mechs with the faction's
 * ability above them and the recruits' one-time bonuses. OnCreated calls Fill when there is an
 * info panel, and the fields set here are what UpdateMat and UpdateMechTexts work on afterwards.
 * Only ShowFaction depends on the faction, so it runs again with each text update while the pages
 * stay as built. Without Fill the arrays stay empty, and the loops over them do nothing.
 */
namespace Velmor.UI;

public sealed partial class MatFactionPresenter
{
    /// <summary>
    /// UpdateMat casts the index to GainType when it asks which bonus is used, so this order must
    /// follow the first four values there.
    /// </summary>
    static readonly string[] bonusSigns = ["Coin", "Popularity", "Power", "CombatCard"];

    Image painting = null!, emblem = null!;
    Label abilityName = null!, ability = null!;
    Image[] ticks = [];

    void Fill(TabPanelWindow tabs) => new Template<SceneObject>(page =>
    {
        FillMechs(page);
        FillRecruits(tabs.PageOf(PlayerTab.Recruits));
        return page;
    }).Make(tabs.PageOf(PlayerTab.Mechs));

    void FillMechs(SceneObject page)
    {
        page.Find("Heading")?.SetActive(false);   // the faction's ability stands there
        SceneObject head = Skin.Group(page, "Faction").Sized(-1, 41);
        head.Add<ClipRect>();
        painting = Skin.Picture(head, "Painting").Place(new(0.5f), new(TabPanelWindow.Width, 160), new(0, -8));
        Image veil = Skin.Picture(head, "Veil", "SideShade");
        veil.KeepAspect = false;
        emblem = Skin.Picture(head, "Emblem").Place(new(0, 0.5f), new(32), new(21, 0));
        abilityName = Skin.Title(head, "Ability").Fill(left: 46);
        (abilityName.Align, abilityName.Size) = (Alignment.MiddleLeft, 16);
        riverwalkButton = Skin.IconButton(head, "Rivers", "River").Explained("Rivers").Place(new(1, 0.5f), new(27), new(-17, 0));
        riverwalkButton.Click.Bind(GameController.Instance.ShowRiverwalkPreview);
        ability = Skin.Text(page, "Description", size: 11);
        rows = [.. Enumerable.Range(0, Abilities).Select(i => MechRow.Make(page, i))];
        mechButton = [.. rows.Select(row => row.Plate)];
    }

    void ShowFaction(Faction faction)
    {
        // No rows means that Fill never ran, and then painting, emblem and the labels are still
        // null.
        if (rows.Length == 0) return;
        painting.Sprite = Bundle.Load(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS)?.Sprite($"Background_Mat_Faction_{faction}");
        emblem.Sprite = GameController.factionInfo[faction].logo;
        (abilityName.Text, ability.Text) = (FactionTexts.AbilityName(faction), FactionTexts.Ability(faction));
    }

    void FillRecruits(SceneObject page)
    {
        Label line = Skin.Text(page, "Line", "MatHelp/OneTimeBonuses", 11);
        line.Color = Palette.Faded;
        // Two bonuses to a row: i = 0 puts 0 and 1 in Row0, i = 2 puts 2 and 3 in Row1. The number
        // of signs must stay even, as i + 1 is read without a check.
        for (int i = 0; i < bonusSigns.Length; i += 2)
        {
            SceneObject row = Skin.Row(page, $"Row{i / 2}", 6);
            row.Get<HorizontalLayoutGroup>()!.ExpandWidth = true;
            AddBonus(row, i);
            AddBonus(row, i + 1);
        }
        oneTimeBonusAccept = Skin.Button(page, "Accept", "Placing/TakeIt", ButtonKind.Main);
        oneTimeBonusAccept.Object.SetActive(false);
    }

    void AddBonus(SceneObject row, int id)
    {
        const int Amount = 2;
        Plate plate = Skin.Plate(row, $"Bonus{id}", "", 126, 56);
        plate.Tints = ControlTints.None;
        SceneObject content = Skin.Row(plate.Object, "Content", 4, Alignment.MiddleCenter).Fill(4, 3, 4, 1);
        Label amount = Skin.Text(content, "Amount", size: 22);
        (amount.Text, amount.Font) = ($"{Amount}", "BodyBold");
        Image icon = Skin.Picture(content, "Sign", bonusSigns[id]).Sized(30, 30);
        Image tick = Skin.Picture(plate.Object, "Tick", "Check").Place(new(1, 1), new(14), new(-14, -14));
        icon.TakesPointerHits = tick.TakesPointerHits = false;
        // The four arrays grow together, so a bonus has the same index in each, and ShowBonus
        // relies on that. It equals id only while the calls come in rising order from 0.
        recruitButton = [.. recruitButton, plate];
        oneTimeBonusIcon = [.. oneTimeBonusIcon, icon];
        oneTimeBonus2 = [.. oneTimeBonus2, amount];
        ticks = [.. ticks, tick];
    }
}
