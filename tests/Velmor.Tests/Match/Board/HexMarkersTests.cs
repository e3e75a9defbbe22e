/*
 * Checks how markers share the layers of a hex: a layer shows one picture, so setting a marker
 * replaces its neighbour in that layer and clearing one empties the layer. Most tests drive
 * SetFocus on a flat hex of the loaded scene and read the sprite and its alpha from the layer's
 * SpriteView. Those about fades and pulses let time run between the calls. The last one works on
 * HexMarkers instead, which keeps the markers as colours in an array.
 */
using Layer = Cellwork.HexMarkers.Layer;
using MarkerType = Cellwork.HexMarkers.MarkerType;

namespace Velmor.Tests.Board;

public sealed class HexMarkersTests : IDisposable
{
    readonly TestApp app = new();
    readonly FlatGameHexPresenter hex;

    public HexMarkersTests()
    {
        app.Load("main_mobile");
        hex = (FlatGameHexPresenter)GameController.Instance.GetGameHexPresenter(3, 2);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Finds the layer by the name of its enum member, so the objects under layerGroup must be
    /// named like the members of Layer.
    /// </summary>
    SpriteView On(Layer layer) => hex.layerGroup.Find($"{layer}")!.Get<SpriteView>()!;
    Sprite? Picture(MarkerType type) => FlatHexMarkers.Instance.markers[(int)type];

    [Theory]
    [InlineData(MarkerType.Move, Layer.Action)]
    [InlineData(MarkerType.MoveToEnemy, Layer.Action)]
    [InlineData(MarkerType.DeployTrade, Layer.Action)]
    [InlineData(MarkerType.DistanceRange, Layer.Hoover)]
    [InlineData(MarkerType.FieldSelected, Layer.Hoover)]
    [InlineData(MarkerType.Battle, Layer.Conflict)]
    [InlineData(MarkerType.OwnerDovida, Layer.Owner)]
    public void A_marker_takes_its_layer_alone(MarkerType type, Layer layer)
    {
        // The pictures are kept in the order of the enum and looked up below by its number, which
        // works as long as the members of Layer count up from zero.
        Sprite?[] before = [.. Enum.GetValues<Layer>().Select(other => On(other).Sprite)];
        hex.SetFocus(true, type);
        Assert.Same(Picture(type), On(layer).Sprite);
        foreach (Layer other in Enum.GetValues<Layer>().Where(other => other != layer)) Assert.Same(before[(int)other], On(other).Sprite);
        hex.SetFocus(false, type);
        Assert.Null(On(layer).Sprite);
    }

    [Fact]
    public void Markers_of_one_layer_replace_and_clear_each_other()
    {
        hex.SetFocus(true, MarkerType.DistanceRange);
        Assert.Equal(0.533f, On(Layer.Hoover).Color.A, 3);
        hex.SetFocus(true, MarkerType.Hoover);
        Assert.Same(Picture(MarkerType.Hoover), On(Layer.Hoover).Sprite);
        hex.SetFocus(false, MarkerType.Hoover);
        Assert.Null(On(Layer.Hoover).Sprite);

        hex.SetFocus(true, MarkerType.MoveToEnemy);
        // Clearing Move also takes away MoveToEnemy, because both lie in the action layer and the
        // layer is emptied whichever of them is named.
        hex.SetFocus(false, MarkerType.Move);
        Assert.Null(On(Layer.Action).Sprite);
    }

    [Fact]
    public void What_is_no_marker_changes_nothing_and_no_owner_shows_a_plain_border()
    {
        hex.SetFocus(true, MarkerType.Battle);
        hex.SetFocus(true, MarkerType.None);
        hex.SetFocus(false, MarkerType.Capital);
        Assert.Same(Picture(MarkerType.Battle), On(Layer.Conflict).Sprite);
        // No owner is a picture of its own: the layer gets the plain border and does not become
        // empty.
        hex.SetFocus(true, MarkerType.OwnerNone);
        Assert.Same(Picture(MarkerType.HexBorder), On(Layer.Owner).Sprite);
    }

    [Fact]
    public void After_a_preview_has_faded_other_markers_of_its_layer_can_be_seen()
    {
        hex.SetFocus(true, MarkerType.DistanceRange, 0.2f);
        // The fades take 0.2 seconds, so 0.3 lets each one end before the next step.
        app.Run(0.3f);
        hex.SetFocus(false, MarkerType.DistanceRange, 0.2f);
        app.Run(0.3f);
        Assert.Null(On(Layer.Hoover).Sprite);
        hex.SetFocus(true, MarkerType.FieldSelected);
        // The preview faded the layer to nothing, so the next marker has to bring the alpha back
        // or it would be set but invisible.
        Assert.True(On(Layer.Hoover).Color.A > 0.5f);
    }

    [Fact]
    public void A_marker_set_during_a_fade_stays()
    {
        hex.SetFocus(true, MarkerType.Move);
        hex.SetFocus(false, MarkerType.Move, 0.3f);
        app.Run(0.1f);
        hex.SetFocus(true, MarkerType.MoveToEnemy);
        // The new marker comes 0.1 seconds into a fade of 0.3. Running on past the end of that
        // fade shows that its clean-up no longer reaches the layer.
        app.Run(0.5f);
        Assert.Same(Picture(MarkerType.MoveToEnemy), On(Layer.Action).Sprite);
        Assert.Equal(1, On(Layer.Action).Color.A);
    }

    [Fact]
    public void Offered_hexes_pulse_together_until_one_offer_ends()
    {
        var other = (FlatGameHexPresenter)GameController.Instance.GetGameHexPresenter(4, 2);
        hex.SetFocus(true, MarkerType.DeployTrade, 1);
        other.SetFocus(true, MarkerType.DeployTrade, 1);
        app.Run(0.7f);
        SpriteView mine = On(Layer.Action), its = other.layerGroup.Find("Action")!.Get<SpriteView>()!;
        Assert.InRange(mine.Color.A, 0.7f, 0.85f);
        // The alphas are compared exactly, since hexes offered together have to be at the same
        // point of the pulse.
        Assert.Equal(mine.Color.A, its.Color.A);
        hex.SetFocus(false, MarkerType.DeployTrade, 0.3f);
        app.Frame();
        app.Frame();
        // Ending the offer on one hex stops the pulse of the other at full alpha, but its picture
        // stays.
        Assert.Equal(1, its.Color.A);
        Assert.NotNull(its.Sprite);
    }

    [Fact]
    public void What_can_pay_pulses_each_time_it_is_offered_and_what_takes_its_place_stands_still()
    {
        SpriteView mark = On(Layer.Action);
        // The second round clears and sets the marker again, which shows that the pulse restarts
        // and does not run just once.
        for (int i = 0; i < 2; i++)
        {
            hex.SetFocus(false, MarkerType.PayResource);
            hex.SetFocus(true, MarkerType.PayResource);
            app.Run(0.7f);
            Assert.InRange(mark.Color.A, 0.5f, 0.85f);
        }
        hex.SetFocus(true, MarkerType.MoveToEnemy);
        app.Run(0.3f);
        Assert.Equal(1, mark.Color.A);
    }

    [Fact]
    public void The_data_of_a_board_drawn_in_one_piece_wraps_round_and_keeps_other_layers()
    {
        // The static calls below write into this component, so it has to exist before them.
        var markers = new SceneObject("HexMarkers", ui: false).Add<HexMarkers>();
        HexMarkers.SetMarkerType(new(-1, 0, 1), MarkerType.Move);
        HexMarkers.SetMarkerType(new(-1, 0, 1), MarkerType.OwnerNone);
        // A marker is stored as its number divided by 64, in a channel for its layer: Move as 1 in
        // red, OwnerNone as 18 in blue. The negative coordinate still lands inside the array.
        Assert.Equal(new Color(1 / 64f, 0, 18 / 64f, 0), markers.colorData[126]);
        HexMarkers.ClearMarkerType(new(-1, 0, 1), MarkerType.PayResource);
        // PayResource shares the action layer with Move, so clearing it sets red to zero, while
        // the owner in blue is kept.
        Assert.Equal(new Color(0, 0, 18 / 64f, 0), markers.colorData[126]);
        Assert.True(markers.dirty);
    }
}
