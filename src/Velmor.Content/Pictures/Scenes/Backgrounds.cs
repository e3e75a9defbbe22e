/*
 * Paints two kinds of wide picture, each returned as a bitmap that the caller must dispose.
 * Faction picks a landscape and a light, places leader, walker and workers in it and lets a Scene
 * take the photograph. Board builds the whole game board on its table in a Stage, dresses hex
 * after hex and photographs it from one of the listed views. Guest decides from the hex's seed and
 * the view which pieces stand on a hex, so the same view gives the same guests again.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using Velmor.Content.Pictures.Diorama;
using Velmor.GameLogic;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;
using static Velmor.Content.Pictures.Scenes.Places;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Wide pictures behind menus and loading screens: the leaders at home, and the board on its table.</summary>
static class Backgrounds
{
    const int Width = 1920, Height = 1080;

    /// <summary>The leader stands right of the middle, where no text lies; walker and workers behind.</summary>
    public static SKBitmap Faction(Faction faction)
    {
        // A faction without an arm of its own below gets the mountains in a storm.
        FactionLook look = FactionLook.Of(faction);
        (Action<MeshBuilder> set, Light light) = faction switch
        {
            GameLogic.Faction.Dezevez => (Snow, Winter),
            GameLogic.Faction.Raruda => (Meadow, Afternoon),
            GameLogic.Faction.Rovuzu => ((Action<MeshBuilder>)Meadow, Morning),
            GameLogic.Faction.Dudaror => (Yard, Dusk),
            GameLogic.Faction.Dovida => (Street, Night with
            {
                Towards = new(-0.55f, 0.32f, 0.75f),
                Sun = new(0.60f, 0.56f, 0.70f),
            }),   // the hat would hide the face from a high moon
            GameLogic.Faction.Varuza => (Field, Afternoon),
            _ => (Mountains, Storm),
        };
        // Done after the choice, so that it thins the haze for whichever light was picked.
        light = light with { Haze = light.Haze * 0.35f };
        void Play(MeshBuilder m)
        {
            // The negative x mirrors the leader. Scaling comes first, then the turn, then the
            // move, so the place itself is neither scaled nor turned: a point at x 0.2 goes to
            // -0.3, is turned, and only then shifted by 0.70.
            m.At(Matrix4x4.CreateScale(-1.5f, 1.5f, 1.5f) * Matrix4x4.CreateRotationY(0.25f) * Matrix4x4.CreateTranslation(0.70f, 0, 0.45f),
                () => Characters.Build(m, look));
            m.At(1.44f, 0, -0.60f, () => Mechs.Build(m, look), -0.35f, 1.5f);
            m.At(-0.35f, 0, -0.35f, () => Workers.Build(m, look), 0.25f, 1.2f);
            m.At(-0.85f, 0, -0.75f, () => Workers.Build(m, look), 0.35f, 1.2f);
            if (faction == GameLogic.Faction.Dovida) foreach (float x in new[] { -0.95f, -0.38f }) m.LampPost(x, -1.0f, 1.1f);
        }
        // Both branches repeat the same four numbers for the framing; change them together, or
        // Rovuzu's picture is framed differently from the others.
        Scene scene = faction == GameLogic.Faction.Rovuzu
            ? new(Shore, light, Play, 0.1f, 4.0f, 1.05f, 0.62f)
            : new(set, light, Play, 0.1f, 4.0f, 1.05f, 0.62f);
        return scene.Photograph(Width, Height, (int)faction + 40, samples: 3);
    }

    // Where the camera stands, what it looks at, and the hour.
    static readonly (Vector3 Eye, Vector3 Target, Light Light)[] views =
    [
        (new(1.7f, 4.4f, 8.2f), new(0.25f, 0.25f, 1.75f), Afternoon),
        (new(-7.5f, 3.4f, 4.5f), new(-2.5f, 0.2f, 0), Dusk),
        (new(6.5f, 3.0f, 6.5f), new(2.2f, 0.2f, 1.6f), Night),
        (new(0, 13, 12.5f), new(0, 0, 0.4f), Afternoon),
        (new(-3.5f, 2.6f, -1.0f), new(0, 0.5f, -3.6f), Morning),
        (new(3.4f, 2.3f, 3.6f), new(0.2f, 0.5f, 0), Dusk),
        (new(-6.0f, 5.0f, 9.0f), new(-2.0f, 0, 3.0f), Noon),
        (new(8.5f, 4.2f, -1.5f), new(3.0f, 0.2f, -2.5f), Winter),
        (new(-2.0f, 3.0f, 7.5f), new(-0.5f, 0.3f, 3.6f), Night),
        (new(5.5f, 6.5f, 9.5f), new(1.0f, 0, 1.5f), Morning),
        (new(-9.0f, 6.0f, -4.5f), new(-1.5f, 0, -1.0f), Dusk),
    ];

    /// <summary>
    /// The view must lie between 0 and 10, the bounds of the list above. It picks camera and light,
    /// and through Guest also the pieces on the board.
    /// </summary>
    public static SKBitmap Board(int view)
    {
        (Vector3 eye, Vector3 target, Light light) = views[view];
        Stage stage = new(light with { Haze = light.Haze * 0.3f, Sun = light.Sun * 0.9f });   // the board is small and near
        // Water has a mesh of its own because the stage is told separately which mesh is water.
        // All three must be filled before Build is called on them.
        MeshBuilder land = new(), water = new(), rest = new();
        BoardGround.Tiles(land, water);
        BoardGround.Frame(rest);
        TableThings.Table(rest);
        stage.Add(land.Build()).Add(water.Build(), water: true).Add(rest.Build());
        foreach (PlannedHex hex in BoardPlan.Hexes)
        {
            // Asked before decorating, since Decorate has to know whether a piece will stand on
            // the hex.
            Action<MeshBuilder>? guest = Guest(hex, view);
            stage.Add(m => ModelSet.Decorate(m, hex, guest != null), hex.Middle, seed: hex.Seed);
            // The sine keeps the turn within 0.3 either way, about 17 degrees, and gives a hex the
            // same turn in every view.
            if (guest != null) stage.Add(guest, hex.Middle, 0.3f * MathF.Sin(hex.Seed));
        }
        return stage.Photograph(Width, Height, eye, target, 30, 0.02f, samples: 3);
    }

    // Pieces on every third hex or so, near their own capitals.
    static Action<MeshBuilder>? Guest(PlannedHex hex, int view)
    {
        // Seed 12 in view 3 gives 84 + 39 = 123, so 3: a walker with a worker. The next view adds
        // 13 and gives 6, an empty hex.
        int dice = (hex.Seed * 7 + view * 13) % 10;
        if (dice > 3 || hex.Terrain is HexType.lake or HexType.capital or HexType.factory) return null;
        // Squared distances give the same order as distances and spare the root. The plan must
        // hold at least one capital.
        PlannedHex home = BoardPlan.Hexes.Where(other => other.Terrain == HexType.capital).MinBy(other => (other.Middle - hex.Middle).LengthSquared())!;
        FactionLook look = FactionLook.Of(home.Rules.factionBase);
        // Only 3 is left for the last arm, as higher numbers have returned above. The pieces are
        // not built here but when the stage calls the function.
        return dice switch
        {
            0 => m => Mechs.Build(m, look),
            1 => m => m.At(0, 0, 0, () => Characters.Build(m, look), 0, 1.2f),
            2 => m => { m.At(-0.22f, 0, 0.1f, () => Workers.Build(m, look), 0, 1.3f); m.At(0.25f, 0, -0.05f, () => Workers.Build(m, look), 0.2f, 1.3f); },
            _ => m => { m.At(-0.25f, 0, 0, () => Mechs.Build(m, look), 0, 0.95f); m.At(0.32f, 0, 0.15f, () => Workers.Build(m, look), 0, 1.3f); },
        };
    }
}
