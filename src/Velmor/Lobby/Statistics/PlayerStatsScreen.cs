namespace Velmor.Multiplayer;

/// <summary>The online results of one player, over the lobby.</summary>
public sealed partial class PlayerStatsScreen : Component
{
    public static PlayerStatsScreen Make(SceneObject canvas)
    {
        var screen = Skin.Group(canvas, "PlayerStats").Add<PlayerStatsScreen>();
        screen.Object.SetActive(false);
        return screen;
    }

    public void Activate(Data.PlayerStats stats, Lobby lobby) { }
    public void Deactivate() => Object.SetActive(false);
    /// <summary>Closes the statistics that it opened.</summary>
    public void DeactivatePlayerStatsPresenter() { }
}
