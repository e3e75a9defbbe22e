/// <summary>Several people share this device: combat cards stay covered until their owner uncovers them.</summary>
static class CoveredPlay
{
    public static bool Holds => GameController.GameManager is { IsHotSeat: true, SpectatorMode: false } match && match.GetPlayersWithoutAICount() > 1;
}

/// <summary>The cover of the combat cards: a click shows them.</summary>
public sealed class HideCardsPointerHandler : Component, IPointerClick
{
    protected override void OnCreated()
    {
        if (!CoveredPlay.Holds && Object.Get<Image>() is { } cover) cover.TakesPointerHits = false;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (CoveredPlay.Holds && GameController.Instance.AmmoCardsInvisible()) GameController.Instance.ShowCombatCards();
    }
}

/// <summary>The border around the combat cards: they are covered again when the pointer leaves it.</summary>
public sealed class AmmoCoverBorder : Component, IPointerExit
{
    public void OnPointerExit(PointerEvent e)
    {
        if (e.FullyLeft && CoveredPlay.Holds) GameController.Instance.HideCombatCards();
    }
}
