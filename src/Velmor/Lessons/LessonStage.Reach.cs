namespace Velmor.UI;

/// <summary>What the pointer reaches while a step is shown.</summary>
public sealed partial class LessonStage
{
    /// <summary>What the match itself asks for, while a step only explains.</summary>
    readonly Aside slips = new();
    /// <summary>The controls on them, and the button that ends turns.</summary>
    UiGroup onSlips = null!, endOfTurn = null!;

    /// <summary>Nothing calls for a click that would do nothing. The lights on the mat see to that themselves.</summary>
    void ShowWhatIsInReach()
    {
        if (step is { EndsLesson: true }) CloseMat();
        bool asksOnSlip = step is { } asked && asked.Controls.Concat(asked.AlsoUsable).Any(control => IsIn(Hub.slips, control()));
        // At the foot the sheet lies on them, and what looks out behind it cannot be read.
        bool areInTheWay = step is { OffersNext: true } || step != null && !asksOnSlip && Sheet.Place == LessonSheetPlace.Foot;
        if (areInTheWay && !slips.HasTaken) slips.Take(Hub.slips);
        else if (!areInTheWay && slips.HasTaken) slips.GiveBack();
        onSlips.Interactable = Ui.Filter == null || asksOnSlip;
        endOfTurn.Interactable = Ui.Filter?.Invoke(Hub.endTurnButton.Object) != false;
        endOfTurn.Alpha = PlatformManager.IsMobile && step is { OffersNext: true } ? 0 : 1;   // "Next" stands there
        // While a bottom action runs, the button that ends it lies there, and goes by no other group.
        if (Hub.endTurnButton.Object.Find("Cover")?.Get<UiGroup>() is { } cover) cover.Interactable = endOfTurn.Interactable;
    }

    /// <summary>At the end there may be something left that one could pay for. The last move may open it only now.</summary>
    static void CloseMat()
    {
        foreach (MatPlayerSectionPresenter section in Hub.matPlayer.matSection)
        {
            section.topActionPresenter.DisableAllButtons(interactable: false);
            section.downActionPresenter.DisableAllButtons(interactable: false);
        }
    }

    /// <summary>The menu and everything that covers the whole match can always be used, and after the game all.</summary>
    bool Lets(SceneObject hit)
    {
        if (GameController.GameManager.GameFinished) return true;
        Canvas canvas = Canvas.Of(hit.Transform)!;
        if (canvas.Order >= CanvasOrder.Lesson || canvas.Root.Order >= CanvasOrder.Lesson) return true;
        if (step is not { OnlyExplains: false } asked) return false;
        if (canvas.Mode == CanvasMode.World && LiesOnOpenPlace(canvas, asked)) return true;
        if (asked.Controls.Length > 0 && Clock.RealTime - controlSeen > LongestWaitForControl) return true;
        return IsInOne(asked.Controls, hit) || IsInOne(asked.AlsoUsable, hit);
    }

    static bool IsInOne(Func<SceneObject?>[] controls, SceneObject hit)
    {
        foreach (Func<SceneObject?> control in controls)
            if (IsIn(control(), hit)) return true;
        return false;
    }

    static bool IsIn(SceneObject? control, SceneObject? hit)
    {
        if (control == null) return false;
        for (SceneObject? at = hit; at != null; at = at.Parent)
            if (at == control) return true;
        return false;
    }

    /// <summary>Signs that stand on a hex belong to it.</summary>
    static bool LiesOnOpenPlace(Canvas sign, LessonStep step)
    {
        Vector2 place = VectorUtils.Vector3To2D(sign.Root.Transform.Position);
        GameHexPresenter nearest = Hub.gameBoardPresenter.hexes.Values.MinBy(hex => Vector2.DistanceSquared(hex.GetWorldPosition(), place))!;
        return step.Lets(nearest.GetGameHexLogic());
    }
}
