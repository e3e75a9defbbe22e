using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>After a won game it asks what the player thinks of Velmor. Who is content is led to the store, the others can write what is missing.</summary>
public sealed partial class RateGamePanel : SingletonMono<RateGamePanel>
{
    public static readonly string
        PREFS_PLAYER_RATED_GAME = "PlayerRatedGame", PREFS_FIRST_PANEL_SHOW = "FirstRatePanelShow", PREFS_LAST_GAME_WON = LocalStats.PREFS_LAST_GAME_WON;

    const string PREFS_ASKED_AT = "RateAskedAt";
    const int MinutesBeforeFirst = 20, MinutesBeforeNext = 120;
    const int ShortestFeedback = 5;
    /// <summary>The stars count from 0.</summary>
    const int FewestForStore = 4;

    int starsAmount;

    public static void SaveLastGameWon(bool state) => LocalStats.SaveLastGameWon(state);
    public static int BoolToInt(bool value) => OptionsManager.BoolToInt(value);
    public static bool IntToBool(int value) => OptionsManager.IntToBool(value);

    static bool IsTimeToAsk => SecondsSinceAsked / 60 > (IntToBool(Prefs.GetInt(PREFS_FIRST_PANEL_SHOW, 1)) ? MinutesBeforeFirst : MinutesBeforeNext);

    /// <summary>After a crash the time of play may have begun anew.</summary>
    static int SecondsSinceAsked => CountTimeInGame.playtime - (Prefs.GetInt(PREFS_ASKED_AT) is var asked && asked <= CountTimeInGame.playtime ? asked : 0);

    /// <summary>To be called when the menu stands: asks if the player comes from a won game and has not rated yet.</summary>
    public void OnSceneLoaded()
    {
        if (IntToBool(Prefs.GetInt(PREFS_PLAYER_RATED_GAME)) || !IsTimeToAsk) return;
        if (Prefs.GetText(SceneController.PREFS_LAST_SCENE_NAME) == SceneController.SCENE_MAIN_NAME && IntToBool(Prefs.GetInt(PREFS_LAST_GAME_WON)))
            ShowRateGamePanelIfReviewDoesntExistOnServer();
    }

    void ShowRateGamePanelIfReviewDoesntExistOnServer()
    {
        if (GameServiceController.Instance is not { } service || !service.IsPlayerSignedIn()) return;
        RateGameServerAPI.GetReview(OnReview, error =>
        {
            Log.Error($"The rating cannot be looked up: {error.Message}");
            OnReview(null);
        });
    }

    void OnReview(Review? review)
    {
        if (review != null) Prefs.SetInt(PREFS_PLAYER_RATED_GAME, 1);
        else if (!IsDestroyed) RatePanelEnable();   // the player may have left the menu meanwhile
    }

    public void RatePanelEnable()
    {
        ShowPage(stars: true);
        form.Error = "";
        form.Empty();
        Silence();
        rateButton.Click.Add(RateButtonClicked);
        rateGamePanel.SetActive(true);
    }

    public void ChooseStarsAmount(int clickedStarsAmount)
    {
        Play(SoundEnum.MenuHotSeatButton);
        starsAmount = clickedStarsAmount;
        ShowStars();
        rateButton.Interactable = true;
    }

    void RateButtonClicked()
    {
        Play(SoundEnum.CommonBgGreenButton);
        Silence();
        if (starsAmount >= FewestForStore)
        {
            Prefs.SetInt(PREFS_PLAYER_RATED_GAME, 1);
            DisplayConditionsReset();
            StoreRating.Ask();
            SendReview("");
            LockStars();
        }
        else
        {
            ShowPage(stars: false);
            rateButton.Click.Add(SendButtonClicked);
            mailTextInputField.Changed.Add(ActivateSendButton);
        }
    }

    void ActivateSendButton(string text) => rateButton.Interactable |= text.Length >= ShortestFeedback;

    void SendButtonClicked()
    {
        Play(SoundEnum.CommonBgGreenButton);
        Silence();
        string feedback = mailTextInputField.Text;
        rateGamePanel.SetActive(false);
        EmailFactory.SendMail(feedback, OnMailNotSent);
        Prefs.SetInt(PREFS_PLAYER_RATED_GAME, 1);
        SendReview(feedback);
        DisplayConditionsReset();
    }

    /// <summary>What was written is shown again, so that it can be kept.</summary>
    void OnMailNotSent()
    {
        if (IsDestroyed) return;
        rateGamePanel.SetActive(true);
        form.Error = Texts.Get("Rating/NotSent");
    }

    /// <summary>The button does nothing until the next step gives it something to do.</summary>
    void Silence()
    {
        rateButton.Interactable = false;
        rateButton.Click.RemoveAll();
        mailTextInputField.Changed.RemoveAll();
    }

    void SendReview(string feedback) =>
        RateGameServerAPI.SendReview(starsAmount, feedback, static _ => { }, static error => Log.Error($"The rating was not sent: {error.Message}"));

    void ExitButton()
    {
        Play(SoundEnum.ExitButton);
        rateGamePanel.SetActive(false);
        DisplayConditionsReset();
    }

    static void DisplayConditionsReset()
    {
        SaveLastGameWon(false);
        Prefs.SetInt(PREFS_ASKED_AT, CountTimeInGame.playtime);
        CountTimeInGame.ResetGameTime();
        Prefs.SetInt(PREFS_FIRST_PANEL_SHOW, 0);
    }

    static void Play(SoundEnum sound) => ButtonsSFXManager.Instance.PlaySound(sound);
}
