using Velmor.Multiplayer;

namespace Velmor.Online.Tests;

/// <summary>For people in the menu: what they type there, and what it shows them.</summary>
public static partial class DeviceSide
{
    /// <summary>Fills the form in front.</summary>
    public static void FillIn(string account, string password, string newPassword)
    {
        string window = Form.Front is { } form ? PathOf(form.Object) : "none";
        foreach (InputField field in Scenes.FindAll<InputField>().Where(field => PathOf(field.Object).StartsWith(window, StringComparison.Ordinal)))
        {
            field.Text = field.Object.Name switch
            {
                "Name" or "Login" => account,
                "Email" => $"{account}@example.org",
                "Password" or "Repeat" when window.EndsWith("ChangePassword") || window.EndsWith("ResetPassword") => newPassword,
                "Password" or "Repeat" or "OldPassword" => password,
                _ => field.Text,
            };
        }
    }

    /// <summary>By which the server knows who has signed in here; empty for nobody.</summary>
    public static string Token() => LoginController.Instance.IsPlayerLoggedIn ? PlayerInfo.me.Token : "";
    public static bool IsConnecting() => SceneController.Instance.loadingScreenLobby.Object.ActiveInHierarchy;
    public static bool StaysAwake() => Display.SleepTimeout == -1;
    public static bool IsOverDays() => Online.Asynchronous;

    /// <summary>So many turns wait, says the first screen; −1 when something covers it.</summary>
    public static int WaitingTurns() => Scenes.FindObject("Entries")?.Find("Online/Face/YourTurns") is not { } mark ? -1
        : mark.ActiveSelf ? int.Parse(mark.GetInChildren<Label>()!.Text) : 0;
}
