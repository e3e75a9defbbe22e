/*
 * Shows a connection error in one of two states. While counting, the seconds and the leave button
 * are visible; when the wait is over, only the OK button is, with an action that fits the cause.
 * Disconnected, OnRunOutOfTime and a countdown at zero all go through LeadOut, which notes the
 * action, and OnFrame then changes the buttons. Error, title and time left are static values of
 * ConnectionProblem, and the outlook text is built from them again in every frame.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Tells that the connection is lost. It closes by itself when the server answers, however long that takes; one may also leave.</summary>
public sealed class ConnectionProblemPresenter : Component
{
    Label titleText = null!, errorText = null!, timeLeftText = null!;
    Button okButton = null!, leaveButton = null!;
    /// <summary>
    /// turnOnButton is a request that OnFrame carries out once and clears. lacksStep keeps whether
    /// steps were unsent at that moment.
    /// </summary>
    bool turnOnButton, lacksStep;
    Action way = null!;

    public static readonly Template<ConnectionProblemPresenter> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "ConnectionProblem");
        var overlay = screen.Add<ConnectionProblemPresenter>();
        SceneObject content = Skin.Dialog(screen, "Content", 400);
        overlay.titleText = Skin.Title(content, "Title");
        overlay.errorText = Skin.Message(content, "Error");
        overlay.timeLeftText = Skin.Title(content, "TimeLeft");
        overlay.timeLeftText.Size = 28;
        SceneObject answers = Skin.Answers(content);
        overlay.leaveButton = Skin.Answer(answers, "Leave", "GameScene/ExitToMenu");
        overlay.leaveButton.Click.Bind(MatchExit.ToMenu);
        overlay.okButton = Skin.Answer(answers, "Ok", "Common/Ok", ButtonKind.Main);
        screen.SetActive(false);
        return overlay;
    });

    static GameManager Match => GameController.GameManager;

    public void ChangeActiveState()
    {
        // An open window is left alone, because Activate would return it to counting and take away
        // the OK button.
        if (!ConnectionProblem.ErrorShown) Deactivate();
        else if (!Object.ActiveSelf) Activate();
    }

    public void Activate()
    {
        // The buttons are set before ShowOutlook, which chooses its text by whether the OK button
        // is active.
        ShowButton(isCounting: true);
        Object.SetActive(true);
        titleText.Text = Texts.Get(ConnectionProblem.currentErrorTitle);
        ShowOutlook();
    }

    public void Deactivate() => Object.SetActive(false);

    /// <summary>The player's part in the game is over.</summary>
    public void Disconnected() => LeadOut(OnOkButtonClicked);

    /// <summary>The own clock ran out.</summary>
    public void OnRunOutOfTime() => LeadOut(Match.GetPlayersWithoutAICount() == 1 ? OutOfTimeOkButton : OnOkButtonClicked);

    void LeadOut(Action chosen)
    {
        way = chosen;
        turnOnButton = true;
    }

    protected override void OnFrame()
    {
        // A way already noted is not replaced by the one to the menu. ShowButton then hides the
        // seconds, so a countdown at zero leads out only once.
        if (!turnOnButton && timeLeftText.Object.ActiveSelf && ConnectionProblem.TimeLeft == 0) LeadOut(MatchExit.ToMenu);
        if (turnOnButton)
        {
            turnOnButton = false;
            lacksStep = RequestController.HasUnsentSteps;
            okButton.Click.RemoveAll();
            okButton.Click.Add(way);
            ShowButton(isCounting: false);
            titleText.Text = Texts.Get(ConnectionProblem.currentErrorTitle);
        }
        ShowOutlook();
    }

    void ShowButton(bool isCounting)
    {
        okButton.Object.SetActive(!isCounting);
        leaveButton.Object.SetActive(isCounting);
        timeLeftText.Object.SetActive(isCounting);
    }

    /// <summary>What becomes of the seat. Nobody here can know whether the server is away or only the way to it.</summary>
    void ShowOutlook()
    {
        // Only a player who lost the internet connection can come back to a seat; spectators and
        // other errors get no such promise.
        bool hasSeat = ConnectionProblem.currentError == ConnectionProblem.NO_INTERNET_CONNECTION && !Match.SpectatorMode;
        string text = ConnectionProblem.currentError == ConnectionProblem.OUT_OF_TIME ? WhatTimeCosts : Texts.Get(ConnectionProblem.currentError);
        if (hasSeat) text += $"\n\n{Texts.Get(Match.IsAsynchronous ? "GameScene/GameWaitsForYou" : "GameScene/SeatWaitsForYou")}";
        if (hasSeat) text += $"\n\n{Texts.Get(okButton.Object.ActiveSelf ? "GameScene/WayBackToGame" : "GameScene/WayBackWhileCounting")}";
        if (hasSeat && okButton.Object.ActiveSelf && lacksStep) text += $" {Texts.Get("GameScene/StepLost")}";
        errorText.Text = text;
        // A text equal to the title would stand there twice.
        errorText.Object.SetActive(text != titleText.Text);
        timeLeftText.Text = $"{ConnectionProblem.TimeLeft}";
    }

    /// <summary>As long as somebody may come back, nobody can know more.</summary>
    static string WhatTimeCosts => MultiplayerController.Instance.IsAlone ? GameMenu.LeavingAlone : Texts.Get("GameScene/OutOfTimeInfo");

    /// <summary>
    /// The OK button does nothing after this until LeadOut gives it a way again.
    /// </summary>
    protected override void OnDisabled() => okButton.Click.RemoveAll();

    void OnOkButtonClicked() => GameController.Instance.ExitGame();

    /// <summary>
    /// Chosen when one human player was counted as the time ran out. If that is still so, the
    /// window closes and RunOutOfTime is called; with two or more the game is left as usual.
    /// </summary>
    void OutOfTimeOkButton()
    {
        // Somebody may have come back meanwhile, and plays on without this player.
        if (Match.GetPlayersWithoutAICount() > 1)
        {
            OnOkButtonClicked();
            return;
        }
        Deactivate();
        GameController.Instance.RunOutOfTime();
    }
}
