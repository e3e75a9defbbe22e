/*
 * Keeps a row with one hero sign and four mech signs, all hidden at first along with the row
 * itself. ShowUnits and HideUnits switch only the signs; the row is switched by the owner.
 */
namespace Velmor.UI;

/// <summary>The signs of one faction's units in a battle.</summary>
public class CombatPanelUnitPresenter : Component
{
    public SceneObject[] _mechs = [];
    public SceneObject _hero = null!;

    public static CombatPanelUnitPresenter Make(SceneObject parent, Faction faction)
    {
        SceneObject row = Skin.Row(parent, $"{faction}", 2);
        var units = row.Add<CombatPanelUnitPresenter>();
        units._hero = Sign(row, "Character");
        units._mechs = [.. Enumerable.Range(1, 4).Select(number => Sign(row, "Mech", $"{number}"))];
        row.SetActive(false);
        return units;
    }

    static SceneObject Sign(SceneObject row, string picture, string number = "")
    {
        SceneObject sign = Skin.Picture(row, picture + number, picture).Object.Sized(22, 22);
        sign.SetActive(false);
        return sign;
    }

    /// <summary>
    /// Mech signs are only switched on here, so HideUnits has to run before a smaller count. A
    /// count above four shows four, and zero shows none.
    /// </summary>
    public void ShowUnits(int mechCount, bool heroPresent)
    {
        foreach (SceneObject mech in _mechs.Take(mechCount)) mech.SetActive(true);
        _hero.SetActive(heroPresent);
    }

    public void HideUnits()
    {
        foreach (SceneObject mech in _mechs) mech.SetActive(false);
        _hero.SetActive(false);
    }
}
