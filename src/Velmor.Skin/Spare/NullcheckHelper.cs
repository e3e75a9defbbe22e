/// <summary>Changes parts that not every presentation has.</summary>
public static class NullcheckHelper
{
    /// <summary>
    /// Does nothing when Alive() yields null, so callers need no check of their own; the other two
    /// methods keep to the same rule.
    /// </summary>
    public static void SetSceneObjectActiveIfNotNull(SceneObject? target, bool active) => target.Alive()?.SetActive(active);

    public static void SetComponentEnabledIfNotNull(Component? target, bool enabled)
    {
        if (target.Alive() is { } present) present.Enabled = enabled;
    }

    public static void SetTextValueIfNotNull(Label? target, string text)
    {
        if (target.Alive() is { } present) present.Text = text;
    }
}
