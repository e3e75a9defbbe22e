/*
 * Arranges a quiet theme and a battle piece in bars of ten units, drawing on three tunes and one
 * row of chords. Each method chains sections with Then, names the players of a section right after
 * it, and finishes with End on an F chord. The sections are shared, but the two pieces divide the
 * same ten units differently, so a tune must fit both the even pulse of Theme and the uneven one
 * of Battle.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dovida: dyers and lantern makers on terraces above the mist. Five beats, as their looms go.</summary>
public static class LanternMakers
{
    /// <summary>
    /// Five beats of two units each make the 10; the lengths in the tunes are even, so that notes
    /// begin on a beat. The b in bar one is a natural, 83, although the chord is F: a flat has to
    /// be written as bb and would give 82, which also clashes with the G chord of the next bar.
    /// </summary>
    static readonly Section Mist = new(10, "F G Am F | F G C F",
        "c5:2 f:2 a:2 b:2 a:2 | g:4 d:2 g:4 | e:2 a:2 c6:2 b5:4 | a:6 f:4 | c:2 f:2 a:2 c6:2 b5:2 | b:4 a:2 g:4 | e:2 g:2 c6:2 g5:4 | f:10");
    /// <summary>
    /// Bar four ends on d6, so bar five begins high with e and c at 88 and 84, and a5 returns to
    /// 81. The small m makes a chord minor: Em is 52, 55, 59, while E would have 56 in the middle.
    /// </summary>
    static readonly Section Looms = new(10, "Dm Em F G | Am Em F G",
        "d6:4 a5:2 f:4 | b:4 g:2 e:4 | a:2 b:2 c6:2 a5:4 | b:6 d6:4 | e:4 c:2 a5:4 | g:4 b:2 g:4 | a:2 g:2 f:2 a:4 | g:10");
    /// <summary>
    /// In bar one e comes after c6 and is 88; in bar two it comes after a5 and is 76. The 5 of f5
    /// in bar three is needed for the same reason, since a bare f behind c6 would jump up to 89
    /// instead of falling to 77.
    /// </summary>
    static readonly Section Terrace = new(10, "C Am F G | C Am Dm F",
        "g5:4 c6:2 e:4 | c:4 a5:2 e:4 | a:2 c6:2 f5:2 a:4 | b:6 g:4 | e6:4 d:2 c:4 | a5:4 b:2 c6:4 | a5:2 f:2 d:2 f:4 | a:10");
    /// <summary>
    /// Eight chords without a tune, used once in each piece as a lull under pads and bells. Melody
    /// and Second are left out there because no notes are written for them.
    /// </summary>
    static readonly Section Dusk = new(10, "F Em Dm C | F G Am G");

    /// <summary>
    /// The ten-character patterns mostly move in steps of two, one for each beat, as in
    /// "x.x.x.x.x.". Battle strikes units 1, 4, 7 and 9 instead, as in "1..1..1.1.", which groups
    /// the bar as 3, 3, 2 and 2. Mist opens and closes the nine sections, and its last chord is the
    /// F (53, 57, 60) that End holds.
    /// </summary>
    public static Piece Theme() => new Piece(0.225)
        .Then(Mist, -4).Melody(Dulcimer, 1).Pad(Choir, 0.3).Accent(Bells, 0.5)
        .Then(Mist.Adorned(), -1).Melody(Bamboo, 0.9).Figure(Dulcimer, "1.3.5.3.5.", 0.7, 12).Figure(PluckedBass, "1.....1...", 0.6, -12)
        .Then(Looms, 1).Melody(Dulcimer, 1).Melody(Bamboo, 0.7, -12).Figure(Dulcimer, "1...5.1...", 0.6)
            .Figure(PluckedBass, "1.....3...", 0.7, -12).Beat(Shaker, "x.x.x.x.x.").Beat(HandDrum, "x.....x.o.", 0.5)
        .Then(Terrace, -2).Melody(Bamboo, 0.9, -12).Pad(Choir, 0.35).Figure(Dulcimer, "1.....5...", 0.6, 12).Figure(PluckedBass, "1.........", 0.7, -12)
        .Then(Dusk, -6).Figure(Dulcimer, "1...3.5...", 0.7, 12).Pad(Choir, 0.3).Accent(Bells, 0.4)
        .Then(Looms.Plain(), -3).Melody(Bamboo, 0.9, -12).Figure(Dulcimer, "1.3.5.6.5.", 0.5, 24)
        .Then(Looms.Adorned(), 1).Melody(Dulcimer, 1).Second(Bamboo, 0.7).Figure(Dulcimer, "1.3.5.1.3.", 0.5)
            .Figure(PluckedBass, "1.....3...", 0.7, -12).Beat(HandDrum, "x.....x.o.", 0.5).Beat(Shaker, "x.x.x.x.x.")
        .Then(Terrace.Adorned(), 0).Melody(Bamboo, 0.9, -12).Figure(Dulcimer, "1.3.5.6.5.", 0.6, 12).Pad(Choir, 0.3).Figure(PluckedBass, "1.....1...", 0.7, -12)
        .Then(Mist, 2).Melody(Dulcimer, 1).Melody(Bamboo, 0.8).Pad(Choir, 0.45).Figure(Dulcimer, "1.3.5.6.5.", 0.5)
            .Figure(PluckedBass, "1.....3...", 0.8, -12).Beat(HandDrum, "x.....x.o.", 0.5).Accent(Bells, 0.5)
        .End("F", -4, Dulcimer, Choir, PluckedBass, Bells);

    /// <summary>Dulcimers, flutes and the drums of the looms over low strings.</summary>
    public static Piece Battle() => new Piece(0.138)
        .Then(Looms, 2).Accent(BassDrum).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(BassDrum, "x.....x...", 0.9)
            .Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Melody(Dulcimer, 1).Melody(Flute, 0.8)
        .Then(Looms.Adorned(), 1).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(Shaker, "xoxoxoxoxo", 1.2).Figure(Dulcimer, "1353135353", 0.6)
            .Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Melody(Flute, 1).Second(Clarinet, 0.7)
        .Then(Terrace, -2).Beat(HandDrum, "x.....x.o.", 1).Figure(Basses, "1.....1...", 0.8, -12, 0.8)
            .Melody(Cello, 1, -12).Figure(Dulcimer, "1.3.5.3.5.", 0.6, 12)
        .Then(Mist, 1).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(Tambourine, "...x....x.", 1)
            .Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Melody(Dulcimer, 1, 12).Melody(Flute, 0.9)
        .Then(Dusk, -5).Beat(HandDrum, "x..x..x.o.", 1).Beat(HandDrumRim, ".o..o..o.x", 1).Pad(Strings, 0.4).Accent(Bells).Fill(HandDrum, "x.x.xoxxxx", 1)
        .Then(Terrace.Up(2), 2).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(BassDrum, "x.....x...", 1).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7)
            .Figure(Dulcimer, "1353135353", 0.7, 12).Melody(Flute, 1).Melody(Cello, 0.9, -12)
        .Then(Looms.Plain(), -1).Beat(BassDrum, "x.....x...", 1).Figure(Pizzicato, "1..3..5.3.", 0.8)
            .Melody(Clarinet, 1).Figure(PluckedBass, "1.....1...", 0.9, -12)
        .Then(Mist.Adorned(), 1).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(Shaker, "xoxoxoxoxo", 1.2)
            .Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Melody(Flute, 1).Second(Dulcimer, 0.8)
        .Then(Looms, 3).Accent(Cymbal).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(BassDrum, "x..x..x.x.", 1).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7)
            .Figure(Dulcimer, "1353135353", 0.6).Melody(Flute, 1).Melody(Dulcimer, 1, 12).Melody(Cello, 0.8, -12)
        .End("F", 0, Dulcimer, Strings, Basses, BassDrum, Bells);
}
