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
        float strength = player.IsOptionAvailable(Place) ? 1 : Dimmed;
        label.Color = label.Color with { A = strength };
        if (Object.Find("Icon")?.Get<Image>() is { } icon) icon.Color = Color.White with { A = strength };
    }

    public void OnOptionChose()
    {
        // Taking away a friend is asked first.
        if (player.Options[Place] == PlayerListEntry.RemoveFromFriendsIndex) player.ShowRemoveFriendPanel();
        else player.OnOptionChose(Place);
    }
}
