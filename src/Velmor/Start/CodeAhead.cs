using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Velmor;

/// <summary>Compiles the code of all screens beside the running game. Otherwise each would wait for its own when it opens for the first time.</summary>
static class CodeAhead
{
    static readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value, code => code.OperandType);

    public static void Compile() => new Thread(Run) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Code ahead" }.Start();

    static void Run()
    {
        Assembly program = typeof(CodeAhead).Assembly;
        string family = program.GetName().Name!;
        var seen = new HashSet<MethodBase>();
        foreach (AssemblyName part in program.GetReferencedAssemblies().Where(part => part.Name!.StartsWith(family, StringComparison.Ordinal)).Prepend(program.GetName()))
            foreach (Type type in Assembly.Load(part).GetTypes().Where(type => !type.ContainsGenericParameters))
                foreach (MethodBase method in MethodsOf(type)) Compile(method, seen);
    }

    static IEnumerable<MethodBase> MethodsOf(Type type) =>
        type.GetMembers(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .OfType<MethodBase>().Where(method => !method.IsAbstract && !method.ContainsGenericParameters);

    static void Compile(MethodBase method, HashSet<MethodBase> seen)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle, GenericsOf(method));
            foreach (MethodBase called in GenericCallsOf(method))
            {
                if (!seen.Add(called)) continue;
                Compile(called, seen);
                // Whoever makes an object will call it through its interfaces, too. Lists have so many that they are left out.
                if (called is ConstructorInfo && called.DeclaringType!.Assembly != typeof(object).Assembly)
                    foreach (MethodBase member in MethodsOf(called.DeclaringType).Where(member => member.IsVirtual && seen.Add(member))) Compile(member, seen);
            }
        }
        catch (Exception)
        {
            // Whatever is wrong with it shows when it is called, if ever.
        }
    }

    static RuntimeTypeHandle[]? GenericsOf(MethodBase method)
    {
        Type[] types = [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        return types.Length == 0 ? null : [.. types.Select(type => type.TypeHandle)];
    }

    /// <summary>Lists and the like are compiled anew for each kind of value, and only where they are used can one see for which.</summary>
    static IEnumerable<MethodBase> GenericCallsOf(MethodBase method)
    {
        Type[]? typeArguments = method.DeclaringType?.GetGenericArguments(), methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        foreach ((OperandType kind, int token) in TokensIn(method))
            if (kind == OperandType.InlineMethod && method.Module.ResolveMethod(token, typeArguments, methodArguments) is { IsAbstract: false, ContainsGenericParameters: false } called
                && (called.IsGenericMethod || called.DeclaringType is { IsGenericType: true }) && GenericsUseValues(called)) yield return called;
    }

    /// <summary>The types and members that the code of a method names, as its module knows them.</summary>
    internal static IEnumerable<(OperandType Kind, int Token)> TokensIn(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            short value = code[at++];
            if (value == 0xFE) value = unchecked((short)(0xFE00 | code[at++]));
            OperandType operand = operands[value];
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok) yield return (operand, BitConverter.ToInt32(code, at));
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    static bool GenericsUseValues(MethodBase method) =>
        method.DeclaringType!.GetGenericArguments().Concat(method.IsGenericMethod ? method.GetGenericArguments() : []).Any(type => type.IsValueType);
}
