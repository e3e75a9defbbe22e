/*
 * Checks that hexes outside the view get an arrow at the edge, that moving the camera a little
 * adds no new arrow, and that Clear removes them.
 */
namespace Velmor.Tests.ActionInput;

public sealed class HexPointerTests : InputTest
{
    static HexPointerController Pointers => Hub.hexPointerController;
    static SceneObject[] Arrows => [.. Pointers.Transform.Children.Select(child => child.Object).Where(arrow => arrow.ActiveInHierarchy)];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Arrows_at_the_edges_point_at_hidden_hexes(bool phone)
    {
        Begin(phone);
        GameHexPresenter near = Hub.GetGameHexPresenter(Match.gameBoard.factory);
        Vector2 place = near.GetWorldPosition();
        List<GameHexPresenter> hexes = [near, .. Match.gameBoard.bases.Values.Select(Hub.GetGameHexPresenter)];
        CameraControler.Instance.Load(new(place.X - 1, 0, place.Y));
        app.Run(0.2f);
        Pointers.SetHexesWithResource(hexes);
        app.Run(0.2f);
        SceneObject[] first = Arrows;
        // The camera stands by the factory, so it alone is in view and each base gets an arrow.
        Assert.Equal(hexes.Count - 1, first.Length);
        foreach (SceneObject arrow in first)
        {
            Vector2 at = arrow.Rect.AnchoredPosition;
            float angle = arrow.Transform.LocalEulerAngles.Z * MathF.PI / 180;
            // An arrow turned by 0 degrees points down, along (0, -1); a positive product means it
            // points away from the centre.
            Assert.True(Vector2.Dot(at, new(MathF.Sin(angle), -MathF.Cos(angle))) > 0, $"{arrow} at {at} points inwards");
        }
        CameraControler.Instance.Load(new(place.X + 2, 0, place.Y));
        app.Run(0.2f);
        Assert.True(Arrows.Length <= first.Length && Arrows.All(first.Contains));

        Pointers.Clear();
        Assert.Empty(Arrows);
        // The controller keeps the very list it was given, so Clear empties the caller's too.
        Assert.Empty(hexes);
    }
}
