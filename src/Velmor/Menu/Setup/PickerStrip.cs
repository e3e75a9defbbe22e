/// <summary>All values of a picker in a row: where one stands, and what other seats hold.</summary>
public sealed class PickerStrip : Component
{
    const float Size = 38, Step = 46, First = 44;
    const int Count = TakenValues.Random + 1;

    /// <summary>
    /// The index in the list is the value itself, which holds because Make adds the discs in rising
    /// order from 0 to Random.
    /// </summary>
    readonly List<(Button Disc, Image Picture, Label Text, SceneObject Lock)> discs = [];
    SceneObject chosen = null!;
    Label hint = null!;
    Func<int, string> holderOf = _ => "";
    Predicate<int> isSelectable = _ => true;

    /// <summary>An arrow was pressed; true for the next one.</summary>
    public UiEvent<bool> Stepped { get; } = new();
    public UiEvent<int> Chosen { get; } = new();

    /// <param name="showDisc">draws the disc of a value: its picture, its text, the value</param>
    public static PickerStrip Make(SceneObject sheet, Action<Image, Label, int> showDisc)
    {
        SceneObject row = Skin.Group(sheet, "Strip").AtFoot(8, 480, 668, 52);
        var strip = row.Add<PickerStrip>();
        Skin.IconButton(row, "Previous", "ArrowLeft").At(0, 9, 34, 34).Click.Bind(() => strip.Stepped.Raise(false));
        strip.chosen = Skin.LitPlate(row, "Chosen");
        for (int i = 0; i < Count; i++) strip.AddDisc(i, showDisc);
        // The eight discs take 8 * 46 = 368 units from 44 on, so the arrow stands at 418 and the
        // hint at 466, ending at 662 of the row's 668.
        Skin.IconButton(row, "Next", "ArrowRight").At(First + Count * Step + 6, 9, 34, 34).Click.Bind(() => strip.Stepped.Raise(true));
        strip.hint = Skin.Text(row, "Hint", size: 11.5f).At(First + Count * Step + 54, 9, 196, 34);
        strip.hint.Color = Palette.Faded;
        return strip;
    }

    void AddDisc(int value, Action<Image, Label, int> showDisc)
    {
        Image picture = Skin.Picture(Object, $"Value{value}").At(First + value * Step + 4, 7, Size, Size);
        var disc = picture.Object.Add<Button>();
        disc.Tints = ControlTints.None;
        disc.Click.Bind(() => Chosen.Raise(value));
        Label text = Skin.Text(picture.Object, "Text", size: 17).Fill(4, 3, 4, 2);
        text.Font = "BodyBold";
        text.Color = Palette.Ink;
        text.Align = Alignment.MiddleCenter;
        text.Wrap = false;
        Image shut = Skin.Picture(picture.Object, "Lock", "Lock").Place(new(0.5f), new(16, 16));
        // Called once for each disc, when it is made. Show later changes just opacity, text
        // visibility, lock and interactability, so the drawing must not depend on the current
        // choice.
        showDisc(picture, text, value);
        discs.Add((disc, picture, text, shut.Object));
        var pointer = picture.Object.Add<PointerEventsController>();
        pointer.buttonHoover += () => Explain(value);
        pointer.buttonHooverExit += () => hint.Text = "";
    }

    /// <summary>
    /// The holder and selectable functions are kept because Explain needs them later, when the
    /// pointer enters a disc; isFree is used up here.
    /// </summary>
    public void Show(int current, Predicate<int> isFree, Predicate<int> selectable, Func<int, string> holder)
    {
        (holderOf, isSelectable) = (holder, selectable);
        // The plate is 10 larger than a disc and starts 5 to its left and above it, so it frames
        // the chosen one evenly: value 2 has its disc at 140 and the plate at 135.
        chosen.At(First + current * Step - 1, 2, Size + 10, Size + 10);
        for (int i = 0; i < Count; i++)
        {
            bool isOpen = isFree(i) && selectable(i);
            discs[i].Picture.Color = Color.White with { A = isOpen ? 1 : 0.3f };
            discs[i].Text.Object.SetActive(isOpen);
            discs[i].Lock.SetActive(!isOpen);
            discs[i].Disc.Interactable = isOpen;
        }
    }

    /// <summary>Why a disc is locked.</summary>
    void Explain(int value)
    {
        // Relies on the state Show left on the disc. A locked value that is selectable must be
        // held by another seat, so its holder is named; otherwise the expansion is the reason.
        if (discs[value].Disc.Interactable) hint.Text = "";
        else hint.Text = isSelectable(value) ? string.Format(Texts.Get("MainMenu/TakenBy"), holderOf(value)) : Texts.Get("MainMenu/OnlyWithExpansion");
    }
}
