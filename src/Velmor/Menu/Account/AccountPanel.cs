using Multiplayer.AuthApi;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>A form about the account. It checks what was typed, hands it to the login controller, and hears the answers while it is shown.</summary>
public abstract class AccountPanel : Component
{
    readonly Subscriptions answers = new();

    protected Form Form { get; private set; } = null!;

    /// <summary>The other forms.</summary>
    protected AccountForms Forms { get; private set; } = null!;

    protected static LoginController Account => LoginController.Instance;

    protected static T Make<T>(SceneObject parent, string name, string titleTerm, bool leadsToSupport = true) where T : AccountPanel, new()
    {
        Form form = Skin.Form(parent, name, titleTerm);
        var panel = form.Object.Add<T>();
        (panel.Form, panel.Forms) = (form, parent.GetInParents<AccountForms>()!);
        if (leadsToSupport) form.AddCornerButton("Help", "Help", panel.Forms.SupportPanelOpen);
        return panel;
    }

    /// <summary>Nobody has to agree to what cannot be read.</summary>
    protected Toggle AddPrivacyToggle()
    {
        SceneObject row = Skin.Row(Form.Window, "Policy", 10, Alignment.MiddleCenter);
        Toggle toggle = Skin.Toggle(row, "Privacy", "Account/AgreeToPolicy");
        Form.AddSmallButton(row, "Read", "Account/ReadPolicy").Click.Bind(Forms.OnPrivacyPolicyCliked);
        return toggle;
    }

    protected override void OnEnabled()
    {
        Form.Error = "";
        Form.Empty();
        FollowAnswers();
    }

    protected override void OnDisabled() => answers.Dispose();

    /// <summary>Begins to hear what concerns this form alone; answers that lead to another one go to the menu.</summary>
    protected virtual void FollowAnswers() { }

    protected void Follow<T>(Action<T> add, Action<T> remove, T handler) => answers.Follow(add, remove, handler);

    /// <summary>Shows the first rule that is broken.</summary>
    /// <returns>none is</returns>
    protected bool IsAccepted(params ReadOnlySpan<(bool IsBroken, string Term)> rules)
    {
        foreach ((bool isBroken, string term) in rules)
        {
            if (!isBroken) continue;
            Form.Error = Texts.Get("MainMenu/" + term);
            return false;
        }
        Form.Error = "";
        return true;
    }

    public void ShowError(string message) => Form.Error = message;

    protected void ShowRefusal(FailureResponse refused) => Form.Error = ReasonOf(refused);

    /// <summary>Never empty, so that nobody wonders whether anything has happened.</summary>
    internal static string ReasonOf(FailureResponse refused)
    {
        string generic = Texts.Get(ErrorHandler.GENERIC_ERROR);
        string[] reasons = [.. refused.GetErrorsString().Split('\n', StringSplitOptions.RemoveEmptyEntries).Except([generic])];
        return reasons.Length > 0 ? string.Join('\n', reasons) : generic;
    }

    public void Hide() => Object.SetActive(false);

    protected static void PlayClick() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
}
