using System.Collections.Concurrent;
using System.Reflection;
using System.Text.RegularExpressions;
using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>
/// The classes that a message text may name. A name only ever selects from these; nothing is looked up by what a text
/// says. An assembly with messages of its own adds them once, before the first text arrives.
/// </summary>
public static partial class MessageTypes
{
    /// <summary>The module name of all messages between the devices and the game server.</summary>
    public const string Module = "VelmorWebRole";
    public const string StandardModule = "mscorlib";

    static readonly ConcurrentDictionary<string, Type> KnownTypes = new();

    static MessageTypes()
    {
        AddMessagesOf(typeof(Message).Assembly);
        Add(typeof(Dictionary<ResourceType, int>));
        Add(typeof(List<int>));
        Add(typeof(List<string>));
    }

    public static void AddMessagesOf(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Message))))
            Add(type);
    }

    public static void Add(Type type) => KnownTypes[WithoutModules(NameOf(type))] = type;

    public static Type? Find(string typeName) => KnownTypes.GetValueOrDefault(WithoutModules(typeName));

    public static string ModuleOf(Type type) => type.Assembly == typeof(object).Assembly ? StandardModule : Module;

    /// <summary>The full name, with the module of every type it is made of.</summary>
    public static string NameOf(Type type)
    {
        if (!type.IsGenericType)
            return type.FullName!;
        var arguments = type.GetGenericArguments().Select(argument => $"[{NameOf(argument)}, {ModuleOf(argument)}]");
        return $"{type.GetGenericTypeDefinition().FullName}[{string.Join(',', arguments)}]";
    }

    // Peers name the modules of the same types differently.
    static string WithoutModules(string typeName) => ModuleInArgument().Replace(typeName, "");

    [GeneratedRegex(@",[^\[\]]*(?=\])")]
    private static partial Regex ModuleInArgument();
}
