/// <summary>Shown while the game leaves for the menu or the showroom.</summary>
public sealed class ExitScreenPresenter : Component
{
    SceneObject leavingVendoriaText = null!;

    public static readonly Template<ExitScreenPresenter> Template = new(parent =>
    {
        // The night-coloured image belongs to the screen itself, so it covers the view whether or
        // not the text is shown.
        var screen = Skin.Group(parent, "ExitScreen").Add<ExitScreenPresenter>();
        screen.Object.Add<Image>().Color = Palette.Night;
        Label text = Skin.Title(screen.Object, "LeavingText", "GameScene/LeavingVendoria");
        text.Size = 26;
        screen.leavingVendoriaText = text.Object;
        return screen;
    });

    public void Show(bool leavingMainScene)
    {
        Object.SetActive(true);
        UpdateLeavingVendoriaTextVisibility(leavingMainScene);
    }

    /// <summary>
    /// Changes only the text, so it can also be called while the screen is already up. Show calls
    /// it on each opening, so an earlier choice does not linger.
    /// </summary>
    public void UpdateLeavingVendoriaTextVisibility(bool leavingMainScene) => leavingVendoriaText.SetActive(leavingMainScene);

    public void Hide() => Object.SetActive(false);
}
