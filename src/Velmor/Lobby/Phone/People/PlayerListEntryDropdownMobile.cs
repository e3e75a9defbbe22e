namespace Velmor.Multiplayer;

/// <summary>The buttons of an open row. What is not possible cannot be pressed, but for an invitation, which tells why not.</summary>
public sealed class PlayerListEntryDropdownMobile : Component
{
    const float Dimmed = 0.3f;

    PlayerListEntryMobile playerListEntryMobile = null!;
    /// <summary>By the number of the option.</summary>
    Button?[] buttons = [];

    internal void Bind(PlayerListEntryMobile entry, params Button?[] buttons) => (playerListEntryMobile, this.buttons) = (entry, buttons);

    public void ShowHide(bool show)
    {
        if (show)
            for (int i = 0; i < buttons.Length; i++)
                if (buttons[i] is { } button) Allow(button, i, playerListEntryMobile.IsOptionAvailable(i));
        Object.SetActive(show);
    }

    static void Allow(Button button, int option, bool isAvailable)
    {
        button.Interactable = isAvailable || option == PlayerListEntry.InviteIndex;
        if (option != PlayerListEntry.InviteIndex) return;
        float strength = isAvailable ? 1 : Dimmed;
        button.Label.Color = button.Label.Color with { A = strength };
        if (button.Object.Find("Icon")?.Get<Image>() is { } icon) icon.Color = Color.White with { A = strength };
    }
}
