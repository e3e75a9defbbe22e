/// <summary>Where several people share the device, combat cards stay covered until their owner uncovers them by a click.</summary>
public sealed class HideCardsPointerHandler : Component, IPointerClick
{
    protected override void OnCreated()
    {
        if (!SharedDevice.IsShared && Object.Get<Image>() is { } cover) cover.TakesPointerHits = false;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (SharedDevice.IsShared && GameController.Instance.AmmoCardsInvisible()) GameController.Instance.ShowCombatCards();
    }
}

/// <summary>The border around the combat cards: they are covered again when the pointer leaves it.</summary>
public sealed class AmmoCoverBorder : Component, IPointerExit
{
    public void OnPointerExit(PointerEvent e)
    {
        if (e.FullyLeft && SharedDevice.IsShared) GameController.Instance.HideCombatCards();
    }
}
