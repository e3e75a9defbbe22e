/*
 * Scripts opening turns by round, with conditions on the moves that other players can spoil. When
 * IsPossible fails, KickStart adds no recipe for that round, and the next round still reads the
 * next entry, so a missed turn is not made up. A deploy cell is handed over before that check and
 * holds even when the turn itself is dropped.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] RarudaMilitantMedium =
    [
        Produce(), Trade(metal, metal), Produce(),
        Move(CharacterTo(2, 1), WorkerOn(2, 1).To(3, 1).Loaded()).IfUndisputed((2, 1), (3, 1)).DeployOn(3, 1),
        Produce(), Trade(food, food), Produce(), Trade(food, food),
    ];

    /// <summary>
    /// Rounds 0 and 5 are moves. DeployOn in round 4 prefers (3, 1) for the mechs that round 5
    /// takes from there; with only one mech on it, IfMechs leaves round 5 to the bot.
    /// </summary>
    public static readonly OpeningTurn[] RarudaIndustrial =
    [
        Move(CharacterTo(2, 1), WorkerOn(2, 1).To(3, 1).Loaded()).IfUndisputed((2, 1), (3, 1)),
        Trade(metal, metal), Produce(), Trade(metal, metal), Produce().DeployOn(3, 1),
        Move(
            Take(3, 1, workers: 2, mechs: 2),
            TakenMech(0).To(2, 1).Loaded().WithTakenWorkers(),
            TakenMech(1).To(1, 1).Loaded().WithWorkers()).IfUndisputed((2, 1), (3, 1), (1, 1)).IfMechs(3, 1, 2),
    ];

    public static readonly OpeningTurn[] RarudaPatriot =
    [
        Produce(), Trade(oil, oil), Produce(),
        Move(CharacterTo(2, 1), WorkerOn(2, 1).To(3, 1).Loaded()).IfUndisputed((2, 1), (3, 1)),
        Produce(), Trade(food, food), Produce(),
    ];

    public static readonly OpeningTurn[] RarudaMech =
    [
        Move(CharacterTo(2, 1), WorkerOn(2, 1).To(3, 1).Loaded()).IfUndisputed((2, 1), (3, 1)),
        Produce(), Trade(metal, oil), Produce(),
    ];

    public static readonly OpeningTurn[] RarudaMilitantHard =
    [
        Produce(), Trade(metal, metal),
        Move(WorkerOn(2, 1).To(3, 1).Loaded(), WorkerOn(1, 1).To(2, 1).Loaded()).IfUndisputed((2, 1), (3, 1), (1, 1)).DeployOn(3, 1),
        Produce(), Trade(food, food),
    ];

    /// <summary>
    /// No turn here directs a deployed mech to (3, 1), so the mech step in round 5 carries IfThere.
    /// </summary>
    public static readonly OpeningTurn[] RarudaInnovative =
    [
        Move(CharacterTo(2, 1), WorkerOn(2, 1).To(3, 1).Loaded()).IfUndisputed((2, 1), (3, 1)),
        Produce(), Trade(metal, oil), Produce(), Trade(oil, oil),
        Move(
            CharacterTo(1, 2),
            WorkerOn(1, 1).To(1, 2).Loaded(),
            MechOn(3, 1).IfThere().To(2, 1).Loaded().WithWorkers()).IfUndisputed((2, 1), (3, 1), (1, 1), (1, 2)),
    ];
}
