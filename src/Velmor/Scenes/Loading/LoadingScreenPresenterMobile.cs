namespace Velmor.UI;

/// <summary>The loading screen of phones and tablets.</summary>
public sealed class LoadingScreenPresenterMobile : MatchLoadingScreen
{
    /// <summary>The panels are laid out for the desktop and made smaller as a whole.</summary>
    static readonly Vector2 contentSize = new(960, 540);

    public static readonly Template<LoadingScreenPresenterMobile> Template = new(parent =>
    {
        var screen = Build<LoadingScreenPresenterMobile>(parent, "LoadingScreenMobile");
        screen.ContentHolder.Place(new(0.5f), contentSize);
        screen.CurrentStateInfo.AutoSize = (11, 18);
        return screen;
    });

    /// <summary>Small letters grow as far as there is room above the tip.</summary>
    const float LargestPanels = 1.28f;

    protected override void OnLateFrame()
    {
        float used = Panels.Transform.Children.Max(static column =>
            column.Children.Where(static card => card.Object.ActiveSelf).Sum(static card => card.Object.Rect.Height + PanelGap));
        Panels.Transform.LocalScale = new(Math.Clamp(Panels.Rect.Height / Math.Max(1, used), 1, LargestPanels));
    }

    protected override void OnRectChanged() =>
        ContentHolder.Transform.LocalScale = new(Math.Min(Rect.Width / contentSize.X, Rect.Height / contentSize.Y));

    protected override float FirstWait => 0.2f;
    protected override string FactionBackground(Faction faction) => $"{faction}_loading".ToLowerInvariant();

    protected override void ChooseResumeLayout()
    {
        ObjectivePanel.SetActive(false);
        MultiplayerInfo.SetActive(false);
    }
}
