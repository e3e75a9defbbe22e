/*
 * Sets models out on stages and writes photographs of them as PNG files into one folder. Write
 * builds the piece models once, by name, and takes them from there for a row of each kind by
 * faction and for a table of tokens and buildings. The board is put together on a stage of its own
 * and photographed twice, from afar and close by.
 */
using Velmor.Content.Models;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>Photographs of all models, for looking at them without the game: <c>--sheet FOLDER</c>.</summary>
public static class ContactSheet
{
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        // Two models of the same name would throw here, and a name missing from the set throws at
        // its lookup below.
        var pieces = ModelSet.PieceModels().ToDictionary(model => model.Name, model => model.Build());
        foreach (string kind in new[] { "Character", "Mech", "Worker" })
        {
            var stage = new Stage(Light.Afternoon).Add(Floor);
            float apart = kind == "Mech" ? 0.92f : kind == "Worker" ? 0.45f : 0.66f;
            // The fourth faction stands at x = 0; with mechs 0.92 apart the first is at -2.76.
            for (int i = 0; i < FactionLook.All.Length; i++) stage.Add(pieces[kind + FactionLook.All[i].Faction], new((i - 3) * apart, 0, 0), 0.25f);
            float height = kind == "Worker" ? 0.22f : 0.45f;
            // Height and distance of the camera grow with the spacing, so each kind fills the
            // picture alike: 8.28 away for mechs, 4.05 for workers. A blur of 0 keeps the whole
            // row sharp.
            Save(stage.Photograph(1600, 560, new(0, height + apart * 2.2f, apart * 9), new(0, height, 0), 15.8f, 0), folder, kind);
        }
        string[] things =
        [
            "Oil", "Metal", "Food", "Wood", "Coin", "Popularity", "Power", "CombatCard", "Recruit", "Skill", "Star", "Encounter",
            "FlagToken", "TrapToken", "TrapTokenCoin", "TrapTokenPower",
        ];
        var table = new Stage(Light.Afternoon).Add(Floor);
        // Eight to a row: thing 0 lies at x = -1.575, z = 0, and thing 8 at the same x one row
        // nearer, z = 0.75.
        for (int i = 0; i < things.Length; i++)
            table.Add(pieces[things[i]],
                new((i % 8 - 3.5f) * 0.45f, things[i] is "Coin" or "Popularity" or "Power" or "CombatCard" or "Skill" or "Star" ? 0.14f : 0,
                    i / 8 * 0.75f), 0.2f);
        string[] buildings = ["Mine", "Monument", "Armory", "Mill"];
        // The painted part goes to the very place of its building, since the two are separate
        // models that make one piece.
        for (int i = 0; i < 4; i++)
            table.Add(pieces[buildings[i]], new((i - 1.5f) * 0.8f, 0, -0.75f), 0.2f)
                .Add(pieces[buildings[i] + "Painted"], new((i - 1.5f) * 0.8f, 0, -0.75f), 0.2f);
        Save(table.Photograph(1600, 900, new(0, 3.6f, 5.0f), new(0, 0.1f, 0.1f), 21.5f, 0), folder, "Things");

        var board = new Stage(Light.Afternoon);
        foreach ((string name, Func<Engine.Mesh> build) in ModelSet.BoardModels())
            if (name is "Ground" or "Water" or "Frame" or "Table") board.Add(build(), water: name == "Water");
        // The seed of each hex goes to its builder, so random details do not depend on the order
        // of the hexes.
        foreach (Models.Board.PlannedHex hex in Models.Board.BoardPlan.Hexes)
            board.Add(m => ModelSet.Decorate(m, hex, (hex.Column + hex.Row) % 3 == 0), hex.Middle, seed: hex.Seed);
        Save(board.Photograph(1600, 900, new(0, 22.4f, 18.1f), new(0, 0, 0.62f), 27, 0), folder, "Board");
        Save(board.Photograph(1600, 900, new(1.7f, 4.4f, 8.2f), new(0.25f, 0.25f, 1.75f), 27, 0.03f), folder, "Close");
    }

    static void Floor(MeshBuilder m)
    {
        m.Grain = 1;
        m.Paint("#6b4a33", 0.2f);
        m.Quad(new(-20, 0, 20), new(20, 0, 20), new(20, 0, -20), new(-20, 0, -20));
    }

    /// <summary>
    /// Takes over the picture and disposes it after writing. The folder must exist; a file of the
    /// same name is overwritten.
    /// </summary>
    static void Save(SKBitmap picture, string folder, string name)
    {
        using (picture)
        using (SKData data = picture.Encode(SKEncodedImageFormat.Png, 100)) File.WriteAllBytes(Path.Combine(folder, name + ".png"), data.ToArray());
    }
}
