namespace Velmor.UI;

/// <summary>Signs over the hexes where battles wait.</summary>
public sealed class BattlefieldsLayer : Component
{
    readonly Dictionary<GameHexPresenter, BattlefieldMarker> markers = [];

    /// <summary>Something else is being explained on the board.</summary>
    public bool IsAside
    {
        set => Object.SetActive(!value && markers.Count > 0);
    }

    /// <param name="clicked">the sign is a button, too; without this, clicks go through it</param>
    /// <param name="term">written on the sign; otherwise it shows the opponent</param>
    public void AddHex(GameHexPresenter hex, Action<GameHexPresenter>? clicked, string term = "")
    {
        if (markers.ContainsKey(hex) || hex.GetGameHexLogic() is not { } battlefield) return;
        BattlefieldMarker marker = markers[hex] = BattlefieldMarker.Template.Make(Object);
        if (term != "") marker.Write(term);
        else if (OpponentAt(battlefield) is { } opponent) marker.ShowOpponent(opponent);
        if (clicked != null) marker.Use(() => clicked(hex));
        Object.SetActive(true);
        UpdateLayer();
    }

    /// <summary>The defender, unless that is whoever looks at it.</summary>
    static Player? OpponentAt(GameHex battlefield) =>
        GameController.GameManager is { IsMultiplayer: true, SpectatorMode: false } match && battlefield.Owner == match.PlayerOwner
            ? battlefield.Enemy : battlefield.Owner;

    public void Clear()
    {
        foreach (BattlefieldMarker marker in markers.Values) marker.Object.Destroy();
        markers.Clear();
        Object.SetActive(false);
    }

    protected override void OnLateFrame() => UpdateLayer();

    /// <summary>Keeps the signs over their hexes.</summary>
    public void UpdateLayer()
    {
        const float Height = 2.9f;
        if (Camera.Main is not { } camera) return;
        Vector3i? pointedAt = CameraControler.Instance.hooverHex?.position;
        foreach ((GameHexPresenter hex, BattlefieldMarker marker) in markers)
        {
            Vector3 point = camera.WorldToScreen(HexCoordinates.HexToWorld3D(hex.position) + Vector3.UnitY * Height);
            marker.Rect.AnchoredPosition = WithinReach(Rect.ToLocal(new(point.X, point.Y)));
            marker.IsPointedAt = hex.position == pointedAt;
        }
    }

    /// <summary>
    /// The upper edge cuts no sign off. On phones it also waits at the other edges, beside the buttons, when the camera looks
    /// elsewhere: it may be the only way back to the battle.
    /// </summary>
    Vector2 WithinReach(Vector2 place)
    {
        const float Buttons = 50;
        Vector2 reach = (new Vector2(Rect.Width, Rect.Height) - BattlefieldMarker.Size) / 2;
        if (PlatformManager.IsStandalone) return place with { Y = Math.Min(place.Y, reach.Y) };
        return Vector2.Clamp(place, new Vector2(Buttons, 0) - reach, reach - new Vector2(0, Buttons));
    }
}
