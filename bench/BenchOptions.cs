/*
 * Stores the "--name value" pairs by name and hands them out as text or as whole numbers, with a
 * fallback for those not given. A bench that starts its own program again gets the same arguments
 * back from With, with some values replaced.
 */
using System.Globalization;

namespace Velmor.Bench;

/// <summary>What stands behind the first word: pairs of "--name value".</summary>
public sealed class BenchOptions
{
    readonly Dictionary<string, string> values = [];

    public BenchOptions(string bench, string[] arguments)
    {
        Bench = bench;
        foreach (var pair in arguments.Chunk(2))
        {
            // Chunk leaves an odd last word in an array of one, which fails the pattern just as a
            // name without its two dashes does.
            if (pair is not [['-', '-', .. var name], var value])
                throw new ArgumentException($"Expected \"--name value\", not \"{string.Join(' ', pair)}\"");
            // A name given twice keeps its last value.
            values[name] = value;
        }
    }

    public string Bench { get; }

    public bool Has(string name) => values.ContainsKey(name);

    public string Get(string name, string valueIfAbsent) => values.GetValueOrDefault(name, valueIfAbsent);

    /// <summary>
    /// The fallback covers only an absent option; text that is no whole number throws.
    /// </summary>
    public int Get(string name, int valueIfAbsent) => values.TryGetValue(name, out var value) ? int.Parse(value, CultureInfo.InvariantCulture) : valueIfAbsent;

    /// <summary>The options as arguments again, with others put in their place.</summary>
    public IEnumerable<string> With(params ReadOnlySpan<(string Name, object Value)> changes)
    {
        var all = new Dictionary<string, string>(values);
        foreach (var (name, value) in changes)
            all[name] = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        return [Bench, .. all.SelectMany(pair => new[] { "--" + pair.Key, pair.Value })];
    }
}
