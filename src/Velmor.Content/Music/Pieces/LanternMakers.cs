using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dovida: dyers and lantern makers on terraces above the mist. Five beats, as their looms go.</summary>
public static class LanternMakers
{
    static readonly Section Mist = new(10, "F G Am F | F G C F",
        "c5:2 f:2 a:2 b:2 a:2 | g:4 d:2 g:4 | e:2 a:2 c6:2 b5:4 | a:6 f:4 | c:2 f:2 a:2 c6:2 b5:2 | b:4 a:2 g:4 | e:2 g:2 c6:2 g5:4 | f:10");
    static readonly Section Looms = new(10, "Dm Em F G | Am Em F G",
        "d6:4 a5:2 f:4 | b:4 g:2 e:4 | a:2 b:2 c6:2 a5:4 | b:6 d6:4 | e:4 c:2 a5:4 | g:4 b:2 g:4 | a:2 g:2 f:2 a:4 | g:10");

    public static Piece Theme() => new Piece(0.2)
        .Then(Mist).Melody(Dulcimer, 1).Figure(Harp, "1.3.5.6.5.", 0.5).Accent(Bells)
        .Then(Mist).Melody(Flute, 0.8).Figure(Dulcimer, "1.3.5.3.5.", 0.7, 12).Pad(Strings, 0.35).Figure(PluckedBass, "1.....3...", 0.8, -12)
        .Then(Looms).Melody(Violin, 0.8).Pad(Strings, 0.45).Figure(Pizzicato, "1.3.5.1.3.", 0.7).Beat(HandDrum, "x.....x.o.", 0.7).Beat(Shaker, "x.x.x.x.x.").Figure(PluckedBass, "1.....1...", 0.8, -12)
        .Then(Mist).Melody(Dulcimer, 1, 12).Second(Clarinet, 0.5).Pad(Choir, 0.45).Figure(Harp, "1.3.5.6.5.", 0.5).Beat(HandDrum, "x.....x.o.", 0.7).Figure(PluckedBass, "1.....3...", 0.8, -12);

    public static Piece Battle() => new Piece(0.138)
        .Then(Looms).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(BassDrum, "x.....x...", 0.9).Figure(Bows, "1111113333", 0.6, 0, 0.6).Melody(Dulcimer, 1)
        .Then(Looms).Beat(HandDrum, "x.ox.ox.x.", 1.1).Beat(BassDrum, "x.....x...", 0.9).Figure(Bows, "1111113333", 0.6, 0, 0.6).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Melody(Violin, 1).Second(Horns, 0.8, -12).Accent(Cymbal)
        .Then(Mist).Beat(Snare, "x.ox.ox.x.", 0.7).Beat(BassDrum, "x.....x...", 0.9).Figure(Dulcimer, "1353135353", 0.7, 12).Melody(Horns, 1).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7)
        .Then(Mist).Pad(Choir, 0.7).Beat(Timpani, "x.....o...", 0.9, -12).Melody(Flute, 1).Figure(Harp, "1.3.5.6.5.", 0.6)
        .Then(Looms).Beat(Snare, "xoxxoxx.x.", 0.7).Beat(BassDrum, "x.....x...", 1).Figure(Bows, "1313131313", 0.7, 0, 0.6).Melody(Trumpet, 0.9).Second(Horns, 0.8).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7).Accent(Cymbal)
        .Then(Mist).Beat(HandDrum, "x.ox.ox.x.", 1.1).Figure(Bows, "1111113333", 0.6, 0, 0.6).Melody(Dulcimer, 1, 12).Melody(Cello, 0.9, -12).Figure(Basses, "1..1..1.1.", 0.9, -12, 0.7);
}
