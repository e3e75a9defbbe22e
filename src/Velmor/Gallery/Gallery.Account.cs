/*
 * Fills panels with entries that need the main menu: opening one starts a routine on a new host
 * object, which loads the menu scene and then hands MainMenu.Instance to the entry's action.
 */
namespace Velmor;

public static partial class Gallery
{
    /// <summary>The forms stand in the menu. Behind a colon, "wrong" presses the main button at once: <c>Register:wrong</c>.</summary>
    static void AddAccount()
    {
        string[] forms =
        [
            "Server", "Login", "Register", "ResetPassword", "AccountSettings", "EditProfile", "ChangePassword", "DeleteAccount", "Migration",
            "AccountCreated", "AccountInactive", "AccountTransferred", "AccountDeleted", "AlreadyLinked", "TransferHelp",
            "EmailInUse", "EmailChanged", "ResetDone", "PasswordChanged", "Support", "SupportSent",
        ];
        foreach (string form in forms) AddInMenu(form, menu => OpenForm(menu, form));
        AddInMenu("RateGame", static _ => RateGamePanel.Instance.RatePanelEnable());
        AddInMenu("Waiting", static _ => SceneController.Instance.loadingScreenLobby.ShowCallApiWindow());
    }

    static void OpenForm(MainMenu menu, string name)
    {
        // The name has to match an object below menu.Forms, since a failed search leaves nothing
        // to activate.
        SceneObject form = menu.Forms.Object.Find(name)!;
        form.SetActive(true);
        if (detail == "wrong") form.Get<Form>()!.MainButton.Press();
    }

    static void AddInMenu(string name, Action<MainMenu> open) => panels[name] = _ =>
    {
        var host = new SceneObject("Gallery", ui: false);
        // The routine runs on this object while the scene is being replaced, so the object has to
        // outlive the change for the entry's action to run.
        host.SurviveSceneChanges();
        host.Add<GalleryHost>().StartRoutine(OpenInMenu(open));
    };

    static IEnumerator OpenInMenu(Action<MainMenu> open)
    {
        // Stored before the load, so the consent is already in place when the menu scene starts.
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        yield return Scenes.Load(SceneController.SCENE_MENU_NAME);
        yield return null;
        open(MainMenu.Instance);
    }
}
