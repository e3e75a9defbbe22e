/*
 * Builds the objects of a section and fits them to the width and height the mat has. MakeSection
 * goes from the frame to the two action presenters, then the notice and the explanations, which
 * read fields of those presenters and so come last. FitWidth and Stretch adjust the result
 * afterwards. The heading exists only on phones and is null elsewhere, which is why most of its
 * uses are conditional.
 */
namespace Velmor.UI;

public partial class MatPlayerSectionPresenter
{
    /// <summary>
    /// The limit itself still counts as wide: 134 is narrow, 135 is not.
    /// </summary>
    const float NarrowWidth = 135;

    Label? heading;
    bool isNarrow;

    /// <summary>Makes a section of the mat; its width and place are set by the mat.</summary>
    internal static MatPlayerSectionPresenter Make(SceneObject parent, int id, TopActionType top, DownActionType down) =>
        new Template<MatPlayerSectionPresenter>(_ => MakeSection(parent, id, top, down)).Make(parent);

    static MatPlayerSectionPresenter MakeSection(SceneObject parent, int id, TopActionType top, DownActionType down)
    {
        var section = MakeFrame<MatPlayerSectionPresenter>(parent, $"Section{id}", id);
        section.topActionPresenter = PlayerTopActionPresenter.Make(section.inside.Object, top);
        section.downActionPresenter = PlayerDownActionPresenter.Make(section.inside.Object, down);
        AddNotice(section);
        section.AddExplanations();
        return section;
    }

    void AddExplanations()
    {
        PlayerDownActionPresenter down = downActionPresenter;
        // Another upper action may come to this section, so it finds its section when it is asked.
        PlayerTopActionPresenter top = topActionPresenter;
        // The section is looked up through the presenter at the time of asking, because
        // SwapTopAction can move the presenter under another section after this has run.
        foreach (SceneObject field in (SceneObject[])[top.buildingBackground!.Object, top.buildingButton.Object])
            MatHint.ExplainOn(field, () => top.Section, top.ExplainStructure);
        // The explanation goes on the parent of the first place, so it covers the whole group; an
        // upper action without worker places gets none.
        if (top.workerPlaces is [var place, ..]) MatHint.ExplainOn(place.Object.Parent!, () => top.Section, top.ExplainWorkers);
        // The lower action stays in its section when upper ones are swapped, so this section can
        // be captured directly.
        foreach (SceneObject field in (SceneObject[])[down.recruitBackground!.Object, down.recruitButton!.Object])
            MatHint.ExplainOn(field, () => this, down.ExplainRecruit);
    }

    /// <summary>
    /// Makes what sections of different types have in common. Both action presenters are still
    /// unset on return, so the caller must assign them before anything updates the section.
    /// </summary>
    private protected static T MakeFrame<T>(SceneObject parent, string name, int id) where T : MatPlayerSectionPresenter, new()
    {
        SceneObject plate = Skin.Panel(parent, name);
        var section = plate.Add<T>();
        section.sectionID = id;
        section.inside = Skin.Group(plate, "Inside").Add<UiGroup>();
        section.background = Skin.Group(plate, "Lamp").Add<Image>();
        (section.background.Kind, section.background.TakesPointerHits) = (ImageKind.Sliced, false);
        // The lamp spans the upper edge with 26 left free at each end, and reaches from 9 below
        // the edge to 3 above it, so it is 12 high.
        RectTransform lamp = section.background.Rect;
        (lamp.AnchorMin, lamp.AnchorMax) = (new(0, 1), Vector2.One);
        (lamp.OffsetMin, lamp.OffsetMax) = (new(26, -9), new(-26, 3));
        section.SetTubeLamp(0);
        if (PlatformManager.IsMobile) section.AddHeading();
        return section;
    }

    /// <summary>Phones have the names of both actions in one line.</summary>
    void AddHeading()
    {
        heading = Skin.Text(inside.Object, "Heading", size: 13);
        RectTransform rect = heading.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (new(0, 1), Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (new(9, -22), new(-8, -7));
        heading.Font = "Headline";
        heading.Color = Palette.Brass;
        heading.Wrap = false;
        heading.AutoSize = (7, 13);
    }

    private protected void BringHeadingForward() => heading?.Transform.SetAsLastSibling();

    /// <summary>
    /// The text is given as a function that reads the action types and isNarrow when it runs. A
    /// narrow section names only the upper action.
    /// </summary>
    void ShowHeading() => heading?.Write(() =>
    {
        string top = Texts.Get(PlayerTopActionPresenter.NameOf(topActionPresenter.actionType));
        return isNarrow ? top : $"{top} <color=#B99A70>· {Texts.Get(PlayerDownActionPresenter.NameOf(downActionPresenter.actionType))}</color>";
    });

    /// <summary>Five sections on a phone leave no room beside the buttons.</summary>
    internal void FitWidth(float width)
    {
        // The heading is made under this same condition, so it can be used below without a null
        // check.
        if (!PlatformManager.IsMobile) return;
        isNarrow = width < NarrowWidth;
        topActionPresenter.PlaceField(isNarrow);
        downActionPresenter.PlaceField(isNarrow);
        // A width of 120 is narrow and keeps 46 free at the right of the heading instead of 8.
        // ShowHeading follows because the wording depends on isNarrow too.
        heading!.Rect.OffsetMax = heading.Rect.OffsetMax with { X = isNarrow ? -46 : -8 };
        ShowHeading();
    }

    private protected static void AddNotice(MatPlayerSectionPresenter section)
    {
        // The notice hangs on the section itself and not on the inside group, so it stays fully
        // visible when SetSectionCooldown fades that group.
        SceneObject notice = Skin.Pill(section.Object, "UsedLastTurn").Place(new(0.5f, 0), new(118, 22), default);
        Skin.Picture(notice, "Sign", "Clock").Place(new(0, 0.5f), new(15), new(14, 0)).TakesPointerHits = false;
        Label text = Skin.Text(notice, "Label", "GameScene/UsedLastTurnWithoutBrackets", 11).Fill(25, 1, 6, 1);
        (text.Font, text.Wrap, text.AutoSize) = ("BodyBold", false, (7, 11));
        section.lastSectionImage = notice;
        notice.SetActive(false);
    }

    /// <param name="tallness">1 with headings, 0 without</param>
    internal virtual void Stretch(float tallness)
    {
        // Heights are blended in a straight line: a tallness of 0.25 gives the low height plus a
        // quarter of the difference to the high one. The upper row moves by the same rule, so both
        // stay in step during the animation.
        MatMeasures measures = MatMeasures.Now;
        Rect.SizeDelta = Rect.SizeDelta with { Y = measures.Low + (measures.High - measures.Low) * tallness };
        RectTransform top = topActionPresenter.Rect;
        float topRow = measures.TopRowLow + (measures.TopRow - measures.TopRowLow) * tallness;
        top.AnchoredPosition = top.AnchoredPosition with { Y = topRow };
        heading?.Object.SetActive(tallness > 0.5f);
        RectTransform notice = lastSectionImage!.Rect;
        // This is the midpoint between DownRow + RowHeight and topRow. With 10, 40 and 70 it gives
        // (10 + 70 + 40) / 2 = 60, halfway between 50 and 70.
        notice.AnchoredPosition = notice.AnchoredPosition with { Y = (measures.DownRow + topRow + measures.RowHeight) / 2 };
    }
}
