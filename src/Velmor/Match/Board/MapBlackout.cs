namespace Velmor.UI;

/// <summary>Darkens the board while a choice is made off it.</summary>
public class MapBlackout : Component
{
    const float Strength = 0.55f;

    public bool IsOn { get; private set; }

    public void Activate()
    {
        IsOn = true;
        MapDarkness.Instance.Hold(this, strength: Strength);
    }

    public void Deactivate()
    {
        IsOn = false;
        MapDarkness.Instance.Release(this);
    }

    public void ShowResourcesLabels(GameHexPresenter hex) => SetResourcesLabels(hex, readable: true);

    /// <param name="readable">otherwise they lie under the darkness</param>
    public static void SetResourcesLabels(GameHexPresenter hex, bool readable)
    {
        foreach (GameHexPresenter.HexResource pile in hex.resources)
            if (pile.resourceObject.GetInChildren<Canvas>() is { } label) label.Order = readable ? CanvasOrder.BoardLabels : CanvasOrder.BoardUnder;
    }
}
