public static class RichTextHelper
{
    /// <summary>The tag that shows a picture inside a text.</summary>
    public static string GetSpriteTag(string spriteName) => $"<sprite name=\"{spriteName}\">";
}
