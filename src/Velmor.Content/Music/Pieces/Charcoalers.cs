/*
 * Composes the calm theme and the battle piece of Vuveve from five shared sections in bars of six.
 * A Then chooses the section, and the instruments named after it play until the next Then. Both
 * pieces start with Valley, which ends on an open C7, and finish with Return, which comes to rest
 * on Fm just before End sounds the same chord. A change to a section is heard in both.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Vuveve: miners and charcoal burners of the deep valleys, proud, quiet and a little sad.</summary>
public static class Charcoalers
{
    /// <summary>
    /// Ends on e over C7, a note that pulls up to f, so something has to follow. The e is written
    /// without a flat on purpose: it is the third of C7.
    /// </summary>
    static readonly Section Valley = new(6, "Fm Db Bbm C | Fm Db Bbm C7",
        "c5:4 ab4:2 | f:4 ab:2 | bb:3 c5 db:2 | c:6 | f:3 eb c:2 | db:3 c ab4:2 | bb:2 db5:2 f:2 | e:6");
    /// <summary>
    /// The first four bars repeat Valley, chords and tune alike; only the second half turns home to
    /// f over Fm. Change the opening of one and the other no longer answers it.
    /// </summary>
    static readonly Section Return = new(6, "Fm Db Bbm C | Db Eb C Fm",
        "c5:4 ab4:2 | f:4 ab:2 | bb:3 c5 db:2 | c:6 | f:3 eb db:2 | eb:3 db bb4:2 | c5:2 bb4:2 e:2 | f:6");
    /// <summary>
    /// Starts brighter, on Ab, but finds its own way back: the last bar is f over Fm, so it can
    /// stand before any section.
    /// </summary>
    static readonly Section Embers = new(6, "Ab Eb Db C | Fm Bbm C Fm",
        "eb5:4 c:2 | bb4:4 g:2 | f:2 ab:2 db5:2 | c:4 bb4:2 | ab:4 c5:2 | db:3 c bb4:2 | c5:2 e:2 g:2 | f:6");
    /// <summary>
    /// Accidentals are written on each note. In bar 1 eb belongs to Cm, while in bars 7 and 8 the
    /// plain e belongs to C; a flat there would clash with the chord.
    /// </summary>
    static readonly Section Ridge = new(6, "Cm Fm Db Ab | Bbm Fm C C",
        "g5:4 eb:2 | f:3 g ab:2 | f:2 db:2 f:2 | eb:6 | db:2 f:2 bb:2 | ab:4 f:2 | g:2 e:2 c:2 | e:6");
    /// <summary>
    /// Has no tune, so neither Melody nor Second is used on it. Two bars of C at the end prepare
    /// the next entry, and in Battle a timpani fill marks each of these passes.
    /// </summary>
    static readonly Section Smoke = new(6, "Fm Ab Eb Db | Bbm Fm C C");

    /// <summary>
    /// Valley.Adorned() is the high point: it has the most layers and the only drum beat of the
    /// theme. After it the instruments thin out again towards the end. Patterns here have six
    /// characters, one for each unit of the bar.
    /// </summary>
    public static Piece Theme() => new Piece(0.32)
        .Then(Valley, -4).Melody(Cello, 1).Figure(Basses, "1", 0.4, -12)
        .Then(Return, -2).Melody(Cello, 1).Pad(Strings, 0.45, -12).Figure(Basses, "1", 0.5, -12)
        .Then(Embers).Melody(Strings, 1).Figure(Harp, "1.3.5.", 0.6).Figure(Basses, "1..1..", 0.5, -12)
        .Then(Ridge, -1).Melody(Cello, 1, -12).Pad(Strings, 0.4, -12).Figure(Harp, "135653", 0.5)
        .Then(Smoke, -6).Pad(Strings, 0.5, -12).Accent(Bells, 0.4)
        .Then(Valley.Up(-5), -2).Melody(Cello, 1).Figure(Harp, "1.3.5.", 0.6).Figure(Basses, "1", 0.5, -12)
        .Then(Ridge.Adorned(), 1).Melody(Strings, 1).Melody(Cello, 0.8, -12).Pad(Choir, 0.35, -12).Figure(Basses, "1", 0.6, -12)
        .Then(Valley.Adorned(), 3).Melody(Strings, 1).Melody(Cello, 0.9, -12).Pad(Choir, 0.45, -12)
            .Figure(Harp, "135653", 0.5).Figure(Basses, "1..1..", 0.6, -12).Beat(Timpani, "x.....", 0.4, -12)
        .Then(Embers.Plain(), -3).Melody(Cello, 1, -12).Pad(Strings, 0.4, -12)
        .Then(Return, -4).Melody(Cello, 1).Figure(Harp, "1.....", 0.6, -12)
        .End("Fm", -5, Strings, Cello, Basses);

    /// <summary>Deep voices, kettledrums and bells: the valley itself answers.</summary>
    public static Piece Battle() => new Piece(0.182)
        .Then(Valley, 2).Accent(Bells).Beat(Timpani, "x..o.o", 1, -12).Figure(Basses, "111111", 0.8, -12, 0.6).Melody(Horns, 1).Pad(Choir, 0.5)
        .Then(Return, 0).Beat(Timpani, "x..o.o", 1, -12).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Cello, 1).Second(Horns, 0.7, -12)
        .Then(Ridge, 1).Beat(Timpani, "x..xoo", 1, -12).Beat(BassDrum, "x.....", 1)
            .Figure(Basses, "111111", 0.8, -12, 0.6).Melody(Choir, 1).Melody(Cello, 0.9, -12)
        .Then(Smoke, -5).Beat(Timpani, "x....o", 1, -12).Pad(Choir, 0.5, -12).Accent(Bells).Fill(Timpani, "o.oxxx")
        .Then(Embers, 1).Accent(BassDrum).Beat(BassDrum, "x..x..", 1).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
            .Melody(Horns, 1).Second(Cello, 0.8).Pad(Choir, 0.4)
        .Then(Valley.Up(2), 2).Beat(BassDrum, "x..x..", 1).Beat(Timpani, "x.oxoo", 0.9, -12)
            .Figure(Basses, "111111", 0.9, -12, 0.6).Melody(Horns, 1).Melody(Choir, 0.8, 12)
        .Then(Ridge.Plain(), -3).Beat(Timpani, "x.....", 1, -12).Melody(Cello, 1, -12).Pad(Strings, 0.4).Figure(Harp, "1.3.5.", 0.6)
        .Then(Embers.Adorned(), 1).Beat(BassDrum, "x..x..", 1).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
            .Melody(Cello, 1).Melody(Horns, 0.8, -12).Pad(Choir, 0.4).Fill(Timpani, "o.oxxx")
        .Then(Ridge.Up(-2), 0).Beat(Timpani, "x.oxoo", 0.9, -12).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
            .Melody(Horns, 1, -12).Melody(Cello, 0.9, -12).Pad(Choir, 0.4)
        .Then(Smoke, -4).Beat(BassDrum, "x..x..", 1).Figure(Basses, "111111", 0.7, -12, 0.6).Pad(Choir, 0.5).Fill(Timpani, "o.oxxx")
        .Then(Valley.Adorned(), 2).Accent(BassDrum).Beat(BassDrum, "x..x..", 1).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Choir, 1, 12).Melody(Cello, 1)
        .Then(Return.Adorned(), 3).Accent(Bells).Beat(BassDrum, "x..x..", 1).Beat(Timpani, "x.oxoo", 0.9, -12)
            .Figure(Basses, "111111", 0.9, -12, 0.6).Melody(Horns, 1).Melody(Choir, 1, 12).Second(Cello, 0.8)
        .End("Fm", 1, Choir, Horns, Basses, Timpani, Bells);
}
