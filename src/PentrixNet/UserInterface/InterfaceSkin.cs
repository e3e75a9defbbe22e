namespace PentrixNet.UserInterface;

/// <summary>The templates of the kit's screens.</summary>
public sealed partial class InterfaceSkin
{
    /// <summary>Taken when the program brings none of its own.</summary>
    public static InterfaceSkin MakeDefault() => new();
}
