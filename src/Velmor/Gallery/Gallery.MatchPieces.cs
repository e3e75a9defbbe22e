/*
 * Builds two sheets of interface pieces directly on the canvas it is given, with no match behind
 * them. AddMatchPieces ties each name to its method, and that method creates the pieces and then
 * sets their states by hand. One sheet shows plates, slots and a pill; the other shows three
 * slips: a plain one, a warning and one with steps.
 */
namespace Velmor;

/// <summary>The pieces of which mat, slips and cards are made.</summary>
public static partial class Gallery
{
    static void AddMatchPieces()
    {
        Add("MatchPieces", ShowMatchPieces);
        Add("Slips", ShowSlips);
    }

    static void ShowMatchPieces(SceneObject canvas)
    {
        SceneObject panel = Skin.Panel(canvas, "Panel").Place(new(0.5f), new(620, 300)), column = Skin.Column(panel, "Column", 14).Fill(24, 24, 24, 24);
        SceneObject plates = Skin.Row(column, "Plates", 12);
        // Enum.GetValues supplies the states, so a new PlateState gets its plate here without a
        // change.
        foreach (PlateState state in Enum.GetValues<PlateState>()) Skin.Plate(plates, $"{state}", "Mech", 50, 42).State = state;
        Skin.Plate(plates, "Disabled", "Mech", 50, 42).Interactable = false;
        Skin.Plate(plates, "Lit", "Mech", 50, 42).Rim = Color.White;
        SceneObject slots = Skin.Row(column, "Slots", 12);
        Skin.Slot(slots, "Slot", "Wood");
        Skin.CostSlot(slots, "CostSlot", "Wood");
        Skin.CostSlot(slots, "Paid", "Wood").IsDone = true;
        Label notice = Skin.Text(Skin.Pill(slots, "Pill").Sized(110, 22), "Label", "GameScene/UsedLastTurnWithoutBrackets", 11).Fill(10, 2, 10, 2);
        (notice.Font, notice.Align) = ("BodyBold", Alignment.MiddleCenter);
    }

    static void ShowSlips(SceneObject canvas)
    {
        // Each slip gets a group of its own, raised by 80 per place: bottom insets of 40, 120 and
        // 200 keep them apart.
        SceneObject New(int place) => Skin.Group(canvas, $"Slips{place}").Fill(bottom: 40 + place * 80);
        Slip plain = Slip.Make(New(0), "Plain");
        plain.Sign.Sprite = SkinPictures.Get("Power");
        plain.Say("Bolster: gain power", "Pay <sprite name=Coin> 1, gain <sprite name=Power> 3.");
        plain.Offer("Common/Yes", () => { });
        plain.Show();
        Slip warning = Slip.Make(New(1), "Warning");
        warning.Sign.Sprite = SkinPictures.Get("Building");
        warning.Say("Build", "You cannot pay for this.", warning: true);
        // Only the slot with i == 0 is marked done, so paid and unpaid slots stand side by side.
        for (int i = 0; i < 3; i++) Skin.CostSlot(warning.More, $"Slot{i}", "Wood").IsDone = i == 0;
        warning.Offer("Common/No", () => { }, isRed: false);
        warning.Show();
        Slip steps = Slip.Make(New(2), "Steps");
        steps.SetSteps(1, "Metal", "Mech", "Move");
        steps.Say("Choose a mech", "A click shows what it can do.");
        steps.Show();
    }
}
