/*
 * Covers two turns: the first moves the character to the factory and takes a card there, the
 * second uses both halves of that card to reach an encounter. The card adds a section to the
 * player's mat, so the steps after it rely on the choice having been made. In the encounter,
 * progress is read from what is visible: the card itself, its back and its face.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>The factory with its cards, and an encounter on the way home.</summary>
class FactoryLesson : Lesson
{
    /// <summary>Cards reach up to the upper edge, on phones also down to the lower one, where their buttons are.</summary>
    static LessonSheetPlace BesideCards => PlatformManager.IsMobile ? LessonSheetPlace.Middle : LessonSheetPlace.Foot;

    /// <summary>
    /// The section exists only after a factory card is taken; before that the index lies beyond the
    /// list. Hence the steps reach it through functions that are called late.
    /// </summary>
    static MatPlayerSectionPresenter FactorySection => Hub.matPlayer.matSection[MatPlayer.FactorySection];
    static EncounterCardPresenter Card => Hub.encounterCardPresenter;

    public override IEnumerable<LessonStep> Steps()
    {
        GameHex factory = Match.gameBoard.factory, village = Hex(2, 6);
        Unit character = Person.character;
        yield return Explain(tut4_00_introduction, factory);
        yield return Explain(tut4_01_factory_hex, factory);
        yield return Choose(tut4_02_move_select, TopActionType.MoveGain);
        yield return TakeUp(tut4_03_move_select_character, character);
        yield return MoveTo(tut4_04_move_to_factory, character, factory);
        yield return Press(tut4_05_move_end, OnSlip("Button"), () => Asking == null) with { LetsMove = true };
        // Done when the list is long enough to hold the section at FactorySection, which the
        // following steps read.
        yield return new(tut4_06_factory_card_select)
        {
            Controls = [TakeButton(0), TakeButton(1)],
            Arrow = LessonArrow.Below,
            Until = () => Hub.matPlayer.matSection.Count > MatPlayer.FactorySection,
            Sheet = BesideCards,
        };
        yield return PointOut(tut4_07_factory_card_info, () => FactorySection.Object);
        foreach (LessonStep step in EndTurn(tut4_08_end_turn)) yield return step;

        yield return Press(tut4_09_factory_top_select, () => OptionOf(FactorySection.topActionPresenter, 0), () => Person.topActionFinished);
        yield return PointOut(tut4_10_stats_update, OwnPlate);
        yield return Press(tut4_11_factory_bottom_select, () => OptionOf(FactorySection.downActionPresenter, 0), () => Asking is MovePresenter);
        yield return TakeUp(tut4_12_factory_move_select_character, character);
        yield return Explain(tut4_13_encounter_hex, village);
        yield return Explain(tut4_14_encounters_info, village);
        yield return Click(tut4_15_factory_move_to_encounter, () => Card.Object.ActiveInHierarchy, village);
        // The arrow points to the hint, but a press anywhere on the back will do.
        yield return new(tut4_16_encounter_reveal)
        {
            Controls = [() => Back?.Find("Hint")],
            AlsoUsable = [() => Back],
            Until = () => Face is { ActiveInHierarchy: true },
            Sheet = BesideCards,
        };
        // The player may choose here at once or pass on. After a choice the next step finds its
        // condition fulfilled; after passing, it asks for one of the first two options.
        yield return PointOut(tut4_17_encounter_actions, Option(1), Option(2), Option(3)) with { Until = IsChosen, CanBePassed = true, Sheet = BesideCards };
        yield return new(tut4_18_encounter_select_action) { Controls = [Option(1), Option(2)], Until = IsChosen, Sheet = BesideCards };
        yield return End(tut4_19_ending);
    }

    /// <summary>
    /// A hidden card counts as chosen, so this may be asked only after the card has appeared, which
    /// the step with the move to the village waits for.
    /// </summary>
    static bool IsChosen() => !Card.Object.ActiveInHierarchy;
    static SceneObject? Back => Card.Object.Find("Frame/Card/Sheet/Back");
    static SceneObject? Face => Card.Object.Find("Frame/Card/Sheet/Face");
    static Func<SceneObject?> Option(int number) => () => Face?.Find($"Option{number}");
    /// <summary>
    /// Searches the buttons anew at each call and gives null while there are fewer than asked for.
    /// </summary>
    static Func<SceneObject?> TakeButton(int index) => () => Hub.factoryCardPresenter.Object.GetAllInChildren<Button>().ElementAtOrDefault(index)?.Object;
}
