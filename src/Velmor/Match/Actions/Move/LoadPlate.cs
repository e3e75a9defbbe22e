namespace Velmor.UI;

/// <summary>A plate on the slip for one kind of load: how much goes along, how much there is, and a thin bar for both. Hidden when there is none.</summary>
public sealed class LoadPlate : Component
{
    static readonly Color faded = new(0.7f, 0.7f, 0.7f, 0.8f);

    Plate plate = null!;
    Image sign = null!;
    Label count = null!;
    RectTransform bar = null!;
    PutBackPlate putBack = null!;

    /// <param name="above">a row for the plate that puts one back</param>
    public static LoadPlate Make(SceneObject parent, SceneObject above, string name, string sprite, Action take, Action putBack)
    {
        bool isPhone = PlatformManager.IsMobile;
        (float width, float height, float text) = isPhone ? (50, 42, 13) : (44, 34, 11.5f);
        Plate button = Skin.Plate(parent, name, "", width, height);
        var load = button.Object.Add<LoadPlate>();
        load.plate = button;
        load.sign = Skin.Picture(button.Object, "Sign", sprite);
        load.count = Skin.Text(button.Object, "Count", size: text);
        (load.count.Font, load.count.Align, load.count.Wrap, load.count.AutoSize) = ("BodyBold", Alignment.MiddleCenter, false, (7, text));
        Bar(button.Object, "Track", "#120905");
        load.bar = Bar(button.Object, "Bar", "#F0C36B");
        load.sign.TakesPointerHits = load.count.TakesPointerHits = false;
        button.Click.Bind(take);
        button.Object.SetActive(false);
        load.putBack = PutBackPlate.Make(above, button, putBack);
        return load;
    }

    static RectTransform Bar(SceneObject plate, string name, string color)
    {
        Image bar = Skin.Picture(plate, name);
        (bar.Color, bar.KeepAspect, bar.TakesPointerHits) = (Color.Hex(color), false, false);
        RectTransform rect = bar.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (default, new(1, 0), default);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(-10, 2.5f), new(5, 5));
        return rect;
    }

    /// <summary>The row has no room for wider plates, so two digits take some of the sign's.</summary>
    void ShareRoom(bool hasTwoDigits)
    {
        float size = PlatformManager.IsMobile ? 20 : 17, edge = 4;
        if (hasTwoDigits) (size, edge) = (size * 0.75f, 2.5f);
        sign.Place(new(0, 0.5f), new(size), new(edge + size / 2, 2));
        count.Fill(edge + size, 7, edge, 4);
    }

    public void Show(int taken, int all)
    {
        ShareRoom(hasTwoDigits: all > 9);
        count.Text = $"{taken}/{all}";
        count.Color = taken > 0 ? Palette.Light : Palette.Faded;
        sign.Color = taken > 0 ? Color.White : faded;
        plate.State = taken > 0 ? PlateState.Plain : PlateState.Off;
        float share = all > 0 ? (float)taken / all : 0;
        bar.AnchorMax = new(share, 0);
        bar.SizeDelta = new(-10 * share, 2.5f);
        Object.SetActive(all > 0);
        putBack.Show(taken > 0);
    }

    /// <summary>Paler, for workers that have moved already.</summary>
    public LoadPlate Pale()
    {
        sign.Look = Look.Sepia;
        return this;
    }
}
