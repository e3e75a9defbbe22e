/*
 * Builds the row for a factory card's action and colours its texts. MakeFactory adds the cost
 * slots first, then one button for each alternative, or a single button when the card brings all
 * its gains together. AddCost and AddSlot lengthen actionCost, and AddFactoryOption lengthens
 * factoryGains. A text's position in factoryGains is its option's index, which is how ShowContent
 * finds the text to colour.
 */
namespace Velmor.UI;

/// <summary>The action of a factory card: its price in slots, then one button for each alternative.</summary>
public sealed partial class PlayerTopActionPresenter
{
    /// <summary>What each option brings, in words of signs.</summary>
    Label[] factoryGains = [];

    internal static PlayerTopActionPresenter MakeFactory(SceneObject section, FactoryCard card)
    {
        TopAction action = card.ActionTop;
        var top = MakeRow<PlayerTopActionPresenter>(section, "Top", MatMeasures.Now.TopRow);
        top.actionType = TopActionType.Factory;
        foreach (PayAction cost in CardSigns.Costs(action)) top.AddCost(cost);
        foreach (string gains in action.DifferentGain ? CardSigns.Gains(action).Select(Amount) : [string.Join(" ", CardSigns.Gains(action).Select(Amount))])
        {
            // Read before AddFactoryOption lengthens the array: two alternatives get 0 and 1. A
            // card that brings everything gets -1, the action as a whole, though its button sits
            // at listener 0.
            int option = action.DifferentGain ? top.factoryGains.Length : -1;
            top.AddFactoryOption(gains);
            top.actionListeners[Math.Max(0, option)].Bind(() => top.ClickAction(option));
        }
        // Phones have no room for it.
        if (!IsPhone && card.CardId == GainWorker.WorkerAtMechCard)
        {
            Label place = Skin.Text(top.Row, "Place", "Cards/AtAMech", 10).Sized(50, MatMeasures.Now.RowHeight);
            (place.Color, place.AutoSize) = (Palette.Brass, (7, 10));
        }
        if (!IsPhone) top.actionLabel = top.AddHeading(NameOf(TopActionType.Factory), "Headline", 13.5f, Palette.Brass, 9.5f);
        top.buildingButton = top.AddRowButton("StructureButton");
        return top;
    }

    static string Amount(GainAction gain) => $"{gain.Amount}{CardSigns.Tag(CardSigns.SignOf(gain))}";

    void AddCost(PayAction cost)
    {
        // One slot for each unit, so an amount of 0 adds none. Three different goods give five
        // entries in actionCost: sign, Inequality, sign, Inequality, sign.
        for (int unit = 0; unit < cost.Amount; unit++)
        {
            // The payment counts the sign between two different goods as a cost of its own.
            if (unit > 0 && cost is PayResource { DifferentResources: true }) AddSlot("Inequality").Sized(10, 18).Frame.Enabled = false;
            AddSlot(CardSigns.SignOf(cost));
        }
    }

    Slot AddSlot(string sign)
    {
        Slot slot = Skin.CostSlot(Row, $"Cost{actionCost.Length}", sign, 18);
        actionCost = [.. actionCost, slot];
        return slot;
    }

    void AddFactoryOption(string gains)
    {
        Label text = Skin.Text(Object, "Gains", size: 13);
        text.Text = gains;
        text.Font = "BodyBold";
        text.Align = Alignment.MiddleCenter;
        text.Wrap = false;
        // The plate is as wide as the text, so words, font and wrapping must be set before
        // measuring. Only then does the text move onto the plate.
        Plate plate = AddOption(MathF.Ceiling(text.PreferredWidth) + 12);
        text.Transform.SetParent(plate.Transform, false);
        text.Fill(2, 2, 2, 0).AutoSize = (7, 13);
        text.Transform.SiblingIndex = 0;
        factoryGains = [.. factoryGains, text];
    }

    protected override void ShowContent(int index, PlateState state, bool isDone, UpgradeMark mark)
    {
        base.ShowContent(index, state, isDone, mark);
        // Rows built by Make leave factoryGains empty and stop here.
        if (index >= factoryGains.Length) return;
        Color plain = state == PlateState.Chosen ? Palette.Ink : Palette.Light;
        factoryGains[index].Color = isDone ? Palette.Light with { A = 0.45f } : plain;
    }
}
