namespace Velmor.UI;

/// <summary>Awards and other notices wait while a person chooses on the board or among cards.</summary>
public sealed class NoticeBreak : Component
{
    /// <summary>The next step often follows soon.</summary>
    const double Pause = 1;

    double chosenUntil = double.NegativeInfinity;

    static bool IsChoosing => GameController.Instance is { } hub
        && (HumanInputHandler.Instance.GetSelectedPresenter() != null || hub.encounterCardPresenter.IsBeingChosen || hub.factoryCardPresenter.IsBeingChosen);

    protected override void OnFrame()
    {
        if (IsChoosing) chosenUntil = Clock.RealTime + Pause;
        NoticePlace.IsInUse = Clock.RealTime < chosenUntil;
    }

    protected override void OnDestroyed() => NoticePlace.IsInUse = false;
}
