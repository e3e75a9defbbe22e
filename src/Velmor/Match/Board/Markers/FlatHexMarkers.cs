/*
 * Puts marker pictures on the sprites of a hex, one child sprite per layer, and runs their
 * flashing and fading. The static methods pass to the living instance and do nothing without one.
 * Set and Clear choose the layer and colour by type, and both go through the public SetMarkerType,
 * which first ends a fade and stops flashing on that sprite. As markers of one layer share a
 * sprite, each change of size or opacity has to be undone before the next marker uses it; fades
 * and flashing record what is still to be undone.
 */
namespace Velmor.BoardPresenter;

/// <summary>Chooses, tints and fades the marker pictures that lie on the hexes. Each layer of a hex shows one marker.</summary>
public class FlatHexMarkers : Component
{
    /// <summary>A marker covers its hex exactly.</summary>
    public static readonly Vector2 PictureSize = new(HexPlaces.Radius * 1.7320508f, HexPlaces.Radius * 2);

    static FlatHexMarkers? instance;
    public static FlatHexMarkers Instance => instance.Alive()!;

    /// <summary>By marker type.</summary>
    public Sprite?[] markers = [];
    /// <summary>
    /// Fading in works on the size: it swells to 1.06 at 0.7 of the time and then settles at 1.
    /// </summary>
    public Curve fadeInAnimationCurve = new((0, 0), (0.7f, 1.06f), (1, 1)), fadeOutAnimationCurve = new((0, 0), (1, 1));

    /// <summary>
    /// flashingTime is the change of opacity per second: with these values the way from 1 to 0.5
    /// takes about 1.7 seconds, and as long back.
    /// </summary>
    public float flashingTime = 0.3f, alphaValueMax = 1, alphaValueMin = 0.5f, alphaCurrent = 1;
    bool disappearing = true;
    readonly HashSet<SpriteView> flashing = [];
    readonly Dictionary<SpriteView, Fade> fades = [];

    readonly Color whiteDistanceRange = Color.White, whiteDistanceRangeHalfAlpha = new(1, 1, 1, 0.53333336f);

    /// <summary>
    /// End gives back what the fade has changed, the size or the opacity, wherever the tween was
    /// stopped.
    /// </summary>
    sealed record Fade(Tween Tween, Action End);

    protected override void OnCreated()
    {
        // The first one stays in charge as long as it is alive; a later one takes over only after
        // that.
        if (Instance == null) instance = this;
    }

    /// <summary>All hexes that flash do so together.</summary>
    protected override void OnFrame()
    {
        if (flashing.Count == 0) return;
        alphaCurrent += flashingTime * Clock.DeltaTime * (disappearing ? -1 : 1);
        // Sets the opacity on the bound before turning round, so that a long frame can't carry it
        // beyond.
        if (alphaCurrent <= alphaValueMin) (alphaCurrent, disappearing) = (alphaValueMin, false);
        else if (alphaCurrent >= alphaValueMax) (alphaCurrent, disappearing) = (alphaValueMax, true);
        foreach (SpriteView sprite in flashing) ShowFlash(sprite, alphaCurrent);
    }

    static void ShowFlash(SpriteView sprite, float alpha) => sprite.Color = sprite.Color with { A = alpha };

    public static void SetMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type) => Instance?.Set(layerGroup, type);
    public static void ClearMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type) => Instance?.Clear(layerGroup, type);

    /// <summary>Shows the picture as it is, without the rules for its type.</summary>
    public static void SetMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type, HexMarkers.Layer layer) =>
        Instance?.SetMarkerType(layerGroup, layer, type);
    public static void ClearMarkerLayer(SceneObject layerGroup, HexMarkers.Layer layer) =>
        Instance?.SetMarkerType(layerGroup, layer, HexMarkers.MarkerType.None);

    public void SetMarkerType(SceneObject layerGroup, HexMarkers.Layer layer, HexMarkers.MarkerType type)
    {
        // Land without an owner has no picture of its own on the owner layer and shows the plain
        // border.
        if (layer == HexMarkers.Layer.Owner && type == HexMarkers.MarkerType.OwnerNone) type = HexMarkers.MarkerType.HexBorder;
        SpriteView sprite = GetSpriteForLayer(layerGroup, layer);
        // Has to come before the new picture, or a half-finished fade would leave its size or
        // opacity to the next marker.
        EndFade(sprite);
        if (flashing.Remove(sprite)) ShowFlash(sprite, alphaValueMax);
        // The number of the type is the index, so markers must be filled in the order of the enum.
        sprite.Sprite = type == HexMarkers.MarkerType.None ? null : markers[(int)type];
    }

    /// <summary>
    /// Finds the child by the name of the enum member, so layerGroup needs a child called, for
    /// example, "Action" with a SpriteView on it. Renaming either side alone breaks this.
    /// </summary>
    static SpriteView GetSpriteForLayer(SceneObject layerGroup, HexMarkers.Layer layer) => layerGroup.Find(layer.ToString())!.Get<SpriteView>()!;

    /// <summary>None for what is no marker.</summary>
    static HexMarkers.Layer? LayerOf(HexMarkers.MarkerType type) => type switch
    {
        HexMarkers.MarkerType.None or >= HexMarkers.MarkerType.Capital => null,
        HexMarkers.MarkerType.Battle => HexMarkers.Layer.Conflict,
        HexMarkers.MarkerType.DistanceRange or HexMarkers.MarkerType.Hoover or HexMarkers.MarkerType.FieldSelected => HexMarkers.Layer.Hoover,
        HexMarkers.MarkerType.Move or HexMarkers.MarkerType.MoveToEnemy or HexMarkers.MarkerType.RetreatWithoutWorkers or HexMarkers.MarkerType.PayResource
            or HexMarkers.MarkerType.DeployTrade or HexMarkers.MarkerType.HexBorder or HexMarkers.MarkerType.MoveToEncounter => HexMarkers.Layer.Action,
        _ => HexMarkers.Layer.Owner,
    };

    static bool IsPlain(HexMarkers.MarkerType type) =>
        type is HexMarkers.MarkerType.Move or HexMarkers.MarkerType.MoveToEnemy or HexMarkers.MarkerType.HexBorder or HexMarkers.MarkerType.MoveToEncounter;

    static bool Flashes(HexMarkers.MarkerType type) =>
        type is HexMarkers.MarkerType.RetreatWithoutWorkers or HexMarkers.MarkerType.PayResource or HexMarkers.MarkerType.DeployTrade;

    void Set(SceneObject layerGroup, HexMarkers.MarkerType type)
    {
        if (LayerOf(type) is not { } layer) return;
        // Both types flash and lie on the action layer, so the layer chosen above still fits.
        if (type == HexMarkers.MarkerType.PayResource && PlatformManager.IsMobile) type = HexMarkers.MarkerType.DeployTrade;
        SetMarkerType(layerGroup, layer, type);
        SpriteView sprite = GetSpriteForLayer(layerGroup, layer);
        // Colour comes after SetMarkerType, which may have just put back the opacity of an ended
        // fade.
        if (IsPlain(type)) sprite.Color = whiteDistanceRange;
        else if (type == HexMarkers.MarkerType.DistanceRange) sprite.Color = whiteDistanceRangeHalfAlpha;
        else if (Flashes(type) && flashing.Add(sprite)) ShowFlash(sprite, alphaCurrent);
    }

    void Clear(SceneObject layerGroup, HexMarkers.MarkerType type)
    {
        if (LayerOf(type) is not { } layer) return;
        // Empties the whole layer, whichever marker it shows: clearing Move also takes away a
        // MoveToEnemy.
        SetMarkerType(layerGroup, layer, HexMarkers.MarkerType.None);
        // DistanceRange leaves the shared sprite half transparent, so the next marker needs full
        // white again.
        if (IsPlain(type) || type == HexMarkers.MarkerType.DistanceRange) GetSpriteForLayer(layerGroup, layer).Color = whiteDistanceRange;
    }

    /// <summary>
    /// For the three moves this agrees with LayerOf, so the fade runs on the sprite that Set gives
    /// the picture to.
    /// </summary>
    static HexMarkers.Layer GetLayerForFade(HexMarkers.MarkerType type) =>
        type is HexMarkers.MarkerType.Move or HexMarkers.MarkerType.MoveToEnemy or HexMarkers.MarkerType.MoveToEncounter
            ? HexMarkers.Layer.Action
            : HexMarkers.Layer.Hoover;

    public void FadeInAnimation(SceneObject layerGroup, HexMarkers.MarkerType type, float animationTime)
    {
        // Flashing markers appear at once, as the common rhythm already sets their opacity.
        if (Flashes(type))
        {
            Set(layerGroup, type);
            return;
        }
        SpriteView sprite = GetSpriteForLayer(layerGroup, GetLayerForFade(type));
        EndFade(sprite);
        sprite.Transform.LocalScale = default;
        // Set ends any fade recorded for the sprite, so the new one is recorded only afterwards;
        // the other way round it would be killed at once.
        Set(layerGroup, type);
        fades[sprite] = new(sprite.Transform.TweenScale(Vector3.One, animationTime).Ease(fadeInAnimationCurve).Done(() => EndFade(sprite)),
            () => ResetSize(sprite));
    }

    public void FadeOutAnimation(SceneObject layerGroup, HexMarkers.MarkerType type, float animationTime)
    {
        if (Flashes(type))
        {
            // Opacity is put back here because SetMarkerType does so only for sprites still in the
            // set, which is emptied next.
            foreach (SpriteView offered in flashing) ShowFlash(offered, alphaValueMax);
            flashing.Clear();   // for every hex: they were offered together
            Clear(layerGroup, type);
            return;
        }
        SpriteView sprite = GetSpriteForLayer(layerGroup, GetLayerForFade(type));
        EndFade(sprite);
        // Read after EndFade, so it is the resting opacity and not that of a fade cut short;
        // DistanceRange, for example, gives about 0.53.
        float alpha = sprite.Color.A;
        Tween fade = sprite.TweenAlpha(0, animationTime).Ease(fadeOutAnimationCurve).Done(() =>
        {
            EndFade(sprite);
            Clear(layerGroup, type);
        });
        // Other markers use the same sprite: it gets its opacity back.
        fades[sprite] = new(fade, () => sprite.Color = sprite.Color with { A = alpha });
    }

    static void ResetSize(SpriteView sprite) => sprite.Transform.LocalScale = Vector3.One;

    /// <summary>Whatever comes next finds the sprite as it was before its fade.</summary>
    void EndFade(SpriteView sprite)
    {
        // The entry is taken out first, so a second call for the same sprite, even from within the
        // tween's end, finds nothing and returns.
        if (!fades.Remove(sprite, out Fade? fade)) return;
        fade.Tween.Kill();
        fade.End();
    }
}
