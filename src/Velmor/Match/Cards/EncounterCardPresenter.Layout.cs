/*
 * Builds the encounter card: a face with art, buttons and three options, a back that is clicked to
 * uncover it, and an area for maximizing. The template creates the presenter first, because
 * MakeFace and MakeBack fill its fields and bind clicks to its methods. ChooseOption and
 * OnCloseEncounterClicked later ask their questions through the one dialog made at the end, which
 * has a canvas of its own.
 */
namespace Velmor.UI;

public sealed partial class EncounterCardPresenter
{
    /// <summary>
    /// Gap is the distance between the left edges of neighbouring options, which puts them at 8,
    /// 176.5 and 345.
    /// </summary>
    const float Width = 516, Height = 320, ArtHeight = 150, Gap = 168.5f;
    /// <summary>In the corner the card lies beside the tabs and under the buttons.</summary>
    const float RoomForTabs = 44, RoomForButtons = 22;

    public static readonly Template<EncounterCardPresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Encounter").Add<EncounterCardPresenter>();
        SceneObject frame = Skin.Group(presenter.Object, "Frame").Fill(0, 0, RoomForTabs, RoomForButtons);
        presenter.rect = Skin.Group(frame, "Card").Rect;
        presenter.sheet = Skin.Group(presenter.rect.Object, "Sheet");
        presenter.MakeFace(presenter.sheet);
        presenter.MakeBack(presenter.sheet);
        presenter.maximizeArea = MakeMaximizeArea(presenter.rect.Object);
        presenter.maximizeArea.Click.Bind(presenter.MaximizeButton_OnClicked);
        presenter.endEncounterDialog = YesNoDialog.Make(Skin.Canvas("Question", CanvasOrder.Dialog, presenter.Object), "EndEncounter");
        return presenter;
    });

    void MakeFace(SceneObject sheet)
    {
        face = Skin.Parchment(sheet, "Face");
        art = Skin.Painting(face, "Art").At(8, 7, Width - 16, ArtHeight);
        factionLogo = Skin.MedalSign(face, "Logo", 42);
        // The medal around the logo is what has to be placed, so the position goes to the parent.
        factionLogo.Object.Parent!.At(14, 12, 42, 42);
        minimizeArea = Skin.IconButton(face, "Minimize", "Minus").At(Width - 74, 12, 28, 29);
        minimizeArea.Click.Bind(MinimizeButton_OnClicked);
        closeButton = Skin.IconButton(face, "Close", "Close").At(Width - 42, 12, 28, 29);
        closeButton.Click.Bind(OnCloseEncounterClicked);
        options = new EncounterOption[3];
        for (int i = 0; i < options.Length; i++)
        {
            // Each click needs its own copy: the lambdas would share i, which is 3 after the loop,
            // one past the last option.
            int number = i;
            options[i] = EncounterOption.Make(face, $"Option{i + 1}").At(8 + i * Gap, ArtHeight + 14, EncounterOption.Width, EncounterOption.Height);
            options[i].Button.Click.Bind(() => ChooseOption(number));
            options[i].Object.Add<PointerEventsController>().buttonHoover += EncounterOptionHoover;
        }
        // The glass is made after the options and takes no pointer hits, so that clicks still
        // reach them.
        glass = Skin.Group(face, "Glass").Add<Image>();
        (glass.Color, glass.TakesPointerHits) = (Color.White with { A = 0.25f }, false);
    }

    void MakeBack(SceneObject sheet)
    {
        back = Skin.Stretched(sheet, "Back", "EncounterCardBack").Object;
        Skin.MedalSign(back, "Sign", 96, "EncounterStar");
        var uncover = back.Add<Button>();
        (uncover.Tints, back.Get<Image>()!.TakesPointerHits) = (ControlTints.None, true);
        uncover.Click.Bind(RevealAnimation);
        // On mobile the hint stands inside the card; elsewhere its negative offset moves it to the
        // lower edge and beyond, where the back's own button does not reach. It therefore has a
        // button with the same action.
        SceneObject hint = Skin.Pill(back, "Hint").Place(new(0.5f, 0), new(150, 26), new(0, PlatformManager.IsMobile ? 34 : -20));
        hint.Get<Image>()!.TakesPointerHits = true;
        hint.Add<Button>().Click.Bind(RevealAnimation);
        clickToUncover = hint.Add<UiGroup>();
        Skin.Text(hint, "Text", "Cards/ClickToUncover", 13).Align = Alignment.MiddleCenter;
    }

    static Button MakeMaximizeArea(SceneObject card)
    {
        Button area = Skin.Group(card, "Maximize").Add<Button>();
        // The image is invisible but gives the button a surface for the pointer.
        area.Object.Add<Image>().Color = Color.Clear;
        area.Object.SetActive(false);
        return area;
    }
}
