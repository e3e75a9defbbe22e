using Velmor.Analytics;

namespace Velmor.Multiplayer;

/// <summary>What goes with the clicks in the lobby: their sound, and what the next report has to know.</summary>
static class LobbyClick
{
    public static void Play(SoundEnum sound) => ButtonsSFXManager.Instance.PlaySound(sound);
    public static void Note(ScreenPreviousNavActions action) => AnalyticsEventData.lastNavigationAction = action;
    public static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
}
