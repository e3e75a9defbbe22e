/*
 * Lays a button over the top bar that opens the player's own statistics, finding the Lobby among
 * its parents only when clicked.
 */
namespace Velmor.Multiplayer;

/// <summary>The top bar where it leads to the own results.</summary>
public sealed class NameAndKarmaBar : Component
{
    public static NameAndKarmaBar Make(SceneObject sheet)
    {
        SceneObject place = TopBar.Make(sheet).Object;
        // An invisible image gives the button a surface to be hit on.
        place.Add<Image>().Color = Color.Clear;
        var bar = place.Add<NameAndKarmaBar>();
        place.Add<Button>().Click.Bind(bar.ShowStats_OnClick);
        return bar;
    }

    public void ShowStats_OnClick()
    {
        if (Object.GetInParents<Lobby>() is { } lobby) lobby.ShowCurrentPlayerStats();
        else Log.Error("Trying to show player stats, but the lobby script cannot be found in any parent of NameAndKarmaBar");
    }
}
