/*
 * Fills a row with one plate for each opponent of the current player and reports the one clicked
 * through PlayerSelected.
 */
namespace Velmor.UI;

/// <summary>A row with the emblem of every player but the current one, to choose one of them.</summary>
public sealed class PlayerSelectionPanel : Component
{
    /// <summary>
    /// Starts with an empty handler, so it can be raised without a null test.
    /// </summary>
    public event Action<Player> PlayerSelected = _ => { };

    public static PlayerSelectionPanel Make(SceneObject parent) => Skin.Row(parent, "Players", 3).Add<PlayerSelectionPanel>();

    public void Show()
    {
        // Removes the plates of an earlier Show, which would otherwise appear twice.
        Object.DestroyChildren();
        GameManager match = GameController.GameManager;
        foreach (Player player in match.GetPlayers())
            if (player != match.PlayerCurrent) AddPlayer(player);
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    void AddPlayer(Player player)
    {
        (float width, float height, float emblem) = PlatformManager.IsMobile ? (46, 42, 32) : (35, 34, 25);
        Plate plate = Skin.Plate(Object, $"{player.matFaction.faction}", width: width, height: height);
        Image logo = Skin.Picture(plate.Object, "Logo").Place(new(0.5f), new(emblem), new(0, 1));
        (logo.Sprite, logo.TakesPointerHits) = (GameController.factionInfo[player.matFaction.faction].logo, false);
        // The event is read at the click, so handlers added after Show are called too.
        plate.Click.Bind(() => PlayerSelected(player));
    }
}
