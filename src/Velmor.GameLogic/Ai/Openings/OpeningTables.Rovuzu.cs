/*
 * Scripts opening turns by round, without any conditions or deploy cells. ToRecipe turns each into
 * a recipe: a trade passes on its two goods, and a move plays its steps through OpeningMove. Four
 * of the arrays send workers from (4, 1) to (3, 1) and from (5, 1) to (4, 2), but in different
 * rounds.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] RovuzuIndustrial =
    [
        Produce(), Trade(oil, oil), Gain(GainType.Power), Trade(oil, oil), Gain(GainType.Power), Trade(wood, wood),
        Move(WorkerOn(4, 1).To(3, 1).Loaded(), WorkerOn(5, 1).To(4, 2).Loaded()),
    ];

    /// <summary>
    /// LoadedAs names (5, 1), not the cell (4, 1) that the character goes to.
    /// </summary>
    public static readonly OpeningTurn[] RovuzuEngine =
    [
        Trade(oil, oil), Produce(), Trade(wood, wood), Gain(GainType.Power), Produce(),
        Move(WorkerOn(4, 1).To(3, 1).Loaded(), CharacterTo(4, 1).LoadedAs(Cell(5, 1))),
        Produce(),
    ];

    public static readonly OpeningTurn[] RovuzuPatriot =
    [
        Trade(oil, oil),
        Move(WorkerOn(4, 1).To(3, 1).Loaded(), WorkerOn(5, 1).To(4, 2).Loaded()),
        Produce(), Trade(metal, metal), Gain(GainType.Power), Produce(), Trade(oil, oil),
    ];

    public static readonly OpeningTurn[] RovuzuMech =
    [
        Trade(wood, wood), Produce(), Trade(oil, oil),
        Move(WorkerOn(4, 1).To(3, 1).Loaded(), WorkerOn(5, 1).To(4, 2).Loaded(), CharacterTo(4, 1)),
        Trade(oil, oil), Produce(), Trade(oil, oil), Produce(),
    ];

    public static readonly OpeningTurn[] RovuzuAgro =
    [
        Produce(), Trade(wood, wood), Produce(),
    ];

    /// <summary>
    /// Only round 0 is prescribed, with the worker moves that RovuzuPatriot makes in round 1.
    /// </summary>
    public static readonly OpeningTurn[] RovuzuInnovative =
    [
        Move(WorkerOn(4, 1).To(3, 1).Loaded(), WorkerOn(5, 1).To(4, 2).Loaded()),
    ];
}
