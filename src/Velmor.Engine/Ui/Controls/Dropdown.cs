namespace Velmor.Engine;

/// <summary>One line of a list to choose from. Change it and call <see cref="Dropdown.Refresh"/>.</summary>
public sealed class DropdownOption(string text = "", Sprite? sprite = null)
{
    public string Text { get; set; } = text;
    public Sprite? Sprite { get; set; } = sprite;
    /// <summary>An option that cannot be chosen is shown all the same.</summary>
    public bool Usable { get; set; } = true;
}

/// <summary>Builds what an open drop-down shows.</summary>
/// <param name="List">makes the frame with the list inside the given parent</param>
/// <param name="Row">makes one row below the list's content; the flag tells the chosen one</param>
/// <param name="RowHeight">in units</param>
/// <param name="Frame">height of what lies above and below the rows together</param>
/// <param name="Wider">how much the list is wider than the control</param>
public sealed record DropdownStyle(
    Func<SceneObject, ScrollView> List, Func<SceneObject, DropdownOption, bool, Button> Row, float RowHeight, float Frame = 0, float Wider = 0);

/// <summary>Shows one of several options and lets another be chosen. It has exactly three children while closed and four while open.</summary>
public class Dropdown : Selectable, IPointerClick
{
    const int MostRowsShown = 8;
    const float Gap = 2;

    static Dropdown? openedLast;

    int value;
    float givenRoom;
    SceneObject? list, shield;

    public UiEvent<int> Changed { get; } = new();
    /// <summary>So does taking the chosen option again: what it stands for may no longer be so.</summary>
    public bool TellsSameChoice { get; set; }
    public List<DropdownOption> Options { get; } = [];

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }
    public Image? CaptionPicture { get; set; }
    /// <summary>How far the caption gives way to a picture.</summary>
    public float PictureRoom { get; set; }
    public DropdownStyle? Style { get; set; }

    /// <summary>The chosen option; −1 for none.</summary>
    public int Value { get => value; set => Set(value, notify: true); }

    public bool IsOpen => list.Alive() != null;
    /// <summary>The Escape key belongs to the open list then, not to the window around it.</summary>
    public static bool IsAnyOpen => openedLast is { IsOpen: true };

    public void SetWithoutNotify(int value) => Set(value, notify: false);

    /// <summary>Replaces all options by texts.</summary>
    public void SetOptions(IEnumerable<string> texts)
    {
        Options.Clear();
        Options.AddRange(texts.Select(static text => new DropdownOption(text)));
        Refresh();
    }

    void Set(int wanted, bool notify)
    {
        wanted = Math.Clamp(wanted, -1, Math.Max(Options.Count - 1, Options.Count == 0 ? wanted : -1));
        bool differs = wanted != value;
        value = wanted;
        Refresh();
        if (differs && notify) Changed.Raise(value);
    }

    /// <summary>Shows the chosen option as it is now.</summary>
    public void Refresh()
    {
        DropdownOption? chosen = value >= 0 && value < Options.Count ? Options[value] : null;
        if (Caption.Alive() is { } caption) caption.Text = chosen?.Text ?? "";
        if (CaptionPicture.Alive() is not { } picture) return;
        picture.Sprite = chosen?.Sprite;
        picture.Enabled = chosen?.Sprite != null;
        float room = picture.Enabled ? PictureRoom : 0;
        if (Caption.Alive() is { } beside) beside.Rect.OffsetMin += new Vector2(room - givenRoom, 0);
        givenRoom = room;
    }

    public void Open()
    {
        if (IsOpen || !IsUsable || Style == null || Canvas.Of(Transform)?.Root is not { } canvas) return;
        openedLast = this;
        shield = new SceneObject("DropdownShield", canvas.Object);
        shield.Fill();
        shield.Add<Canvas>().Order = CanvasOrder.Top;
        shield.Add<Image>().Color = Color.Clear;
        shield.Add<Button>().Click.Bind(Close);

        list = new SceneObject("List", Object);
        list.Add<Canvas>().Order = CanvasOrder.Top;
        ScrollView view = Style.List(list);
        for (int i = 0; i < Options.Count; i++)
        {
            int option = i;
            Button row = Style.Row(view.Content, Options[i], i == value);
            row.Interactable = Options[i].Usable;
            row.Click.Bind(() => Choose(option));
        }
        PlaceList(canvas);
        if (Options.Count > 1) view.Position = new(0, 1 - Math.Clamp((value - 1f) / Math.Max(1, Options.Count - MostRowsShown), 0, 1));
    }

    void PlaceList(Canvas canvas)
    {
        float height = Math.Min(Options.Count, MostRowsShown) * Style!.RowHeight + Style.Frame;
        RectTransform rect = list!.Rect;
        float below = (Rect.GetWorldCorners()[0].Y - canvas.Rect.GetWorldCorners()[0].Y) / Math.Max(1e-3f, Transform.WorldScale.Y);
        bool opensUp = below < height + Gap;
        rect.Pivot = new(0.5f, opensUp ? 0 : 1);
        (rect.AnchorMin, rect.AnchorMax) = opensUp ? (new Vector2(0, 1), Vector2.One) : (Vector2.Zero, new Vector2(1, 0));
        rect.SizeDelta = new(Style.Wider, height);
        rect.AnchoredPosition = new(0, opensUp ? Gap : -Gap);
    }

    void Choose(int option)
    {
        Close();
        if (TellsSameChoice && option == value) Changed.Raise(value);
        else Value = option;
    }

    public void Close()
    {
        (SceneObject? oldList, SceneObject? oldShield) = (list, shield);
        list = shield = null;
        oldList?.Destroy();
        oldShield?.Destroy();
    }

    public override void Submit() => Open();
    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsOpen) Close();
        else Open();
    }

    // Whoever fills the options while building has no need to call it.
    protected internal override void OnEnabled() => Refresh();
    protected internal override void OnFirstRun() => Refresh();

    // Late, so that everybody who asks about the key finds the list still open.
    protected internal override void OnLateFrame()
    {
        if (IsOpen && Input.KeyDown(Key.Escape)) Close();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }
}
