/*
 * Colours a dot by the state of the seat that plays the watched faction, and asks for that state
 * anew in each frame. Watch names the faction and has to be called before the dot means anything.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Online: a dot that tells whether a person is there.</summary>
public sealed class PresenceDot : Component
{
    Image dot = null!;
    Faction watched;

    /// <summary>In the lower corner of somebody's emblem.</summary>
    public static PresenceDot AddTo(Image emblem) => Make(emblem.Object).Place(new(1, 0), new(10), new(-4, 4));

    public static PresenceDot Make(SceneObject parent)
    {
        Image picture = Skin.Picture(parent, "Dot", "Dot");
        picture.TakesPointerHits = false;
        var presence = picture.Object.Add<PresenceDot>();
        presence.dot = picture;
        return presence;
    }

    public void Watch(Faction faction)
    {
        watched = faction;
        Show();
    }

    protected override void OnFrame() => Show();

    void Show()
    {
        PlayerData? seat = GameController.GameManager.IsMultiplayer ? MultiplayerController.Instance.GetPlayerData((int)watched) : null;
        // A missing seat gives null, which is not false, so the dot is hidden in local matches as
        // well as for bots. Only the picture is switched off, and OnFrame goes on.
        dot.Enabled = seat?.IsBot() == false;
        // Being offline is tested first, so a seat that is both offline and silent shows the
        // inactive colour.
        dot.Color = seat switch
        {
            { IsOnline: false } => SingleClockPresenter.STATUS_COLOR_INACTIVE,
            { IsSilent: true } => SingleClockPresenter.StatusOfSilent,
            _ => SingleClockPresenter.STATUS_COLOR_ACTIVE,
        };
    }
}
