namespace Velmor.UI;

/// <summary>A sign over a hex from which a unit would drive workers away: the popularity that this costs.</summary>
sealed class FleeCost : HexSign
{
    Label amount = null!;

    public static readonly Template<FleeCost> Template = new(parent =>
    {
        FleeCost sign = Make<FleeCost>(parent, "FleeCost", new(50, 26));
        Skin.Picture(sign.Plate, "Popularity", "Popularity").Place(new(0, 0.5f), new(16), new(16, 0));
        sign.amount = Skin.Text(sign.Plate, "Amount", size: 13).Place(new(1, 0.5f), new(24, 18), new(-15, 0));
        (sign.amount.Font, sign.amount.Align, sign.amount.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        foreach (Graphic part in sign.Object.GetAllInChildren<Graphic>()) part.TakesPointerHits = false;   // the hex takes the click
        return sign;
    });

    /// <summary>What the unit's owner loses by winning the hex; nothing where an ability can spare it.</summary>
    public static int Of(GameHex hex, Unit unit)
    {
        if (unit is Worker || !hex.Conflict(unit)) return 0;
        bool canBeSpared = unit.Owner.matFaction.HasUnlocked(AbilityPerk.Camaraderie) && hex.GetCombatUnit(hex.Owner) != null;
        return canBeSpared ? 0 : Math.Min(hex.GetOwnerWorkers().Count, unit.Owner.Popularity);
    }

    public void Show(GameHexPresenter hex, int cost)
    {
        amount.Text = $"\u2212{cost}";
        AttachToHex(hex);
    }
}
