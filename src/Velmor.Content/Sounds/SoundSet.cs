using System.Reflection;
using System.Text;
using Velmor.Content.Packing;
using Velmor.Content.Sounds.Effects;
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Sounds;

/// <summary>Repeats without a seam.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class LoopsAttribute : Attribute;

/// <summary>How important a sound is beside the others; the class says it for all of its sounds, a sound for itself.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class)]
public sealed class LevelAttribute(double value) : Attribute
{
    public const double Hover = 0.4, Click = 0.75, Confirmation = 1, Event = 1.25;

    public double Value => value;
}

/// <summary>Every public function of the classes in the folder Effects is a sound; its name is the sound's name.</summary>
public static class SoundSet
{
    static readonly Type[] Families =
    [
        typeof(InterfaceSounds), typeof(PlayerMatSounds), typeof(ResourceSounds), typeof(BoardSounds), typeof(BattleSounds),
        typeof(CardSounds), typeof(ThemeSounds),
    ];

    public static IEnumerable<ContentJob> Jobs => [new("Sounds", "Effects", ["Sounds"], MakeAll)];

    public static MethodInfo[] All => [.. Families.SelectMany(family =>
        family.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        .OrderBy(method => method.Name, StringComparer.Ordinal)];

    public static float[] Make(MethodInfo effect) =>
        Loudness.Level((Sound)effect.Invoke(null, null)!, effect.GetCustomAttribute<LoopsAttribute>() != null,
            (effect.GetCustomAttribute<LevelAttribute>() ?? effect.DeclaringType!.GetCustomAttribute<LevelAttribute>())?.Value ?? LevelAttribute.Confirmation);

    static void MakeAll(ContentFolder folder)
    {
        MethodInfo[] effects = All;
        Parallel.ForEach(effects, effect => folder.Write($"Sounds/{effect.Name}.wav", WaveFile.Write(Make(effect), 1, Sound.Rate)));
        folder.Write("Sounds/list.txt", Encoding.UTF8.GetBytes(string.Concat(effects.Select(effect => effect.Name + "\n"))));
    }
}
