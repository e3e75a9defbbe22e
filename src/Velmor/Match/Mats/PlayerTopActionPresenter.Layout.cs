/*
 * Builds the row of an ordinary top action from its type: costs, gains, the round field, the
 * heading and the structure button. Make takes the signs from GainsOf and StructureOf, and keeps
 * the parts in fields that later updates address by index. The order of gains and workerPlaces
 * therefore carries meaning: the first must match the action's gain indexes, the second the count
 * of workers.
 */
namespace Velmor.UI;

public sealed partial class PlayerTopActionPresenter
{
    internal static PlayerTopActionPresenter Make(SceneObject section, TopActionType type)
    {
        var top = MakeRow<PlayerTopActionPresenter>(section, "Top", MatMeasures.Now.TopRow);
        top.actionType = type;
        (string structure, string bonus) = StructureOf(type);
        // Bolster and trade show one coin. Production shows its costs on the worker places
        // instead, and moving gets no cost slot.
        if (type is TopActionType.Bolster or TopActionType.Trade) top.actionCost = [Skin.CostSlot(top.Row, "Cost", "Coin", 18)];
        if (type == TopActionType.Produce) top.AddWorkerPlaces();
        // Each option is wide enough for its fully upgraded gain: bolster gets one plate for three
        // Power signs and one for two CombatCard signs.
        foreach ((string sign, int most) in GainsOf(type)) top.gains = [.. top.gains, GainSigns.Make(top.AddOption(most * GainSigns.Size + 6), sign, most)];
        for (int i = 0; i < top.gains.Length; i++)
        {
            // The copy is needed because a lambda captures the loop variable itself: with i, both
            // buttons of a bolster row would pass 2 when clicked.
            int option = i;
            top.actionListeners[i].Bind(() => top.ClickAction(option));
        }
        (top.buildingBackground, top.structure, top.buildingSpecific) = top.AddField(structure, bonus);
        if (!IsPhone) top.actionLabel = top.AddHeading(NameOf(type), "Headline", 13.5f, Palette.Brass, 9.5f);
        top.buildingButton = top.AddRowButton("StructureButton");
        Fill(top.buildingButton, structure, bonus);
        return top;
    }

    /// <summary>The term of the heading.</summary>
    internal static string NameOf(TopActionType type) =>
        type switch { TopActionType.MoveGain => "PlayerMat/Move", TopActionType.Factory => "PlayerMat/FactoryAction", _ => $"PlayerMat/{type}" };

    internal void PlaceField(bool isNarrow) => PlaceField(buildingBackground, isNarrow, fromRight: 34);

    /// <summary>The signs of the gains, and how many of each there are with all upgrades.</summary>
    static (string Sign, int Most)[] GainsOf(TopActionType type) => type switch
    {
        TopActionType.Bolster => [("Power", 3), ("CombatCard", 2)],
        TopActionType.Trade => [("AnyResource", 2), ("Popularity", 2)],
        TopActionType.Produce => [("Produce", 3)],
        _ => [("Move", 3), ("Coin", 2)],
    };

    /// <summary>The structure of the section, and the sign of what it adds.</summary>
    static (string Structure, string Bonus) StructureOf(TopActionType type) => type switch
    {
        TopActionType.Bolster => ("Monument", "Popularity"),
        TopActionType.Trade => ("Armory", "Power"),
        TopActionType.Produce => ("Mill", "Produce"),
        _ => ("Mine", "Move"),
    };

    /// <summary>Two rows of three; a worker that has not been produced yet lies on its place. Phones have only the costs.</summary>
    void AddWorkerPlaces()
    {
        // Three places here against six below. ShowWorkers tells the two layouts apart by
        // comparing this length with that of productionCosts, so the two counts must stay
        // different.
        if (IsPhone)
        {
            workerPlaces = [.. productionCosts.Select(sign => Skin.Slot(Row, sign, sign, 17))];
            return;
        }
        SceneObject places = Skin.Group(Row, "Workers").Sized(45, MatMeasures.Now.RowHeight);
        places.Add<Image>().Color = Color.Clear;   // explains also between them
        for (int i = 0; i < 6; i++)
        {
            Slot place = Skin.Slot(places, $"Place{i}", "", 14);
            // Fills column by column: i / 2 is a whole number, so places 0 and 1 stand at x 7, 2
            // and 3 at 22, 4 and 5 at 37. Odd places are the lower ones. ShowWorkers relies on
            // this: place 3 is a cost, and 3 / 2 = 1 makes it Popularity.
            place.Place(new(0, 0.5f), new(14), new(7 + i / 2 * 15, i % 2 == 0 ? 7.5f : -7.5f));
            place.Sign.Place(new(0.5f), new(11));
            workerPlaces = [.. workerPlaces, place];
        }
    }

    static void Fill(Plate button, string structure, string bonus)
    {
        // The pictures let the pointer through, so that a click on them still reaches the button.
        Skin.Picture(button.Object, "Sign", structure).Place(new(0, 0.5f), new(23), new(17, 1)).TakesPointerHits = false;
        Label name = Skin.Text(button.Object, "Name", $"PlayerMat/{structure}", 14).Fill(33, 3, 24, 1);
        (name.Font, name.Wrap, name.AutoSize) = ("Headline", false, (8, 14));
        Skin.Picture(button.Object, "Bonus", bonus).Place(new(1, 0.5f), new(15), new(-13, 1)).TakesPointerHits = false;
    }
}
