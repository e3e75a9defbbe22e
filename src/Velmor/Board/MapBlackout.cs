/*
 * Darkens the board and moves the resource labels between two canvas orders, above the darkness
 * and under it. Activate asks MapDarkness to hold the darkness in this component's name and lowers
 * the labels; Deactivate lifts them and releases the hold under the same name.
 */
namespace Velmor.UI;

/// <summary>Darkens the board while a choice is made off it. Labels of resources that do not matter lie under the darkness.</summary>
public class MapBlackout : Component
{
    const int Above = CanvasOrder.BoardLabels, Below = CanvasOrder.BoardUnder;
    const float Strength = 0.55f;

    public bool IsOn { get; private set; }

    /// <summary>
    /// Evaluated anew at each loop, so it follows the present board; hexes of another kind are
    /// skipped.
    /// </summary>
    static IEnumerable<FlatGameHexPresenter> Hexes => GameController.Instance.gameBoardPresenter.hexes.Values.OfType<FlatGameHexPresenter>();

    public void Activate()
    {
        IsOn = true;
        MapDarkness.Instance.Hold(this, strength: Strength);
        HideResourcesLabels();
    }

    public void Deactivate()
    {
        RevertDefaultResourcesLayer();
        IsOn = false;
        MapDarkness.Instance.Release(this);
    }

    /// <summary>On phones the current player's own piles stay readable.</summary>
    public void HideResourcesLabels()
    {
        foreach (FlatGameHexPresenter hex in Hexes)
            if (!PlatformManager.IsMobile || hex.GetGameHexLogic().Owner != GameController.GameManager.PlayerCurrent) SetLabels(hex, Below);
    }

    public void RevertDefaultResourcesLayer()
    {
        foreach (FlatGameHexPresenter hex in Hexes) SetLabels(hex, Above);
    }

    /// <summary>
    /// Lifts one hex's labels while the rest stay down; a later HideResourcesLabels can lower them
    /// again.
    /// </summary>
    public void ShowResourcesLabels(GameHexPresenter hex) => SetLabels(hex, Above);

    void SetLabels(GameHexPresenter hex, int order)
    {
        foreach (GameHexPresenter.HexResource pile in hex.resources) SetResourceLayer(pile.resourceObject, order);
    }

    public void SetResourceLayer(SceneObject pile, int order)
    {
        // A pile without a Canvas is left as it is.
        if (pile.GetInChildren<Canvas>() is { } label) label.Order = order;
    }
}
