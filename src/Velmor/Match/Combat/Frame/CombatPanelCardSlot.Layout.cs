/*
 * Builds a card slot in layers: the frame, a plus for an empty place, the card with its value, and
 * two doors over them. Make ends by putting the slot into its first state: doors away, no card,
 * not usable. SlideDoors places the doors for any share between shut and open, and the animations
 * call it for each step.
 */
namespace Velmor.UI;

public sealed partial class CombatPanelCardSlot
{
    const float Edge = 1;

    Button card = null!;
    Label value = null!;
    Image plus = null!;
    SceneObject doors = null!, leftDoor = null!, rightDoor = null!;
    float width;

    public static CombatPanelCardSlot Make(SceneObject parent, string name, Vector2 size)
    {
        Image frame = Skin.Picture(parent, name, "CardSlot");
        frame.KeepAspect = false;
        SceneObject target = frame.Object;
        var slot = target.Add<CombatPanelCardSlot>();
        slot.width = size.X;
        slot.plus = Skin.Picture(target, "Plus", "Plus").Place(new(0.5f), new(size.X * 0.4f));
        (slot.plus.Color, slot.plus.TakesPointerHits) = (Color.White with { A = 0.5f }, false);

        // The value is a child of the card, so hiding the card hides both.
        Image face = Skin.Picture(target, "Card", "BattleCard").Fill(Edge, Edge, Edge, Edge);
        slot.card = face.Object.Add<Button>();
        slot.card.Tints = ControlTints.None with { Pressed = Color.Hex("#D8D8D8") };
        slot.card.Click.Bind(slot.OnCardClicked);
        slot.value = Skin.Title(face.Object, "Value").Fill(top: size.X * 0.06f);
        (slot.value.Size, slot.value.Color) = (size.X * 0.6f, Palette.Light);

        slot.doors = Skin.Group(target, "Doors").Fill(Edge, Edge, Edge, Edge);
        // Cuts the doors off at the slot's edge; without it they would slide out over the
        // neighbours.
        slot.doors.Add<ClipRect>();
        (slot.leftDoor, slot.rightDoor) = (Door(slot.doors, "Left", 0), Door(slot.doors, "Right", 0.5f));
        // These three touch the doors, the card and the plus, so they have to follow their
        // creation.
        slot.SetDoors(false);
        slot.DeselectSlot();
        slot.Use(false);
        return slot;
    }

    static SceneObject Door(SceneObject doors, string side, float from)
    {
        Image door = Skin.Picture(doors, side, $"SlotDoor{side}").Fill();
        (door.KeepAspect, door.TakesPointerHits) = (false, false);
        (door.Rect.AnchorMin, door.Rect.AnchorMax) = (new(from, 0), new(from + 0.5f, 1));
        return door.Object;
    }

    /// <param name="open">0 = shut, 1 = out of sight</param>
    void SlideDoors(float open)
    {
        // In a slot 40 wide, 0.5 moves each door 10 outwards, and 1 moves it 20, half the slot.
        Vector2 way = new(open * width / 2, 0);
        (leftDoor.Rect.AnchoredPosition, rightDoor.Rect.AnchoredPosition) = (-way, way);
    }
}
