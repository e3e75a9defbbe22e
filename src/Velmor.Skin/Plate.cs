namespace Velmor;

/// <summary>Dear: cannot be paid. Off: neither offered nor chosen.</summary>
public enum PlateState { Plain, Chosen, Dear, Off }

/// <summary>A raised plate that can be pressed; what it shows lies on it. Made by <see cref="Skin.Plate"/>.</summary>
public sealed class Plate : Button
{
    PlateState state;
    Image? rim;

    /// <summary>For what lies on the plate and has to be read on every ground.</summary>
    public event Action? StateChanged;

    public PlateState State
    {
        get => state;
        set
        {
            if (state == value) return;
            state = value;
            ShowPictures();
            StateChanged?.Invoke();
        }
    }

    /// <summary>The light around the plate; null for none.</summary>
    public Color? Rim
    {
        get => rim is { } shown && shown.Object.ActiveInHierarchy ? shown.Color : null;
        set
        {
            if (value is { } color) (rim ??= Skin.Rim(Object, color)).Color = color;
            rim?.Object.SetActive(value != null);
        }
    }

    internal void ShowPictures()
    {
        if (Target is not Image frame) return;
        Sprite? off = SkinPictures.Get("ActionPlateOff");
        (string picture, Sprites) = state switch
        {
            PlateState.Chosen => ("ActionPlateChosen", null),
            PlateState.Dear => ("ActionPlateDear", null),
            PlateState.Off => ("ActionPlateOff", null),
            _ => ("ActionPlate", new ControlSprites(SkinPictures.Get("ActionPlateHovered"), SkinPictures.Get("ActionPlateChosen"), null, off)),
        };
        frame.Sprite = SkinPictures.Get(picture);
    }
}
