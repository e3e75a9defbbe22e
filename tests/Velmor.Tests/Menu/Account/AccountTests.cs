/*
 * Works the account forms of the menu scene by simulated clicks, keys and frames, with
 * MadeUpAccounts carrying the HTTP calls instead of the network. A test sets answers by operation
 * name, opens the menu through OpenMenu or SignInFromOptions, then goes from form to form with
 * Fill and Press and reads the outcome with ErrorOf and IsShown. An answer stays in force until it
 * is replaced or removed, so the order of the steps matters. An operation without an answer gets
 * "{}" with status 200, which the forms take as success.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Tests.Menu.Account;

/// <summary>Clicks through the forms of the account, while a made-up service answers.</summary>
public sealed class AccountTests : IDisposable
{
    readonly TestApp app = new();
    readonly MadeUpAccounts service = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Connects the service before the scene loads, because the menu can send requests while it
    /// starts and these have to reach the made-up carrier.
    /// </summary>
    void OpenMenu()
    {
        service.Connect();
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
    }

    /// <summary>
    /// Sets the answer before the menu opens, so that the click on Account signs in as Tom without
    /// any typing. The answer stays, so a later login in the same test gives Tom again.
    /// </summary>
    void SignInFromOptions()
    {
        service.Answers["Login"] = new LoginResponse { Login = "Tom", Email = "tom@example.org" };
        OpenMenu();
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Account");
        app.Frames(3);
    }

    /// <summary>
    /// Sets the named fields and leaves the others with their earlier text. Tests build on that
    /// when they correct one field and press again.
    /// </summary>
    void Fill(string form, params ReadOnlySpan<(string Field, string Text)> fields)
    {
        foreach ((string field, string text) in fields) app.Get<InputField>($"{form}/Window/{field}").Text = text;
    }

    /// <summary>
    /// Lets one frame pass between setting the fields and the click, and three after it, so that
    /// the form can react before the test reads it. The service answers inside the request itself
    /// unless it is silent, so no real waiting is needed.
    /// </summary>
    void Press(string form, string button = "Answers/Main")
    {
        app.Frame();
        app.Click($"{form}/Window/{button}");
        app.Frames(3);
    }

    string ErrorOf(string form) => app.TextOf($"{form}/Window/Error");

    /// <summary>
    /// Gives false if the form is inactive, if it does not exist, and if there is no "Forms" object
    /// at all, so a false does not tell which of these it was.
    /// </summary>
    static bool IsShown(string form) => Scenes.FindObject("Forms")?.Find(form) is { ActiveInHierarchy: true };

    /// <summary>
    /// Sets no answers, so the requests get "{}" with status 200. That is enough to be logged in
    /// and to reach the lobby, though no name or password is typed.
    /// </summary>
    [Fact]
    public void Who_is_known_comes_to_the_lobby_with_one_click()
    {
        OpenMenu();
        app.Click("Entries/Online");
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
        Assert.True(LoginController.Instance.IsPlayerLoggedIn);
    }

    [Fact]
    public void A_refused_login_says_why_and_can_be_tried_again()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        Assert.Equal("", ErrorOf("Login"));   // nobody has typed anything yet

        // The name has blanks at both ends, markup and letters beyond ASCII, to be compared with
        // what is stored further down. The empty password is what stops this attempt.
        Fill("Login", ("Name", " <b>Ünal</b> 王 "), ("Password", ""));
        Press("Login");
        Assert.Equal("Please fill in every field.", ErrorOf("Login"));

        // An exception as the answer becomes a failed call with its message, which is why "cut
        // off" is the text to take afterwards. The name typed before is still in its field.
        service.Answers["Login"] = new IOException("cut off");
        Fill("Login", ("Password", "secret"));
        Press("Login");
        app.TakeError("cut off");
        // The name is kept although the login failed: the blanks at its ends are gone, while the
        // markup stays as it was typed.
        Assert.Equal("<b>Ünal</b> 王", Prefs.GetText("PlayerName"));
        Assert.DoesNotContain("secret", Prefs.GetText("PlayerName"), StringComparison.Ordinal);

        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        Press("Login");
        Assert.StartsWith("Name or password is wrong.", ErrorOf("Login"));
        (service.Answers["Login"], service.Status["Login"]) = ("""{"Message":"Too many calls."}""", 429);
        // A text answer takes its status from Status, so this one comes as a 429. The form shows
        // its own sentence for it and not the message of the server.
        Press("Login");
        Assert.StartsWith("Too many tries in a short time.", ErrorOf("Login"));
        // Status is looked up for the default answer too, so without this the "{}" that follows
        // would still come as a 429.
        service.Status.Clear();
        service.Answers.Remove("Login");
        Press("Login");
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
    }

    [Fact]
    public void Who_is_known_needs_no_password_when_the_server_was_away_for_a_moment()
    {
        // Has to come before the login, so that whatever the login saves goes through this store.
        global::Utils.KeyValueStore.Instance = new global::Utils.PlayerPrefsKeyValueStore();
        service.Answers["Login"] = new LoginResponse { Login = "Tom", RefreshToken = "kept" };
        OpenMenu();
        LoginController.Instance.Login("Tom", "secret");
        app.Frames(3);
        // Both ways to log in and the question about maintenance now end in a broken connection,
        // with the sign-in of Tom already done.
        service.Answers["Login"] = service.Answers["SimpleLogin"] = service.Answers["Maintenance"] = new IOException("cut off");
        app.Click("Entries/Online");
        app.Frames(3);
        Assert.Equal("The server cannot be reached. Please try again.", ErrorOf("Login"));
        // The known player is Tom. Another name needs a password of its own, so the form stops
        // here instead of trying the server.
        Fill("Login", ("Name", "Ann"));
        Press("Login");
        Assert.Equal("Please fill in every field.", ErrorOf("Login"));

        // Leaving and opening the form again drops the change to Ann: with the password still
        // empty, the next Press gets as far as the server.
        Press("Login", "Answers/Back");
        app.Click("Entries/Online");
        app.Frames(3);
        Press("Login");
        Assert.Equal("The server cannot be reached. Please try again.", ErrorOf("Login"));

        // Something before it answers while it starts.
        (service.Answers["SimpleLogin"], service.Status["SimpleLogin"]) = ("""{"Message":"1"}""", 401);
        (service.Answers["Login"], service.Status["Login"]) = ("<html>", 502);
        // SimpleLogin now gives a 401 and Login a 502 with a page instead of JSON. What is known
        // of the player has to outlive both, since the last Press reaches the lobby without a
        // typed password.
        Press("Login");
        app.TakeError("Server error: 1");
        Assert.Equal("Something went wrong. Please try again.", ErrorOf("Login"));
        service.Answers.Clear();
        service.Status.Clear();
        Press("Login");
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
        // The two clicks on Online and the Press after them ran into the broken connection and
        // left six errors together. The attempt as Ann adds none, because the form stopped it.
        for (int calls = 6; calls > 0; calls--) app.TakeError("cut off");
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_service_that_is_silent()
    {
        // While silent, the service records each call and puts it in a queue, so a login stays
        // open until the player cancels it, once by the button and once by Escape.
        service.IsSilent = true;
        OpenMenu();
        app.Click("Entries/Online");
        Assert.NotNull(Scenes.FindObject("ConnectionPanel"));
        app.Click("ConnectionPanel/Window/Cancel");
        Assert.Null(Scenes.FindObject("ConnectionPanel"));
        app.Click("Entries/Online");
        app.EscapeCloses("ConnectionPanel");
        app.Click("Entries/Play");
        Assert.NotNull(Scenes.FindObject("PlayLocal"));
        // Has to come before AnswerLate, which looks up the answers at the moment it goes through
        // the queue. With the default answer the late logins would succeed.
        foreach (string login in (string[])["Login", "SimpleLogin"]) service.Refuse(login, Error.LoginErrorAuthenticationFailed);
        service.AnswerLate();
        app.Frames(5);
        // The late refusals belong to attempts that were cancelled, so they must not put anything
        // over the panel that has been opened since.
        Assert.True(TestApp.CanBeClicked(app.Find("PlayLocal/NewGame")));
    }

    [Fact]
    public void A_new_account_needs_everything_in_order_before_it_is_asked_for()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        Press("Login", "More/NewAccount");
        (string Login, string Password, string Repeat, string Email, string Error)[] cases =
        [
            ("Tomas", "1234", "1234", "", "Please fill in every field."),
            (" ", "12345", "12345", "a@b", "Please fill in every field."),
            ("Tomas", "1234", "12345", "a@b", "A password needs at least 5 characters."),
            ("Tomas", "12345", "12346", "a@b", "The two passwords are not the same."),
            ("Tomas", "12345", "12345", "@example.org", "An e-mail address looks like name@example.org."),
            ("Tomas", "12345", "12345", "a@b", "Please agree to the privacy policy first."),
        ];
        // The rows show which check comes first. In the third, "1234" and "12345" are both too
        // short and unequal, and the length is reported. A blank name counts as empty, and "a@b"
        // passes as an address, because the last row gets as far as the policy.
        foreach ((string login, string password, string repeat, string email, string error) in cases)
        {
            Fill("Register", ("Login", login), ("Password", password), ("Repeat", repeat), ("Email", email));
            Press("Register");
            Assert.Equal(error, ErrorOf("Register"));
        }
        // The other fields still hold the last row, so with the policy agreed to, the name "Tom"
        // with three characters is what is left to complain about.
        Press("Register", "Policy/Privacy");
        Fill("Register", ("Login", "Tom"));
        Press("Register");
        Assert.Equal("A name needs at least 4 characters.", ErrorOf("Register"));
        // The mistakes above are found in the form, without a request to register.
        Assert.DoesNotContain(service.Requests, request => request.StartsWith("Register", StringComparison.Ordinal));

        // Login is still refused, so the form cannot find that the taken name belongs to this
        // player, and it reports a stranger. The next test shows the other outcome.
        service.Refuse("Register", Error.RegisterErrorLoginAlreadyInUse);
        Fill("Register", ("Login", "Tomas"));
        Press("Register");
        app.TakeError("through_joining_lobby");
        Assert.StartsWith("Somebody has this name already.", ErrorOf("Register"));

        // Clearing takes away the refusal of Login as well, so the operations not named below
        // succeed from here on.
        service.Answers.Clear();
        service.Answers["Register"] = new RegisterResponse(activationToken: "");
        Press("Register");
        Assert.False(IsShown("Register"));
        Press("AccountCreated", "More/Resend");
        Assert.Equal("", ErrorOf("AccountCreated"));
        service.Refuse("ResendActivationEmail", Error.UnspecifiedError);
        Press("AccountCreated", "More/Resend");
        Assert.Equal("Something went wrong. Please try again.", ErrorOf("AccountCreated"));
        // A recorded request is the operation followed directly by its body, so this shows that
        // the mail is asked for by the name just registered.
        Assert.Equal("""ResendActivationEmail{"login":"Tomas"}""", service.Requests[^1]);
        Press("AccountCreated");
        Assert.True(IsShown("Login"));

        // Opening the form once more must not bring back the password or the consent of the
        // account before.
        Press("Login", "More/NewAccount");
        Assert.Equal("", app.Get<InputField>("Register/Window/Password").Text);
        Assert.False(app.Get<Toggle>("Register/Window/Policy/Privacy").IsOn);
    }

    [Fact]
    public void A_new_account_is_found_again_when_the_answer_got_lost()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        Press("Login", "More/NewAccount");
        Press("Register", "Policy/Privacy");
        Fill("Register", ("Login", "Tomas"), ("Password", "12345"), ("Repeat", "12345"), ("Email", "tom@example.org"));
        // The call fails after the service has recorded it, like a registration that arrived while
        // its answer did not.
        service.Answers["Register"] = new IOException("cut off");
        Press("Register");
        app.TakeError("cut off");
        Assert.StartsWith("The server cannot be reached.", ErrorOf("Register"));
        service.Refuse("Register", Error.RegisterErrorLoginAlreadyInUse);
        Press("Register");   // somebody else has the name
        app.TakeError("through_joining_lobby");
        Assert.StartsWith("Somebody has this name already.", ErrorOf("Register"));
        service.Answers.Remove("Login");
        Fill("Register", ("Email", "tomas@example.org"));
        Press("Register");   // the account has another address
        app.TakeError("through_joining_lobby");
        Fill("Register", ("Email", "tom@example.org"));
        Press("Register");
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME);
    }

    [Fact]
    public void An_address_of_an_old_account_leads_to_its_name_and_the_old_account_moves()
    {
        service.Refuse("Login", Error.LoginErrorValidationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        Press("Login", "More/NewAccount");
        Fill("Register", ("Login", "Tomas"), ("Password", "12345"), ("Repeat", "12345"), ("Email", "old@example.org"));
        Press("Register", "Policy/Privacy");
        // This refusal opens EmailInUse instead of an error in the form. From there the reminder
        // is asked for by address, since the player may not know the name.
        service.Refuse("Register", Error.RegisterErrorEmailAlreadyInUseTransferNeeded);
        Press("Register");
        app.TakeError("through_joining_lobby");
        Press("EmailInUse", "More/Resend");
        Assert.Equal("""ResendLoginReminderEmail{"email":"old@example.org"}""", service.Requests[^1]);
        Press("EmailInUse");

        // The login of an old account is turned into a move: Migration opens with the name already
        // taken over from the login form.
        service.Refuse("Login", Error.LoginErrorTransferNeeded);
        Fill("Login", ("Name", "Oldie"), ("Password", "12345"));
        Press("Login");
        Assert.Equal("Your name: Oldie", app.TextOf("Migration/Window/Login"));
        // Both passwords have four characters, yet the message is about the repeat, unlike in
        // Register, where the length is checked first. The policy is not agreed to yet either, so
        // the passwords are compared before that.
        Fill("Migration", ("Password", "1234"), ("Repeat", "4321"), ("Email", "old@example.org"));
        Press("Migration");
        Assert.Equal("The two passwords are not the same.", ErrorOf("Migration"));
        Fill("Migration", ("Password", "12345"), ("Repeat", "12345"));
        Press("Migration", "Policy/Privacy");
        service.Answers["RegisterLegacyPlayer"] = new IOException("cut off");
        Press("Migration");
        app.TakeError("cut off");
        Assert.StartsWith("The server cannot be reached.", ErrorOf("Migration"));
        // Nothing is filled in again: after a broken connection the form keeps its fields and its
        // consent for another try.
        service.Answers.Remove("RegisterLegacyPlayer");
        Press("Migration");
        Press("AccountTransferred");
        // The login that led to the move must not leave its button blocked when the player comes
        // back to it.
        Assert.True(app.Get<Button>("Login/Window/Answers/Main").IsUsable);
    }

    [Fact]
    public void A_forgotten_password_is_replaced()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        Press("Login", "More/ResetPassword");
        // Going back and forth once shows that the form can be opened again after it was left.
        Press("ResetPassword", "Answers/Back");
        Press("Login", "More/ResetPassword");
        Fill("ResetPassword", ("Login", "Tom"), ("Password", "1234"), ("Repeat", "1234"));
        Press("ResetPassword");
        Assert.Equal("A password needs at least 5 characters.", ErrorOf("ResetPassword"));
        Fill("ResetPassword", ("Password", "12345"), ("Repeat", "12345"));
        service.Refuse("ResetPassword", Error.ResetPasswordErrorUserNotFound);
        Press("ResetPassword");
        Assert.StartsWith("No account has this name", ErrorOf("ResetPassword"));
        service.Answers.Remove("ResetPassword");
        // Without an answer of its own the operation succeeds, and ResetDone follows. Its resend
        // has to carry the name typed in the form before.
        Press("ResetPassword");
        Press("ResetDone", "More/Resend");
        Assert.Equal("""ResendPasswordResetEmail{"loginOrEmail":"Tom"}""", service.Requests[^1]);
        Press("ResetDone");
        Assert.True(IsShown("Login"));
    }

    [Fact]
    public void Address_and_password_are_changed_in_the_settings_of_the_account()
    {
        SignInFromOptions();
        Assert.Equal("Tom", app.TextOf("AccountSettings/Window/Person/Name"));
        Press("AccountSettings", "EditProfile/Change");
        Fill("EditProfile", ("Email", "x"), ("Password", "12345"));
        Press("EditProfile");
        Assert.Equal("An e-mail address looks like name@example.org.", ErrorOf("EditProfile"));
        Fill("EditProfile", ("Email", "new@example.org"));
        Press("EditProfile");
        // A refusal with the error None still comes with status 400, so it has to be shown as a
        // failure.
        service.Refuse("ResendEmailChangeEmail", Error.None);
        Press("EmailChanged", "More/Resend");
        Assert.StartsWith("Something went wrong.", ErrorOf("EmailChanged"));
        app.KeyPress(Key.Return);
        Assert.False(IsShown("EmailChanged"));
        // The new address does not count until it is confirmed, so the settings still show the one
        // from the login.
        Assert.Equal("tom@example.org", app.TextOf("AccountSettings/Window/Person/Email"));
        service.Answers["Profile"] = new LoginResponse { Login = "Tom", Email = "new@example.org" };   // somebody has opened the link
        // Nothing is pressed here: the settings have to fetch the profile again on their own while
        // frames pass.
        app.RunUntil(() => app.TextOf("AccountSettings/Window/Person/Email") == "new@example.org");

        Press("AccountSettings", "ChangePassword/Change");
        // With all fields empty the length is reported, not the missing fields as in Register.
        Press("ChangePassword");
        Assert.Equal("A password needs at least 5 characters.", ErrorOf("ChangePassword"));
        Fill("ChangePassword", ("OldPassword", "12345"), ("Password", "54321"), ("Repeat", "54321"));
        service.Answers["ChangePassword"] = new IOException("cut off");
        Press("ChangePassword");
        app.TakeError("cut off");
        Assert.StartsWith("The server cannot be reached.", ErrorOf("ChangePassword"));
        service.Answers.Remove("ChangePassword");
        Press("ChangePassword");
        Press("PasswordChanged");

        Press("AccountSettings");
        app.Click("OptionsPanel/Window/Close");
        app.Click("Entries/Play");
        // After the settings and the options are closed, no form may be left over behind the local
        // game.
        Assert.Empty(Scenes.FindAll<Form>());
    }

    [Fact]
    public void A_deleted_account_is_signed_out_and_the_next_login_leads_back_to_the_settings()
    {
        SignInFromOptions();
        Press("AccountSettings", "EditProfile/Change");
        Press("EditProfile", "More/Delete");
        Fill("DeleteAccount", ("Password", "1234"));
        Press("DeleteAccount");
        Assert.Equal("A password needs at least 5 characters.", ErrorOf("DeleteAccount"));
        // Back leads to the form that opened this one, not to the settings or the menu.
        Press("DeleteAccount", "Answers/Back");
        Assert.True(IsShown("EditProfile"));
        Press("EditProfile", "More/Delete");
        Fill("DeleteAccount", ("Password", "12345"));
        Press("DeleteAccount");
        Assert.False(LoginController.Instance.IsPlayerLoggedIn);
        Assert.False(IsShown("AccountSettings"));
        Press("AccountDeleted");

        // The answer from SignInFromOptions is still in force, so this login succeeds. The forms
        // were entered through the options, and so it leads to the settings and leaves the scene
        // as it is.
        Fill("Login", ("Name", "Tom"), ("Password", "12345"));
        Press("Login");
        Assert.True(IsShown("AccountSettings"));
        Assert.Equal(SceneController.SCENE_MENU_NAME, Scenes.Active.Name);
        Press("AccountSettings", "Answers/Back");   // signs out
        Press("Login", "Answers/Back");
        Assert.NotNull(Scenes.FindObject("OptionsPanel"));
    }

    [Fact]
    public void Keys_lead_through_a_form_and_out_of_it()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        // Typing without a click before it shows that the form opens with the name field active.
        app.Type("Tom");
        app.KeyPress(Key.Tab);
        app.Type("12345");
        service.Answers["Login"] = new LoginResponse();
        // A silent service still records the call, so the request can be read while the login
        // hangs and Escape can end the waiting.
        service.IsSilent = true;
        app.KeyPress(Key.Return);
        Assert.StartsWith("""Login{"authGrantType":"Password","loginParams":{"login":"Tom","password":"12345",""",
            service.Requests[^1], StringComparison.Ordinal);
        app.KeyPress(Key.Escape);

        service.IsSilent = false;
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        app.Click("Entries/Online");
        app.Frames(3);
        app.KeyPress(Key.Escape);   // ends the typing
        Assert.True(IsShown("Login"));
        app.KeyPress(Key.Escape);
        Assert.False(IsShown("Login"));
        Assert.NotNull(Scenes.FindObject("Entries"));
    }

    [Fact]
    public void Return_goes_on_to_what_is_missing_and_then_sends_the_form()
    {
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        OpenMenu();
        app.Click("Entries/Online");
        app.Frames(3);
        app.Type("Tom");
        // The password is missing, so Return moves on to it, and the text typed next lands there.
        app.KeyPress(Key.Return);
        int before = service.Requests.Count;
        app.Type("12345");
        Assert.Equal(("Tom", "12345"), (app.Get<InputField>("Login/Window/Name").Text, app.Get<InputField>("Login/Window/Password").Text));
        Assert.Equal(before, service.Requests.Count);
        // Goes back to the first field on purpose: with nothing missing any more, Return sends the
        // form from there too.
        app.Get<InputField>("Login/Window/Name").Activate();
        app.Frame();
        app.KeyPress(Key.Return);
        Assert.Contains("\"login\":\"Tom\",\"password\":\"12345\"", service.Requests[^1], StringComparison.Ordinal);
        app.Frames(3);
        Assert.NotEqual("", ErrorOf("Login"));
        app.KeyPress(Key.Backspace);   // what was typed last can be corrected at once
        Assert.Equal("To", app.Get<InputField>("Login/Window/Name").Text);
    }
}
