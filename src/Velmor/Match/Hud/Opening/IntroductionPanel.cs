/*
 * Shows the captions of the opening flight. ActivateIntroductionPanel comes first, then ShowInfo
 * once for each home, which fills both plates and sends them across the screen in opposite
 * directions; DisactivateIntroductionPanel fades the whole out and brings the log back.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Names each faction while the camera flies over it: who plays it, and on which mat.</summary>
public sealed partial class IntroductionPanel : Component
{
    const float Away = 1000, ShareOfFlight = 0.95f, FadeTime = 1;

    SceneObject FactionInfo = null!, PlayerMatInfo = null!;
    Label PlayerName = null!, FactionName = null!, playerMatName = null!;
    Image emblem = null!;
    UiGroup group = null!;
    /// <summary>Hidden meanwhile.</summary>
    public SceneObject? actionLog;
    /// <summary>In quickly, slowly past the middle, out quickly.</summary>
    readonly Curve animationCurve = new((0, 0), (0.1f, 0.5f), (0.2f, 0.62f), (0.3f, 0.64f), (0.7f, 0.69f), (0.8f, 0.71f), (0.9f, 0.83f), (1, 1));

    public void ActivateIntroductionPanel()
    {
        actionLog?.SetActive(false);
        // Ends a fade still running from an earlier closing, which would go on lowering Alpha and
        // then switch the panel off.
        Tweens.Kill(this);
        group.Alpha = 1;
        Object.SetActive(true);
    }

    public void ShowInfo(Faction faction, float duration)
    {
        // Somebody must play the faction, as the result is used without a null check; the flight
        // passes only factions of the match.
        PlayerMatType mat = GameController.GameManager.GetPlayerByFaction(faction)!.matPlayer.matType;
        emblem.Sprite = GameController.factionInfo[faction].logo;
        PlayerName.Text = GetPlayerName(faction);
        FactionName.Text = GameController.GetFactionName(faction);
        // Mats after Innovative in the enum's order have no name of their own here and are titled
        // as the tutorial.
        playerMatName.Text = Texts.Get(mat <= PlayerMatType.Innovative ? $"PlayerMat/{mat}" : "MainMenu/Tutorial");
        // Travels 3000 units from 2000 to -1000. Between 30 % and 70 % of the time the curve only
        // goes from 0.64 to 0.69, so the plate creeps from 80 to -70 and can be read.
        Slide(FactionInfo, 2 * Away, -Away, duration);
        Slide(PlayerMatInfo, -2 * Away, Away, duration);
    }

    void Slide(SceneObject plate, float from, float to, float duration)
    {
        Tweens.Kill(plate);
        plate.Rect.AnchoredPosition = plate.Rect.AnchoredPosition with { X = from };
        // Takes 95 % of the leg, 1.9 of 2 seconds, so the plate is out before the next caption.
        plate.Rect.TweenAnchoredX(to, duration * ShareOfFlight).Ease(animationCurve);
    }

    /// <summary>
    /// In multiplayer the name in the seat's data comes first. Without such data, or in a local
    /// match, the player in the match is asked, and without a player the name is empty.
    /// </summary>
    public static string GetPlayerName(Faction faction) =>
        GameController.GameManager.IsMultiplayer && MultiplayerController.Instance.GetPlayerData((int)faction) is { } seat
            ? seat.Name : GameController.GameManager.GetPlayerByFaction(faction)?.Name ?? "";

    public void DisactivateIntroductionPanel()
    {
        actionLog?.SetActive(true);
        // The object is switched off only once the fade is done, since it would vanish at once
        // otherwise.
        Tweens.To(() => group.Alpha, alpha => group.Alpha = alpha, 0, FadeTime, this).Done(() => Object.SetActive(false));
    }
}
