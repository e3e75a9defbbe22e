namespace Velmor.UI;

/// <summary>Four plates of which one can be chosen, wherever they lie: on the mat, in a tab or on a slip.</summary>
/// <param name="inTab">they also inform, so they stay there and keep their looks but for the rim</param>
sealed class PlateChoice(Func<int, Plate?> plateAt, Action<int> clicked, bool inTab = false)
{
    public const int Count = 4;

    static readonly Color free = Color.White with { A = 0.8f }, green = new(0.25f, 1, 0);

    readonly Action[] clicks = [.. Enumerable.Range(0, Count).Select<int, Action>(i => () => clicked(i))];

    /// <param name="chosen">-1 for none yet</param>
    public void Show(int chosen, Func<int, bool> isTaken)
    {
        for (int i = 0; i < Count; i++)
        {
            if (plateAt(i) is not { } plate) continue;
            (bool taken, bool isChosen) = (isTaken(i), i == chosen);
            plate.Click.Remove(clicks[i]);
            plate.Click.Add(clicks[i]);
            plate.Interactable = !taken;
            plate.State = taken ? PlateState.Off : isChosen && !inTab ? PlateState.Chosen : PlateState.Plain;
            if (!inTab)
            {
                Write(plate, isChosen ? Palette.Ink : Palette.Light);
                TickOf(plate).SetActive(taken);
            }
            plate.Rim = taken ? null : isChosen ? green : free;
            plate.Object.SetActive(true);
        }
    }

    /// <summary>The one that is left; none while there is a choice.</summary>
    public static int? OnlyOneLeft(Func<int, bool> isTaken)
    {
        int[] free = [.. Enumerable.Range(0, Count).Where(i => !isTaken(i))];
        return free.Length == 1 ? free[0] : null;
    }

    public void Close()
    {
        for (int i = 0; i < Count; i++)
        {
            if (plateAt(i) is not { } plate) continue;
            plate.Click.Remove(clicks[i]);
            (plate.Interactable, plate.Rim) = (false, null);
            if (!inTab) plate.Object.SetActive(false);
        }
    }

    /// <summary>Built, deployed or enlisted already.</summary>
    static SceneObject TickOf(Plate plate)
    {
        if (plate.Object.Find("Tick") is { } made) return made;
        Image tick = Skin.Picture(plate.Object, "Tick", "Check").Place(Vector2.One, new(14), new(-6, -6));
        tick.TakesPointerHits = false;
        return tick.Object;
    }

    static void Write(Plate plate, Color color)
    {
        foreach (Label text in plate.Object.GetAllInChildren<Label>()) text.Color = color;
    }

    /// <summary>New plates on the slip of a phone, each with the signs that stand for what it brings.</summary>
    /// <param name="number">stands before the signs</param>
    public static Plate[] OnSlip(Slip slip, Func<int, Sprite?[]> signsOf, string number = "")
    {
        const float High = 42, Sign = 26, Side = 10, Number = 13;
        slip.More.DestroyChildren();
        var plates = new Plate[Count];
        for (int i = 0; i < Count; i++)
        {
            Sprite?[] signs = signsOf(i);
            float each = signs.Length == 1 ? Sign : Sign * 0.85f, before = number == "" ? 0 : Number, width = before + signs.Length * each + 2 * Side;
            plates[i] = Skin.Plate(slip.More, $"Choice{i}", width: width, height: High);
            for (int j = 0; j < signs.Length; j++)
            {
                float x = before / 2 + (j - (signs.Length - 1) / 2f) * each;
                Image sign = Skin.Picture(plates[i].Object, $"Sign{j}").Place(new(0.5f), new(each - 2), new(x, 1));
                (sign.Sprite, sign.TakesPointerHits) = (signs[j], false);
            }
            if (number == "") continue;
            Label amount = Skin.Text(plates[i].Object, "Number", size: 17).Place(new(0, 0.5f), new(Number, 22), new(Side + Number / 2 - 1, 1));
            (amount.Text, amount.Font, amount.Align) = (number, "BodyBold", Alignment.MiddleCenter);
        }
        return plates;
    }
}
