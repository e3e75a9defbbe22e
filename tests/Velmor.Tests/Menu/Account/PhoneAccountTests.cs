/*
 * Goes back with the Escape key, in an app started as a phone, from the help window through
 * registration and login to ExitGame.
 */
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Tests.Menu.Account;

public sealed class PhoneAccountTests : IDisposable
{
    readonly TestApp app = new(phone: true);

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_back_key_leaves_one_form_after_the_other()
    {
        var service = new MadeUpAccounts();
        service.Refuse("Login", Error.LoginErrorAuthenticationFailed);
        service.Connect();
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
        app.Click("Entries/Online");
        app.Frames(3);
        app.Click("Login/Window/More/NewAccount");
        app.Frames(3);
        SceneObject window = app.Find("Register/Window");
        // Rect.Height does not include the scale, so it is multiplied in: a height of 1000 at
        // scale 0.5 takes up 500 and must fit into the form.
        Assert.True(window.Rect.Height * window.Transform.LocalScale.Y <= app.Find("Register").Rect.Height);
        app.Click("Register/Window/Help");
        app.EscapeCloses("Support");
        app.EscapeCloses("Register");
        app.KeyPress(Key.Escape);
        Assert.Empty(Scenes.FindAll<Form>());
        app.KeyPress(Key.Escape);
        Assert.NotNull(Scenes.FindObject("ExitGame"));
    }
}
