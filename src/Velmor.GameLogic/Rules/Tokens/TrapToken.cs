using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>Strikes the first unit of another player that enters its hex, and then lies disarmed until armed again.</summary>
public class TrapToken : FactionAbilityToken
{
    public bool Armed { get; set; }
    /// <summary>What the trap takes.</summary>
    public PayType Penalty { get; set; }
    public int Amount { get; set; }
    /// <summary>The last unit that ran into it. Saves do not keep it.</summary>
    public Unit? Victim { get; private set; }
    /// <summary>What that cost: less than the amount where there was less to take.</summary>
    public int Taken { get; private set; }

    public TrapToken(GameManager? gameManager) : base(gameManager) { }

    public TrapToken(GameManager? gameManager, PayType penalty, int amount) : base(gameManager)
    {
        Penalty = penalty;
        Amount = amount;
    }

    public override string ToString() => $"[TrapToken] {base.ToString()} Armed: {Armed}. Penalty: -{Amount} {Penalty}.";

    public override void OnTokenPlaced()
    {
        Armed = true;
        if (ReportsPlacement)
            gameManager!.OnActionSent(new TrapTokenPlacedMessage(Position!, Penalty));
    }

    public void OnTokenTriggered(Unit initiator)
    {
        if (!Armed || initiator.Owner == Owner)
            return;
        Victim = initiator;
        Taken = Math.Min(Amount, WhatCanBeTakenFrom(initiator.Owner));
        ExecutePenalty(initiator.Owner);
        Armed = false;
        gameManager!.tokenManager.TrapTriggered(this, initiator);
    }

    int WhatCanBeTakenFrom(Player player) => Penalty switch
    {
        PayType.Coin => player.Coins,
        PayType.Popularity => player.Popularity,
        PayType.Power => player.Power,
        // On other devices the cards are gone before the unit arrives.
        PayType.CombatCard => gameManager!.IsMyTurn() ? player.combatCards.Count : Amount,
        _ => 0,
    };

    public void OnTokenArmed()
    {
        if (Armed)
            return;
        Armed = true;
        if (Position != null && gameManager!.IsMyTurn())
            gameManager.OnActionSent(new TrapTokenArmedMessage(Position));
    }

    public void ExecutePenalty(Player player)
    {
        switch (Penalty)
        {
            case PayType.Coin:
                RemoveCoins(player);
                break;
            case PayType.Popularity:
                RemovePopularity(player);
                break;
            case PayType.Power:
                RemovePower(player);
                break;
            case PayType.CombatCard:
                RemoveCards(player);
                break;
        }
    }

    public void RemoveCoins(Player player) => player.Coins = Math.Max(0, player.Coins - Amount);
    public void RemovePopularity(Player player) => player.Popularity = Math.Max(0, player.Popularity - Amount);
    public void RemovePower(Player player) => player.Power = Math.Max(0, player.Power - Amount);

    /// <summary>Only the device whose turn it is draws the cards; the others learn from it which ones are gone.</summary>
    public void RemoveCards(Player player)
    {
        if (!gameManager!.IsMyTurn())
            return;
        var removed = new List<CombatCard>();
        while (removed.Count < Amount && player.combatCards.Count > 0)
        {
            var card = player.combatCards[GameManager.random.Next(0, player.combatCards.Count)];
            player.RemoveCombatCard(card);
            gameManager.AddUsedCombatCard(card);
            removed.Add(card);
        }
        gameManager.OnActionSent(new CardsRemovedMessage(removed, player));
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        Armed = reader.Has("Armed");
        Penalty = (PayType)reader.GetNumber("TrapType");
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        writer.WriteFlag("Armed", Armed);
        writer.WriteNumber("TrapType", (int)Penalty);
    }
}
