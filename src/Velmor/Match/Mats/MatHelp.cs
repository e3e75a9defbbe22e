namespace Velmor.UI;

/// <summary>What the slip says about an option: its price and what it brings, in signs and numbers.</summary>
static class MatHelp
{
    /// <param name="option">-1 for the action as a whole</param>
    public static string Describe(TopAction action, int option) => action.Type == TopActionType.Produce
        ? Pay(action).TrimEnd()   // the heading says on how many hexes
        : Exchange(action, [.. GainsOf(action, option).Select(Amount), .. FromStructure(action)]);

    static IEnumerable<GainAction> GainsOf(TopAction action, int option) =>
        action.DifferentGain ? [action.GetGainAction(Math.Max(0, option))] : CardSigns.Gains(action);

    /// <summary>What the structure on this action adds to every use.</summary>
    static IEnumerable<string> FromStructure(SectionAction action) => action is TopAction { Structure: { position: not null } structure }
        ? structure.buildingType switch { BuildingType.Armory => [Amount("Power", 1)], BuildingType.Monument => [Amount("Popularity", 1)], _ => [] } : [];

    /// <param name="recruitBonus">the sign of what the own recruit adds; empty without one</param>
    public static string Describe(DownAction action, string recruitBonus)
    {
        List<string> gains = [.. CardSigns.Gains(action).Select(Amount)];
        if (recruitBonus != "") gains.Add(Amount(recruitBonus, 1));
        return Exchange(action, gains);
    }

    /// <summary>What an action still brings although its first gain is used up.</summary>
    /// <param name="recruitBonus">the sign of what the own recruit adds; empty without one</param>
    public static string Rest(SectionAction action, string recruitBonus = "")
    {
        IEnumerable<GainAction> others = action is TopAction { DifferentGain: true } ? [] : CardSigns.Gains(action).Skip(1);
        List<string> gains = [.. others.Where(gain => gain.Amount > 0 && gain.GainAvaliable()).Select(Amount), .. FromStructure(action)];
        if (recruitBonus != "") gains.Add(Amount(recruitBonus, 1));
        return Join(gains);
    }

    /// <summary>A sentence that others follow; empty where nothing is to be paid.</summary>
    public static string Pay(SectionAction action) =>
        CardSigns.Costs(action).Select(Amount).ToList() is { Count: > 0 } costs ? string.Format(Texts.Get("MatHelp/Pay"), Join(costs)) + " " : "";

    /// <summary>What the player would need to have more.</summary>
    public static string Missing(SectionAction action) =>
        Join([.. CardSigns.Costs(action).Select(cost => (Sign: CardSigns.SignOf(cost), Due: cost.GetMissingResourceCount()))
            .Where(missing => missing.Due > 0).Select(missing => Amount(missing.Sign, missing.Due))]);

    static string Exchange(SectionAction action, List<string> gains)
    {
        List<string> costs = [.. CardSigns.Costs(action).Select(Amount)];
        if (costs.Count == 0) return string.Format(Texts.Get("MatHelp/Gain"), Join(gains));
        return string.Format(Texts.Get("MatHelp/PayAndGain"), Join(costs), Join(gains));
    }

    static string Amount(PayAction cost) =>
        cost is PayResource { DifferentResources: true } ? CardSigns.Units(cost) : Amount(CardSigns.SignOf(cost), cost.Amount);
    static string Amount(GainAction gain) => Amount(CardSigns.SignOf(gain), gain.Amount);
    static string Amount(string sign, int amount) => $"{CardSigns.Tag(sign)} {amount}";

    static string Join(List<string> parts)
    {
        string all = string.Concat(parts.Take(1));
        for (int i = 1; i < parts.Count; i++) all = string.Format(Texts.Get(i < parts.Count - 1 ? "MatHelp/Comma" : "MatHelp/And"), all, parts[i]);
        return all;
    }
}
