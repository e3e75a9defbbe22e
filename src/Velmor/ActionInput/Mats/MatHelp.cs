/*
 * Turns an action into a text of signs and amounts. Both Describe overloads write one part for
 * each gain, Exchange adds the payments and picks the wording, and Join links the parts of each
 * list.
 */
namespace Velmor.UI;

/// <summary>What the slip says about an option: its price and what it brings, in signs and numbers.</summary>
static class MatHelp
{
    public static string Describe(TopAction action, int option)
    {
        // With different gains only the chosen one is told, and a negative option, meaning none,
        // counts as 0. Otherwise all gains are listed and option has no effect.
        IEnumerable<int> gains = action.DifferentGain ? [Math.Max(0, option)] : Enumerable.Range(0, action.gainActionsCount);
        return Exchange(action, gains.Select(gain => Amount(action.GetGainAction(gain).GetGainType().ToString(), action.GetGainAction(gain).Amount)));
    }

    /// <param name="recruitBonus">the sign of what the own recruit adds; empty without one</param>
    public static string Describe(DownAction action, string recruitBonus)
    {
        List<string> gains = [.. Enumerable.Range(0, action.gainActionsCount).Select(gain => Amount(action.GetGainAction(gain).GetGainType().ToString(), action.GetGainAction(gain).Amount))];
        if (recruitBonus != "") gains.Add(Amount(recruitBonus, 1));
        return Exchange(action, gains);
    }

    static string Exchange(SectionAction action, IEnumerable<string> gains)
    {
        string gain = Join(gains);
        // Without payments the text takes the gain alone. The other text takes the price as its
        // first value and the gain as its second.
        if (action.GetNumberOfPayActions() == 0) return string.Format(Texts.Get("MatHelp/Gain"), gain);
        return string.Format(Texts.Get("MatHelp/PayAndGain"), Join(Enumerable.Range(0, action.GetNumberOfPayActions()).Select(cost => Cost(action.GetPayAction(cost)))), gain);
    }

    /// <summary>
    /// Payments other than resources show their pay type. A resource payment shows its own resource
    /// only if neither flag leaves the kind open.
    /// </summary>
    static string Cost(PayAction cost) => Amount(cost is not PayResource goods ? cost.GetPayType().ToString() : goods.AnyResource || goods.DifferentResources ? "AnyResource" : goods.ResourceToPay.ToString(), cost.Amount);

    /// <summary>
    /// Only the first letter is raised: the sign "oil" with 2 names the sprite Oil, followed by 2.
    /// An empty sign would throw at sign[0], which is why Describe leaves out an empty
    /// recruitBonus.
    /// </summary>
    static string Amount(string sign, int amount) => $"<sprite name={char.ToUpperInvariant(sign[0])}{sign[1..]}> {amount}";

    static string Join(IEnumerable<string> parts)
    {
        List<string> all = [.. parts];
        // No parts give an empty text, and a single part stands alone. Of three parts the first
        // two are joined by a comma, then come the linking word and the third.
        return all.Count < 2 ? string.Concat(all) : $"{string.Join(", ", all.SkipLast(1))} {Texts.Get("MatHelp/And")} {all[^1]}";
    }
}
