/*
 * Adjusts the common loading screen of a match by overriding a few of its choices, and is built
 * through its template.
 */
namespace Velmor.UI;

/// <summary>The loading screen of phones and tablets.</summary>
public sealed class LoadingScreenPresenterMobile : MatchLoadingScreen
{
    public static readonly Template<LoadingScreenPresenterMobile> Template = new(parent => Build<LoadingScreenPresenterMobile>(parent, "LoadingScreenMobile"));

    protected override float FirstWait => 0.2f;
    protected override string FactionBackground(Faction faction) => $"{faction}_loading".ToLowerInvariant();

    protected override void ChooseResumeLayout()
    {
        // The two panels are hidden after the base has run, so they stay hidden whatever it chose.
        base.ChooseResumeLayout();
        ObjectivePanel.SetActive(false);
        MultiplayerInfo.Parent!.SetActive(false);
    }
}
