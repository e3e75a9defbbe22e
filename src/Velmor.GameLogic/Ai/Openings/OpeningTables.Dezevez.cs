using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

/// <summary>The openings turn by turn. Cells are column and row of the board.</summary>
static partial class OpeningTables
{
    public static readonly OpeningTurn[] DezevezIndustrial =
    [
        Produce(), Trade(wood, wood),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4).Loaded()),
        Trade(metal, metal), Produce(), Trade(metal, wood), Produce(),
        Move(
            WorkerOn(1, 3).To(1, 4).Loaded(),
            MechOn(1, 4).To(Best(HexType.mountain, 2)).Loaded().WithWorkers(),
            SameUnit().IfFromTunnel().To(Best(HexType.tundra, 1)).LoadedAs(SameTarget).WithWorkersOf(SameTarget, butFirst: 3)),
    ];

    public static readonly OpeningTurn[] DezevezEngineMedium =
    [
        Produce(), Trade(wood, wood), Gain(GainType.Power), Produce(),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4)),
    ];

    public static readonly OpeningTurn[] DezevezPatriotMedium =
    [
        Trade(oil, oil),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4).Loaded()),
        Produce(), Trade(oil, oil), Produce(), Trade(wood, wood),
        Move(CharacterTo(1, 4), WorkerOn(1, 4).To(1, 3), WorkerOn(1, 4).To(1, 3)),
        Trade(oil, oil),
        Move(CharacterTo(0, 4).Loaded(), WorkerOn(1, 4).To(0, 4), WorkerOn(1, 4).To(0, 4)),
    ];

    public static readonly OpeningTurn[] DezevezMech =
    [
        Trade(oil, oil),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4)),
        Trade(oil, wood), Produce(), Trade(oil, oil), Produce(), Trade(oil, oil),
    ];

    public static readonly OpeningTurn[] DezevezAgroMedium =
    [
        Trade(oil, oil),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4)),
        Produce(), Trade(wood, wood), Produce(), Trade(oil, oil),
        Move(CharacterTo(1, 4), WorkerOn(1, 4).To(1, 3), WorkerOn(1, 4).To(1, 3)),
        Trade(oil, oil),
        Move(CharacterTo(0, 4).Loaded(), WorkerOn(1, 4).To(0, 4), WorkerOn(1, 4).To(0, 4)),
    ];

    public static readonly OpeningTurn[] DezevezEngineHard =
    [
        Produce(), Trade(wood, wood), Gain(GainType.Power), Produce(),
        Move(CharacterTo(1, 3), WorkerOn(1, 3).To(1, 4)),
        Produce(),
    ];

    public static readonly OpeningTurn[] DezevezPatriotHard =
    [
        Trade(oil, oil),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4).Loaded()),
        Produce(), Trade(oil, oil), Produce(), Trade(wood, wood),
        Move(CharacterTo(1, 4), WorkerOn(1, 4).To(1, 3), WorkerOn(1, 4).To(1, 3)),
        Produce(), Trade(oil, oil),
    ];

    public static readonly OpeningTurn[] DezevezAgroHard =
    [
        Trade(oil, oil),
        Move(CharacterTo(1, 3), WorkerOn(0, 4).To(1, 4)),
        Produce(), Trade(wood, wood), Produce(), Trade(oil, oil),
        Move(CharacterTo(1, 4), WorkerOn(1, 4).To(1, 3), WorkerOn(1, 4).To(1, 3)),
    ];
}
