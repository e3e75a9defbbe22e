namespace Velmor.UI;

/// <summary>Online: tells a fighter what the opponent decides while the battle stands still.</summary>
public sealed class CombatEnemyActionInfo : Component
{
    public Slip slip = null!;

    Player? awaited;

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;

    public void Show(Player actualPlayer)
    {
        awaited = actualPlayer;
        slip.Sign.Sprite = GameController.factionInfo[actualPlayer.matFaction.faction].logo;
        UpdateTexts();
        slip.Show();
    }

    void UpdateTexts()
    {
        if (awaited == null) return;
        bool isBonusCard = GameController.GameManager.combatManager.CanActualPlayerGetCombatCard();
        slip.Say(Texts.Get("GameScene/WaitForOpponent"), Texts.Get(isBonusCard ? "GameScene/DefenderDefeatBonus" : "GameScene/CombatAbility"));
    }

    public void Hide()
    {
        awaited = null;
        slip.Hide();
    }
}
