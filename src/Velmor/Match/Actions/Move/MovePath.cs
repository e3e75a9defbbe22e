namespace Velmor.UI;

/// <summary>The line from the chosen unit to the hex under the pointer.</summary>
public sealed class MovePath : Component
{
    const float Height = 0.6f;

    public LineView pathLine = null!;
    GameHex? target;

    public static readonly Template<MovePath> Template = new(parent =>
    {
        var way = new SceneObject("MovePath", ui: false);
        var path = way.Add<MovePath>();
        path.pathLine = way.Add<LineView>();
        (path.pathLine.Width, path.pathLine.Color) = (0.14f, Color.Hex("#FFF3D8"));
        return path;
    });

    /// <param name="entries">each hex with the one from which it is entered</param>
    /// <param name="start">where the line begins, above the unit's own hex</param>
    public void Show(GameHex to, IReadOnlyDictionary<GameHex, GameHex?> entries, Vector3 start)
    {
        if (target == to) return;
        List<Vector3> points = [];
        GameHex hex = to;
        while (entries.GetValueOrDefault(hex) is { } before)
        {
            points.Add(HexCoordinates.HexToWorld3D(HexCoordinates.BoardToHexesPosition(hex.posX, hex.posY)) + new Vector3(0, Height, 0));
            hex = before;
        }
        points.Add(start + new Vector3(0, Height, 0));
        target = to;
        pathLine.Points = points;
        Object.SetActive(true);
    }

    public void Hide()
    {
        target = null;
        Object.SetActive(false);
    }
}
