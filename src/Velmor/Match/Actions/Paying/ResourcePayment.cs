namespace Velmor.UI;

/// <summary>What a person has picked so far for a cost in resources, piece by piece, and what may be picked next.</summary>
sealed class ResourcePayment(PayResource cost)
{
    readonly List<ResourceBundle> picks = [];

    public IReadOnlyList<ResourceBundle> Picks => picks;
    /// <summary>Stands in for one piece.</summary>
    public CombatCard? Card { get; private set; }
    public bool IsComplete => picks.Count >= cost.Amount;

    Player Player => cost.GetPlayer();

    /// <summary>The hexes from which something of this kind can be paid now.</summary>
    public IEnumerable<GameHex> HexesWith(ResourceType kind) => Player.OwnedFields(false).Where(hex => CanPick(hex, kind));

    /// <summary>The kinds that this hex can still give.</summary>
    public IEnumerable<ResourceType> KindsOn(GameHex hex) => GameBoard.Goods.Where(kind => CanPick(hex, kind));

    public bool CanPick(GameHex hex, ResourceType kind)
    {
        if (IsComplete || hex.hexType == HexType.capital || hex.Owner != Player) return false;
        if (!cost.AnyResource && kind != cost.ResourceToPay) return false;
        if (cost.DifferentResources && picks.Exists(pick => pick.resourceType == kind)) return false;
        return LeftOn(hex, kind) > 0;
    }

    /// <summary>What lies there besides the pieces picked.</summary>
    public int LeftOn(GameHex hex, ResourceType kind) =>
        hex.resources.GetValueOrDefault(kind) - picks.Count(pick => pick.gameHex == hex && pick.resourceType == kind);

    /// <summary>Each kind on each hex that can be picked next.</summary>
    public IEnumerable<(GameHex Hex, ResourceType Kind)> Piles => GameBoard.Goods.SelectMany(kind => HexesWith(kind).Select(hex => (hex, kind)));

    /// <summary>Nothing is left to choose: the rest can only come from these piles, in these amounts.</summary>
    public bool IsForced
    {
        get
        {
            if (IsComplete || cost.DifferentResources || CanPickCard) return false;
            int due = cost.Amount - picks.Count;
            int[] left = [.. Piles.Select(pile => LeftOn(pile.Hex, pile.Kind))];
            return left.Length == 1 && left[0] >= due || left.Sum() == due;
        }
    }

    public void Pick(GameHex hex, ResourceType kind) => picks.Add(new(hex, kind, 1));

    public bool CanPickCard => !IsComplete && Card == null && Player.matFaction.factionPerk == AbilityPerk.Coercion && Player.combatCards.Count > 0;

    public void PickCard(CombatCard card)
    {
        Card = card;
        picks.Add(new(Player.character.position!, ResourceType.combatCard, 1));
    }

    /// <summary>Later picks move up.</summary>
    public ResourceBundle TakeBack(int index)
    {
        ResourceBundle pick = picks[index];
        picks.RemoveAt(index);
        if (pick.resourceType == ResourceType.combatCard) Card = null;
        return pick;
    }

    /// <summary>Writes the picks into the cost; the rules may refuse them.</summary>
    public bool HandIn() => cost.SetResources([.. picks], Card);
}
