namespace Velmor.Multiplayer;

/// <summary>One thing that can be done with a player.</summary>
public class DropdownItem : Component
{
    const float Dimmed = 0.3f;

    public PlayerListEntry player = null!;
    public Label label = null!;
    public int Place { get; set; }

    /// <summary>What is not possible now can still be pressed: the server says why not.</summary>
    internal void ShowAvailability()
    {
        if (player.IsOptionAvailable(Place)) return;
        label.Color = label.Color with { A = Dimmed };
        if (Object.Find("Icon")?.Get<Image>() is { } icon) icon.Color = Color.White with { A = Dimmed };
    }

    public void OnOptionChose()
    {
        // Taking away a friend is asked first.
        if (player.Options[Place] == PlayerListEntry.RemoveFromFriendsIndex) player.ShowRemoveFriendPanel();
        else player.OnOptionChose(Place);
    }
}
