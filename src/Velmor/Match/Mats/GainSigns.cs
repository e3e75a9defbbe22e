namespace Velmor.UI;

/// <summary>How an option looks while an upgrade is being chosen. All but the first can be clicked for it.</summary>
public enum UpgradeMark { None, Unlit, Free, Chosen }

/// <summary>
/// What an option brings. On the desktop there is a sign for each unit and a free slot for each that upgrades can still add;
/// phones show one sign with its number.
/// </summary>
public sealed class GainSigns : Component
{
    internal const float Size = 15;
    const float FreeSlotScale = 0.87f;
    static readonly Color used = new(0.5f, 0.5f, 0.5f), pale = new(0.75f, 0.75f, 0.75f);

    readonly List<Image> signs = [];
    Sprite? sprite;
    Label? number;
    Image arrow = null!;
    int now, usedUnits;
    Color shade = Color.White;

    /// <param name="most">units with all upgrades</param>
    internal static GainSigns Make(Plate plate, string sign, int most)
    {
        bool isPhone = PlatformManager.IsMobile;
        SceneObject row = Skin.Row(plate.Object, "Signs", isPhone ? 2 : 0, Alignment.MiddleCenter).Fill(3, 2, 3, 0);
        var gains = row.Add<GainSigns>();
        gains.sprite = SkinPictures.Get(sign);
        if (isPhone)
        {
            gains.number = Skin.Text(row, "Number", size: 15);
            (gains.number.Font, gains.number.Wrap) = ("BodyBold", false);
        }
        for (int i = 0; i < (isPhone ? 1 : most); i++)
        {
            Image picture = Skin.Picture(row, "Sign", sign);
            picture.Sized(isPhone ? 21 : Size, isPhone ? 21 : Size).TakesPointerHits = false;
            gains.signs.Add(picture);
        }
        gains.arrow = Skin.Picture(plate.Object, "CanGrow", "UpgradeIncrease");
        gains.arrow.TakesPointerHits = false;
        gains.arrow.Object.SetActive(false);
        return gains;
    }

    public void Show(int amount, int most)
    {
        now = amount;
        if (number != null)
        {
            number.Text = $"{amount}";
            arrow.Place(new(1, 1), new(9), new(-8, -9)).Object.SetActive(amount < most);
        }
        Paint();
    }

    /// <summary>Used, too expensive, or neither.</summary>
    public void Shade(PlateState state, bool isDone)
    {
        shade = isDone ? used : state == PlateState.Dear ? pale : Color.White;
        if (number != null) number.Color = isDone ? Palette.Light with { A = 0.45f } : state == PlateState.Chosen ? Palette.Ink : Palette.Light;
        Paint();
    }

    /// <summary>Nothing has been taken yet.</summary>
    public void Restore()
    {
        usedUnits = 0;
        Paint();
    }

    /// <summary>One unit was taken.</summary>
    public void Use(int index)
    {
        if (index >= 0 && index < signs.Count) usedUnits |= 1 << index;
        Paint();
    }

    public void Mark(UpgradeMark mark)
    {
        if (number != null) return;   // phones always show the arrow where something can grow
        bool shown = mark != UpgradeMark.None && now < signs.Count;
        arrow.Object.SetActive(shown);
        if (shown) arrow.Place(new(0, 0.5f), new(12), new(3 + (now + 0.5f) * Size, 1));
    }

    void Paint()
    {
        for (int i = 0; i < signs.Count; i++)
        {
            bool isThere = number != null || i < now;
            signs[i].Sprite = isThere ? sprite : SkinPictures.Get("SlotFree");
            signs[i].Kind = isThere ? ImageKind.Simple : ImageKind.Sliced;
            signs[i].Transform.LocalScale = new(isThere ? 1 : FreeSlotScale);
            signs[i].Color = isThere && (usedUnits & 1 << i) != 0 ? used : shade;
        }
    }
}
