/*
 * Composes the calm theme and the battle piece of Dezevez from three tunes and one row of chords,
 * all in bars of six. Each Then picks a section, often varied by Up, Adorned or Plain, and the
 * calls behind it say who plays in that pass. The sections are shared, so an edit to one changes
 * each pass that uses it in both pieces. Dance carries the most passes and comes last in Theme and
 * in Battle, ending on Dm, the chord that End repeats.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dezevez: a white town on the salt lakes where every window has a clock.</summary>
public static class Clockmakers
{
    /// <summary>
    /// Long and short notes by turns make the dance step: "d5:2 f a:2 g" is 2 + 1 + 2 + 1 = 6.
    /// Lengths may be left out when they are 1, but each bar must still add up to six, as in bar 7:
    /// 1 + 1 + 1 + 2 + 1.
    /// </summary>
    static readonly Section Dance = new(6, "Dm C Dm G | Dm G Am Dm",
        "d5:2 f a:2 g | e:2 g e:3 | f:2 e d:2 a4 | b:3 d5:3 | d:2 f a:2 c6 | b5:2 a g:3 | c6 b5 a:1 a:2 e | d:6");
    /// <summary>
    /// Moves from F to a long a over Am, so it rests away from the home chord Dm and leaves the
    /// return to a later section. The b in bars 5 and 7 is natural, as G and Em ask.
    /// </summary>
    static readonly Section Tower = new(6, "F C Dm Am | G Am Em Am",
        "a5:3 c6:3 | g5:3 e:3 | f:2 g a:3 | e:6 | b:3 a:2 g | a:2 e c:3 | g:2 e b4:3 | a5:6");
    /// <summary>
    /// Writes bb where Dance and Tower have b, because its chords are Bb and Gm; no key is set that
    /// would do it for you. An octave holds across bar lines: the c in bar 7 is c6, since d6 came
    /// before it, and g needs its own 5 to come down again.
    /// </summary>
    static readonly Section Salt = new(6, "F Am Bb F | Gm Dm C C",
        "c6:4 a5:2 | e:3 a:3 | d6:3 c bb5:2 | a:6 | bb:2 a:2 g:2 | f:2 a:2 d6:2 | c:4 g5:2 | e:6");
    /// <summary>
    /// Only chords, eight of them for eight bars, as long as the tunes. Passes over it are left to
    /// the clock and plucked figures. The closing A leads back to Dm, which is how the first pass
    /// of Theme runs into Dance.
    /// </summary>
    static readonly Section Night = new(6, "Dm Am G Dm | Bb F Gm A");

    /// <summary>
    /// Where Tick and Tock play together here, their strokes fall on different steps: "x..x.."
    /// strikes on 1 and 4, "..o..o" on 3 and 6. Keep them apart when you edit a pattern, or the two
    /// sounds run into one. The piece starts with little more than the clock and falls back to Tick
    /// and the music box in its last pass.
    /// </summary>
    public static Piece Theme() => new Piece(0.228)
        .Then(Night, -6).Beat(Tick, "x.....", 0.9).Beat(Tock, "...o..", 0.9).Figure(MusicBox, "1.3.5.", 0.6, 12)
        .Then(Dance, -3).Beat(Tick, "x..x..", 0.7).Melody(MusicBox, 1, 12).Figure(Pizzicato, "1..3..", 0.6)
        .Then(Dance.Adorned(), -1).Beat(Tick, "x..x..", 0.7).Beat(Tock, "..o..o", 0.7).Melody(Pizzicato, 1)
            .Second(MusicBox, 0.6, 12).Figure(PluckedBass, "1..3..", 0.6, -12)
        .Then(Tower).Melody(Violin, 0.8).Figure(MusicBox, "1.3.5.", 0.5, 24).Figure(Pizzicato, "1..3..", 0.6).Figure(PluckedBass, "1.....", 0.6, -12)
        .Then(Salt, -2).Melody(MusicBox, 1, 12).Figure(Pizzicato, "135353", 0.6)
        .Then(Dance.Up(5), 1).Beat(Tick, "x..x..", 0.7).Beat(Tock, "..o..o", 0.7).Melody(Violin, 0.8)
            .Figure(Pizzicato, "1.35.3", 0.7).Figure(PluckedBass, "1..1..", 0.7, -12)
        .Then(Tower.Up(5), 2).Melody(Violin, 0.9).Second(Violin, 0.6).Figure(MusicBox, "135653", 0.4, 12).Figure(PluckedBass, "1..3..", 0.7, -12)
        .Then(Night, -6).Beat(Tick, "x.....", 0.9).Beat(Tock, "...o..", 0.9).Figure(MusicBox, "1...3.", 0.5, 24).Figure(Pizzicato, "1.....", 0.6)
        .Then(Salt.Adorned(), 0).Melody(Violin, 0.9).Figure(Pizzicato, "1.3.3.", 0.6)
            .Figure(MusicBox, "..5..6", 0.4, 12).Figure(PluckedBass, "1.....", 0.6, -12)
        .Then(Tower.Adorned(), -1).Melody(Pizzicato, 1).Figure(MusicBox, "1..5..", 0.5, 12).Beat(Tick, "x..x..", 0.6).Beat(Tock, ".o..o.", 0.6)
        .Then(Salt.Up(-5), 1).Melody(Violin, 0.9).Second(MusicBox, 0.5, 12).Figure(Pizzicato, "135353", 0.6).Figure(PluckedBass, "1..1..", 0.7, -12)
        .Then(Tower.Plain(), -3).Melody(MusicBox, 1, 12).Figure(Pizzicato, "1..3..", 0.6).Accent(Bells)
        .Then(Dance, 2).Beat(Tick, "x..x..", 0.7).Beat(Tock, "..o..o", 0.7).Melody(Violin, 0.9).Melody(MusicBox, 0.8, 12)
            .Figure(Pizzicato, "135313", 0.7).Figure(PluckedBass, "1..1..", 0.7, -12)
        .Then(Dance.Plain(), -4).Beat(Tick, "x.....", 0.7).Melody(MusicBox, 1, 12)
        .End("Dm", -5, MusicBox, Pizzicato);

    /// <summary>Clockwork and bows, no brass: the springs are wound until they let go.</summary>
    public static Piece Battle() => new Piece(0.158)
        .Then(Dance, 1).Accent(Timpani).Beat(Tick, "xxxxxx", 0.9).Figure(Bows, "113113", 0.6, 0, 0.6)
            .Figure(Basses, "1..1..", 0.9, -12, 0.6).Beat(Timpani, "x..x.o", 0.8, -12).Melody(Violin, 1)
        .Then(Dance.Adorned(), 1).Beat(Tock, "xoxxox", 0.9).Figure(Bows, "131313", 0.6, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
            .Beat(Timpani, "x..x.o", 0.8, -12).Melody(Violin, 1).Second(Bows, 0.8)
        .Then(Tower, -3).Beat(Tick, "x.x.x.", 0.9).Figure(Pizzicato, "135313", 0.8).Melody(Cello, 1, -12).Figure(PluckedBass, "1..1..", 0.9, -12)
        .Then(Salt, 0).Beat(Tick, "xxxxxx", 0.7).Figure(Bows, "111333", 0.6, 0, 0.6).Melody(Cello, 1, -12)
            .Melody(Violin, 0.8).Figure(Basses, "1..1..", 0.9, -12, 0.7).Fill(Timpani, "o.oxxx")
        .Then(Dance.Up(2), 2).Accent(Cymbal).Beat(Anvil, "x..o..", 0.8).Figure(Bows, "135135", 0.6, 0, 0.6)
            .Figure(Basses, "1.11.1", 0.9, -12, 0.6).Beat(Timpani, "x..xoo", 0.9, -12).Melody(Violin, 1, 12).Melody(Violin, 0.8)
        .Then(Night, -6).Beat(Tick, "x..o..", 1).Beat(Tock, ".x..o.", 1).Figure(MusicBox, "1.5.3.", 0.7, 24).Figure(Pizzicato, "1....1", 0.7)
        .Then(Tower.Adorned(), -1).Beat(Tick, "xxxxxx", 0.9).Figure(Bows, "111111", 0.5, 0, 0.6)
            .Melody(MusicBox, 1, 12).Melody(Violin, 0.7).Beat(Timpani, "x....o", 0.7, -12)
        .Then(Salt.Up(2), 1).Figure(Bows, "131313", 0.6, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Violin, 1)
            .Second(Cello, 0.8).Beat(Timpani, "x..x..", 0.9, -12).Beat(Tock, "..x..x", 0.8)
        .Then(Salt.Adorned(), 0).Beat(Tock, "xoxxox", 0.9).Figure(Pizzicato, "135313", 0.8, 12).Melody(Violin, 1).Figure(Basses, "1..1..", 0.9, -12, 0.7)
        .Then(Dance.Plain(), -3).Beat(Tick, "x..x..", 1).Melody(Cello, 1, -12).Figure(Bows, "1.1.1.", 0.4, 0, 0.6).Figure(Basses, "1", 0.6, -12)
        .Then(Tower.Up(5), 1).Beat(Tick, "xxxxxx", 0.8).Figure(Bows, "131313", 0.6, 0, 0.6).Melody(Violin, 1)
            .Melody(Cello, 0.9, -12).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Beat(Timpani, "x..x.o", 0.8, -12)
        .Then(Tower, 1).Beat(Anvil, "x.....", 0.8).Figure(Bows, "135313", 0.7, 0, 0.6).Melody(Violin, 1).Second(Cello, 0.8, -12)
            .Figure(Basses, "1..1..", 0.9, -12, 0.8).Beat(Timpani, "x..x..", 0.8, -12).Fill(Timpani, "o.oxxx")
        .Then(Dance, 3).Accent(Cymbal).Beat(Tick, "xxxxxx", 0.8).Beat(Anvil, "x..o..", 0.8).Figure(Bows, "111333", 0.7, 0, 0.6)
            .Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Violin, 1, 12).Melody(Cello, 1).Beat(Timpani, "x..xoo", 0.9, -12)
        .End("Dm", 1, Bows, Strings, Basses, Timpani, Bells);
}
