using System.Security.Cryptography;
using PentrixNet.Foundation;

namespace PentrixNet.Utils;

/// <summary>The pass phrase of this installation. Only the identifier that it is made of is stored.</summary>
public static class UniqueId
{
    const string Key = "key";
    const string Admixture = "#w}T~|Q%+z(&!K=)?_J<>^*x;♞ǂ¶ʬ⌘ѯ";

    public static string GetUniqueId() => Shuffle(StoredIdentifier(), Sum(CoreApplication.GetUserAgent()));

    static string StoredIdentifier()
    {
        if (KeyValueStore.HasKey(Key)) return KeyValueStore.GetString(Key, "");
        string identifier = Shuffle(Guid.NewGuid().ToString("N") + Admixture, RandomNumberGenerator.GetInt32(int.MaxValue));
        KeyValueStore.SetString(Key, identifier);
        KeyValueStore.Save();
        return identifier;
    }

    public static int Sum(string text) => text.Sum(unit => unit);

    /// <summary>Mixes the bytes of a text, always in the same way for the same seed.</summary>
    public static string Shuffle(string text, int seed)
    {
        byte[] bytes = GetBytes(text);
        var order = new FixedOrder(seed);
        for (int i = bytes.Length - 1; i > 0; i--)
        {
            int j = order.Below(i);
            (bytes[i], bytes[j]) = (bytes[j], bytes[i]);
        }
        return GetString(bytes);
    }

    /// <summary>Two bytes for each unit, the lower one first.</summary>
    public static byte[] GetBytes(string text)
    {
        var bytes = new byte[text.Length * 2];
        for (int i = 0; i < text.Length; i++) (bytes[2 * i], bytes[2 * i + 1]) = ((byte)text[i], (byte)(text[i] >> 8));
        return bytes;
    }

    /// <summary>A zero would end the text where it is stored, so it becomes a one.</summary>
    public static string GetString(byte[] bytes)
    {
        var units = new char[bytes.Length / 2];
        for (int i = 0; i < units.Length; i++) units[i] = (char)Math.Max(1, bytes[2 * i] | bytes[2 * i + 1] << 8);
        return new string(units);
    }

    /// <summary>Stored tokens depend on these numbers, so they must not change with the runtime as those of its own generator may.</summary>
    struct FixedOrder(int seed)
    {
        ulong state = (ulong)seed;

        internal int Below(int end)
        {
            state += 0x9E3779B97F4A7C15;
            ulong mixed = (state ^ state >> 30) * 0xBF58476D1CE4E5B9;
            mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
            return (int)((mixed ^ mixed >> 31) % (ulong)end);
        }
    }
}
