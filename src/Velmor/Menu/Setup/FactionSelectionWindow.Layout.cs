public sealed partial class FactionSelectionWindow
{
    SceneObject scene = null!, factionDetails = null!, randomOptionCover = null!;
    Painting background = null!;
    UiGroup fading = null!;
    Image factionLogo = null!;
    Label factionName = null!, factionCharacterName = null!, factionDescription = null!, powerBonus = null!, ammoBonus = null!;
    ScrollView scrolledDescription = null!;
    Button? readMore;
    AbilityText factionAbility = null!;
    AbilityText[] mechAbilities = [];

    public static FactionSelectionWindow Make(SceneObject parent, ISeats panel)
    {
        Page page = Skin.Page(parent, "FactionSelection", "");
        var window = page.Object.Add<FactionSelectionWindow>();
        window.AddScene(page);
        SceneObject details = window.factionDetails = Skin.Group(page.Sheet, "Details");
        window.fading = details.Add<UiGroup>();
        const float left = 16;
        window.factionLogo = Skin.Picture(details, "Emblem").At(left, 50, 54, 54);
        window.factionName = Skin.Title(details, "Name").At(left + 66, 48, 480, 32);
        (window.factionName.Size, window.factionName.Align, window.factionName.Wrap) = (24, Alignment.MiddleLeft, false);
        window.factionCharacterName = Skin.Text(details, "Character", size: 12.5f).At(left + 66, 78, 400, 20);
        window.factionCharacterName.Color = Palette.Brass;
        window.AddStory(details, left);
        window.randomOptionCover = RandomView.Make(page.Sheet, "MainMenu/SelectRandomFaction");
        (SceneObject startsWith, window.powerBonus, window.ammoBonus) = StartsWith(page.Sheet, "Power", "CombatCard");
        startsWith.Transform.SetParent(details.Transform);
        window.AddFrame(page, panel, static (picture, _, faction) => picture.Sprite = HotseatPanelController.GetFactionSprite(faction));
        return window;
    }

    /// <summary>The faction's painting, sharp, and dark where the texts stand.</summary>
    void AddScene(Page page)
    {
        scene = Skin.Group(page.Object, "Scene");
        background = Skin.Painting(scene, "Picture", framed: false, shade: PaintingShade.LeftHalf);
        Image foot = Skin.Picture(scene, "Foot", "BottomShade");
        (foot.KeepAspect, foot.TakesPointerHits, foot.Rect.AnchorMax) = (false, false, new(1, 0.3f));
        scene.Transform.SiblingIndex = page.Sheet.Transform.SiblingIndex;
    }

    /// <summary>In English it fits; longer languages scroll.</summary>
    void AddStory(SceneObject details, float left)
    {
        scrolledDescription = Skin.List(details, "Story").Growing(left, 112, 454, 362);
        scrolledDescription.VerticalBar!.Object.SetActive(false);
        SceneObject column = scrolledDescription.Content;
        column.Get<VerticalLayoutGroup>()!.Spacing = 8;
        factionDescription = Skin.Text(column, "Description", size: 12.5f);
        factionDescription.Font = "Text";
        if (PlatformManager.IsMobile)
        {
            readMore = Skin.Button(Skin.Row(column, "More"), "ReadMore", "MainMenu/ReadMore", ButtonKind.Small);
            readMore.Click.Bind(DescriptionShrinkExpand);
        }
        factionAbility = AbilityText.Make(column, "Ability", 42, 15, 12);
        Label heading = Skin.Title(column, "Mechs", "MainMenu/MechsBring");
        (heading.Size, heading.Align) = (14, Alignment.MiddleLeft);
        mechAbilities = [.. Enumerable.Range(1, 4).Select(i => AbilityText.Make(column, $"MechAbility{i}", 32, 13, 11.5f))];
    }

    /// <summary>A sign with a name and what it means, as high as its text.</summary>
    sealed class AbilityText : Component
    {
        Image sign = null!;
        Label title = null!, text = null!;

        public static AbilityText Make(SceneObject column, string name, float signSize, float titleSize, float textSize)
        {
            const float room = 42;
            SceneObject row = Skin.Row(column, name, 12, Alignment.UpperLeft);
            var ability = row.Add<AbilityText>();
            SceneObject place = Skin.Group(row, "Place");
            place.KeepWidth(room, signSize);
            ability.sign = Skin.Picture(place, "Sign").Place(new(0, 0.5f), new(signSize), new(signSize / 2, 0));
            SceneObject words = Skin.Column(row, "Words", 0);
            words.KeepWidth(0, takesRest: true);
            ability.title = Skin.Text(words, "Title", size: titleSize);
            (ability.title.Font, ability.title.Color) = ("BodyBold", Palette.Brass);
            ability.text = Skin.Text(words, "Text", size: textSize);
            return ability;
        }

        public void Show(Sprite? picture, string name, string meaning) => (sign.Sprite, title.Text, text.Text) = (picture, name, meaning);
    }
}
