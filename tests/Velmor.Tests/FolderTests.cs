/*
 * Holds the built program against the order of folders in the guide. The sources of each folder
 * tell which types belong to which row of the table, and reflection tells what these types use:
 * base types, interfaces, fields, signatures and the members named in the IL of their methods. A
 * type that uses one from a higher row is reported. A second test searches the program file for
 * the path of the repository. Both find the repository through the path at which this source was
 * compiled, so the sources must still be there when the tests run.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Velmor.Tests;

/// <summary>Keeps the order of the game's folders. It is written down in a table of docs/guide.md, from the roof to the ground.</summary>
public sealed partial class FolderTests
{
    /// <summary>
    /// Takes the name from the first cell of a row, so a row that starts with | `Combat` | gives
    /// Combat.
    /// </summary>
    [GeneratedRegex(@"^\| `(\w+)` \|", RegexOptions.Multiline)]
    static partial Regex TableRow { get; }

    /// <summary>
    /// Matches only at the start of a line, so indented nested types are left out; RowOf counts
    /// them as their outermost type. From "public sealed partial class Deck" it takes Deck.
    /// </summary>
    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record) ([A-Z]\w*)", RegexOptions.Multiline)]
    static partial Regex Declaration { get; }

    [Fact]
    public void Each_folder_uses_only_those_below_it()
    {
        string game = Path.Combine(Root(), "src", "Velmor"), guide = File.ReadAllText(Path.Combine(Root(), "docs", "guide.md"));
        string[] folders = [.. Directory.GetDirectories(game).Select(path => Path.GetFileName(path)).Except(["bin", "obj"])];
        // Intersect keeps the order of the guide, so an index in this array is a row, with 0 at
        // the top. It also drops names from other tables that are no folders.
        string[] table = [.. Found(TableRow, guide).Intersect(folders)];
        // Sorted on both sides, this compares just the names: a folder without a row fails here,
        // before the order is looked at.
        Assert.Equal(folders.Order(), table.Order());

        Dictionary<string, int> rowOf = [];
        for (int row = 0; row < table.Length; row++)
            foreach (string file in Directory.GetFiles(Path.Combine(game, table[row]), "*.cs", SearchOption.AllDirectories))
                foreach (string type in Found(Declaration, File.ReadAllText(file))) rowOf[type] = row;

        Assembly program = typeof(Startup).Assembly;
        // A smaller number is a higher row: a type of row 4 may use rows 4 and 5, but not row 2.
        // Comparing with null gives false, so used types without a row drop out.
        Assert.Empty(from type in program.GetTypes()
                     where RowOf(type) != null
                     from used in UsedBy(type).SelectMany(Parts).Distinct()
                     where RowOf(used) < RowOf(type)
                     select $"{table[RowOf(type)!.Value]} uses {table[RowOf(used)!.Value]}: {type.FullName} uses {used.Name}");

        // Finds the row of the outermost type by its bare name, with the generic suffix cut off:
        // Pool`1 is looked up as Pool. Types of other assemblies and names not found in the
        // sources give null.
        int? RowOf(Type type)
        {
            while (type.DeclaringType is { } outer) type = outer;
            return type.Assembly == program && rowOf.TryGetValue(type.Name.Split('`')[0], out int row) ? row : null;
        }
    }

    /// <summary>On most machines that folder has its owner's name, and the program is given to others.</summary>
    [Fact]
    public void A_finished_program_does_not_tell_where_it_was_built()
    {
        Assembly program = typeof(Startup).Assembly;
        Assert.SkipWhen(program.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug", "Debuggers look for the sources there.");
        // Reads the binary as UTF-8 text. Other bytes become rubbish, but a path stored in that
        // encoding stays readable and would be found.
        Assert.DoesNotContain(Root(), File.ReadAllText(program.Location), StringComparison.Ordinal);
    }

    /// <summary>
    /// The compiler fills in the path of the calling source, so calls must come from this file. The
    /// three steps up drop the file name, Velmor.Tests and tests.
    /// </summary>
    static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(file, "..", "..", ".."));

    static IEnumerable<string> Found(Regex pattern, string text) => pattern.Matches(text).Select(found => found.Groups[1].Value);

    static IEnumerable<Type> UsedBy(Type type)
    {
        // DeclaredOnly charges inherited members to the type that declares them. Where there is no
        // base type, the type itself stands in, which is harmless as it shares its own row.
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
        return [
            type.BaseType ?? type, .. type.GetInterfaces(), .. type.GetFields(own).Select(field => field.FieldType),
            .. type.GetMembers(own).OfType<MethodBase>().SelectMany(UsedBy),
        ];
    }

    static IEnumerable<Type> UsedBy(MethodBase method)
    {
        if (method is MethodInfo { ReturnType: var result }) yield return result;
        foreach (ParameterInfo parameter in method.GetParameters()) yield return parameter.ParameterType;
        // Tokens inside generic code resolve only with these arguments at hand. Constructors are
        // never generic methods, and GetGenericArguments would throw for them.
        Type[] ofType = method.DeclaringType!.GetGenericArguments(), ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        foreach (int token in TokensIn(method))
        {
            MemberInfo member = method.Module.ResolveMember(token, ofType, ofMethod)!;
            // A token names either a type or a member, and for a member the type that declares it
            // counts.
            yield return member as Type ?? member.DeclaringType!;
            if (member is MethodInfo { IsGenericMethod: true } generic)
                foreach (Type argument in generic.GetGenericArguments()) yield return argument;
        }
    }

    /// <summary>
    /// Tells from the value of an instruction what kind of operand follows it, which TokensIn needs
    /// to find the next instruction.
    /// </summary>
    static readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value, code => code.OperandType);

    /// <summary>The types and members that the code of a method names, as its module knows them.</summary>
    static IEnumerable<int> TokensIn(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Instructions differ in length, so each step must skip exactly one operand; a wrong
        // length would make operand bytes pass for instructions.
        for (int at = 0; at < code.Length;)
        {
            short value = code[at++];
            // 0xFE announces a two-byte instruction. FE 01 becomes 0xFE01, which as a short is
            // -511, the form in which OpCode.Value holds it.
            if (value == 0xFE) value = unchecked((short)(0xFE00 | code[at++]));
            OperandType operand = operands[value];
            if (operand is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
                yield return BitConverter.ToInt32(code, at);
            // A switch stores its number of targets and then 4 bytes for each: three targets take
            // 4 + 4 * 3 = 16 bytes.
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

    /// <summary>A list of pieces uses both: list and piece.</summary>
    static IEnumerable<Type> Parts(Type type) => type.HasElementType ? Parts(type.GetElementType()!) : [type, .. type.GetGenericArguments().SelectMany(Parts)];
}
