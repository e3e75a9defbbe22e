using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Raruda: orchards, high hedges and a dance after every harvest.</summary>
public static class HedgeFolk
{
    static readonly Section Jig = new(6, "G F G C | G F C G",
        "g5 b d6 b5 a g | a c6 a5 f:2 g | b d6 e d b5 g | e:2 g c6:2 b5 | d6 b5 g b a g | f a c6 a5:3 | g e c e g a | b:2 a g:3");
    static readonly Section Reel = new(6, "Em D C G | Em D C D",
        "e6:2 b5 g:2 b | a:2 f# d:3 | e g c6 b5:2 a | b:3 d6:3 | e:2 d b5:2 g | a b a f#:3 | g:2 e c:2 e | f#:3 a:3");

    public static Piece Theme() => new Piece(0.176)
        .Then(Jig).Melody(Flute, 0.9).Figure(Lute, "1.35.3", 0.6)
        .Then(Jig).Melody(Flute, 0.9).Figure(Lute, "1.35.3", 0.6).Beat(HandDrum, "x.ox.o").Beat(HandDrumRim, "..x..x", 0.8).Figure(PluckedBass, "1..3..", 0.8, -12)
        .Then(Reel).Melody(Violin, 0.9).Pad(Accordion, 0.5).Beat(HandDrum, "x.ox.o").Figure(PluckedBass, "1..1..", 0.8, -12)
        .Then(Jig).Melody(Violin, 0.9).Second(Flute, 0.6).Figure(Lute, "135353", 0.6).Beat(HandDrum, "x.ox.o").Beat(Tambourine, "..x..x").Figure(PluckedBass, "1..3..", 0.8, -12)
        .Then(Reel).Melody(Clarinet, 0.8, -12).Figure(Harp, "135653", 0.6).Figure(PluckedBass, "1.....", 0.8, -12)
        .Then(Reel).Melody(Violin, 0.9).Second(Clarinet, 0.5).Pad(Accordion, 0.4).Beat(HandDrum, "x.ox.o").Beat(Shaker, "xoxoxo").Figure(PluckedBass, "1..1..", 0.8, -12)
        .Then(Jig).Melody(Flute, 0.9, 12).Melody(Violin, 0.6).Pad(Accordion, 0.4).Figure(Lute, "135353", 0.6).Beat(HandDrum, "x.oxxo").Beat(Tambourine, "..x..x").Figure(PluckedBass, "1..3..", 0.8, -12)
        .Then(Jig).Melody(Lute, 1).Figure(Harp, "1..3..", 0.5);

    public static Piece Battle() => new Piece(0.145)
        .Then(Reel).Beat(HandDrum, "x.xx.x", 1.1).Beat(BassDrum, "x..x..", 0.9).Figure(Basses, "1.11.1", 0.8, -12, 0.6).Melody(Violin, 1, -12)
        .Then(Reel).Beat(HandDrum, "x.xx.x", 1.1).Beat(BassDrum, "x..x..", 0.9).Figure(Basses, "1.11.1", 0.8, -12, 0.6).Melody(Violin, 1).Second(Horns, 0.8, -12).Accent(Cymbal)
        .Then(Jig).Beat(Snare, "x.ox.o", 0.8).Beat(BassDrum, "x..x..", 0.9).Figure(Accordion, "1.31.3", 0.8, 12, 0.5).Melody(Horns, 1, -12).Figure(Basses, "1..1..", 0.9, -12, 0.7)
        .Then(Jig).Beat(Snare, "xoxxox", 0.8).Beat(BassDrum, "x..x..", 0.9).Figure(Bows, "131313", 0.6, 0, 0.6).Melody(Trumpet, 0.9).Melody(Flute, 0.6, 12).Figure(Basses, "1..1..", 0.9, -12, 0.7).Accent(Cymbal)
        .Then(Reel).Beat(HandDrum, "x..x..", 1).Pad(Choir, 0.6).Melody(Cello, 1, -12).Figure(Harp, "135653", 0.6)
        .Then(Reel).Beat(HandDrum, "x.xx.x", 1.1).Beat(Snare, "..x..x", 0.7).Pad(Choir, 0.5).Melody(Horns, 1, -12).Melody(Violin, 0.8).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
        .Then(Jig).Beat(Snare, "xoxxox", 0.8).Beat(BassDrum, "x..x..", 0.9).Figure(Bows, "131313", 0.7, 0, 0.6).Melody(Trumpet, 0.9).Second(Horns, 0.7).Figure(Tuba, "1..1..", 0.8, -12, 0.7).Accent(Cymbal)
        .Then(Reel).Beat(HandDrum, "x.xx.x", 1.1).Figure(Accordion, "1.31.3", 0.7, 12, 0.5).Melody(Flute, 1).Figure(Basses, "1..1..", 0.8, -12, 0.7)
        .Then(Jig).Beat(Snare, "x.ox.o", 0.8).Beat(BassDrum, "x..x..", 0.9).Melody(Violin, 1, 12).Melody(Horns, 1, -12).Figure(Bows, "111111", 0.6, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6);
}
