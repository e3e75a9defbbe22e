/*
 * Scripts opening turns by round, in which trades and production come before any move, because the
 * moves take three workers from one hex.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] VaruzaIndustrial =
    [
        Trade(oil, oil), Gain(GainType.CombatCard), Trade(oil, oil), Gain(GainType.CombatCard),
    ];

    public static readonly OpeningTurn[] VaruzaEngine =
    [
        Trade(oil, oil), Produce(), Trade(oil, food), Produce(),
        Move(Take(3, 8, workers: 3), TakenWorker(0).To(4, 7), TakenWorker(1).To(4, 7), TakenWorker(2).To(4, 7)),
    ];

    /// <summary>
    /// Round 5 sends one worker off and round 7 three more from the same hex. SameTarget repeats
    /// the forest found for the first of them, so the three stay together and the step with Nearest
    /// has to lead.
    /// </summary>
    public static readonly OpeningTurn[] VaruzaAgro =
    [
        Trade(wood, wood), Produce(), Trade(wood, wood), Produce(), Trade(oil, oil),
        Move(CharacterTo(3, 8), WorkerOn(3, 8).To(Nearest(HexType.forest, 1))),
        Trade(oil, oil),
        Move(
            Take(3, 8, workers: 3),
            TakenWorker(0).To(Nearest(HexType.forest, 1)),
            TakenWorker(1).To(SameTarget),
            TakenWorker(2).To(SameTarget)),
    ];
}
