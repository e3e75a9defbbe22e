using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Tells that the connection is lost and how long the game waits for it, then leads out of the game.</summary>
public sealed class ConnectionProblemPresenter : Component
{
    enum Way { Leave, EndByTimeOut }

    Label titleText = null!, errorText = null!, timeLeftText = null!;
    Button okButton = null!;
    // Written by timer threads.
    volatile bool turnOnButton;
    volatile Way way;

    public static readonly Template<ConnectionProblemPresenter> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "ConnectionProblem");
        var overlay = screen.Add<ConnectionProblemPresenter>();
        SceneObject content = Skin.Dialog(screen, "Content", 380);
        overlay.titleText = Skin.Title(content, "Title");
        overlay.errorText = Skin.Message(content, "Error");
        overlay.timeLeftText = Skin.Title(content, "TimeLeft");
        overlay.timeLeftText.Size = 30;
        overlay.okButton = Skin.Answer(Skin.Answers(content), "Ok", "Common/Ok", ButtonKind.Main);
        screen.SetActive(false);
        return overlay;
    });

    public void ChangeActiveState()
    {
        if (!ConnectionProblem.ErrorShown) Deactivate();
        else if (!Object.ActiveSelf) Activate();
    }

    public void Activate()
    {
        timeLeftText.Object.SetActive(true);
        okButton.Object.SetActive(false);
        Object.SetActive(true);
        titleText.Text = Texts.Get(ConnectionProblem.currentErrorTitle);
        Explain(Texts.Get(ConnectionProblem.currentError));
        ShowTimeLeft();
    }

    void Explain(string text)
    {
        errorText.Text = text;
        errorText.Object.SetActive(text != "" && text != titleText.Text);
    }

    public void Deactivate() => Object.SetActive(false);

    /// <summary>The game is lost. May come from any thread.</summary>
    public void Disconnected() => LeadOut(Way.Leave);

    /// <summary>The own clock ran out. May come from any thread.</summary>
    public void OnRunOutOfTime() => LeadOut(GameController.GameManager.GetPlayersWithoutAICount() == 1 ? Way.EndByTimeOut : Way.Leave);

    void LeadOut(Way out_) => (way, turnOnButton) = (out_, true);

    protected override void OnFrame()
    {
        if (turnOnButton)
        {
            turnOnButton = false;
            okButton.Click.RemoveAll();
            okButton.Click.Add(way == Way.Leave ? OnOkButtonClicked : OutOfTimeOkButton);
            timeLeftText.Object.SetActive(false);
            okButton.Object.SetActive(true);
            Explain(LastWord());
        }
        ShowTimeLeft();
    }

    /// <summary>Nobody tries to reach the server any more. A match over days simply waits; in others a bot goes on.</summary>
    static string LastWord()
    {
        bool isGivenUp = ConnectionProblem.currentError == ConnectionProblem.NO_INTERNET_CONNECTION;
        bool isTakenOver = MultiplayerController.Instance is { RunOutOfTime: false } online && online.GetOwnerPlayer()?.Id == PlayerData.LeaverId;
        bool botTakesOver = GameController.GameManager is { IsAsynchronous: false, SpectatorMode: false } && (isGivenUp || isTakenOver);
        if (botTakesOver) return Texts.Get("GameScene/ExitGameReconnectWarning");
        return isGivenUp ? "" : Texts.Get(ConnectionProblem.currentError);
    }

    protected override void OnDisabled() => okButton.Click.RemoveAll();

    void ShowTimeLeft() => timeLeftText.Text = ConnectionProblem.TimeLeft.ToString();

    void OnOkButtonClicked() => GameController.Instance.ExitGame();

    void OutOfTimeOkButton()
    {
        // Somebody may have come back meanwhile, and plays on without this player.
        if (GameController.GameManager.GetPlayersWithoutAICount() > 1)
        {
            OnOkButtonClicked();
            return;
        }
        Deactivate();
        GameController.Instance.RunOutOfTime();
    }
}
