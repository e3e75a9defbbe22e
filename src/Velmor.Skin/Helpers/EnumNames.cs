namespace Velmor;

static class EnumNames
{
    /// <summary>The value's name as terms, pictures and models are called: with a capital letter.</summary>
    public static string Capitalised(this Enum value)
    {
        string name = value.ToString();
        return char.ToUpperInvariant(name[0]) + name[1..];
    }
}
