using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Reveals what both sides have put into a battle, and who has won it.</summary>
public sealed partial class BattleResultPanel : Component
{
    public delegate void AIBattleResultAccept();
    public delegate void ShowWinnerAnimationComplete();

    public static event AIBattleResultAccept? OnResultAccept;
    public static event ShowWinnerAnimationComplete? OnShowWinnerAnimationComplete;

    public CombatPanel combatPanel = null!;

    /// <summary>A result was accepted; offline the battle goes on now.</summary>
    public event Action? OnPanelClose;

    Player attacker = null!, defender = null!;
    bool attackerIsWinner;
    Dictionary<Player, PowerSelected> usedPower = [];
    Sequence? reveal;

    static BattleResultPanel() => App.Resetting += () => (OnResultAccept, OnShowWinnerAnimationComplete) = (null, null);

    static GameManager Match => GameController.GameManager;
    CombatControls Left => combatPanel.Left;
    CombatControls Right => combatPanel.Right;
    Player Winner => attackerIsWinner ? attacker : defender;
    Player Loser => attackerIsWinner ? defender : attacker;

    public bool IsOldBattleResultVisible { get; private set; }

    /// <param name="leftPlayer">who made the last choice at this device</param>
    public void ChangeLayout(GameHex battlefield, bool attackerIsWinner, Player attacker, Player defender,
        IReadOnlyDictionary<Player, PowerSelected> usedPower, Player leftPlayer)
    {
        this.attackerIsWinner = attackerIsWinner;
        this.attacker = attacker;
        this.defender = defender;
        this.usedPower = new(usedPower);
        IsOldBattleResultVisible = true;
        combatPanel.Open(leftPlayer, leftPlayer == attacker ? defender : attacker, battlefield);
        combatPanel.ShowTotals();
        combatPanel.HidePossiblePower();
        Prepare(Left, isOpen: !IsObserver);
        Prepare(Right, isOpen: false);
        combatPanel.UpdateDoneButton(null, CombatPanelAction.wait);
        NoticePlace.Seize(this);   // an award would tell who has won
        Report(battlefield);
        if (SecondChoiceIsOpen) HideLeftPlayerPower();
        else ShowWinnerAnimation(leftIsHidden: IsObserver);
    }

    /// <summary>Both fight at this device: the one who chose last has it in the hand, and the choice is still to be seen.</summary>
    bool SecondChoiceIsOpen => Match.IsHotSeat && attacker.IsHuman && defender.IsHuman;

    static bool Fights(Player? player, Player attacker, Player defender) => player == attacker || player == defender;
    bool IsObserver => Match.IsMultiplayer && !Fights(Match.PlayerOwner, attacker, defender);

    void Prepare(CombatControls side, bool isOpen)
    {
        PowerSelected power = usedPower.GetValueOrDefault(side.Player);
        side.ShowPreparation();
        side.SetCards(power.selectedCards ?? []);
        side.powerSlider.Reach = PowerDial.Steps;
        side.powerSlider.IsSecret = false;
        side.powerSlider.Show(isOpen ? power.selectedPower : 0);
        side.SetPower(isOpen ? power.Total : 0);
        side.SetDoors(shut: !isOpen);
        side.ShowResult();
    }

    void Report(GameHex battlefield)
    {
        AchievementManager.UpdateAchievementCombat(battlefield, Winner, usedPower.GetValueOrDefault(Winner).Total, usedPower.GetValueOrDefault(Loser).Total);
    }

    void OnAnimationsComplete()
    {
        reveal = null;
        NoticePlace.Leave(this);
        // The next battle has begun meanwhile; only whoever does not take part in it is let go.
        bool nextBattleAsks = Match.combatManager.stage is CombatStage.Preparation or CombatStage.Diversion;
        if (nextBattleAsks && Match.PlayerOwner is { } owner && Match.combatManager.IsPlayerInCombat(owner)) return;
        combatPanel.UpdateDoneButton(OnClosePanelClicked, CombatPanelAction.ok);
        WorldSFXManager.PlaySound(SoundEnum.AttackResultInfo, AudioSourceType.WorldSfx);
        OnShowWinnerAnimationComplete?.Invoke();
    }

    /// <summary>The result has been seen.</summary>
    public void OnClosePanelClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_ok_button;
        ClosePanel();
        if (Match is { IsCampaign: true, missionId: 2 }) OnResultAccept?.Invoke();
        OnPanelClose?.Invoke();
    }

    /// <summary>Puts the result away without a word to the rules.</summary>
    public void ClosePanel()
    {
        if (!IsOldBattleResultVisible) return;
        IsOldBattleResultVisible = false;
        NoticePlace.Leave(this);
        reveal?.Kill();
        reveal = null;
    }
}
