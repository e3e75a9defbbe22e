/*
 * Turns a table of named pieces into content jobs; each job, when run, composes its piece, records
 * it, packs it as a wave file and writes it into the folder it is handed.
 */
using Velmor.Content.Music.Pieces;
using Velmor.Content.Music.Playing;
using Velmor.Content.Packing;

namespace Velmor.Content.Music;

/// <summary>The game's music: one calm and one battle theme for each faction, and the pieces that belong to no one.</summary>
public static class MusicSet
{
    /// <summary>
    /// Holds the methods, not finished pieces, so listing the jobs composes nothing. Names become
    /// file names and must differ.
    /// </summary>
    static readonly (string Name, Func<Piece> Write)[] Pieces =
    [
        ("Menu", CommonPieces.Menu), ("Factory", CommonPieces.Factory), ("Winner", CommonPieces.Winner),
        ("Dezevez", Clockmakers.Theme), ("DezevezBattle", Clockmakers.Battle),
        ("Raruda", HedgeFolk.Theme), ("RarudaBattle", HedgeFolk.Battle),
        ("Rovuzu", Bargemen.Theme), ("RovuzuBattle", Bargemen.Battle),
        ("Dudaror", Founders.Theme), ("DudarorBattle", Founders.Battle),
        ("Dovida", LanternMakers.Theme), ("DovidaBattle", LanternMakers.Battle),
        ("Varuza", KiteRiders.Theme), ("VaruzaBattle", KiteRiders.Battle),
        ("Vuveve", Charcoalers.Theme), ("VuveveBattle", Charcoalers.Battle),
    ];

    /// <summary>
    /// Recorder and writer share one BlockLength. Each read of Jobs gives a new lazy query.
    /// </summary>
    public static IEnumerable<ContentJob> Jobs => Pieces.Select(piece =>
        new ContentJob("Music", piece.Name, ["Music", "Sounds/Synthesis"], folder =>
            folder.Write($"Music/{piece.Name}.wav", PackedWaveFile.Write(piece.Write().Record(PackedWaveFile.BlockLength)))));
}
