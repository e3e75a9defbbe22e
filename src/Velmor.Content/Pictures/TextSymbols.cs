/*
 * Turns names into small square pictures for use within text. The drawing itself is left to
 * Symbols, Emblems, AbilitySigns and InterfaceIcons; Symbol wraps a routine so that it can work in
 * a space of 100 units, whatever the size of the finished picture.
 */
using Velmor.Content.Pictures.Drawing;

namespace Velmor.Content.Pictures;

/// <summary>The pictures that stand inside texts, called by name in their tags.</summary>
public static class TextSymbols
{
    /// <summary>
    /// A float, so that Size / 100 gives 0.32 and not a whole-number zero.
    /// </summary>
    const float Size = 32;

    // The first ones are also called by their number.
    static readonly string[] names =
    [
        "Coin", "Popularity", "Power", "CombatCard", "Oil", "Metal", "Food", "Wood", "oil", "metal", "food", "wood",
        "Worker", "Upgrade", "Mech", "Building", "Recruit", "Produce", "Move", "AnyResource", "Inequality",
        "UpgradeIncrease", "UpgradeDecrease", "Mine", "Monument", "Armory", "Mill", "Character",
        "CombatVictory", "FactoryCard", "StarUnlocked", "StarLocked", "FlagFront", "TrapBack", "Objective", "EncounterBlackIcon", "Encounter",
    ];

    /// <summary>
    /// Names are passed on exactly as written, so "Oil" and "oil" are separate pictures. Faction
    /// names get a suffix here, while their position in Emblems.Factions selects the drawing.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. names.Select(name => Symbol(name, canvas => Symbols.Draw(canvas, name))),
        Symbol("textSymbols2_11", canvas => Symbols.Draw(canvas, "Mill")),
        .. ((int[])[2, 4, 6, 9]).Select(count => Symbol(count + "Coins", canvas => Symbols.Coins(canvas, count))),
        Symbol("Forward", canvas =>
        {
            // This scale works on top of the one in Symbol and brings the icon's own units up to
            // the 100 expected there. The circle then spans 0 to 24 in icon units, and the icon is
            // drawn over it.
            canvas.Scale(100 / InterfaceIcons.Size);
            canvas.DrawCircle(12, 12, 12, Brushes.Fill(Brushes.Hex("#5A3E29")));   // as the button looks
            InterfaceIcons.Draw(canvas, "Forward");
        }),
        .. Emblems.Factions.Select((name, faction) => Symbol(name + "Logo", canvas => Emblems.Draw(canvas, faction))),
        .. Emblems.Factions.Select((name, faction) => Symbol(name + "Riverwalk", canvas => AbilitySigns.DrawRiverwalk(canvas, faction))),
        .. AbilitySigns.Names.Select(name => Symbol(name, canvas => AbilitySigns.Draw(canvas, name))),
    ];

    static Picture Symbol(string name, Action<SKCanvas> draw) => new(name, Size, Size, canvas =>
    {
        // Must come before the drawing, since a canvas scale affects only what is drawn after it.
        canvas.Scale(Size / 100);
        draw(canvas);
    });
}
