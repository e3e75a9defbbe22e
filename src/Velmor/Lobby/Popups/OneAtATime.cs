namespace Velmor.Multiplayer;

/// <summary>For shades with a window: of those that are open only the front one is seen. The others wait behind it, and their time runs on.</summary>
sealed class OneAtATime : Component
{
    protected override void OnEnabled() => TakeTurns();
    protected override void OnLateFrame() => TakeTurns();

    void TakeTurns()
    {
        bool isInFront = !IsCovered();
        SceneObject window = Object.Find("Window")!;
        Object.Get<Image>()!.Enabled = isInFront;
        window.SetActive(isInFront);
        if (isInFront) AndroidBackButtonChecker.KeepLast(window);
    }

    /// <summary>Also by one that lies over the whole page.</summary>
    bool IsCovered()
    {
        for (Transform at = Transform; at.Parent is { } parent; at = parent)
            if (parent.Children.Skip(at.SiblingIndex + 1).Any(static other => other.Object is { ActiveSelf: true } && other.Object.Get<OneAtATime>() != null))
                return true;
        return false;
    }
}
