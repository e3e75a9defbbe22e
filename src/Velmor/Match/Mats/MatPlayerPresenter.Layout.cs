/*
 * Builds the player mat in two forms, Template for the match and PreviewTemplate for screens that
 * only show one. Both get their sections, factory slot and pointer handling from MakeSections.
 * Template then adds the dialogs for questions and, on standalone platforms, the stage with its
 * handle. MakeSections must come first, because the later steps use the sections, the slot and the
 * PointerTrigger it makes.
 */
namespace Velmor.UI;

public sealed partial class MatPlayerPresenter
{
    /// <summary>The mat of the match, at the lower edge of the window.</summary>
    public static readonly Template<MatPlayerPresenter> Template = new(parent =>
    {
        SceneObject stand = Skin.Group(parent, "OwnMat"), place = Skin.Group(PlatformManager.IsMobile ? MatStageMobile.MakeHolder(stand) : stand, "PlayerMat");
        MatPlayerPresenter mat = MakeSections(place);
        mat.Stand = stand;
        SceneObject questions = Skin.Canvas("MatQuestions", CanvasOrder.Dialog, parent);
        mat.topActionAvailable = YesNoDialog.Make(questions, "SkipTopAction");
        mat.maxResources = YesNoDialog.Make(questions, "NothingGained");
        mat.noSuitablePlace = YesNoDialog.Make(questions, "NoSuitablePlace");
        mat.maxedOutWarning = YesNoDialog.Make(questions, "MaximumReached");
        YesNoDialog cannotPay = YesNoDialog.Make(questions, "CannotPay");
        // One dialog serves all sections. The factory section stands in its slot and not yet in
        // matSection, so the loop misses it and it is given the dialog on its own.
        foreach (MatPlayerSectionPresenter section in mat.matSection)
            section.topActionPresenter.notEnoughResourcesDialog = section.downActionPresenter.notEnoughResourcesDialog = cannotPay;
        mat.factoryCardSlot.GetInChildren<FactoryMatPlayerSectionPresenter>()!.SetQuestion(cannotPay);
        if (PlatformManager.IsStandalone) AddStage(place);
        return mat;
    });

    /// <summary>The desktop's place between the own numbers and the corner for ending the turn.</summary>
    internal static void PlaceInRow(RectTransform rect)
    {
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), default);
        // The factory column's left edge less one gap is where the section before it ends. With
        // four sections ahead this gives 4 * (153 + 6) - 6 = 630, four widths and three gaps.
        rect.SizeDelta = new(MatMeasures.LeftOf(MatPlayer.FactorySection) - MatMeasures.Now.Gap - MatMeasures.FirstSection, MatMeasures.Now.High);
        // The anchor is the middle of the lower edge and the pivot the rect's own lower left
        // corner, so x is 163 - 960 / 2 = -317.
        rect.AnchoredPosition = new(MatMeasures.FirstSection - MatMeasures.RowWidth / 2, MatMeasures.Edge);
    }

    static void AddStage(SceneObject place)
    {
        PlaceInRow(place.Rect);
        place.Add<NamedAnimations>();
        var stage = place.Add<MatStage>();
        stage.Ground = place.Add<Image>();
        stage.Ground.Color = Color.Clear;
        stage.Handle = Skin.Button(place.Parent!, "YourMat", "PlayerMat/YourMat").Place(new(0.5f, 0), new(104, 34), new(-12, MatMeasures.Edge + 17));
        stage.Handle.Click.Bind(stage.Look);
        // This is the trigger MakeSections added, so the handler joins the one for BreathingRim on
        // the same exit.
        place.Get<PointerTrigger>()!.Exit.Bind(e =>
        {
            if (e.FullyLeft) stage.OnPointerLeft();
        });
    }

    /// <summary>Only the sections, for screens that show what a mat is like.</summary>
    public static readonly Template<MatPlayerPresenter> PreviewTemplate = new(parent =>
    {
        MatPlayerPresenter mat = MakeSections(Skin.Group(parent, "MatPreview"));
        mat.isPreview = true;
        return mat;
    });

    static MatPlayerPresenter MakeSections(SceneObject place)
    {
        var mat = place.Add<MatPlayerPresenter>();
        TopActionType[] tops = [TopActionType.Produce, TopActionType.Trade, TopActionType.Bolster, TopActionType.MoveGain];
        // The index is section number, place in tops and DownActionType at once. Reordering tops
        // therefore pairs the top actions with other bottom actions.
        for (int i = 0; i < tops.Length; i++) mat.matSection.Add(MatPlayerSectionPresenter.Make(place, i, tops[i], (DownActionType)i));
        mat.factoryCardSlot = Skin.Group(place, "FactoryCard");
        mat.factoryCardSlot.SetActive(false);
        FactoryMatPlayerSectionPresenter.Make(mat.factoryCardSlot);
        // MatColumns arranges whatever is in matSection when it is created, so the four sections
        // are added before it.
        place.Add<MatColumns>();
        var pointer = place.Add<PointerTrigger>();
        pointer.Enter.Bind(_ => BreathingRim.Rests = true);
        // An exit that is not a full one leaves Rests as it was; only leaving the mat fully sets
        // it to false.
        pointer.Exit.Bind(e => BreathingRim.Rests &= !e.FullyLeft);
        return mat;
    }
}
