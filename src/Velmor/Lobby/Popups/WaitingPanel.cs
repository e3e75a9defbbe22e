/*
 * Lies over the lobby with a turning cog and a text, and catches the pointer while something is
 * pending. Activate shows it, at once or faded in, and Deactivate hides it without a fade. OnFrame
 * turns the cog by unscaled time, so it goes on when the game's clock is paused.
 */
namespace Velmor.Multiplayer;

/// <summary>Covers the lobby while an answer of the server is on its way.</summary>
public sealed class WaitingPanel : Component
{
    const float rotationPerSecond = 30;
    /// <summary>Most answers come sooner: then nothing flashes up.</summary>
    const float SecondsBeforeSeen = 0.15f;
    const float FadeSeconds = 0.15f;

    SceneObject hidingPanel = null!;
    Image waitingImage = null!;
    Label waitingText = null!;
    UiGroup fading = null!;

    public static WaitingPanel Make(SceneObject parent)
    {
        SceneObject screen = Skin.Group(parent, "Waiting");
        screen.Add<Image>().Color = Color.Clear;   // keeps the pointer off what waits
        var panel = screen.Add<WaitingPanel>();
        panel.fading = screen.Add<UiGroup>();
        panel.hidingPanel = Skin.Group(screen, "Hiding");
        Skin.Painting(panel.hidingPanel, "Painting", framed: false).Sprite = Page.SoftPicture;
        Skin.Group(panel.hidingPanel, "Veil").Add<Image>().Color = Color.Hex("#160C07") with { A = 0.5f };
        panel.waitingImage = Skin.Picture(screen, "Cog", "Settings").Place(new Vector2(0.5f), new(62), new(0, 16));
        panel.waitingText = Skin.Title(screen, "Text").Place(new Vector2(0.5f), new(400, 30), new(0, -36));
        return panel;
    }

    public void Activate() => Activate("", blurBackground: true);

    public void Activate(string text, bool blurBackground)
    {
        hidingPanel.SetActive(blurBackground);
        waitingText.Text = text;
        // When it is already open, text and background change but the fade does not begin again.
        if (Object.ActiveSelf) return;
        Object.SetActive(true);
        // Deactivate leaves a running fade alone, so an old one is ended here before Alpha is set
        // anew.
        Tweens.Kill(fading);
        // A lobby that is still empty is covered at once.
        fading.Alpha = LobbyLogic.Instance.LobbyLoaded() ? 0 : 1;
        // Unseen for 0.15 s, then full after another 0.15 s.
        if (fading.Alpha == 0) fading.TweenAlpha(1, FadeSeconds).Delay(SecondsBeforeSeen).Unscaled();
    }

    public void Deactivate() => Object.SetActive(false);

    protected override void OnFrame()
    {
        // At 30 degrees a second, a frame of 0.02 s turns it by 0.6 degrees.
        float turned = float.DegreesToRadians(rotationPerSecond * Clock.UnscaledDeltaTime);
        waitingImage.Object.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, turned);
    }
}
