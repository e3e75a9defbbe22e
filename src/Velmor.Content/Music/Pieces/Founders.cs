/*
 * Builds a theme and a battle piece out of four written sections of eight bars. Both methods are
 * one long chain: a Piece is made, Then brings in a section or a variant of it, the calls up to
 * the next Then say who plays in it, and End closes on a chord. The order of the Then calls is
 * therefore the order of the music. The sections are shared, so a changed note or chord is heard
 * in both pieces.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dudaror: brick towns under red skies; the foundry band marches home after the shift.</summary>
public static class Founders
{
    /// <summary>
    /// The lengths in a bar must add up to the 8 given first, as 2+1+1+2+2 does in bar one;
    /// Notation.Melody throws on any other sum. An octave digit holds until the next one, even
    /// across a bar line: bar five ends on c6, so the c that opens bar six is 84 too, and bb5 is
    /// needed to come back down to 82.
    /// </summary>
    static readonly Section March = new(8, "Cm Ab Bb G | Cm Fm G Cm",
        "c5:2 c d eb:2 g:2 | ab:3 g eb:4 | f:2 f g ab:2 f:2 | g:4 d:4 | c:2 eb:2 g:2 c6:2 | c:3 bb5 ab:4 | g:2 ab g f:2 d:2 | c:8");
    /// <summary>
    /// The notation knows no key signature, so each flat is written out: eb is 75, a bare e would
    /// be 76. The closing G chord holds a b natural (55, 59, 62) and so leads back to the C minor
    /// of March, which follows Trio.Adorned in Theme.
    /// </summary>
    static readonly Section Trio = new(8, "Eb Bb Fm Cm | Ab Eb Fm G",
        "g5:3 ab bb:4 | f:3 g f:4 | ab:3 bb c6:4 | g5:6 eb:2 | eb:2 ab:2 c6:4 | bb5:3 ab g:4 | ab:2 g:2 f:2 ab:2 | g:8");
    /// <summary>
    /// Chords go one to a bar, so the C that lasts through bars seven and eight is written twice.
    /// The e in bar seven carries no flat because it is the third of that C major chord (48, 52,
    /// 55); an eb would rub against it.
    /// </summary>
    static readonly Section Shift = new(8, "Fm Db Ab Eb | Fm Bbm C C",
        "c5:2 f:2 ab:4 | f:3 eb db:4 | c:2 eb:2 ab:4 | g:6 eb:2 | f:2 ab:2 c6:4 | bb5:3 ab f:4 | e:2 g:2 c6:2 bb5:2 | g:8");
    /// <summary>
    /// Chords without a tune. Both pieces give this section only pads, figures and drums, since a
    /// Melody or Second here would have no written notes to play.
    /// </summary>
    static readonly Section Embers = new(8, "Ab Eb Fm Cm | Ab Bb Cm G");

    /// <summary>
    /// Patterns hold one character for each unit of the bar, so they are 8 long, like "1.3.1.3.";
    /// the lone "1" under Embers is the exception. Eleven sections of eight bars make 88 bars
    /// before End.
    /// </summary>
    public static Piece Theme() => new Piece(0.236)
        .Then(March, -4).Melody(Clarinet, 0.9).Figure(Tuba, "1.3.1.3.", 0.7, -12, 0.5).Beat(Snare, "x...x.oo", 0.35)
        .Then(March.Adorned(), 0).Melody(Trumpet, 0.8).Second(Horns, 0.6).Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5)
            .Figure(Horns, ".3.3.3.3", 0.35, 12, 0.5).Beat(Snare, "x.oxx.oo", 0.45).Beat(BassDrum, "x...x...", 0.7)
        .Then(Trio, -1).Melody(Clarinet, 0.9).Second(Clarinet, 0.6).Figure(Horns, "..3...3.", 0.35, 12, 0.6).Figure(Tuba, "1...3...", 0.8, -12, 0.5)
        .Then(Shift, -3).Melody(Horns, 1).Figure(Tuba, "1...1...", 0.7, -12, 0.6).Beat(Anvil, "....x...", 0.5)
        .Then(Shift.Adorned(), 0).Melody(Trumpet, 0.7).Second(Clarinet, 0.6).Figure(Horns, ".3.3.3.3", 0.35, 12, 0.5)
            .Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5).Beat(Snare, "x.ooxoxo", 0.3)
        .Then(Embers, -6).Pad(Horns, 0.4).Figure(Tuba, "1", 0.6, -12).Beat(Snare, "x.....oo", 0.25)
        .Then(Trio.Up(5), 0).Melody(Clarinet, 0.9).Second(Horns, 0.5).Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5).Beat(Snare, "x.ooxoxo", 0.3)
        .Then(Trio.Adorned(), 1).Melody(Trumpet, 0.8).Second(Clarinet, 0.6).Figure(Horns, ".3.3.3.3", 0.35, 12, 0.5)
            .Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5).Beat(BassDrum, "x...x...", 0.6).Fill(Snare, "o.o.oxxx", 0.6)
        .Then(March, 3).Melody(Trumpet, 0.9).Melody(Flute, 0.6, 12).Second(Horns, 0.7).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5)
            .Beat(Snare, "x.oxx.oo", 0.5).Beat(BassDrum, "x...x...", 0.8).Beat(Anvil, "..x...x.", 0.5).Accent(Cymbal)
        .Then(Shift, 1).Melody(Horns, 1).Second(Clarinet, 0.5).Figure(Tuba, "1...3...", 0.8, -12, 0.5).Beat(Anvil, "....x...", 0.5)
        .Then(March.Plain(), -4).Melody(Clarinet, 0.9).Figure(Tuba, "1...3...", 0.7, -12, 0.5).Beat(Snare, "x...x...", 0.25)
        .End("Cm", -4, Horns, Clarinet, Tuba);

    /// <summary>The foundry band alone: brass, anvils and drums.</summary>
    public static Piece Battle() => new Piece(0.164)
        .Then(March, 2).Accent(Cymbal).Beat(Anvil, "x..x..x.", 1).Beat(BassDrum, "x..x..x.", 1)
            .Figure(Tuba, "1.11.11.", 0.9, -12, 0.6).Melody(Trumpet, 1).Second(Horns, 0.8)
        .Then(March.Adorned(), 1).Beat(Snare, "xoxxoxxo", 0.6).Beat(BassDrum, "x..x..x.", 1)
            .Figure(Horns, ".3.3.3.3", 0.5, 12, 0.5).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5).Melody(Trumpet, 1)
        .Then(Trio, -1).Beat(Timpani, "x...x.oo", 0.9, -12).Melody(Horns, 1, -12).Second(Tuba, 0.6, -12)
            .Beat(Anvil, "....x...", 0.9).Figure(Tuba, "1...1...", 0.9, -12, 0.7)
        .Then(Shift, 0).Beat(Snare, "x.oxx.oo", 0.6).Beat(BassDrum, "x...x...", 1).Melody(Horns, 1).Second(Horns, 0.7).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5)
        .Then(Embers, -5).Beat(Anvil, "x..x..x.", 1).Beat(Snare, "o.o.o.oo", 0.5).Beat(BassDrum, "x.......", 1).Fill(Snare, "ooooxxxx", 0.8)
        .Then(Shift.Up(2), 2).Accent(Cymbal).Beat(Snare, "xoxxoxxo", 0.6).Beat(BassDrum, "x..x..x.", 1)
            .Melody(Trumpet, 1).Melody(Horns, 0.9, -12).Figure(Tuba, "1.11.11.", 0.9, -12, 0.6)
        .Then(Trio.Adorned(), 0).Beat(Snare, "x.oxx.oo", 0.6).Melody(Trumpet, 1).Second(Horns, 0.8)
            .Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5).Beat(Timpani, "x...x...", 0.9, -12)
        .Then(Shift.Adorned(), 1).Beat(Anvil, "x..x..x.", 0.8).Beat(BassDrum, "x...x...", 1)
            .Melody(Horns, 1).Second(Trumpet, 0.7).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5)
        .Then(March.Plain(), -3).Beat(BassDrum, "x.......", 1).Beat(Snare, "x.......", 0.6).Melody(Horns, 1, -12)
            .Figure(Tuba, "1...1...", 0.9, -12, 0.7).Fill(Timpani, "o.o.xxxx")
        .Then(March, 3).Accent(Cymbal).Beat(Anvil, "x..x..x.", 1).Beat(Snare, "xoxxoxxo", 0.6).Beat(BassDrum, "x..x..x.", 1)
            .Melody(Trumpet, 1).Melody(Horns, 1, -12).Second(Trumpet, 0.7).Figure(Tuba, "1.11.11.", 0.9, -12, 0.6)
        .End("Cm", 2, Trumpet, Horns, Tuba, BassDrum, Anvil);
}
