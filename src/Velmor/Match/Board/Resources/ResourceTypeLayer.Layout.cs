/*
 * Makes the sprites that mark a hex: a terrain sign over a coloured glow, and a pale picture for
 * its encounter. AddFlatHex calls both makers and keeps what they make. Sign and glow become
 * children of the landscape itself, where SwitchChildren later shows and hides them by index.
 */
namespace Velmor.BoardPresenter;

public partial class ResourceTypeLayer
{
    const float SignSize = 0.5f, GlowSize = 0.7f, TakenSize = 0.7f;
    /// <summary>On the left, where hardly anything stands.</summary>
    static readonly Vector2 signPlace = new(-0.66f, -0.06f);

    static void AddSigns(SceneObject landscape, HexType type)
    {
        // The sign must be laid before the glow, because SwitchChildren takes child 0 for the sign
        // and child 1 for the colour. Which one is drawn on top depends on order instead.
        Lay(landscape, "Sign", BoardPictures.Get("Terrain" + type.Capitalised()), Color.White, SignSize, order: 1);
        Lay(landscape, "Color", BoardPictures.Get("SoftDot"), ColorOf(type) with { A = 0.5f }, GlowSize, order: 0);
    }

    static void Lay(SceneObject landscape, string name, Sprite? picture, Color color, float size, int order)
    {
        var sign = new SceneObject(name, landscape);
        sign.Transform.LocalPosition = HexPlaces.InWorld(signPlace, -HexPlaces.LandHeight - 0.04f);
        sign.Transform.LocalRotation = Angles.Euler(90, 90, 0);
        var view = sign.Add<SpriteView>();
        view.Sprite = picture;
        view.Color = color;
        view.Size = new(size, size);
        view.Order = order;
    }

    /// <summary>
    /// AddFlatHex turns forbidden hexes away first, so the last colour serves the other types not
    /// listed.
    /// </summary>
    static Color ColorOf(HexType type) => Color.Hex(type switch
    {
        HexType.mountain => "#A8917C",
        HexType.forest => "#5FA04A",
        HexType.farm => "#F6C552",
        HexType.tundra => "#DDEBF2",
        HexType.village => "#D2663A",
        HexType.lake => "#6FC3DC",
        _ => "#8F4A3A",
    });

    /// <summary>Remains when the encounter has left.</summary>
    SceneObject MakeTakenEncounter(SceneObject hex)
    {
        var sign = new SceneObject("Encounter", hex);
        var view = sign.Add<SpriteView>();
        (view.Sprite, view.Color, view.Size) = (takenEncounter, Color.White with { A = 0.6f }, new(TakenSize, TakenSize));
        return sign;
    }
}
