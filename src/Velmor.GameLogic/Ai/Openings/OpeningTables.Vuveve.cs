/*
 * Scripts opening turns by round, several of which prepare a later move by placing workers or
 * naming a deploy cell. The Medium and Hard arrays of a pair share most of their turns but are
 * separate lists, so a change to one does not reach the other. KickStart plays each entry only in
 * its own round, whatever became of the ones before.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] VuveveIndustrialMedium =
    [
        Trade(metal, metal), Produce(), Trade(metal, metal), Produce(), Trade(oil, wood), Gain(GainType.Power), Trade(wood, wood),
        Move(CharacterTo(0, 5), MechOn(0, 6).To(1, 6).Loaded().WithWorkers()),
    ];

    public static readonly OpeningTurn[] VuveveEngine =
    [
        Trade(oil, oil), Produce(), Trade(oil, oil), Produce(), Trade(food, food),
        Move(CharacterTo(0, 6), WorkerOn(0, 6).To(1, 6).Loaded()),
        Produce(), Trade(oil, metal),
    ];

    /// <summary>
    /// Round 6 splits the workers taken from (1, 6): two go to (0, 6) and one to (1, 7). Round 8
    /// prefers (0, 6) for a new mech, and round 9 moves a mech away from there, so these cells
    /// belong together.
    /// </summary>
    public static readonly OpeningTurn[] VuvevePatriotMedium =
    [
        Trade(oil, oil),
        Move(CharacterTo(0, 6), WorkerOn(0, 6).To(1, 6).Loaded()),
        Trade(oil, oil), Produce(), Gain(GainType.Coin), Produce(),
        Move(Take(1, 6), TakenWorker(0).To(0, 6), TakenWorker(1).To(0, 6), TakenWorker(2).To(1, 7)),
        Produce(), Gain(GainType.Power).DeployOn(0, 6),
        Move(MechOn(0, 6).To(Best(HexType.farm, 2)).WithWorkers(), WorkerOn(1, 6).To(0, 6), CharacterTo(1, 6)),
    ];

    public static readonly OpeningTurn[] VuveveMech =
    [
        Produce(), Trade(oil, oil),
        Move(CharacterTo(0, 6), WorkerOn(1, 7).To(1, 6).Loaded()),
        Trade(oil, oil), Produce(), Trade(oil, oil), Produce(), Trade(oil, oil), Gain(GainType.Power),
    ];

    public static readonly OpeningTurn[] VuveveAgro =
    [
        Trade(oil, oil),
        Move(CharacterTo(0, 6), WorkerOn(1, 7).To(1, 6).Loaded()),
        Trade(oil, oil), Produce(), Trade(metal, metal), Produce(), Trade(metal, metal),
    ];

    /// <summary>
    /// The first four turns equal those of VuveveIndustrialMedium; the same move then comes in
    /// round 4 instead of round 7.
    /// </summary>
    public static readonly OpeningTurn[] VuveveIndustrialHard =
    [
        Trade(metal, metal), Produce(), Trade(metal, metal), Produce(),
        Move(CharacterTo(0, 5), MechOn(0, 6).To(1, 6).Loaded().WithWorkers()),
    ];

    /// <summary>
    /// Differs from VuvevePatriotMedium only in round 9, where the mech and worker steps carry
    /// IfThere.
    /// </summary>
    public static readonly OpeningTurn[] VuvevePatriotHard =
    [
        Trade(oil, oil),
        Move(CharacterTo(0, 6), WorkerOn(0, 6).To(1, 6).Loaded()),
        Trade(oil, oil), Produce(), Gain(GainType.Coin), Produce(),
        Move(Take(1, 6), TakenWorker(0).To(0, 6), TakenWorker(1).To(0, 6), TakenWorker(2).To(1, 7)),
        Produce(), Gain(GainType.Power).DeployOn(0, 6),
        Move(MechOn(0, 6).IfThere().To(Best(HexType.farm, 2)).WithWorkers(), WorkerOn(1, 6).IfThere().To(0, 6), CharacterTo(1, 6)),
    ];

    public static readonly OpeningTurn[] VuveveMechForRecruits =
    [
        Produce(), Trade(oil, oil),
        Move(CharacterTo(0, 6), WorkerOn(0, 6).To(1, 7)),
        Trade(oil, oil), Produce(), Trade(food, food), Produce(), Trade(food, food),
    ];
}
