namespace Velmor.UI;

/// <summary>Flies the camera to the hexes that a person can choose, unless they are in view already.</summary>
static class OfferFlight
{
    public static void To(ICollection<GameHexPresenter> hexes)
    {
        if (hexes.Count == 0 || !OptionsManager.IsActionAssist || !OptionsManager.IsCameraAnimationsActive) return;
        Vector2[] places = [.. hexes.Select(hex => hex.GetWorldPosition())];
        if (CameraAim.AreInView(places, CameraControler.Instance.Serialize())) return;
        if (places.Length == 1)
        {
            ShowEnemyMoves.Instance.AnimateCamToHex(places[0]);
            return;
        }
        Vector2 centre = places.Aggregate(Vector2.Zero, (sum, place) => sum + place) / places.Length;
        float zoom = AnimateCamera.Instance.CalculateZoomToShowGivenHexes([.. hexes.Select(hex => hex.GetGameHexLogic())]);
        ShowEnemyMoves.Instance.AnimateCamToShowAllHexes(centre, zoom, places);
    }

    /// <summary>Leaves the view where it is, but for what the hexes need. One goes on looking at the same pieces.</summary>
    public static void MakeRoomFor(IEnumerable<GameHexPresenter> hexes)
    {
        if (!OptionsManager.IsActionAssist || !OptionsManager.IsCameraAnimationsActive) return;
        Vector2[] places = [.. hexes.Select(hex => hex.GetWorldPosition())];
        if (CameraAim.WithRoomFor(places, CameraControler.Instance.Serialize()) is { } stand) ShowEnemyMoves.Instance.Fly(stand);
    }
}
