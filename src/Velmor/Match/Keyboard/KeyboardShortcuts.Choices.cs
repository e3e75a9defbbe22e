namespace Velmor.UI;

/// <summary>The numbers: one of several things that are offered. With nothing to choose they show another player while they are held.</summary>
public sealed partial class KeyboardShortcuts
{
    internal const int MostChoices = 8;
    const int Nobody = -1;
    int lookedAt = Nobody;

    /// <param name="index">counted from 0</param>
    void Choose(int index)
    {
        if (TurnsDial && index == 0) RemoveAllBombs();
        else if (ChoiceAt(index) is { } button) button.Press();
        else if (Enumerable.Range(0, MostChoices).All(other => ChoiceAt(other) is not { } offered || offered == OfTab)) LookAt(index);
    }

    /// <summary>What the key of this number presses; none while nothing is offered there.</summary>
    internal Button? ChoiceAt(int index) => Offered(index).FirstOrDefault(static button => button.Alive() is { } offered && ScreenKeys.IsReachable(offered));

    /// <summary>What an open tab has to show has the first number, while there is nothing to choose.</summary>
    static Button? OfTab => Hub.tabToggles[(int)PlayerTab.Mechs].IsOn ? Hub.matFaction.riverwalkButton
        : Hub.tabToggles[(int)PlayerTab.Score].IsOn ? Hub.panelInfo?.PageOf(PlayerTab.Score).GetInChildren<Button>() : null;

    /// <summary>Cards have the key of their value.</summary>
    IEnumerable<Button?> Offered(int index)
    {
        GameController hub = Hub;
        if (TurnsDial)
        {
            yield return hub.Combat.combatPanel.Left.hand?.ButtonOf(index + 1);
            yield break;
        }
        yield return hub.matFaction.mechButton.ElementAtOrDefault(index);
        yield return hub.matFaction.recruitButton.ElementAtOrDefault(index);
        MatPlayerSectionPresenter? section = hub.matPlayer.matSection.ElementAtOrDefault(index);
        yield return section?.topActionPresenter.buildingButton;
        yield return section?.downActionPresenter.recruitButton;
        yield return hub.factoryCardPresenter.ButtonOf(index);
        yield return hub.encounterCardPresenter.ButtonOf(index);
        yield return ScreenKeys.Nth(FrontSlip?.MoreIfUsed, index);
        yield return hub.matFaction.combatCardsPresenter.ButtonOf(index + 1);
        if (hub.tabToggles[(int)PlayerTab.Objectives].IsOn) yield return ScreenKeys.Nth(hub.panelInfo?.PageOf(PlayerTab.Objectives), index);
        if (index == 0) yield return OfTab;
    }

    public static void RemoveAllBombs()
    {
        for (int i = CombatControls.MostCards - 1; i >= 0; i--) Hub.Combat.preperationPanel.OnCardRemove(i);
    }

    void LookAt(int player)
    {
        if (SlowKeyIsHeld || player >= Match.players.Count || player >= Hub.playersFactions.logos.Length) return;
        StopLookingAt(lookedAt);
        lookedAt = player;
        Hub.playersFactions.LogoHovered(player);
    }

    void StopLookingAt(int player)
    {
        if (player == Nobody || player != lookedAt) return;
        lookedAt = Nobody;
        Hub.playersFactions.LogoReleased(player);
    }
}
