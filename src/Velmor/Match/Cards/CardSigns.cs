namespace Velmor.UI;

/// <summary>The signs in which cards tell what their actions cost and bring.</summary>
static class CardSigns
{
    /// <summary>Each sign with its number.</summary>
    public static string Price(SectionAction action) =>
        string.Join("  ", Costs(action).Select(cost => cost is PayResource { DifferentResources: true } ? Units(cost) : $"{Tag(SignOf(cost))} {cost.Amount}"));

    public static string Gain(SectionAction action) => string.Join("  ", Gains(action).Select(GainOf));

    /// <summary>Cards that are only looked at have no number.</summary>
    static string GainOf(GainAction gain) =>
        gain is GainPeekCombatCards ? Tag(SignOf(gain)) : $"{Tag(SignOf(gain))} {Math.Max((short)1, gain.Amount)}";

    /// <summary>One sign for each unit.</summary>
    public static string PriceUnits(SectionAction action) => string.Concat(Costs(action).Select(Units));

    /// <summary>The same for the gains; several of which one is chosen stand apart.</summary>
    public static string[] GainUnits(TopAction action)
    {
        string[] gains = [.. Gains(action).Select(gain => Repeat(SignOf(gain), gain.Amount))];
        return action.DifferentGain ? gains : [string.Concat(gains)];
    }

    public static IEnumerable<PayAction> Costs(SectionAction action) => Enumerable.Range(0, action.GetNumberOfPayActions()).Select(action.GetPayAction);
    public static IEnumerable<GainAction> Gains(SectionAction action) => Enumerable.Range(0, action.GetNumberOfGainActions()).Select(action.GetGainAction);

    public static string Units(PayAction cost) =>
        cost is PayResource { DifferentResources: true } ? $"{Tag("AnyResource")}{Tag("Inequality")}{Tag("AnyResource")}" : Repeat(SignOf(cost), cost.Amount);

    static string Repeat(string sign, int amount) => string.Concat(Enumerable.Repeat(Tag(sign), Math.Max(1, amount)));
    public static string Tag(string sign) => RichTextHelper.GetSpriteTag(sign);

    public static string SignOf(PayAction cost) => cost switch
    {
        PayResource { AnyResource: true } => "AnyResource",
        PayResource resource => resource.ResourceToPay.Capitalised(),
        _ => $"{cost.GetPayType()}",
    };

    public static string SignOf(GainAction gain) => gain switch
    {
        GainResource resource => resource.ResourceToGain.Capitalised(),
        GainPeekCombatCards => "Scout",
        _ => $"{gain.GetGainType()}",
    };
}
