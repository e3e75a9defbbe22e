public static class RichTextHelper
{
    /// <summary>The tag that shows a picture inside a text.</summary>
    public static string GetSpriteTag(string spriteName) => $"<sprite name=\"{spriteName}\">";

    /// <summary>For names that people choose: tags in them are shown as they are written.</summary>
    public static string Plain(string name) => name.Replace('<', '‹').Replace('>', '›');
}
