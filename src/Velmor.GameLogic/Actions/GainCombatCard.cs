using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainCombatCard : GainStat
{
    /// <summary>What an online game asks combat cards for.</summary>
    public enum CombatCardGainType { Bolster, Recruit, OngoingBonus, Combat }

    public short AmountOfCards => AmountToGain;

    public GainCombatCard() : this(null) { }

    public GainCombatCard(GameManager? gameManager) : this(gameManager, 0, 0, false, false, false) { }

    public GainCombatCard(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(GainType.CombatCard, LogInfoType.GainCombatCard, gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) { }

    /// <summary>Online they have been dealt already.</summary>
    protected override int Room => gameManager.IsMultiplayer ? base.Room : gameManager.CombatCardsLeft();

    public bool SetCards(short amount) => ChooseAmount(amount);

    /// <summary>Online the last cards are dealt before the step that gains them is carried out.</summary>
    public override bool GainAvaliable() => ActionSelected || gameManager.CombatCardsLeft() > 0;

    public override void Execute()
    {
        Gained = true;
        if (gameManager.IsMultiplayer)
            AskForCards();
        else
            DrawCards();
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        AmountToGain = Amount;
    }

    /// <summary>Online the server deals the cards; only the device that plays their receiver asks for them.</summary>
    void AskForCards()
    {
        var type = IsRecruit ? CombatCardGainType.Recruit
            : IsBonusAction ? CombatCardGainType.OngoingBonus
            : CombatCardGainType.Bolster;
        if (IsBonusAction || !player.IsHuman)
            gameManager.SendCards(AmountOfCards, (int)player.matFaction.faction, type);
        else if (gameManager.PlayerOwner == player)
            gameManager.OnGainCombatCards(AmountOfCards, type);
    }

    void DrawCards()
    {
        var cards = gameManager.GetCombatCards(AmountOfCards);
        foreach (var card in cards)
            player.AddCombatCard(card);
        if (!IsBonusAction && gameManager.CombatCardsLeft() > 0 && gameManager.PlayerCurrent is { IsHuman: false })
            RaiseForReplay(cards.Count);
    }
}
