namespace Velmor.UI;

/// <summary>Stands on the edge of the slip, over a plate that has taken something along, and puts that back.</summary>
public sealed class PutBackPlate : Component
{
    Plate taker = null!, less = null!;

    public static float Height => PlatformManager.IsMobile ? 34 : 24;

    /// <param name="row">over the row of the other plate, with the same gaps</param>
    public static PutBackPlate Make(SceneObject row, Plate taker, Action clicked)
    {
        var place = Skin.Group(row, taker.Object.Name).Add<PutBackPlate>();
        (place.taker, place.less) = (taker, Skin.Plate(place.Object, "Less", "Minus", height: Height).Fill());
        place.less.Click.Bind(clicked);
        return place;
    }

    /// <summary>Its place in the row stays while there is nothing to put back.</summary>
    public void Show(bool hasTaken)
    {
        Object.Sized(taker.Object.Get<LayoutElement>()!.PreferredWidth, Height).SetActive(taker.Object.ActiveSelf);
        less.Object.SetActive(hasTaken);
    }
}
