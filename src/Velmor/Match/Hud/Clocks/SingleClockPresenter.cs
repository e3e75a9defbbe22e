/*
 * Draws one seat's emblem, remaining time and presence dot on a small plate. SetPlayerData binds
 * the plate to a seat or hides it, and writes the time once straight away; OnFrame keeps it up to
 * date after the game has started and all players have loaded.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>The time that one player of an online game has left, with a dot that tells whether the player is there.</summary>
public sealed class SingleClockPresenter : Component
{
    public const float Width = 122, Height = 28;
    public static readonly Color STATUS_COLOR_ACTIVE = new(0, 1, 0, 1), STATUS_COLOR_INACTIVE = new(1, 0, 0, 1), StatusOfSilent = new(1, 0.8f, 0, 1);

    /// <summary>Seats after the own one.</summary>
    int clockId;
    Image factionLogo = null!;
    PresenceDot statusDot = null!;
    Label text = null!;
    PlayerData? playerData;
    /// <summary>
    /// The time now on the label; -1 matches no count from zero up, so the next ShowTime is sure to
    /// write, even at 0 seconds.
    /// </summary>
    int shownSeconds = -1;

    static MultiplayerController Online => MultiplayerController.Instance;

    public static SingleClockPresenter Make(SceneObject parent, int clockId)
    {
        SceneObject plate = Skin.Panel(parent, $"Clock{clockId}").Sized(Width, Height);
        var clock = plate.Add<SingleClockPresenter>();
        clock.clockId = clockId;
        clock.factionLogo = Skin.Picture(plate, "Emblem").Place(new(0, 0.5f), new(18), new(17, 0));
        clock.text = Skin.Text(plate, "Time").Fill(30, 2, 20, 2);
        clock.text.Font = "BodyBold";
        clock.text.Align = Alignment.MiddleCenter;
        clock.text.Wrap = false;
        clock.text.AutoSize = (8, 14);
        clock.statusDot = PresenceDot.Make(plate).Place(new(1, 0.5f), new(8), new(-13, 0));
        plate.SetActive(false);
        return clock;
    }

    /// <summary>Bots have all the time in the world.</summary>
    public void SetPlayerData(PlayerData? playerData)
    {
        this.playerData = playerData;
        shownSeconds = -1;
        // The null test comes first, so an empty place is hidden without asking the match or the
        // seat anything.
        bool isShown = playerData != null && clockId < Online.playersInGame.Count && !playerData.IsBot();
        Object.SetActive(isShown);
        if (!isShown) return;
        factionLogo.Sprite = GameController.factionInfo[(Faction)playerData!.Faction].logo;
        statusDot.Watch((Faction)playerData.Faction);
        ShowTime();
    }

    protected override void OnFrame()
    {
        if (playerData == null || !GameController.GameManager.GameStarted || !Online.AllPlayersLoaded) return;
        // A bot may take the seat over in mid-match. The plate then stays away until SetPlayerData
        // is called again.
        if (playerData.IsBot()) Object.SetActive(false);
        else ShowTime();
    }

    void ShowTime()
    {
        int seconds = playerData!.PlayerClock;
        // Called in each frame, but the text changes once a second at most while the clock simply
        // runs down.
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        // 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds: the asynchronous form starts
        // with "1d 02:03:", the other drops the day and starts with "02:03:".
        text.Text = Online.Asynchronous ? ClockTexts.PlayAndGo(seconds) : ClockTexts.PlayAndStay(seconds);
    }
}
