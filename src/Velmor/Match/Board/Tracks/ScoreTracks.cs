/*
 * Builds the popularity, power and star tracks under one table object, hands each to the camera
 * and returns the table hidden. Numbers and Stars get an empty panel from Sheet, lay out one place
 * per step and pass the places to Show with a function that turns a player into steps. The
 * ScoreTrack added there calls that function while it runs and sets the signs anew when a result
 * changes.
 */
namespace Velmor.BoardPresenter;

/// <summary>Popularity, power and stars as tracks beside the board, for players who like to see them there.</summary>
static class ScoreTracks
{
    public const float SignSize = 30;
    const float UnitsPerWorldUnit = 46, TableHeight = -1.37f;
    /// <summary>
    /// The order matters: Stars uses the number of a star's key as the index of its row, so moving
    /// an entry would put signs beside the wrong picture.
    /// </summary>
    static readonly string[] starSigns = ["Upgrade", "Mech", "Building", "Recruit", "Worker", "Objective", "CombatVictory", "Popularity", "Power"];

    /// <summary>The tracks lie where the board camera wants them.</summary>
    public static SceneObject Build(CameraControler camera)
    {
        var table = new SceneObject("ScoreTracks", ui: false);
        table.Transform.Position = new(0, TableHeight, 0);
        table.Transform.Rotation = FlatWorld.IntoTheBoard;
        camera.popTrack = Numbers(table, "Popularity", 18, player => player.Popularity);
        camera.powerTrack = Numbers(table, "Power", 16, player => player.Power);
        camera.trumpTrack = Stars(table);
        table.SetActive(false);
        return table;
    }

    /// <summary>
    /// Steps run from 0 to most, so 18 gives 19 places on a sheet 56 + 19 * 40 = 816 wide, the last
    /// at x = 790. A value outside them gets no sign, since ScoreTrack skips it.
    /// </summary>
    static SceneObject Numbers(SceneObject table, string name, int most, Func<Player, int> value)
    {
        (SceneObject track, SceneObject sheet) = Sheet(table, name, new(56 + (most + 1) * 40, 160));
        Skin.Picture(sheet, name, name).Place(new(0, 0.5f), new(40, 40), new(28, 0));
        var places = new SceneObject[most + 1];
        for (int i = 0; i <= most; i++)
        {
            float x = 70 + i * 40;
            Label number = Skin.Text(sheet, $"{i}", size: 20).Place(new(0, 1), new(38, 24), new(x, -22));
            (number.Text, number.Align, number.Font) = ($"{i}", Alignment.MiddleCenter, "BodyBold");
            places[i] = Skin.Column(sheet, $"Step{i}", -SignSize * 0.35f).Place(new(0, 1), new(SignSize, 116), new(x, -94));
        }
        Show(track, places, player => [value(player)]);
        return track;
    }

    static SceneObject Stars(SceneObject table)
    {
        (SceneObject track, SceneObject sheet) = Sheet(table, "Triumph", new(196, 24 + starSigns.Length * 42));
        var places = new SceneObject[starSigns.Length];
        for (int i = 0; i < places.Length; i++)
        {
            float y = -33 - i * 42;
            Skin.Picture(sheet, starSigns[i], starSigns[i]).Place(new(0, 1), new(34, 34), new(32, y));
            places[i] = Skin.Row(sheet, $"Step{i}", -SignSize * 0.2f).Place(new(0, 1), new(136, SignSize), new(122, y));
        }
        // A star counted twice yields its step twice, which puts two signs of that player in the
        // same row.
        Show(track, places, player => player.stars.SelectMany(star => Enumerable.Repeat((int)star.Key, star.Value)));
        return track;
    }

    static (SceneObject Track, SceneObject Sheet) Sheet(SceneObject table, string name, Vector2 size)
    {
        var track = new SceneObject(name + "Track", table);
        SceneObject sheet = Skin.WorldCanvas("Sheet", CanvasOrder.BoardUnder, track);
        sheet.Rect.SizeDelta = size;
        // 46 units of the sheet make one world unit, so a sheet 816 wide is about 17.7 long on the
        // table.
        sheet.Transform.LocalScale = new(1 / UnitsPerWorldUnit);
        sheet.Transform.LocalEulerAngles = new(0, 0, -90);   // its upper edge away from the player
        return (track, Skin.Panel(sheet, "Panel"));
    }

    static void Show(SceneObject track, SceneObject[] places, Func<Player, IEnumerable<int>> reached)
    {
        var signs = track.Add<ScoreTrack>();
        (signs.steps, signs.reached) = (places, reached);
    }
}
