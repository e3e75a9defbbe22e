/*
 * Checks small visual helpers one by one: pooled pieces, signs that follow the camera, shadows,
 * popularity levels, coloured and bent text, and the cover over combat cards. Each test builds
 * just the objects it needs, sets their fields, runs frames where the effect needs them and reads
 * the result from the object. The expected numbers follow from the distances, heights and curves
 * set in the test.
 */
using Velmor.GameLogic.Services;

namespace Velmor.Tests.Ui;

public sealed class EffectTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Fact]
    public void Pieces_come_from_their_pool_and_go_back_when_hidden()
    {
        ResourcesObjectPoolScript pool = ResourcesObjectPoolScript.Instance;
        // Each piece is shown before the next is fetched, because hidden pieces count as free and
        // the same one could come again.
        SceneObject[] Take(int id, int count) => [.. Enumerable.Range(0, count).Select(_ =>
        {
            SceneObject piece = pool.GetPooledObject(id)!;
            piece.SetActive(true);
            return piece;
        })];
        SceneObject[] metal = Take(0, 10);
        Assert.Equal(10, metal.Distinct().Count());
        // A piece may be shrunk while in use; it has to come out of the pool at full size again.
        metal[3].Transform.LocalScale = new(0.2f);
        pool.HideAllObjects();
        // The same ten pieces return in the same order, so none was made anew.
        Assert.Equal(metal, Take(0, 10));
        Assert.All(metal, piece => Assert.Equal(Vector3.One, piece.Transform.LocalScale));

        string[] models = ["Metal", "Wood", "Oil", "Food", "Coin", "Popularity", "Power", "CombatCard", "Recruit", "Skill", "GainRing", "PaymentRing", "Star"];
        // The id of a piece is its place in this list: 0 is Metal, 6 is Power.
        for (int id = 0; id < models.Length; id++) Assert.Equal(models[id], Take(id, 11)[^1].Name);
        // Eleven Power pieces are still shown, so none is free, and without expansion the pool has
        // to answer null.
        pool.shouldExpand = false;
        Assert.Null(pool.GetPooledObject(6));
    }

    [Fact]
    public void Signs_fade_grow_and_turn_with_the_camera()
    {
        var camera = new SceneObject("Camera", ui: false);
        camera.Transform.Position = new(0, 15, 0);
        camera.Transform.Rotation = Angles.Euler(60, 90, 0);
        SceneObject Sign(string name, float x)
        {
            var sign = new SceneObject(name, ui: false);
            sign.Transform.Position = new(x, 0, 0);
            var turn = sign.Add<RotateTowardsCamera>();
            (turn.target, turn.distanceModifier, turn.distanceScaleMultiplier) = (camera, -5, 0.05f);
            return sign;
        }
        // The name makes the difference: both have the same place and settings, but IconContainer
        // lies flat while Label faces away from the camera.
        SceneObject flat = Sign("IconContainer", 20), upright = Sign("Label", 20);
        var picture = new SceneObject("Picture", ui: false);
        var fade = picture.Add<FadeInDistance>();
        fade.target = camera;
        fade.sprite = picture.Add<SpriteView>();
        fade.distanceModifier = -10;
        fade.distanceScaleMultiplier = 0.1f;
        app.Frame();
        // The camera is 25 away, from 20 across and 15 up: (25 - 5) * 0.05 = 1.
        Assert.Equal(1, flat.Transform.Scale(), 4);
        Assert.Equal(-1, flat.Transform.Forward.Y, 3);
        // The label looks along the line from camera to sign, (20, -15, 0) / 25, so X is 0.8.
        Assert.Equal(Vector3.Normalize(new(20, -15, 0)).X, upright.Transform.Forward.X, 3);
        // The picture is 15 below the camera: (15 - 10) * 0.1 = 0.5. At height 9 the result would
        // be -0.1, which is held at 0.
        Assert.Equal(0.5f, fade.sprite.Color.A, 3);
        camera.Transform.Position = new(0, 9, 0);
        app.Frame();
        Assert.Equal(0, fade.sprite.Color.A);
        Assert.Equal(-1, flat.Transform.Forward.Y, 3);
    }

    /// <summary>
    /// The numbers fit 0.875 - 1.5 * height, never below 0: a height of 0.25 gives 0.5, and 0.7
    /// would give -0.175.
    /// </summary>
    [Theory]
    [InlineData(0, 0.875f)]
    [InlineData(0.25f, 0.5f)]
    [InlineData(0.7f, 0)]
    public void A_shadow_fades_as_its_piece_rises(float height, float opacity)
    {
        var piece = new SceneObject("Shadow", ui: false);
        piece.Add<MeshView>();
        piece.Add<ShadowAlpha>();
        piece.Transform.Position = new(0, height, 0);
        app.Frame();
        Assert.Equal(opacity, ((Color)piece.Get<MeshView>()!.Get("_Color")).A, 4);
    }

    [Fact]
    public void Only_the_reached_level_of_popularity_is_lit()
    {
        SceneObject icon = new("Icon", app.Canvas);
        SceneObject[] levels = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Level{i}", icon))];
        var row = new SceneObject("Row", app.Canvas).Add<EndPointsCountingElement>();
        row.popularityIcon = icon;
        row.LitPopularityIconLevel = 1;
        Assert.Equal([false, true, false], levels.Select(level => level.ActiveSelf));
        // A level beyond the three there are lights none and throws nothing.
        row.LitPopularityIconLevel = 5;
        Assert.DoesNotContain(levels, level => level.ActiveSelf);
    }

    [Fact]
    public void Letters_are_coloured_from_top_to_bottom_and_bent_along_a_curve()
    {
        var gradient = new SceneObject("Gradient", app.Canvas).Place(new(0.5f), new(300, 40)).Add<GradientText>();
        (gradient.Text, gradient.topColor, gradient.bottomColor) = ("Victory", Color.White, Color.Black);
        var quads = new QuadList();
        gradient.Draw(quads);
        Quad[] letters = quads.All.ToArray();
        // Corner B is an upper one and A a lower one. Letters differ in height, so only the
        // extremes must reach pure white and pure black.
        Assert.Equal(1, letters.Max(letter => letter.ColorB.R));
        Assert.Equal(0, letters.Min(letter => letter.ColorA.R));

        var label = new SceneObject("Curved", app.Canvas).Place(new(0.5f), new(300, 40)).Add<Label>();
        label.Text = "iiiiiiiii";
        // The middle one of nine letters, measured before the curve is added; the curve peaks
        // there with 10.
        float straight = label.Glyphs[4].A.Y;
        var curved = label.Object.Add<CurvedText>();
        curved.VertexCurve = new((0, 0), (0.5f, 10), (1, 0));
        app.Run(0.1f);
        Span<LabelGlyph> bent = label.Glyphs;
        Assert.InRange(bent[4].A.Y - straight, 9.5f, 10.5f);
        // A and D are the left and right ends of a letter's lower edge, so a higher D means that
        // it tilts upwards.
        Assert.True(bent[0].D.Y > bent[0].A.Y, "the first letter climbs");
        Assert.True(bent[8].D.Y < bent[8].A.Y, "the last one descends");
        // New text makes new glyphs, which have to be bent again without touching the curve.
        label.Text = "ii";
        app.Run(0.1f);
        Assert.True(label.Glyphs[0].D.Y > label.Glyphs[0].A.Y, "a new text is bent too");
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Combat_cards_are_covered_only_where_several_people_share_the_device(int people, bool covered)
    {
        GameServices.CurrentGame!.CreateNewGameManager();
        GameManager match = GameServices.CurrentGame.GameManager!;
        match.Init([.. Enumerable.Range(0, 3)
            .Select(i => new MatAndFactionSelection.PlayerEntry($"P{i}", i < people ? 0 : 1, true, i, i, Guid.Empty))], false, true, false);
        // Set in both cases, so the flag alone does not cover the cards; the number of people
        // among the three players decides.
        match.IsHotSeat = true;
        var cover = Skin.Picture(app.Canvas, "Cover");
        cover.Object.Add<HideCardsPointerHandler>();
        Assert.Equal(covered, cover.TakesPointerHits);
    }
}

static class TransformReading
{
    /// <summary>
    /// Reads X alone, which is enough for signs scaled evenly, and leaves out the scale of parents.
    /// </summary>
    public static float Scale(this Transform transform) => transform.LocalScale.X;
}
