/*
 * Scripts opening turns by round, some of them moves that build on where earlier ones left their
 * units. KickStart does not check that an earlier turn was really played, so cells named in later
 * moves must match the earlier ones. Take names a group on one hex, and TakenWorker picks from it
 * by an index from 0.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] DudarorIndustrial =
    [
        Trade(metal, metal),
    ];

    public static readonly OpeningTurn[] DudarorPatriot =
    [
        Trade(oil, oil),
        Move(CharacterTo(6, 3), WorkerOn(6, 4).To(5, 4).Loaded()),
        Trade(food, food), Produce(), Trade(food, food), Produce(),
        Move(CharacterTo(5, 4), Take(6, 3, workers: 2), TakenWorker(0).To(5, 4), TakenWorker(1).To(6, 4)),
        Trade(oil, oil),
        Move(Take(6, 3, workers: 2), TakenWorker(0).To(6, 4), TakenWorker(1).To(6, 4)),
    ];

    public static readonly OpeningTurn[] DudarorMech =
    [
        Trade(oil, oil), Trade(oil, metal), Trade(oil, oil), Trade(oil, oil), Trade(food, food), Produce(),
    ];

    /// <summary>
    /// Round 4 moves one mech twice, by way of (6, 4) to (5, 4), and round 7 looks for it on (5,
    /// 4); change both together.
    /// </summary>
    public static readonly OpeningTurn[] DudarorAgro =
    [
        Produce(), Produce(), Trade(metal, metal), Trade(oil, oil),
        Move(CharacterTo(5, 4), MechOn(6, 3).To(6, 4).Loaded().WithWorkers(), SameUnit().To(5, 4).Loaded().WithWorkers(butFirst: 1)),
        Produce(), Trade(metal, metal),
        Move(CharacterTo(FarthestEncounter(2)), MechOn(5, 4).To(Best(HexType.forest, 2)).WithWorkers(butFirst: 1)),
    ];
}
