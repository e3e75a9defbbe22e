namespace Velmor.UI;

/// <summary>A bar for each number, with its sign or name below it.</summary>
sealed class BarChart : Component
{
    const float Foot = 54, Head = 66, WidestBar = 50, GrowSeconds = 0.3f;

    /// <param name="Sign">a picture of the skin; without one the name stands there</param>
    public readonly record struct Bar(string Sign, string Name, int Value);

    public void Show(IReadOnlyList<Bar> bars)
    {
        Object.DestroyChildren();
        float pitch = (Rect.Width - 40) / bars.Count, width = Math.Min(WidestBar, pitch * 0.7f), room = Rect.Height - Foot - Head;
        int most = Math.Max(1, bars.Max(static bar => bar.Value));
        for (int i = 0; i < bars.Count; i++) Add(bars[i], 20 + pitch * (i + 0.5f), width, pitch, room * bars[i].Value / most);
    }

    void Add(Bar bar, float x, float width, float pitch, float height)
    {
        SceneObject column = Skin.LitPlate(Object, bar.Name);
        (column.Rect.AnchorMin, column.Rect.AnchorMax, column.Rect.Pivot) = (default, default, new(0.5f, 0));
        (column.Rect.SizeDelta, column.Rect.AnchoredPosition) = (new(width, 0), new(x, Foot));
        column.SetActive(bar.Value > 0);
        Label value = Skin.Text(Object, bar.Name + "Value", size: 14);
        (value.Text, value.Font, value.Color, value.Align) = ($"{bar.Value}", "BodyBold", Palette.Brass, Alignment.MiddleCenter);
        Stand(0);
        float grown = 0;
        Tweens.To(() => grown, Stand, height, GrowSeconds, column).Ease(EaseKind.CubicOut);

        if (bar.Sign != "") Skin.Picture(Object, bar.Name + "Sign", bar.Sign).Place(default, new(28), new(x, Foot / 2));
        else
        {
            Label name = Skin.Text(Object, bar.Name + "Name", size: 13).Place(default, new(pitch - 4, 30), new(x, Foot / 2));
            (name.Text, name.Align, name.AutoSize) = (bar.Name, Alignment.MiddleCenter, (8, 13));
        }

        void Stand(float high)
        {
            grown = high;
            column.Rect.SizeDelta = new(width, Math.Max(8, high));
            value.Place(default, new(pitch, 20), new(x, Foot + (bar.Value > 0 ? Math.Max(8, high) : 0) + 12));
        }
    }

    protected override void OnDisabled() => Object.DestroyChildren();
}
