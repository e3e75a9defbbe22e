namespace Velmor;

/// <summary>Photographs of the pieces.</summary>
static class Portraits
{
    /// <summary>Cut out, standing on the lower edge of its rectangle (4 wide, 5 high).</summary>
    public static Image Add(SceneObject parent, string name, Faction faction, UnitType unitType)
    {
        Image portrait = Skin.Picture(parent, name);
        (portrait.Sprite, portrait.TakesPointerHits) = (Of(faction, unitType), false);
        return portrait;
    }

    public static Sprite? Of(Faction faction, UnitType unitType) => Bundle.Load("portraits")?.Sprite($"{unitType}{faction}");

    /// <summary>The leader's head and shoulders, in a square.</summary>
    public static Sprite? FaceOf(Faction faction) => Bundle.Load("portraits")?.Sprite($"Face{faction}");
}
