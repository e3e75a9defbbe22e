public sealed partial class FactionSelectionWindow
{
    SceneObject scene = null!, factionDetails = null!, randomOptionCover = null!;
    Painting background = null!;
    /// <summary>
    /// It covers only the details, so the painting behind them does not fade.
    /// </summary>
    UiGroup fading = null!;
    Image factionLogo = null!;
    Label factionName = null!, factionCharacterName = null!, factionDescription = null!, powerBonus = null!, ammoBonus = null!;
    ScrollView scrolledDescription = null!;
    /// <summary>
    /// Stays null except on mobile, and ShowDescription takes that as a sign that there is no
    /// button to update.
    /// </summary>
    Button? readMore;
    FactionAbilities abilities = null!;

    /// <summary>
    /// Builds the page once and fills the fields that ShowValue and ShowFaction write to later.
    /// Whatever belongs to a known faction goes under the details or the scene, because ShowValue
    /// switches those two off as a whole for the random choice.
    /// </summary>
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
        // This one hangs on the sheet and not on the details, since it is shown just when the
        // details are hidden.
        window.randomOptionCover = RandomView.Make(page.Sheet, "MainMenu/SelectRandomFaction");
        (SceneObject startsWith, window.powerBonus, window.ammoBonus) = StartsWith(page.Sheet, "Power", "CombatCard");
        // The bonuses are made on the sheet and then moved under the details, so that they vanish
        // with them for the random choice and fade in with them.
        startsWith.Transform.SetParent(details.Transform);
        window.AddFrame(page, panel, static (picture, _, faction) => picture.Sprite = HotseatPanelController.GetFactionSprite(faction));
        return window;
    }

    /// <summary>The faction's painting, sharp, and dark where the texts stand.</summary>
    void AddScene(Page page)
    {
        scene = Skin.Group(page.Object, "Scene");
        background = Skin.Painting(scene, "Picture", framed: false, shade: PaintingShade.LeftHalf);
        // The shade is stretched rather than kept in proportion, its upper edge lies at 0.3 of the
        // scene's height, and it lets the pointer through to what lies behind.
        Image foot = Skin.Picture(scene, "Foot", "BottomShade");
        (foot.KeepAspect, foot.TakesPointerHits, foot.Rect.AnchorMax) = (false, false, new(1, 0.3f));
        // The scene was added after the sheet and would cover it. Taking the sheet's index puts it
        // in front of the sheet in the order of children, so the texts are drawn over the
        // painting.
        scene.Transform.SiblingIndex = page.Sheet.Transform.SiblingIndex;
    }

    /// <summary>In English it fits; longer languages scroll.</summary>
    void AddStory(SceneObject details, float left)
    {
        scrolledDescription = Skin.List(details, "Story").Growing(left, 112, 454, 362);
        scrolledDescription.VerticalBar!.Object.SetActive(false);
        // The column stacks its children in the order they are added: description, button on
        // mobile, abilities.
        SceneObject column = scrolledDescription.Content;
        column.Get<VerticalLayoutGroup>()!.Spacing = 8;
        factionDescription = Skin.Text(column, "Description", size: 12.5f);
        factionDescription.Font = "Text";
        if (PlatformManager.IsMobile)
        {
            // The button gets a row of its own, because ShowDescription hides the button's parent
            // when the text is short. Placed straight in the column, it would take the whole
            // column with it.
            readMore = Skin.Button(Skin.Row(column, "More"), "ReadMore", "MainMenu/ReadMore", ButtonKind.Small);
            readMore.Click.Bind(DescriptionShrinkExpand);
        }
        abilities = FactionAbilities.Make(column);
    }
}
