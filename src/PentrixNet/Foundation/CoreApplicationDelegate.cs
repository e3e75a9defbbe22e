namespace PentrixNet.Foundation;

/// <summary>Tells whoever builds the kit's object what belongs on it.</summary>
public sealed class CoreApplicationDelegate : Component
{
    public string _documentation { get; set; } = "";
}
