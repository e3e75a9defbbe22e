/*
 * Builds the showroom's turntable, its figures and the controls beside them. Make creates one unit
 * presenter for each faction, then the panel for unit and paint, then the strip of factions, and
 * ends by activating the first presenter. The toggles pass their choice on through
 * EnableChosenUnit, SetActiveUnitPresenter and the skin methods. ShowTexts reads the active
 * presenter and the unit type, so it has to run again when one of them changes.
 */
namespace Velmor.UI;

public sealed partial class ShowroomPlatformPresenter
{
    const float EmblemStep = 50;

    static readonly Color notChosen = new(0.85f, 0.85f, 0.85f);

    Choice paint = null!;
    Toggle allModelTypesToggle = null!;
    Image emblem = null!;
    Label factionName = null!, unitName = null!;

    /// <param name="sheet">of the page on which the controls stand</param>
    public static ShowroomPlatformPresenter Make(SceneObject stage, SceneObject sheet)
    {
        var platform = new SceneObject("Platform", stage).Add<ShowroomPlatformPresenter>();
        var disc = platform.Object.Add<MeshView>();
        (disc.Mesh, disc.Material) = (Turntable.Make(radius: 1.2f), Material.Piece);
        var figures = new SceneObject("Figures", platform.Object);
        figures.Transform.LocalPosition = new(0, Turntable.Height, 0);
        // Take drops whatever lies beyond the first seven enum values. The index in this array
        // serves as the faction's number too, since AddFactions passes it to GetFactionSprite.
        platform.unitPresenters = [.. Enum.GetValues<Faction>().Take(TakenValues.Random).Select(faction => ShowroomUnitPresenter.Make(figures, faction))];
        platform.activePresenter = platform.unitPresenters[0];
        platform.AddPanel(sheet);
        platform.AddFactions(sheet);
        // Comes last, when the figures, the panel's labels and the strip exist.
        platform.SetActiveUnitPresenter(0);
        return platform;
    }

    void AddPanel(SceneObject sheet)
    {
        SceneObject panel = Skin.Panel(sheet, "Choice").At(684, 54, 271, 303);
        emblem = Skin.Picture(panel, "Emblem").At(18, 16, 44, 44);
        factionName = Skin.Title(panel, "Faction").At(74, 14, 180, 30);
        (factionName.Color, factionName.Align) = (Palette.Light, Alignment.MiddleLeft);
        (factionName.Size, factionName.Wrap, factionName.AutoSize) = (24, false, (14, 24));
        unitName = Skin.Text(panel, "Unit", size: 13).At(74, 42, 180, 18);
        unitName.Color = Palette.Faded;
        var group = panel.Add<ToggleGroup>();
        for (int i = 0; i < ShowroomUnitPresenter.Types.Length; i++) AddUnit(panel, group, i);

        Label heading = Skin.Title(panel, "Paint", "Showroom/Paint").At(16, 164, 200, 22);
        (heading.Size, heading.Align) = (15, Alignment.MiddleLeft);
        paint = Skin.Choice(panel, "Skin", "Showroom/Plain", "Showroom/Painted").At(14, 190, 240, 34);
        paint.Changed.Bind(SetSkinOnUnits);
        allModelTypesToggle = Skin.Toggle(panel, "All", "Showroom/AllAlike").At(14, 232, 240, 28);
        allModelTypesToggle.Changed.Bind(SetSkinOnAllUnits);
        Label hint = Skin.Text(panel, "Hint", PlatformManager.IsMobile ? "Showroom/TurnByFinger" : "Showroom/TurnByMouse", 11).At(16, 266, 236, 20);
        (hint.Color, hint.Wrap, hint.AutoSize) = (Palette.Faded, false, (8, 11));
    }

    void AddUnit(SceneObject panel, ToggleGroup group, int type)
    {
        string name = $"{ShowroomUnitPresenter.Types[type]}";
        // Tiles of 76 stand 82 apart, at 14, 96 and 178, so three end at 254 of the panel's 271; a
        // fourth would not fit.
        SceneObject tile = Skin.DarkPlate(panel, name).At(14 + type * 82, 78, 76, 76);
        // The plate itself has to take the presses, as the sign on it lets them through.
        tile.Get<Image>()!.TakesPointerHits = true;
        var toggle = tile.Add<Toggle>();
        toggle.Mark = Skin.LitPlate(tile, "Mark");
        toggle.Group = group;
        Skin.Picture(tile, "Sign", name).At(20, 10, 36, 36).TakesPointerHits = false;
        Label label = Skin.Text(tile, "Name", "Showroom/" + name, 11.5f).At(2, 50, 72, 18);
        (label.Align, label.Wrap, label.AutoSize) = (Alignment.MiddleCenter, false, (8, 11.5f));
        // Set before the handler is bound, so the starting state does not call EnableChosenUnit.
        toggle.IsOn = type == unitType;
        toggle.Changed.Bind(on =>
        {
            if (on) EnableChosenUnit(type);
        });
    }

    void AddFactions(SceneObject sheet)
    {
        SceneObject strip = Skin.Group(sheet, "Factions").AtFoot(8, 480, EmblemStep * unitPresenters.Length, 52);
        var group = strip.Add<ToggleGroup>();
        for (int i = 0; i < unitPresenters.Length; i++)
        {
            // The loop variable is shared by all handlers and would equal the number of factions
            // when they run; the copy keeps each one's own index.
            int index = i;
            SceneObject place = Skin.Group(strip, $"{unitPresenters[i].Faction}").At(i * EmblemStep, 1, EmblemStep, EmblemStep);
            // An invisible image gives the whole 50 by 50 place a surface for presses, since the
            // emblem takes none.
            place.Add<Image>().Color = Color.Clear;
            var toggle = place.Add<Toggle>();
            toggle.Mark = Skin.LitPlate(place, "Mark");
            toggle.Group = group;
            Image logo = Skin.Picture(place, "Emblem").Place(new(0.5f), new(40));
            (logo.Sprite, logo.TakesPointerHits) = (HotseatPanelController.GetFactionSprite(i), false);
            toggle.IsOn = i == 0;
            // Called by hand because the handler below is not bound yet when IsOn is set.
            Light(logo, i == 0);
            toggle.Changed.Bind(on =>
            {
                // Runs for the toggle going off as well, which turns its emblem sepia; only the
                // one going on changes the presenter.
                Light(logo, on);
                if (on) SetActiveUnitPresenter(index);
            });
        }
    }

    static void Light(Image logo, bool on) => (logo.Look, logo.Color) = on ? (Look.Normal, Color.White) : (Look.Sepia, notChosen);

    void ShowTexts()
    {
        Faction faction = activePresenter.Faction;
        emblem.Sprite = HotseatPanelController.GetFactionSprite((int)faction);
        factionName.Term = $"FactionMat/{faction}";
        unitName.Term = $"Showroom/{ShowroomUnitPresenter.Types[unitType]}";
    }
}
