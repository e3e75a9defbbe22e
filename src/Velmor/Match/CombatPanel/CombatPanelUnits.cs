/*
 * Holds a hidden row of unit signs for each of seven factions and opens the one that belongs to
 * the player in battle. ShowUnits finds the row through UnitsOf and counts the player's pieces on
 * the hex. It does not close other rows, so HideUnits has to run before the next battle is shown.
 */
namespace Velmor.UI;

/// <summary>One side's units in a battle.</summary>
public class CombatPanelUnits : Component
{
    public CombatPanelUnitPresenter _varuzaUnits = null!, _rovuzuUnits = null!, _vuveveUnits = null!, _dudarorUnits = null!,
        _dezevezUnits = null!, _rarudaUnits = null!, _dovidaUnits = null!;

    public static CombatPanelUnits Make(SceneObject parent, string name)
    {
        SceneObject place = Skin.Group(parent, name);
        var units = place.Add<CombatPanelUnits>();
        units._varuzaUnits = CombatPanelUnitPresenter.Make(place, Faction.Varuza);
        units._rovuzuUnits = CombatPanelUnitPresenter.Make(place, Faction.Rovuzu);
        units._vuveveUnits = CombatPanelUnitPresenter.Make(place, Faction.Vuveve);
        units._dudarorUnits = CombatPanelUnitPresenter.Make(place, Faction.Dudaror);
        units._dezevezUnits = CombatPanelUnitPresenter.Make(place, Faction.Dezevez);
        units._rarudaUnits = CombatPanelUnitPresenter.Make(place, Faction.Raruda);
        units._dovidaUnits = CombatPanelUnitPresenter.Make(place, Faction.Dovida);
        return units;
    }

    /// <summary>
    /// Runs over the enum and not over the fields: a faction without a case in UnitsOf makes
    /// HideUnits throw.
    /// </summary>
    IEnumerable<CombatPanelUnitPresenter> All => Enum.GetValues<Faction>().Select(UnitsOf);

    public void ShowUnits(Player player, GameHex hex)
    {
        CombatPanelUnitPresenter units = UnitsOf(player.matFaction.faction);
        units.Object.SetActive(true);
        // Only pieces on this hex count: with two of four mechs here and the hero elsewhere, two
        // mech signs light up and the hero's stays dark.
        units.ShowUnits(player.matFaction.mechs.Count(mech => mech.position == hex), player.character.position == hex);
    }

    public void HideUnits()
    {
        foreach (CombatPanelUnitPresenter units in All)
        {
            // The signs are cleared as well as the row, or they would reappear when the row is
            // next opened.
            units.HideUnits();
            units.Object.SetActive(false);
        }
    }

    /// <summary>
    /// A new faction needs a field, a row in Make and a case here.
    /// </summary>
    CombatPanelUnitPresenter UnitsOf(Faction faction) => faction switch
    {
        Faction.Dezevez => _dezevezUnits,
        Faction.Raruda => _rarudaUnits,
        Faction.Rovuzu => _rovuzuUnits,
        Faction.Dudaror => _dudarorUnits,
        Faction.Dovida => _dovidaUnits,
        Faction.Varuza => _varuzaUnits,
        Faction.Vuveve => _vuveveUnits,
        _ => throw new ArgumentOutOfRangeException(nameof(faction), faction, null),
    };
}
