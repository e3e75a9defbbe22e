namespace Velmor;

/// <summary>The player mat and the faction mat.</summary>
public static partial class Gallery
{
    static partial void AddMats()
    {
        AddInMatch("Mat", _ => { });
    }
}
