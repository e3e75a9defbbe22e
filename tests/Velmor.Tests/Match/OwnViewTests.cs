/*
 * Checks where the camera stands when the turn comes back to the person: as it was left, unless
 * the character then lay under the strip of latest actions at the right, in which case it moves.
 */
using Velmor.Tests.ActionInput;

namespace Velmor.Tests.Match;

/// <summary>What a person sees of the own units while playing.</summary>
public sealed class OwnViewTests : InputTest
{
    static Vector2 PlaceOf(Unit unit) => Hub.GetGameHexPresenter(unit.position!).GetWorldPosition();
    static float SeenAt(Unit unit) => TestApp.PixelOf(VectorUtils.Vector2To3D(PlaceOf(unit))).X / Display.Width;

    [Theory]
    [InlineData(0.93f, true)]    // under the latest actions
    [InlineData(0.6f, false)]
    public void A_turn_begins_where_the_last_one_ended_but_no_unit_lies_under_the_latest_actions(float place, bool isMoved)
    {
        Begin();
        CameraControler.Instance.Load(CameraAim.PutAt(PlaceOf(Person.character), 0.3f, new(place, 0.5f)));
        app.Run(0.5f);
        Vector3 left = CameraControler.Instance.Serialize();
        Person.currentMatSection = 0;
        Hub.NextTurn();
        app.RunUntil(() => Match.TurnCount == 1 && Match.PlayerCurrent == Person, 60);
        app.Run(3);
        Assert.Equal(isMoved, Vector3.Distance(left, CameraControler.Instance.Serialize()) > 0.1f);
        Assert.InRange(SeenAt(Person.character), 0.2f, 0.9f);
        // The same must hold near the top, at 0.97 of the height: BesideLog leaves an aim at 0.6
        // of the width as it is and changes one at 0.93.
        Vector3 upperEdge = CameraAim.PutAt(PlaceOf(Person.character), 0.3f, new(place, 0.97f));
        Assert.Equal(isMoved, upperEdge != CameraAim.BesideLog(upperEdge, [PlaceOf(Person.character)]));
    }
}
