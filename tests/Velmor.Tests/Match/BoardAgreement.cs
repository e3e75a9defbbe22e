/*
 * Collects a line of text for each point where the screen and the match disagree; an empty list
 * means that they agree. Differences goes through the hexes and units of the match and hands each
 * to a Compare overload, which looks up its presenter and adds to the shared list. It then goes
 * the other way, from the pieces in the scene back to the units.
 */
namespace Velmor.Tests.Match;

/// <summary>Compares the board on the screen with the match, once nothing moves.</summary>
static class BoardAgreement
{
    const float Tolerance = 0.01f;

    /// <summary>Everything that is shown otherwise than it is.</summary>
    public static List<string> Differences()
    {
        var found = new List<string>();
        GameManager match = GameController.GameManager;
        foreach (GameHex hex in match.gameBoard.hexMap)
            if (hex.hexType != HexType.forbidden) Compare(hex, found);
        foreach (Player player in match.players)
            foreach (Unit unit in player.GetAllUnits()) Compare(unit, found);
        Dictionary<UnitPresenter, Unit> shown = [];
        // Finds pieces whose unit is gone from the match, which the loops above cannot notice
        // because they start from the units.
        foreach (UnitPresenter piece in Scenes.FindAll<UnitPresenter>())
        {
            if (piece.UnitLogic is not { } unit || !match.players.Exists(player => player.GetAllUnits().Contains(unit)))
                found.Add($"{piece} is shown for no unit");
            else if (!shown.TryAdd(piece, unit)) found.Add($"{piece} is shown twice");
        }
        return found;
    }

    static void Compare(GameHex hex, List<string> found)
    {
        string at = $"{hex.hexType} {hex.posX}{hex.posY}";
        GameHexPresenter view = GameController.Instance.GetGameHexPresenter(hex);
        if (view.GetGameHexLogic() != hex) found.Add($"{at}: the view belongs to another hex");

        foreach (ResourceType type in (ResourceType[])[ResourceType.oil, ResourceType.metal, ResourceType.food, ResourceType.wood])
        {
            ResourcePresenter? pile = view.GetResourcePresenter(type);
            // A missing or hidden pile counts as 0. It agrees with an empty hex, while a hidden
            // pile over two oil gives "0 oil shown, 2 there".
            int shown = pile is { Object.ActiveInHierarchy: true } ? pile.temporaryResourceValue : 0;
            if (shown != hex.resources[type]) found.Add($"{at}: {shown} {type} shown, {hex.resources[type]} there");
        }

        var structure = view.building?.Get<BuildingPresenter>();
        Building? building = structure is { Object.ActiveInHierarchy: true } ? structure.buildingLogical : null;
        if (building != hex.Building) found.Add($"{at}: {Name(building)} shown, {Name(hex.Building)} there");

        var token = view.token?.Get<TokenPresenter>();
        FactionAbilityToken? lies = token is { Object.ActiveInHierarchy: true } ? token.LogicToken : null;
        if (lies != hex.Token) found.Add($"{at}: token {lies} shown, {hex.Token} there");

        // Without an encounter object the left side is null, and null == true is false, so a
        // missing sign counts as not shown.
        bool signShown = view.encounter?.Transform.GetChild(0).Object.ActiveInHierarchy == true;
        if (signShown != (hex is { hasEncounter: true, encounterTaken: false }))
            found.Add($"{at}: encounter sign {(signShown ? "shown" : "missing")}, taken {hex.encounterTaken}");

        // Border sprites exist in the flat view alone, so this has to stay the last check.
        if (view is not FlatGameHexPresenter flat) return;
        // A capital keeps the plain border even when it has an owner. Elsewhere the name is put
        // together, as in OwnerRaruda, and Enum.Parse throws if a faction has no such marker.
        HexMarkers.MarkerType owner = hex.hexType == HexType.capital || hex.Owner == null
            ? HexMarkers.MarkerType.HexBorder
            : Enum.Parse<HexMarkers.MarkerType>("Owner" + hex.Owner.matFaction.faction);
        Sprite? border = flat.layerGroup.Find("Owner")?.Get<SpriteView>()?.Sprite;
        if (border != FlatHexMarkers.Instance.markers[(int)owner]) found.Add($"{at}: {border?.Name} shown, {owner} expected");
    }

    static void Compare(Unit unit, List<string> found)
    {
        string name = $"{unit.Owner.matFaction.faction} {unit.UnitType} {unit.Id}";
        if (GameController.GetUnitPresenter(unit) is not { } piece)
        {
            found.Add($"{name} has no piece");
            return;
        }
        // A unit without a position is on no hex, so having a piece is all that is asked of it.
        if (unit.position is not { } hex) return;
        GameHexPresenter view = GameController.Instance.GetGameHexPresenter(hex);
        if (!piece.Object.ActiveInHierarchy) found.Add($"{name} is hidden");
        // The distance is measured only on the right hex; on a wrong one it would report the same
        // error twice.
        if (piece.hex != view) found.Add($"{name} stands on {piece.hex?.position}, not on {view.position}");
        else if (Vector3.Distance(piece.Transform.Position, view.GetUnitPosition(unit)) > Tolerance)
            found.Add($"{name} is {piece.Transform.Position - view.GetUnitPosition(unit)} beside its place");
        if (piece.actualState != UnitState.Standing) found.Add($"{name} is {piece.actualState}");
    }

    /// <summary>
    /// Accepts null, so that a message can read "no structure shown" when only one side has a
    /// building.
    /// </summary>
    static string Name(Building? building) => building == null ? "no structure" : $"{building.player?.matFaction.faction} {building.buildingType}";
}
