namespace Velmor.BoardPresenter;

/// <summary>A hex of the flat board. What it knows of the rules it reads anew each time, because the match may be replaced.</summary>
public partial class FlatGameHexPresenter : GameHexPresenter
{
    public FlatWorld board = null!;
    public SceneObject hexObject = null!;
    public Vector3 worldPosition;
    /// <summary>Holds the sprites of the marker layers.</summary>
    public SceneObject layerGroup = null!;
    public Collider? hexCollider;

    public override GameHex GetGameHexLogic() => GetGameHexLogic(position)!;

    /// <summary>None outside of the grid.</summary>
    public static GameHex? GetGameHexLogic(Vector3i position) =>
        HexCoordinates.TryGetBoardPosition(position, out int posX, out int posY) ? GameController.GameManager.gameBoard.hexMap[posX, posY] : null;

    public override Vector2 GetWorldPosition() => VectorUtils.Vector3To2D(worldPosition);

    public override void UpdateFromLogic(IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo)
    {
        if (GetGameHexLogic() is not { } hex) return;
        building?.Get<BuildingPresenter>()?.UpdateBuilding(hex.Building, factionInfo, this);
        UpdatePiles();
        UpdateEncounter(hex);
        UpdateOwnership();
    }

    public void UpdatePiles()
    {
        if (GetGameHexLogic() is not { } hex) return;
        hexStrategicView?.UpdateFromLogic(hex);
        // A change that is about to be shown by an animation must not be seen before.
        if (!hex.skipTopActionPresentationUpdate && !hex.skipDownActionPresentationUpdate) UpdatePiles(hex);
    }

    public override void UpdateOwnership()
    {
        if (GetGameHexLogic() is not { } hex) return;
        SetFocus(true, OwnerMarkerOf(hex));
        if (hex is not { Owner: not null, Enemy: not null }) SetFocus(false, HexMarkers.MarkerType.Battle);
        else if (GameController.GameManager.combatManager.stage != CombatStage.EndingTheBattle) SetFocus(true, HexMarkers.MarkerType.Battle);
    }

    public override void SetFocus(bool hasFocus, HexMarkers.MarkerType focusType, float animationTime = 0, bool characterSelected = false)
    {
        if (animationTime == 0)
        {
            if (hasFocus) FlatHexMarkers.SetMarkerType(layerGroup, focusType);
            else FlatHexMarkers.ClearMarkerType(layerGroup, focusType);
        }
        else if (hasFocus)
        {
            if (focusType == HexMarkers.MarkerType.DeployTrade) WorldSFXManager.PlaySound(SoundEnum.GlowLoop, AudioSourceType.Loops);
            FlatHexMarkers.Instance?.FadeInAnimation(layerGroup, focusType, animationTime);
        }
        else
        {
            FlatHexMarkers.Instance?.FadeOutAnimation(layerGroup, focusType, animationTime);
            WorldSFXManager.StopLoopSFX();
        }
        PlayEncounterParticles(hasFocus, focusType, characterSelected);
    }

    public void SetColliderEnabled(bool enabled)
    {
        hexCollider ??= hexObject.Get<Collider>();
        if (hexCollider != null) hexCollider.Enabled = enabled;
    }

    /// <summary>Lays the markers flat again after their node was turned.</summary>
    public void CorrectLayerGroupAngles()
    {
        layerGroup.Transform.EulerAngles = new(90, 90, 90);
        if (turnRing != null) turnRing.Rotation = layerGroup.Transform.Rotation * Angles.Euler(upright);
    }
}
