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
        if (PressAt(hub.matFaction.mechButton, index) || PressAt(hub.matFaction.recruitButton, index) || PressInSection(index)) return;
        if (hub.factoryCardPresenter.IsActive)
        {
            if (IsMyTurn) hub.factoryCardPresenter.ChooseCard(index);
            return;
        }
        if (hub.encounterCardPresenter.KeyboardShortcut_Choose(index)) return;
        if (ScreenKeys.PressNth(FrontSlip?.MoreIfUsed, index) || hub.matFaction.combatCardsPresenter.KeyboardShortcut_Choose(index + 1)) return;
        if (hub.tabToggles[(int)PlayerTab.Objectives].IsOn && hub.panelInfo is { } panels && ScreenKeys.PressNth(panels.PageOf(PlayerTab.Objectives), index)) return;
        LookAt(index);
    }

    /// <summary>The first key takes all cards back, the others add one of their value.</summary>
    static void ChooseInBattle(int index)
    {
        if (index == 0) RemoveAllBombs();
        else Hub.Combat.combatPanel.Left.hand?.KeyboardShortcut_Choose(index + 1);
    }

    public static void RemoveAllBombs()
    {
        for (int i = CombatControls.MostCards - 1; i >= 0; i--) Hub.Combat.preperationPanel.OnCardRemove(i);
    }

    /// <summary>The structure or recruit that is offered there.</summary>
    static bool PressInSection(int index) => Hub.matPlayer.matSection.ElementAtOrDefault(index) is { } section
        && (ScreenKeys.Press(section.topActionPresenter.buildingButton) || ScreenKeys.Press(section.downActionPresenter.recruitButton));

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
