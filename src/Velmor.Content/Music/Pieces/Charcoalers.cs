using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Vuveve: miners and charcoal burners of the deep valleys, proud, quiet and a little sad.</summary>
public static class Charcoalers
{
    static readonly Section Valley = new(6, "Fm Db Bbm C | Fm Db Bbm C7",
        "c5:4 ab4:2 | f:4 ab:2 | bb:3 c5 db:2 | c:6 | f:3 eb c:2 | db:3 c ab4:2 | bb:2 db5:2 f:2 | e:6");
    static readonly Section Return = new(6, "Fm Db Bbm C | Db Eb C Fm",
        "c5:4 ab4:2 | f:4 ab:2 | bb:3 c5 db:2 | c:6 | f:3 eb db:2 | eb:3 db bb4:2 | c5:2 bb4:2 e:2 | f:6");
    static readonly Section Embers = new(6, "Ab Eb Db C | Fm Bbm C Fm",
        "eb5:4 c:2 | bb4:4 g:2 | f:2 ab:2 db5:2 | c:4 bb4:2 | ab:4 c5:2 | db:3 c bb4:2 | c5:2 e:2 g:2 | f:6");

    public static Piece Theme() => new Piece(0.25)
        .Then(Valley).Melody(Cello, 1).Figure(Harp, "1.3.5.", 0.5)
        .Then(Return).Melody(Cello, 1).Figure(Harp, "1.3.5.", 0.5).Pad(Strings, 0.4).Figure(PluckedBass, "1.....", 0.8, -12)
        .Then(Embers).Melody(Clarinet, 0.9).Figure(Pizzicato, "1.3.3.", 0.6).Pad(Strings, 0.4).Figure(PluckedBass, "1.....", 0.8, -12)
        .Then(Valley).Melody(Violin, 0.9).Second(Cello, 0.6).Pad(Choir, 0.45).Figure(Harp, "135653", 0.5).Figure(Basses, "1", 0.5, -12)
        .Then(Return).Melody(MusicBox, 0.9, 12).Pad(Strings, 0.35).Figure(Cello, "1", 0.4, -12).Accent(Bells, 0.6)
        .Then(Embers).Melody(Horns, 0.8).Pad(Strings, 0.5).Figure(Harp, "1.3.5.", 0.6).Figure(PluckedBass, "1...3.", 0.8, -12);

    public static Piece Battle() => new Piece(0.182)
        .Then(Valley).Beat(Timpani, "x..o.o", 1, -12).Figure(Basses, "111111", 0.8, -12, 0.6).Melody(Cello, 1, -12)
        .Then(Return).Beat(Timpani, "x..o.o", 1, -12).Beat(Snare, "x.ox.o", 0.6).Figure(Bows, "113113", 0.6, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Horns, 1).Accent(Cymbal)
        .Then(Embers).Beat(BassDrum, "x..x..", 1).Beat(Snare, "..x..x", 0.7).Figure(Bows, "135135", 0.6, 0, 0.7).Melody(Trumpet, 0.9).Second(Horns, 0.8).Figure(Tuba, "1..1..", 0.9, -12, 0.7)
        .Then(Embers).Pad(Choir, 0.7).Beat(BassDrum, "x.....", 1).Melody(Violin, 1).Figure(Pizzicato, "1.3.5.", 0.8)
        .Then(Valley).Beat(BassDrum, "x..x..", 1).Beat(Snare, "xoxxox", 0.7).Figure(Bows, "111333", 0.7, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Trumpet, 1).Melody(Horns, 0.9, -12).Accent(Cymbal)
        .Then(Return).Beat(BassDrum, "x..x..", 1).Beat(Snare, "xoxxox", 0.7).Figure(Bows, "111333", 0.7, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Violin, 1, 12).Melody(Horns, 1).Pad(Choir, 0.5)
        .Then(Embers).Beat(Timpani, "x..o.o", 1, -12).Figure(Basses, "111111", 0.8, -12, 0.6).Melody(Clarinet, 1).Pad(Strings, 0.4);
}
