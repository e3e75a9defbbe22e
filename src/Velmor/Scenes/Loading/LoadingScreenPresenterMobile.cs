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
        return screen;
    });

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
