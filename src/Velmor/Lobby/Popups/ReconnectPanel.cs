using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>Offers the way back to a running game, as long as the server waits.</summary>
public sealed class ReconnectPanel : Component
{
    /// <summary>The preference that holds the seconds on the own clock.</summary>
    public const string PlayerClock = "PlayerClock";
    const int NoClock = -1;
    /// <summary>The offer ends so many seconds before the server's.</summary>
    const int Reserve = 5;

    Lobby lobby = null!;
    Button quit = null!, reconnect = null!;
    Label company = null!, karmaEloLabel = null!;
    /// <summary>A game over days waits so long that nobody needs to see the seconds: that offer has none, and stays.</summary>
    Label? timeLeftText;
    int timeLeft;
    string gameId = "";
    bool rankedGame;
    Routine? countdown;

    public static ReconnectPanel Make(SceneObject parent, Lobby lobby, Data.GameType kind)
    {
        bool overDays = kind == Data.GameType.Asynchronous;
        string name = overDays ? "PlayAndGoReconnect" : "PlayAndStayReconnect";
        (SceneObject screen, SceneObject window, _) = LobbyDialog.Make(parent, name, "Play", "Lobby/GameGoesOn");
        var panel = screen.Add<ReconnectPanel>();
        panel.lobby = lobby;
        window.Add<OpensQuietly>();
        panel.company = LobbyDialog.Text(window);
        panel.company.Term = overDays ? "Lobby/YourGameWaits" : "Lobby/SeatStillWaits";
        panel.karmaEloLabel = LobbyDialog.Text(window, "Cost");
        (panel.karmaEloLabel.Color, panel.karmaEloLabel.Font) = (Palette.Warning, "BodyBold");
        if (!overDays)
        {
            panel.timeLeftText = Skin.Title(window, "Time");
            panel.timeLeftText.Size = 28;
        }
        SceneObject answers = Skin.Answers(window);
        panel.reconnect = Skin.Answer(answers, "Reconnect", overDays ? "Lobby/Resume" : "Lobby/Return", ButtonKind.Main);
        panel.quit = Skin.Answer(answers, "Quit", overDays ? "Lobby/Later" : "Lobby/GiveItUp");
        screen.SetActive(false);
        return panel;
    }

    /// <param name="isLastPlayer">all others have left for good: whoever ends it has won</param>
    /// <param name="isExcused">he need not hurry, and loses nothing</param>
    public void Activate(string gameId, int timeLeft, Data.GameType gameType, bool rankedGame, bool isLastPlayer = false, bool isExcused = false)
    {
        if (timeLeft - Reserve < 1) return;
        // An offer may still be open.
        End();
        (this.gameId, this.rankedGame, this.timeLeft) = (gameId, rankedGame, timeLeft - Reserve);
        if (gameType == Data.GameType.Asynchronous)
        {
            quit.Click.Add(Close);
            reconnect.Click.Add(Resume);
        }
        else
        {
            quit.Click.Add(Abandon);
            reconnect.Click.Add(Reconnect);
            karmaEloLabel.Write(() => LobbyDialog.Known(rankedGame ? "Lobby/KarmaEloLose" : "Lobby/KarmaLose"));
            company.Term = isLastPlayer ? "Lobby/OthersHaveLeft" : "Lobby/SeatStillWaits";
            quit.Object.GetInChildren<Label>()!.Term = isLastPlayer ? "Lobby/EndGame" : "Lobby/GiveItUp";
        }
        karmaEloLabel.Object.SetActive(gameType == Data.GameType.Synchronous && !isLastPlayer && !isExcused);
        Object.SetActive(true);
        if (timeLeftText == null) return;
        timeLeftText.Object.SetActive(!isExcused);
        UpdateTimeLeftText();
        countdown = StartRoutine(CountDown());
    }

    void UpdateTimeLeftText() => timeLeftText!.Text = $"{timeLeft / 60}:{timeLeft % 60:00}";

    IEnumerator CountDown()
    {
        while (timeLeft >= 1)
        {
            yield return Wait.RealSeconds(1);
            timeLeft--;
            if (timeLeft > 0) UpdateTimeLeftText();
        }
        // The server says what has become of the game: somebody else may have left sooner, or it still waits.
        Close();
    }

    void Reconnect()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        lobby.Reconnect(gameId, Prefs.GetInt(PlayerClock, NoClock), rankedGame, Data.GameType.Synchronous);
    }

    void Resume()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        lobby.Reconnect(gameId, NoClock, rankedGame, Data.GameType.Asynchronous);
    }

    void Abandon()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        // It may have moved the rating, by which new games are opened.
        LobbyRestAPI.AbandonGame(gameId, _ => lobby.Alive()?.OwnGamesHaveChanged(), static _ => { });
        Close();
    }

    public void Close()
    {
        End();
        Object.SetActive(false);
    }

    void End()
    {
        quit.Click.RemoveAll();
        reconnect.Click.RemoveAll();
        countdown?.Stop();
    }
}
