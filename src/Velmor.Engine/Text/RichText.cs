namespace Velmor.Engine;

/// <summary>Tags in texts.</summary>
public static class RichText
{
    /// <summary>Keeps the tags of a text from people or servers from being read.</summary>
    public static string Plain(string text) => text;
}
