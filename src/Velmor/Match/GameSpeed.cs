namespace Velmor.UI;

/// <summary>How fast the game's time runs. Several can ask at once: a pause wins, then whoever is fastest.</summary>
public static class GameSpeed
{
    static readonly Dictionary<object, float> wishes = [];

    static GameSpeed() => App.Resetting += wishes.Clear;

    /// <param name="scale">0 = pause, 1 = normal</param>
    public static void Hold(object owner, float scale)
    {
        wishes[owner] = scale;
        Apply();
    }

    public static void Release(object owner)
    {
        if (wishes.Remove(owner)) Apply();
    }

    static void Apply()
    {
        // A match can be left at any speed.
        foreach (object owner in wishes.Keys.Where(owner => owner is Component component && component.Alive() == null).ToList()) wishes.Remove(owner);
        Clock.TimeScale = wishes.Count == 0 ? 1 : wishes.ContainsValue(0) ? 0 : wishes.Values.Max();
    }
}
