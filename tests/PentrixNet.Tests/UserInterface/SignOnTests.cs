/*
 * Walks through the sign-on dialog as a person would, with clicks, typed text and the return key,
 * while a real server implementation answers in the same process. The constructor makes Annette's
 * account, installs the real dialog as the gate's handler and asks for a token, so every test
 * begins with the dialog open. Enter fills in one step and waits for the answer, and the request's
 * final outcome lands in a shared field. To catch the moments in between, a test takes the server
 * offline, so that calls stay open until they are failed or answered by hand.
 */
using PentrixNet.UserInterface.SSO;
using Velmor.Multiplayer.AuthApi.Constants;

namespace PentrixNet.Tests.UserInterface;

/// <summary>People sign on with pointer and keys, and the real server answers.</summary>
public sealed class SignOnTests : IDisposable
{
    readonly ServedKit served = new();
    readonly TestApp app;
    /// <summary>
    /// Null means that the request for a token is still open, an empty string that it succeeded,
    /// since a null error formats to nothing, and any other text is the error.
    /// </summary>
    string? ended;

    public SignOnTests()
    {
        app = served.Kit.App;
        served.SignUp("Annette");
        served.Kit.Gate.SetSSOHandler(SSOManager.InstantiateSSO);
        // Must come after the sign-up and the handler, since this call is what opens the dialog;
        // the run that follows lets it come in fully.
        served.Kit.Gate.GetPrivateAccessToken(false, error => ended = $"{error}");
        app.Run(0.4f);
    }

    /// <summary>
    /// Looked up afresh on each use, because a dialog that has closed is gone from the scene.
    /// </summary>
    static SSOManager Manager => Scenes.FindFirst<SSOManager>()!;

    [Fact]
    public void Somebody_with_an_account_signs_in_after_some_mistakes()
    {
        app.Click("FirstPanel/Yes");
        // Three letters are one too few and no address either, so this name is refused for its
        // form; the next one is well formed but unknown.
        Enter("Ann");
        Assert.Equal("Enter a login name of at least four letters, or an e-mail address.", app.TextOf("Error"));
        served.Kit.TakeError("4 characters");
        Enter("Annabel");
        Assert.Equal("There is no account with this login name or e-mail address.", app.TextOf("Error"));
        Enter("annette@example.org");
        // An address is accepted in place of the name, and the panel then shows the login name
        // that belongs to it.
        Assert.Equal("Annette", app.TextOf("UserName"));

        Enter("wrong one");
        Assert.Equal("The password does not belong to this account.", app.TextOf("Error"));
        Assert.Null(ended);
        app.Click("ShowPassword");
        // The refused password is still in the field, so the new letters are added to it, and the
        // switch makes the whole of it readable.
        app.Type(" too");
        Assert.Equal("wrong one too", app.Get<InputField>("PasswordPanel/Password").Shown.Text);
        Enter(ServedKit.Password);
        app.Run(0.5f);
        Assert.Equal(("", "Annette"), (ended, served.Kit.Gate.UserDetails!.LoginName));
        Assert.Null(Scenes.FindFirst<SSOManager>());
    }

    [Fact]
    public void Somebody_new_makes_an_account_and_is_signed_in()
    {
        app.Click("FirstPanel/No");
        Button on = app.Get<Button>("WelcomePanel/Yes");
        // Typed without a click, so the panel has to put the cursor into its field itself. The
        // address has no ending yet, which keeps the button off.
        app.Type("wilma@posta");
        Assert.False(on.Interactable);
        app.Type(".org");
        app.Click("Newsletter");
        app.Click(on.Object);
        app.Run(0.2f);

        app.Type("Annette");
        app.Run(0.1f);
        // The name is looked up after a pause in typing: not yet after 0.1 seconds, but done by
        // 0.5.
        Assert.DoesNotContain(served.Kit.Calls, call => call.Address.Contains("login=Annette"));
        app.Run(0.4f);
        Assert.Equal("This login name is taken or too short.", app.TextOf("LoginNameMessage"));
        app.Type(" the Second");
        app.Run(0.5f);
        Assert.Equal("This login name is free.", app.TextOf("LoginNameMessage"));
        app.KeyPress(Key.Tab);
        app.Type("password");
        Assert.Equal("Very weak password", app.TextOf("PasswordMessage"));
        app.Type(" of my own garden");
        Assert.Equal("Very strong password", app.TextOf("PasswordMessage"));
        app.Click("NamePanel/Yes");
        app.Run(0.2f);
        Assert.Equal("Welcome! You are signed in with your new account.", app.TextOf("OkPanel/Message"));
        // The tick set two panels earlier has to survive until the account is finally requested.
        Assert.Contains(served.Kit.Calls, static call => TestKit.Body(call).Contains("\"newsletter\":true"));
        app.Click("OkPanel/Ok");
        app.Run(0.5f);
        Assert.Equal(("", "Annette the Second"), (ended, served.Kit.Gate.UserDetails!.LoginName));
    }

    [Fact]
    public void A_known_address_leads_to_its_password_and_a_lost_one_can_be_replaced()
    {
        app.Click("FirstPanel/No");
        // The way for new people notices an address that has an account and turns to the password
        // panel, where Forgotten can be clicked.
        Enter("annette@example.org");
        app.Click("Forgotten");
        app.Run(0.2f);
        Assert.Equal("Password reset", app.TextOf("OkPanel/Heading"));
        Assert.Contains(served.Mails, mail => mail.Contains("/account/confirm"));
        app.Click("OkPanel/Ok");
        app.Click("PasswordPanel/No");
        // Going back from the password keeps the address, so it need not be typed again.
        Assert.Equal("annette@example.org", app.Get<InputField>("LoginPanel/Login").Text);
        app.Click("SignOn/Box/Close");
        app.Run(0.5f);
        Assert.Equal("[-1] aborted_by_user", ended);
    }

    [Fact]
    public void Without_a_network_nothing_is_lost()
    {
        app.Click("FirstPanel/Yes");
        served.IsOffline = true;
        Enter("Annette");
        Assert.True(app.Get<Button>("LoginPanel/Yes") is { Interactable: false });
        // A second Return while the first call is open must not start another; the button is off
        // for the same reason.
        app.KeyPress(Key.Return);
        served.FailOpenCalls();
        served.Kit.TakeError("No response");
        Assert.Equal("The account services cannot be reached. Check your connection and try again.", app.TextOf("OkPanel/Message"));
        app.Click("OkPanel/Ok");
        Assert.Equal("Annette", app.Get<InputField>("LoginPanel/Login").Text);

        app.Click("LoginPanel/Yes");
        // Closing during an open call cancels it, which logs the abort, and the one who asked for
        // a token still gets an answer.
        app.Click("SignOn/Box/Close");
        app.Run(0.5f);
        served.Kit.TakeError("Aborting");
        Assert.Equal("[-1] aborted_by_user", ended);
    }

    [Fact]
    public void Too_many_tries_are_no_wrong_password()
    {
        app.Click("FirstPanel/Yes");
        Enter("Annette");
        // Ten wrong guesses use up the allowance, so the eleventh try is turned down even though
        // its password is right, and the message must not blame the password.
        for (int guess = 0; guess < 10; guess++) Enter("wrong one " + guess);
        Assert.Equal("The password does not belong to this account.", app.TextOf("Error"));
        Enter(ServedKit.Password);
        Assert.Equal("Too many tries in a short time. Please wait a minute, then try again.", app.TextOf("Error"));
        app.Click("Forgotten");
        app.Run(0.2f);
        served.Kit.TakeError("too_many_attempts");
        Assert.StartsWith("Too many tries", app.TextOf("OkPanel/Message"));
        app.Click("OkPanel/Ok");
        // The limit goes by this clock, so moving it on by a minute opens the way without waiting.
        Clock.UtcNow = Clock.UtcNow.AddMinutes(1);
        Assert.Equal("", app.Get<InputField>("PasswordPanel/Password").Text);
        Enter(ServedKit.Password);
        app.Run(0.5f);
        Assert.Equal("", ended);
    }

    [Fact]
    public void A_refused_account_says_why_and_begins_anew_with_the_address()
    {
        app.Click("FirstPanel/No");
        Apply("1", "invalid_password", "A password needs at least 5 characters.");
        // The name check has already run when Wilma signs up elsewhere, so the conflict shows when
        // the account is requested. She must not exist before, or the first round would fail for
        // the wrong reason.
        Apply("12345", "login_conflict", "This login name is taken or too short.", () => served.SignUp("Wilma"));

        void Apply(string password, string refusal, string said, Action? meanwhile = null)
        {
            Enter("wilma@posta.org");
            // A refusal leads back to the first panel, and nothing from the round before may be
            // left in the fields.
            Assert.Equal(("", ""), (app.Get<InputField>("LoginName").Text, app.Get<InputField>("NamePanel/Password").Text));
            app.Type("Wilma");
            app.KeyPress(Key.Tab);
            app.Type(password);
            app.Run(0.5f);
            meanwhile?.Invoke();
            app.Click("NamePanel/Yes");
            app.Run(0.2f);
            served.Kit.TakeError(refusal);
            Assert.Equal(said, app.TextOf("OkPanel/Message"));
            app.Click("OkPanel/Ok");
            Assert.Equal("", app.Get<InputField>("WelcomePanel/Email").Text);
        }

        Assert.DoesNotContain(served.Kit.Calls, static call => TestKit.Body(call).Contains("\"newsletter\":true"));   // nobody has asked for it
    }

    /// <summary>
    /// Holds the dialog's limits to the constants of the server, so that a change on one side alone
    /// fails here.
    /// </summary>
    [Fact]
    public void The_form_asks_for_what_the_server_accepts() => Assert.Equal(
        (Validation.LoginMinLength, Validation.LoginMaxLength, Validation.PasswordMaxLength, Validation.EmailMaxLength),
        (SSOChooseALoginNamePanel.ShortestLogin, SSOChooseALoginNamePanel.LongestLogin,
            SSOChooseALoginNamePanel.LongestPassword, SSOChooseALoginNamePanel.LongestEmail));

    [Fact]
    public void A_new_address_is_asked_for_until_it_is_taken_or_refused()
    {
        served.SignUp("Wilma");
        app.Click("FirstPanel/Yes");
        Enter("Annette");
        Enter(ServedKit.Password);
        app.Run(0.5f);
        // This address belongs to Wilma's account, so the server refuses it and the pop-up reports
        // false.
        Assert.False(Ask("wilma@example.org"));
        served.Kit.TakeError("email_conflict");
        Assert.True(Ask("annette@posta.org"));

        bool? Ask(string address)
        {
            // Stays null when no answer comes in time, which would fail both the check for true
            // and the one for false.
            bool? isUpdated = null;
            SSOManager.InstantiateUpdateEmailPopUp(updated => isUpdated = updated);
            app.Run(0.4f);
            Enter(address);
            app.Run(0.5f);
            return isUpdated;
        }
    }

    [Fact]
    public void An_answer_about_an_earlier_name_says_nothing_about_the_present_one()
    {
        Manager.DisplayChooseALoginNamePanel();
        served.IsOffline = true;
        app.Type("Wilma");
        app.Run(0.4f);
        // The last call sent is the check for "Wilma", kept so that it can be answered after the
        // one for "Wilmax" has gone out.
        HttpCall first = served.Kit.Calls[^1];
        app.Type("x");
        app.Run(0.4f);
        // Says that the older name is free. Shown now it would be taken for "Wilmax", so the
        // message has to stay hidden.
        served.Kit.Reply(first, """{"data":{"total":0,"users":[]}}""");
        Assert.Null(app.Canvas.Find("LoginNameMessage"));
        Assert.False(Manager.ui.ChooseALoginNamePanel.loginNameMessage.Object.ActiveSelf);
        served.Kit.Reply("""{"data":{"total":1,"users":[{"user_id":3,"login_name":"Wilmax"}]}}""");
        Assert.Equal("This login name is taken or too short.", app.TextOf("LoginNameMessage"));
    }

    [Fact]
    public void There_is_one_dialog_at_a_time()
    {
        // The dialog from the constructor is still open, so this request is refused with an error
        // and no second dialog appears.
        SSOManager.InstantiateSSO((_, _, _) => { }, () => ended = "second", () => ended = "second");
        served.Kit.TakeError("Try to InstantiateSSO twice");
        Assert.Single(Scenes.FindAll<SSOManager>());
        app.Click("SignOn/Box/Close");
        app.Run(0.5f);

        var answers = new List<bool>();
        SSOManager.InstantiateUpdateEmailPopUp(answers.Add);
        SSOManager.InstantiateUpdateEmailPopUp(answers.Add);
        served.Kit.TakeError("Try to InstantiateUpdateEmailPopUp twice");
        app.Run(0.4f);
        app.Click("UpdateEmail/Box/No");
        app.Run(0.5f);
        // The pop-up that was refused answers false just as the one closed with No does, so
        // neither caller is left waiting.
        Assert.Equal([false, false], answers);
    }

    /// <summary>Replaces what stands in the shown field and confirms with the return key.</summary>
    void Enter(string text)
    {
        // Takes the first field found, so on a panel with several fields the others have to be
        // reached with Tab or a click. Selecting everything before typing is what replaces the old
        // text, and the short run leaves time for the server's answer.
        InputField field = Scenes.FindAll<InputField>()[0];
        field.Activate();
        field.SelectAll();
        app.Type(text);
        app.KeyPress(Key.Return);
        app.Run(0.2f);
    }

    public void Dispose() => served.Dispose();
}
