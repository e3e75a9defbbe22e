/*
 * Asks for a server address, tries it and goes on to where the player was heading once it answers.
 * Open stores the goal, Connect starts the trial, and its callback either shows the problem or
 * calls Leave. Closing the panel aborts a running trial.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Takes the address of the server that a friend runs. What was typed stays until it leads to one.</summary>
public sealed class ServerPanel : AccountPanel
{
    const int LongestAddress = 500;
    const float RoomForReason = 34;

    InputField address = null!;
    /// <summary>
    /// Set while a trial runs and null again as soon as its answer is in, so OnDisabled has nothing
    /// to abort after a success.
    /// </summary>
    HttpCall? trial;
    /// <summary>Where the player wanted to go.</summary>
    Action found = static () => { };

    public static readonly Template<ServerPanel> Template = new(parent =>
    {
        var panel = Make<ServerPanel>(parent, "Server", "Account/ServerTitle", leadsToSupport: false);
        Form form = panel.Form;
        form.AddText("Text", "Account/ServerInfo");
        panel.address = form.AddField("Address", "Account/ServerAddress", LongestAddress, InputKind.Address);
        form.AddMore("Paste", "Account/Paste", panel.Paste);
        form.AddFoot("Common/Back", panel.Hide, "Account/Connect", panel.Connect);
        // Nothing moves under the pointer when the reason appears.
        form.ErrorLine.Object.Get<LayoutElement>()!.MinHeight = RoomForReason;
        return panel;
    });

    public void Open(Action found)
    {
        this.found = found;
        Object.SetActive(true);
    }

    protected override void OnEnabled()
    {
        // Read before the base class prepares the form, so that nothing it does to the fields can
        // lose the text.
        string typed = address.Text;
        base.OnEnabled();
        address.Text = typed != "" ? typed : ServerEndpoints.Server?.Text ?? "";
        // A trial aborted by closing may have left the button in its waiting state.
        ShowWaiting(false);
        if (PlatformManager.IsStandalone) address.SelectAll();
    }

    /// <summary>The player does not want to wait any longer.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        trial?.Abort();
    }

    void Paste()
    {
        PlayClick();
        (address.Text, Form.Error) = (Display.Clipboard.Trim(), "");
    }

    void Connect()
    {
        PlayClick();
        Form.Error = "";
        ShowWaiting(true);
        trial = ServerEndpoints.Try(address.Text, problem =>
        {
            trial = null;
            ShowWaiting(false);
            // The name of the problem completes the text key, so a new ServerProblem value needs a
            // text of its own.
            if (problem != ServerProblem.None) Form.Error = Texts.Get($"Account/Server{problem}");
            else Leave();
        });
    }

    void ShowWaiting(bool waits)
    {
        // The locked button keeps a second trial from starting beside the first.
        Form.MainButton.Interactable = !waits;
        Form.MainButton.Label.Term = waits ? "MainMenu/ConnectingAccount" : "Account/Connect";
    }

    void Leave()
    {
        // Emptied after a success, so the next opening offers the address of the current server
        // instead.
        address.Text = "";
        Hide();
        found();
    }
}
