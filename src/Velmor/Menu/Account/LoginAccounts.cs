/*
 * Shows whose account is signed in and leads to changing, support and sign-out. On being shown it
 * draws the stored user at once, then asks the server for the profile every few seconds; each
 * usable reply updates the stored user and redraws through UpdateControls. Hiding the panel stops
 * the asking. Logout does not hide it directly: that waits for the controller's success event.
 */
using Assets.Scripts.LocalStore;
using Velmor.Analytics;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The settings of the account: whose it is, and what can be done with it.</summary>
public sealed partial class LoginAccounts : AccountPanel
{
    /// <summary>
    /// An address of 39 characters stays on one line; from 40 on it is broken before the at sign.
    /// </summary>
    const int longEmailThreshold = 40;
    const float SecondsBetweenLooks = 5;

    LayoutElement plate = null!;
    Image leader = null!;
    Label playerName = null!, userMail = null!;
    /// <summary>Only in builds for a store.</summary>
    Label? isLinked;
    /// <summary>
    /// Set together with isLinked, so it may be used only after that has been found not null.
    /// </summary>
    Image linkedTick = null!;
    Button resetPasswordButton = null!, editMyProfileButton = null!, logoutButton = null!, supportButton = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateControls();
        StartRoutine(KeepUpToDate());
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.account_settings, Contexts.outgame);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Ends the endless loop of KeepUpToDate, which has no exit of its own.
        StopRoutines();
    }

    /// <summary>A new address counts as soon as its link has been opened, which happens elsewhere.</summary>
    IEnumerator KeepUpToDate()
    {
        while (true)
        {
            // Asks first and waits afterwards, so the first look comes as soon as the panel opens.
            // The wait does not depend on the reply.
            AuthRestAPI.GetProfile(ShowProfile);
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    void ShowProfile(LoginResponse reply)
    {
        // A reply can come after the panel was hidden or the player signed out. Dropping it keeps
        // SetUser from storing a user who has just left; a reply without login or address is
        // dropped too.
        if (reply is not { Login: { } login, Email: { } email } || !IsActive || !Account.IsPlayerLoggedIn) return;
        AuthRestAPI.SetUser(login, email);
        UpdateControls();
    }

    /// <summary>A deleted account is signed out too.</summary>
    protected override void FollowAnswers() => Follow<Action>(h => Account.OnLogoutSuccess += h, h => Account.OnLogoutSuccess -= h, Hide);

    public void UpdateControls()
    {
        var user = AuthRestAPI.GetUser();
        (playerName.Text, userMail.Text) = user == null ? ("-", "-") : (user.Login ?? "-", ValidateEmailSize(user.Email ?? "-"));
        // The line break put in by ValidateEmailSize decides the height, so a long address gets 74
        // and a short one, or "-", gets 58.
        plate.MinHeight = plate.PreferredHeight = userMail.Text.Contains('\n') ? PlateHeightForTwoLines : PlateHeight;
        leader.Sprite = Portraits.Of(HotseatPrefs.LastFaction(), UnitType.Character);
        // Only on mobile are these locked when no user is stored. The support button is left out,
        // so it stays usable without one.
        foreach (Button button in (Button[])[resetPasswordButton, editMyProfileButton, logoutButton])
            button.Interactable = user != null || !PlatformManager.IsMobile;
        // No store line was built, and everything below belongs to it.
        if (isLinked == null) return;
        (isLinked.Term, isLinked.Color) = Account.IsAccountLinked ? ("Account/Linked", Palette.Green) : ("Account/NotLinked", Palette.Faded);
        linkedTick.Object.SetActive(Account.IsAccountLinked);
        isLinked.Fill(200, 0, Account.IsAccountLinked ? 24 : 4, 0);
    }

    /// <summary>Long addresses are broken before the at sign.</summary>
    public static string ValidateEmailSize(string mail) => mail.Length < longEmailThreshold ? mail : string.Join("\n@", mail.Split('@')) + "\n";

    public void Logout()
    {
        PlayClick();
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_logout_button;
        // The stored sign-in data is cleared before the controller is asked, so it is gone
        // whatever the answer.
        new PlayerPrefsStorage().AuthData.Clear();
        Account.Logout();
    }

    public void EditMyProfile()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_edit_profile_button;
        Forms.ShowEditProfilePanel();
    }

    public void ChangePassword()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_reset_password_button;
        Forms.ShowChangePasswordPanel();
    }

    public void Support()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_support_button;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.customer_support, Contexts.outgame);
        Forms.SupportPanelOpen();
    }

    public void Close()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        // The same button counts as OK on standalone and as back elsewhere.
        AnalyticsEventData.lastNavigationAction = PlatformManager.IsStandalone
            ? ScreenPreviousNavActions.click_ok_button
            : ScreenPreviousNavActions.click_back_button;
        Hide();
        // Only this way out returns to the options; a sign-out just hides the panel.
        Forms.ShowOptionsAgain();
    }
}
