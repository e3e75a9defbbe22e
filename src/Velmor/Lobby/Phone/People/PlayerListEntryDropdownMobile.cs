namespace Velmor.Multiplayer;

/// <summary>The buttons of an open row. What is not possible cannot be pressed.</summary>
public sealed class PlayerListEntryDropdownMobile : Component
{
    PlayerListEntryMobile playerListEntryMobile = null!;
    /// <summary>By the number of the option.</summary>
    Button?[] buttons = [];

    internal void Bind(PlayerListEntryMobile entry, params Button?[] buttons) => (playerListEntryMobile, this.buttons) = (entry, buttons);

    public void ShowHide(bool show)
    {
        if (show)
            for (int i = 0; i < buttons.Length; i++)
                if (buttons[i] is { } button) button.Interactable = playerListEntryMobile.IsOptionAvailable(i);
        Object.SetActive(show);
    }
}
