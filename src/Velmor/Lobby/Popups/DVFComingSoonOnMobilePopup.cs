/*
 * Shows a notice that can be reached through the static Instance. The component sits on an outer
 * group and switches only the popup inside it, so hiding the notice does not disable the component
 * or clear Instance.
 */
namespace Velmor.Multiplayer;

/// <summary>Tells phones about the two factions that they do not have yet.</summary>
public sealed class DVFComingSoonOnMobilePopup : Component
{
    SceneObject popupObject = null!;

    /// <summary>
    /// Static state would outlive a reset of the app, so the reference is dropped then.
    /// </summary>
    static DVFComingSoonOnMobilePopup() => App.Resetting += static () => Instance = null;

    public static DVFComingSoonOnMobilePopup? Instance { get; private set; }

    public static DVFComingSoonOnMobilePopup Make(SceneObject parent)
    {
        var popup = Skin.Group(parent, "ComingSoon").Add<DVFComingSoonOnMobilePopup>();
        (popup.popupObject, SceneObject window, _) = LobbyDialog.Make(popup.Object, "Popup", "Figure", "Lobby/TwoMoreFactions");
        LobbyDialog.Text(window).Term = "Lobby/TwoMoreFactionsSoon";
        LobbyDialog.Answer(Skin.Answers(window), "Ok", "Common/Ok", popup.Hide_OnClick, ButtonKind.Main);
        popup.popupObject.SetActive(false);
        return popup;
    }

    /// <summary>
    /// The first one enabled holds Instance, and a second does not displace it; OnDisabled clears
    /// it only for the holder.
    /// </summary>
    protected override void OnEnabled() => Instance ??= this;

    protected override void OnDisabled()
    {
        if (Instance == this) Instance = null;
    }

    public void Show() => popupObject.SetActive(true);
    public void Hide() => popupObject.SetActive(false);
    public void Show_OnClick() => Show();
    public void Hide_OnClick() => Hide();
}
