namespace Velmor;

public static partial class Skin
{
    /// <summary>A cut-out photograph of a piece, standing on the lower edge of its rectangle (4 wide, 5 high).</summary>
    public static Image Portrait(SceneObject parent, string name, Faction faction, UnitType unitType)
    {
        Image portrait = Picture(parent, name);
        (portrait.Sprite, portrait.TakesPointerHits) = (PortraitOf(faction, unitType), false);
        return portrait;
    }

    public static Sprite? PortraitOf(Faction faction, UnitType unitType) => Bundle.Load("portraits")?.Sprite($"{unitType}{faction}");

    /// <summary>The leader's head and shoulders, in a square.</summary>
    public static Sprite? FaceOf(Faction faction) => Bundle.Load("portraits")?.Sprite($"Face{faction}");
}
