/*
 * Scripts a bot's first turns as arrays that ScriptedOpenings.KickStart indexes with the round
 * number. An entry's position is therefore its round, and an entry added in the middle delays all
 * behind it. After the last entry KickStart adds nothing and the bot chooses for itself.
 */
using static Velmor.GameLogic.OpeningNotation;
using static Velmor.GameLogic.ResourceType;

namespace Velmor.GameLogic;

static partial class OpeningTables
{
    public static readonly OpeningTurn[] DovidaMilitantMedium =
    [
        Produce(), Trade(oil, oil), Gain(GainType.Power), Trade(metal, metal),
        Move(CharacterTo(6, 7), WorkerOn(6, 7).To(5, 7).Loaded(), WorkerOn(6, 6).To(6, 7).Loaded()),
    ];

    public static readonly OpeningTurn[] DovidaIndustrial =
    [
        Trade(oil, oil), Produce(), Gain(GainType.Power),
        Move(WorkerOn(6, 6).To(5, 6).Loaded(), WorkerOn(6, 7).To(5, 7).Loaded(), CharacterTo(6, 7)),
    ];

    /// <summary>
    /// Three entries cover rounds 0 to 2; from round 3 on nothing is prescribed.
    /// </summary>
    public static readonly OpeningTurn[] DovidaEngineering =
    [
        Trade(oil, oil), Produce(), Trade(food, food),
    ];

    public static readonly OpeningTurn[] DovidaMech =
    [
        Produce(), Trade(oil, oil),
        Move(CharacterTo(6, 7), WorkerOn(6, 7).To(5, 7).Loaded(), WorkerOn(6, 6).To(5, 6).Loaded()),
    ];

    public static readonly OpeningTurn[] DovidaAgro =
    [
        Trade(oil, food), Produce(),
        Move(CharacterTo(6, 7), WorkerOn(6, 7).To(5, 7).Loaded()),
        Produce(),
    ];

    public static readonly OpeningTurn[] DovidaMilitantHard =
    [
        Move(CharacterTo(6, 6), WorkerOn(6, 6).To(5, 6).Loaded()),
        Produce(), Trade(metal, metal),
    ];

    /// <summary>
    /// The move in round 3 brings one worker to (5, 7), but round 7 sends two away from there, so
    /// another must have appeared on that cell by then.
    /// </summary>
    public static readonly OpeningTurn[] DovidaInnovative =
    [
        Produce(), Trade(oil, oil), Produce(),
        Move(CharacterTo(6, 7), WorkerOn(6, 7).To(5, 7).Loaded()),
        Produce(), Trade(oil, food), Produce(),
        Move(CharacterTo(5, 6), WorkerOn(5, 7).To(5, 6).Loaded(), WorkerOn(5, 7).To(5, 6).Loaded()),
    ];
}
