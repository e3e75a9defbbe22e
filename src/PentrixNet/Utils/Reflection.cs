using System.Reflection;

namespace PentrixNet.Utils;

/// <summary>Makes tables of objects, so that a line of the log can carry them.</summary>
public static class Reflection
{
    /// <param name="excludedFields">parts of paths such as "root.user.email"; members on them are left out</param>
    public static Dictionary<string, object?>? HashtableFromObject(object? obj, IReadOnlySet<string>? excludedFields = null, int maxDepth = 30) =>
        ParseObject(obj, "root", excludedFields, 1, maxDepth) switch
        {
            null => null,
            Dictionary<string, object?> table => table,
            object other => new() { ["array"] = other },
        };

    static object? ParseObject(object? obj, string path, IReadOnlySet<string>? excluded, int depth, int maxDepth)
    {
        if (obj == null || depth > maxDepth) return null;
        if (CanBeLogged(obj)) return obj;
        return obj is IEnumerable collection
            ? ParseCollection(collection, path, excluded, depth, maxDepth)
            : ParseUnknownObject(obj, path, excluded, depth, maxDepth);
    }

    public static bool CanBeLogged(object? obj) => obj != null && CanLogType(obj.GetType());

    public static bool CanLogType(Type type)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal)) return true;
        if (type.IsArray) return CanLogType(type.GetElementType()!);
        return typeof(IEnumerable).IsAssignableFrom(type) && type.GetGenericArguments().All(CanLogType);
    }

    static Dictionary<string, object?> ParseCollection(IEnumerable collection, string path, IReadOnlySet<string>? excluded, int depth, int maxDepth)
    {
        var table = new Dictionary<string, object?>();
        foreach (object? element in collection)
        {
            string position = table.Count.ToString(System.Globalization.CultureInfo.InvariantCulture);
            table[position] = ParseObject(element, $"{path}.{position}", excluded, depth + 1, maxDepth);
        }
        return table;
    }

    static Dictionary<string, object?> ParseUnknownObject(object obj, string path, IReadOnlySet<string>? excluded, int depth, int maxDepth)
    {
        const BindingFlags open = BindingFlags.Public | BindingFlags.Instance;
        var table = new Dictionary<string, object?>();
        foreach (FieldInfo field in obj.GetType().GetFields(open)) Add(field.Name, field.GetValue);
        foreach (PropertyInfo property in obj.GetType().GetProperties(open))
            if (property.CanRead && property.GetIndexParameters().Length == 0) Add(property.Name, property.GetValue);
        return table;

        void Add(string name, Func<object, object?> read)
        {
            string at = $"{path}.{name}";
            if (!PathMatchesExclusion(at, excluded)) table[name] = ParseObject(read(obj), at, excluded, depth + 1, maxDepth);
        }
    }

    static bool PathMatchesExclusion(string path, IReadOnlySet<string>? excluded) => excluded != null && excluded.Any(path.Contains);
}
