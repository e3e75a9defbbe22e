/*
 * Keeps the player's consent as 1 or 0 in the preferences and asks for it through two popups, one
 * with a description and one without. On the first run it asks if there is no consent; later a tap
 * on the toggle opens the question to give or to withdraw it. Every question goes through Ask,
 * which ties each answer to an action, and that action either opens the next question or ends in
 * SetPrivacyPolicyState. The stored number decides what is asked, and the toggle only mirrors it.
 */
using Color = MenuPopupUI.ButtonColor;

/// <summary>Asks for the player's consent to the privacy policy, and lets it be taken back.</summary>
public sealed class PrivacyPolicyMobile : Component
{
    public const string PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT = "PlayerConsent";

    MenuPopupUI menuPopup = null!, menuPopupWithoutDescription = null!;
    Toggle? privacyPolicyToggle;

    /// <param name="toggle">shows the consent; a tap on it asks first</param>
    public static PrivacyPolicyMobile Make(SceneObject canvas, Toggle? toggle)
    {
        SceneObject screen = Skin.Group(canvas, "PrivacyPolicy");
        var policy = screen.Add<PrivacyPolicyMobile>();
        policy.menuPopup = MenuPopupUI.Described.Make(screen, active: false);
        policy.menuPopupWithoutDescription = MenuPopupUI.Plain.Make(screen, active: false);
        policy.privacyPolicyToggle = toggle;
        toggle?.Changed.Bind(_ => policy.PrivacyPolicyToggle_OnClick());
        return policy;
    }

    /// <summary>
    /// A missing entry reads as 0, so a player who declined and one who never answered are the same
    /// here, and both are asked at the next first run.
    /// </summary>
    public static bool IsPrivacyPolicyAccepted() => Prefs.GetInt(PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 0) == 1;

    /// <summary>Other questions wait until this one is answered.</summary>
    public bool IsAsking => menuPopup.Object.ActiveSelf || menuPopupWithoutDescription.Object.ActiveSelf;

    protected override void OnCreated() => privacyPolicyToggle?.SetWithoutNotify(IsPrivacyPolicyAccepted());

    /// <summary>After all other questions, so that it is the one in front.</summary>
    protected override void OnFirstRun()
    {
        if (!IsPrivacyPolicyAccepted()) ShowPrivacyPolicy();
    }

    public void PrivacyPolicyToggle_OnClick()
    {
        // The stored consent chooses the question, not the new state of the toggle, which the tap
        // may already have changed.
        if (IsPrivacyPolicyAccepted()) ShowPrivacyPolicyWithdraw();
        else ShowPrivacyPolicy();
        // Nothing is answered yet, so the toggle goes back to the stored consent.
        // SetPrivacyPolicyState moves it once there is an answer.
        privacyPolicyToggle?.SetWithoutNotify(IsPrivacyPolicyAccepted());
    }

    public void ShowPrivacyPolicy() => Ask(menuPopup, "PrivacyPolicyHeader", "PrivacyPolicyContent", "PrivacyPolicyInfo",
        ("MainMenu/Disagree", Color.Red, ShowPrivacyPolicyDeclineNotice), ("MainMenu/Agree", Color.Green, AcceptPrivacyPolicy));

    void ShowPrivacyPolicyDeclineNotice() => Ask(menuPopupWithoutDescription, "Notice", "PrivacyPolicyNoticeContent", "",
        ("MainMenu/Close", Color.Red, DeclinePrivacePolicy), ("MainMenu/Reconcider", Color.Green, ShowPrivacyPolicy));

    /// <summary>
    /// Cancel needs no action of its own: Answer has hidden the popup by then, and the stored
    /// consent stays 1.
    /// </summary>
    public void ShowPrivacyPolicyWithdraw() => Ask(menuPopupWithoutDescription, "PrivacyPolicyWithdrawHeader", "PrivacyPolicyWithdrawContent", "",
        ("Lobby/Cancel", Color.Green, () => { }), ("MainMenu/Withdraw", Color.Red, ShowPrivacyPolicyWithdrawNotice));

    /// <summary>
    /// The text is that of the decline notice, but reconsidering leads back to the question of
    /// withdrawal, where the consent can still be kept.
    /// </summary>
    void ShowPrivacyPolicyWithdrawNotice() => Ask(menuPopupWithoutDescription, "Notice", "PrivacyPolicyNoticeContent", "",
        ("MainMenu/Close", Color.Red, WithdrawConsent), ("MainMenu/Reconcider", Color.Green, ShowPrivacyPolicyWithdraw));

    /// <summary>
    /// At least two answers are needed, as the second is read without a check, and only the first
    /// two get handlers. Titles and contents are given without "MainMenu/", the terms of the
    /// answers in full.
    /// </summary>
    static void Ask(MenuPopupUI popup, string title, string content, string description, params ReadOnlySpan<(string Term, Color Color, Action Chosen)> answers)
    {
        popup.Reset();
        // A lambda cannot capture a span, so the actions are taken out of it first.
        Action first = answers[0].Chosen, second = answers[1].Chosen;
        popup.OnClickButton0 += () => Answer(popup, first);
        popup.OnClickButton1 += () => Answer(popup, second);
        popup.Initialize(Text(title), Text(content), Text(description), answers.Length);
        for (int i = 0; i < answers.Length; i++) popup.InitializeButton(i, Texts.Get(answers[i].Term), answers[i].Color);
        popup.Show();
    }

    static void Answer(MenuPopupUI popup, Action chosen)
    {
        // The popup must be hidden before the action runs. Hide also resets, so afterwards it
        // would close and empty the question that the action has just shown.
        popup.Hide();
        chosen();   // may show the next question with the same popup
    }

    /// <summary>
    /// "Notice" becomes "MainMenu/Notice"; an empty term gives an empty text without a lookup.
    /// </summary>
    static string Text(string term) => term == "" ? "" : Texts.Get("MainMenu/" + term);

    void AcceptPrivacyPolicy() => SetPrivacyPolicyState(true);
    void DeclinePrivacePolicy() => SetPrivacyPolicyState(false);
    void WithdrawConsent() => SetPrivacyPolicyState(false);

    public void SetPrivacyPolicyState(bool accepted)
    {
        Prefs.SetInt(PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, accepted ? 1 : 0);
        privacyPolicyToggle?.SetWithoutNotify(accepted);
    }
}
