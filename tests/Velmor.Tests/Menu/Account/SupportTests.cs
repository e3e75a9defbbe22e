/*
 * Runs the support window and the building and sending of feedback mail inside a TestApp, with
 * MadeUpAccounts answering in place of the account service. The support test is one long
 * conversation: each call of Send reuses the window that the last one left open, and the window is
 * gone only after the question went out. The mail tests call EmailFactory directly and read its
 * text, its failure callback and the log. xUnit makes a new instance per test case, so app and
 * service start afresh each time.
 */
using Velmor.Multiplayer;


namespace Velmor.Tests.Menu.Account;

public sealed class SupportTests : IDisposable
{
    readonly TestApp app = new();
    readonly MadeUpAccounts service = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The frame between typing and clicking lets the window take in the texts, and the three
    /// frames after it let the outcome show before a test reads Error.
    /// </summary>
    void Send(string email, string message)
    {
        app.Get<InputField>("Support/Window/Email").Text = email;
        app.Get<InputField>("Support/Window/Message").Text = message;
        app.Frame();
        app.Click("Support/Window/Answers/Main");
        app.Frames(3);
    }

    string Error => app.TextOf("Support/Window/Error");

    [Fact]
    public void A_question_goes_out_with_what_is_known_of_the_device()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        MainMenu.Instance.SupportPanelOpen();
        app.Frame();
        Send("a@bc", "Hello");
        Assert.Equal("Please fill in every field.", Error);
        Send("@abcd", "Hello");
        Assert.Equal("An e-mail address looks like name@example.org.", Error);
        Send("a@bcd", "Hello");
        Assert.StartsWith("Nothing was sent", Error);

        service.Connect();
        service.Refuse("SendSupportTicket", default);
        Send("a@bcd", "Hello");
        app.TakeError("None");
        Assert.Equal("Something went wrong. Please try again.", Error);
        // Takes back the refusal, so that the same question can go out from the window that stayed
        // open.
        service.Answers.Clear();
        Send("a@bcd", "Hello");
        // With two dollar signs single braces are plain JSON and only the doubled ones insert a
        // value; \n stays a backslash and an n, as JSON writes it. The text stops before the
        // device details, hence StartsWith below.
        string letter = $$"""{"authoremail":"a@bcd","messagebody":"HelloApplication Version :\n{{Device.ProgramVersion}}\nDevice info :\n""";
        Assert.StartsWith("SendSupportTicket" + letter, service.Requests[^1]);
        Assert.Null(Scenes.FindObject("Support"));
        app.Click("SupportSent/Window/Answers/Main");
        Assert.Null(Scenes.FindObject("ConnectionPanel"));
        Assert.Empty(Scenes.FindAll<Form>());
    }

    [Fact]
    public void Feedback_names_who_wrote_it()
    {
        Device.Model = "Machine";
        Assert.Equal("Player info:  \n  Machine", EmailFactory.AddPlayerInfo());
        Publisher.SignIn(app, "Tom", 7);
        // Name and number follow the model without a separator, which is why "Machine" and "Tom"
        // run together.
        Assert.Equal("Player info:  \n  MachineTom\n7\n", EmailFactory.AddPlayerInfo());
    }

    /// <summary>
    /// Each row fails at another point: the connection, the JSON (hidden has no quotes), the
    /// address of the mailbox.
    /// </summary>
    [Theory]
    [InlineData("""{"Host":"localhost","Mailbox":"box@example.org","Password":"hidden"}""")]   // nobody listens there
    [InlineData("""{"Host":"localhost","Mailbox":"box@example.org","Password":hidden}""")]
    [InlineData("""{"Host":"localhost","Mailbox":"no address <","Password":"hidden"}""")]
    public void A_mail_that_cannot_be_sent_is_told_and_keeps_its_secrets(string settings)
    {
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllText(Path.Combine(Folders.Persistent, "mail.json"), settings);
        string log = "";
        Log.Written += Note;
        bool failed = false;
        // The failure is reported by callback, so the test waits for it before it reads the log.
        EmailFactory.SendMail("text", () => failed = true);
        app.WaitFor(() => failed);
        Log.Written -= Note;
        Assert.DoesNotContain("hidden", log, StringComparison.Ordinal);
        Assert.DoesNotContain("example", log, StringComparison.Ordinal);

        void Note(Severity severity, string text, string stack) => log += text + stack;
    }
}
