namespace Velmor.BoardPresenter;

/// <summary>The signs and colours that tell what a hex yields.</summary>
public partial class ResourceTypeLayer : Component, IResourceTypeLayer
{
    public Sprite? takenEncounter;
    /// <summary>Shown together with the colours.</summary>
    public SceneObject? waterMap;
    /// <summary>Hexes that have it instead of a landscape of their own bear no sign.</summary>
    public SceneObject fieldTemplate = null!;
    /// <summary>The landscapes: their first child is the sign, the second its colour.</summary>
    readonly List<SceneObject> hexIcons = [];

    public void Init() => hexIcons.Clear();

    public void AddFlatHex(FlatGameHexPresenter hex)
    {
        if (hex.GetGameHexLogic() is not { hexType: not HexType.forbidden } place) return;
        if (hex.encounter != null)
        {
            hex.fadedEncounterMarker = MakeTakenEncounter(hex.hexObject);
            hex.fadedEncounterMarker.SetActive(place.hasEncounter);
            hex.LayEncounterMark(0);
        }
        if (hex.hexTemplate == null || hex.hexTemplate == fieldTemplate) return;
        AddSigns(hex.hexTemplate, place.hexType);
        hexIcons.Add(hex.hexTemplate);
    }

    public void OnToggle(bool state)
    {
        if (PlatformManager.IsStandalone) Object.SetActive(state);
        SetHexTypeMarkersActive(state);
    }

    public void SetHexTypeMarkersActive(bool active) => SwitchChildren(0, active);

    public void SetHexTypeColorsActive(bool active)
    {
        waterMap?.SetActive(active);
        SwitchChildren(1, active);
    }

    void SwitchChildren(int index, bool active)
    {
        foreach (SceneObject landscape in hexIcons) landscape.Transform.GetChild(index).Object.SetActive(active);
    }
}
