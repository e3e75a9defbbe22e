namespace Velmor.BoardPresenter;

/// <summary>
/// The one darkness over the board, with pools of light on the hexes that matter. It is as dark as the strongest of its holders wants,
/// and all hexes that anybody lights are lit.
/// </summary>
public sealed class MapDarkness : Component
{
    static MapDarkness? instance;
    /// <summary>None while the match is being left.</summary>
    public static MapDarkness Instance => instance.Alive()!;

    const float FadeSeconds = 0.3f;

    readonly Dictionary<object, float> strengths = [];
    readonly Dictionary<object, List<Vector3>> lights = [];

    public LightPools pools = null!;

    float strength;

    /// <summary>Darkens the board until <see cref="Release"/>. Holding again changes light and strength.</summary>
    /// <param name="lit">hexes that stay bright; none leaves everything dark</param>
    public void Hold(object owner, IEnumerable<GameHexPresenter>? lit = null, float strength = 0.6f)
    {
        strengths[owner] = strength;
        Light(owner, lit);
    }

    /// <summary>Lights hexes in the darkness of others, or other ones in one's own. It darkens nothing by itself.</summary>
    public void Light(object owner, IEnumerable<GameHexPresenter>? lit)
    {
        lights[owner] = [.. (lit ?? []).Select(PlaceOf)];
        Follow();
    }

    /// <summary>Takes back the owner's darkness and lights.</summary>
    public void Release(object owner)
    {
        if (strengths.Remove(owner) | lights.Remove(owner)) Follow();
    }

    protected override void OnCreated() => instance = this;

    public bool IsHeldBy(object owner) => strengths.ContainsKey(owner);

    static Vector3 PlaceOf(GameHexPresenter hex)
    {
        Vector2 place = hex.GetWorldPosition();
        return new(place.X, HexPlaces.LandHeight, place.Y);
    }

    void Follow()
    {
        // What was lit stays so while the last darkness goes.
        if (strengths.Count > 0) pools.Light(lights.Values.SelectMany(places => places).Distinct());
        if (strength > 0 || strengths.Count > 0) FollowLabels();
        strength = strengths.Count > 0 ? strengths.Values.Max() : 0;
        if (strength > 0) pools.Object.SetActive(true);
    }

    /// <summary>
    /// Only the numbers on lit hexes lie over the darkness;
    /// on phones also those on the land of the current player, as long as the match runs.
    /// </summary>
    void FollowLabels()
    {
        Player? acting = PlatformManager.IsMobile && GameController.GameManager is { GameFinished: false, PlayerCurrent: { } current } ? current : null;
        foreach (GameHexPresenter hex in GameController.Instance.gameBoardPresenter.hexes.Values)
        {
            bool isOwn = acting != null && hex.GetGameHexLogic()?.Owner == acting;
            MapBlackout.SetResourcesLabels(hex, strengths.Count == 0 || isOwn || lights.Values.Any(places => places.Contains(PlaceOf(hex))));
        }
    }

    protected override void OnFrame()
    {
        if (!pools.IsActive) return;
        pools.Fade(strength, Clock.UnscaledDeltaTime / FadeSeconds);
        if (pools.Strength == 0) pools.Object.SetActive(false);
    }
}
