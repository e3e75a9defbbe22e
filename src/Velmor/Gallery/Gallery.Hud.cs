namespace Velmor;

public static partial class Gallery
{
    static partial void AddHud()
    {
        AddInMatch("PlayerStats", _ => { });
        AddInMatch("PlayerStatsOpen", hub => hub.playerStats.Expand());
        AddInMatch("PlayerStatsAll", hub =>
        {
            if (PlatformManager.IsStandalone) hub.playerStats.Expand();
            hub.playerStats.ExpandDown();
        });
        AddInMatch("PlayerStatsStrip", hub => hub.playerStats.ShowAs(PlateForm.Strip));
        AddInMatch("PlayerDashboard", hub => hub.playersFactions.dashboard?.Show(GameController.GameManager.players[0]));
        foreach (PlayerTab tab in Enum.GetValues<PlayerTab>())
            AddInMatch($"Tab{tab}", hub =>
            {
                if (PlatformManager.IsStandalone) hub.tabToggles[(int)tab].IsOn = true;
            });
    }
}
