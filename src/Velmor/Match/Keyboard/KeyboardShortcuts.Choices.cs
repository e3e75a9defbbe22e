namespace Velmor.UI;

/// <summary>The numbers: one of several things that are offered. With nothing to choose they show another player while they are held.</summary>
public sealed partial class KeyboardShortcuts
{
    const int Nobody = -1;
    int lookedAt = Nobody;

    /// <param name="index">counted from 0</param>
    void Choose(int index)
    {
        GameController hub = Hub;
        if (TurnsDial)
        {
            ChooseInBattle(index);
            return;
        }
        if (PressAt(hub.matFaction.mechButton, index) || PressAt(hub.matFaction.recruitButton, index)) return;
        if (hub.factoryCardPresenter.IsActive)
        {
            if (IsMyTurn) hub.factoryCardPresenter.ChooseCard(index);
            return;
        }
        if (hub.encounterCardPresenter.KeyboardShortcut_Choose(index)) return;
        if (ScreenKeys.PressNth(FrontSlip?.MoreIfUsed, index)) return;
        if (hub.tabToggles[(int)PlayerTab.Objectives].IsOn && hub.panelInfo is { } panels && ScreenKeys.PressNth(panels.PageOf(PlayerTab.Objectives), index)) return;
        LookAt(index);
    }

    /// <summary>The first key takes all cards back, the others add one.</summary>
    static void ChooseInBattle(int index)
    {
        CombatControls own = Hub.Combat.combatPanel.Left;
        if (index == 0) RemoveAllBombs();
        else ScreenKeys.PressNth(own.hand?.Object, index - 1);
    }

    public static void RemoveAllBombs()
    {
        for (int i = CombatControls.MostCards - 1; i >= 0; i--) Hub.Combat.preperationPanel.OnCardRemove(i);
    }

    static bool PressAt(Button[] buttons, int index) => index < buttons.Length && ScreenKeys.Press(buttons[index]);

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
