namespace Velmor;

/// <summary>What the mat and the cards of a match are made of.</summary>
public static partial class Skin
{
    /// <summary>A button for a choice among several, with a sign in its middle where one is named.</summary>
    public static Plate Plate(SceneObject parent, string name, string sprite = "", float width = 34, float height = 34)
    {
        Plate plate = Raised<Plate>(parent, name, width, height);
        plate.ShowPictures();
        if (sprite != "") PlateSign(plate, sprite, Math.Min(width, height) * 0.66f);
        return plate;
    }

    /// <summary>A control that is a raised plate; it shows its states itself.</summary>
    static T Raised<T>(SceneObject parent, string name, float width, float height) where T : Selectable, new()
    {
        SceneObject target = Group(parent, name).Place(new(0.5f), new(width, height));
        Prefer(target, width, height);
        Image frame = Frame(target, "ActionPlate");
        var control = target.Add<T>();
        (control.Target, control.Tints) = (frame, SkinPictures.Tints);
        return control;
    }

    static Image PlateSign(Selectable plate, string sprite, float size)
    {
        Image sign = Picture(plate.Object, "Sign", sprite).Place(new(0.5f), new(MathF.Round(size)), new(0, 1));
        sign.TakesPointerHits = false;
        return sign;
    }

    /// <param name="sprite">the sign in the slot; it may be set later on <see cref="Velmor.Slot.Sign"/></param>
    public static Slot Slot(SceneObject parent, string name, string sprite = "", float size = 28) => Slot(parent, name, sprite, size, isCost: false);

    /// <summary>A slot for something that has to be paid.</summary>
    public static Slot CostSlot(SceneObject parent, string name, string sprite = "", float size = 28) => Slot(parent, name, sprite, size, isCost: true);

    static Slot Slot(SceneObject parent, string name, string sprite, float size, bool isCost)
    {
        SceneObject target = Group(parent, name).Place(new(0.5f), new(size));
        Prefer(target, size, size);
        Image frame = Frame(target, isCost ? "SlotPay" : "Slot");
        var slot = target.Add<Slot>();
        (slot.Frame, slot.IsCost) = (frame, isCost);
        slot.Sign = Picture(target, "Sign", sprite).Place(new(0.5f), new(MathF.Round(size * 0.74f)));
        slot.Tick = Picture(target, "Tick", "Check").Place(new(0.5f), new(MathF.Round(size * 0.64f)));
        slot.Sign.TakesPointerHits = slot.Tick.TakesPointerHits = false;
        slot.Tick.Object.SetActive(false);
        return slot;
    }

    /// <summary>A pointer that rests here is told what this is. Phones have no pointer that only points.</summary>
    /// <param name="name">of the two texts among the tooltips</param>
    public static T Explained<T>(this T shown, string name) where T : Component
    {
        if (PlatformManager.IsMobile) return shown;
        SceneObject target = shown.Object;
        if (target.Get<Graphic>() is { } ground) ground.TakesPointerHits = true;
        else target.Add<Image>().Color = Color.Clear;
        var info = target.Add<TooltipInfo>();
        (info.Basic, info.Extended) = ($"{name}Basic", $"{name}Adv");
        return shown;
    }

    /// <summary>A dark round-ended plate for a short notice; place its content yourself.</summary>
    public static SceneObject Pill(SceneObject parent, string name) => Stretched(parent, name, "Pill").Object;

    /// <summary>A line of light around a plate or panel.</summary>
    public static Image Rim(SceneObject target, Color color)
    {
        SceneObject line = Group(target, "Rim").Fill(-3, -0.5f, -3, -3);
        line.Add<LayoutElement>().Ignore = true;
        Image rim = Frame(line, "Rim");
        (rim.Color, rim.TakesPointerHits) = (color, false);
        return rim;
    }
}
