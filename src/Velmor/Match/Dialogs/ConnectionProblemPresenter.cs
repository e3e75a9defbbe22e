using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Tells that the connection is lost, and for how long the game waits. It closes by itself when the server answers; one may also leave.</summary>
public sealed class ConnectionProblemPresenter : Component
{
    enum Way { Leave, EndByTimeOut }

    Label titleText = null!, errorText = null!, timeLeftText = null!;
    Button okButton = null!, leaveButton = null!;
    bool turnOnButton;
    Way way;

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
        if (!ConnectionProblem.ErrorShown) Deactivate();
        else if (!Object.ActiveSelf) Activate();
    }

    public void Activate()
    {
        ShowButton(isLost: false);
        Object.SetActive(true);
        titleText.Text = Texts.Get(ConnectionProblem.currentErrorTitle);
        ShowOutlook();
    }

    public void Deactivate() => Object.SetActive(false);

    /// <summary>The player's part in the game is over.</summary>
    public void Disconnected() => LeadOut(Way.Leave);

    /// <summary>The own clock ran out.</summary>
    public void OnRunOutOfTime() => LeadOut(Match.GetPlayersWithoutAICount() == 1 ? Way.EndByTimeOut : Way.Leave);

    void LeadOut(Way chosen)
    {
        way = chosen;
        turnOnButton = true;
    }

    protected override void OnFrame()
    {
        if (turnOnButton)
        {
            turnOnButton = false;
            okButton.Click.RemoveAll();
            okButton.Click.Add(way == Way.Leave ? OnOkButtonClicked : OutOfTimeOkButton);
            ShowButton(isLost: true);
            titleText.Text = Texts.Get(ConnectionProblem.currentErrorTitle);
        }
        ShowOutlook();
    }

    void ShowButton(bool isLost)
    {
        okButton.Object.SetActive(isLost);
        leaveButton.Object.SetActive(!isLost);
    }

    /// <summary>What becomes of the seat. Nobody here can know whether the server is away or only the way to it.</summary>
    void ShowOutlook()
    {
        bool hasSeat = ConnectionProblem.currentError == ConnectionProblem.NO_INTERNET_CONNECTION && !Match.SpectatorMode;
        int timeLeft = ConnectionProblem.TimeLeft;
        bool isCounting = hasSeat && timeLeft > 0 && !Match.IsAsynchronous;
        string outlook = Match.IsAsynchronous ? "GameScene/GameWaitsForYou" : isCounting ? "GameScene/SeatWaitsForYou" : "GameScene/SeatMayWaitForYou";
        string text = Texts.Get(ConnectionProblem.currentError);
        if (hasSeat) text += $"\n\n{Texts.Get(outlook)}";
        errorText.Text = text;
        errorText.Object.SetActive(text != titleText.Text);
        timeLeftText.Object.SetActive(isCounting);
        timeLeftText.Text = ClockTexts.Short(timeLeft);
    }

    protected override void OnDisabled() => okButton.Click.RemoveAll();

    void OnOkButtonClicked() => GameController.Instance.ExitGame();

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
