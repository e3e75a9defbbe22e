using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dezevez: a white town on the salt lakes where every window has a clock.</summary>
public static class Clockmakers
{
    static readonly Section Dance = new(6, "Dm C Dm G | Dm G Am Dm",
        "d5:2 f a:2 g | e:2 g e:3 | f:2 e d:2 a4 | b:3 d5:3 | d:2 f a:2 c6 | b5:2 a g:3 | c6 b5 a:1 a:2 e | d:6");
    static readonly Section Tower = new(6, "F C Dm Am | G Am Em Am",
        "a5:3 c6:3 | g5:3 e:3 | f:2 g a:3 | e:6 | b:3 a:2 g | a:2 e c:3 | g:2 e b4:3 | a5:6");

    public static Piece Theme() => new Piece(0.215)
        .Then(Dance).Beat(Tick, "x..x..", 0.9).Beat(Tock, "..o..o", 0.9).Melody(MusicBox, 1, 12).Figure(Harp, "1.35.3", 0.6)
        .Then(Dance).Beat(Tick, "x..x..", 0.9).Melody(Clarinet, 0.8).Figure(Harp, "135653", 0.6).Figure(PluckedBass, "1..3..", 0.8, -12)
        .Then(Tower).Melody(Violin, 0.8).Pad(Strings, 0.5).Figure(MusicBox, "1.3.5.", 0.5, 24).Figure(PluckedBass, "1.....", 0.8, -12)
        .Then(Dance).Beat(Tick, "x..x..", 0.9).Beat(Tock, "..o..o", 0.9).Melody(Flute, 0.8).Second(Clarinet, 0.5).Figure(Pizzicato, "1.35.3", 0.7).Figure(PluckedBass, "1..3..", 0.8, -12)
        .Then(Tower).Melody(Cello, 1, -12).Pad(Strings, 0.5).Figure(Harp, "135653", 0.6).Accent(Bells)
        .Then(Dance).Beat(Tick, "x..x..", 0.9).Melody(MusicBox, 1, 12).Pad(Strings, 0.35).Figure(Harp, "1.3.5.", 0.5);

    public static Piece Battle() => new Piece(0.158)
        .Then(Dance).Beat(Tick, "xxxxxx", 0.9).Figure(Bows, "111111", 0.6, 0, 0.6).Beat(Timpani, "x..x.o", 0.8, -12).Melody(Violin, 1)
        .Then(Tower).Beat(Tick, "xxxxxx", 0.9).Figure(Bows, "131313", 0.6, 0, 0.6).Beat(Timpani, "x..x.o", 0.8, -12).Melody(Horns, 1, -12).Second(Trumpet, 0.5, -12).Accent(Cymbal)
        .Then(Dance).Beat(Snare, "x.oxoo", 0.8).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Figure(Pizzicato, "135313", 0.7, 12).Melody(Trumpet, 0.9).Beat(BassDrum, "x..x..", 0.8)
        .Then(Tower).Figure(MusicBox, "135135", 0.7, 24).Pad(Choir, 0.6).Beat(Timpani, "x.....", 0.9, -12).Melody(Cello, 1, -12)
        .Then(Dance).Beat(Snare, "x.oxoo", 0.8).Figure(Bows, "111333", 0.7, 0, 0.6).Figure(Basses, "1.11.1", 0.9, -12, 0.6).Melody(Violin, 1, 12).Melody(Horns, 0.9, -12).Beat(BassDrum, "x..x..", 0.8).Accent(Cymbal)
        .Then(Tower).Beat(Snare, "x.oxoo", 0.8).Figure(Bows, "131313", 0.7, 0, 0.6).Melody(Trumpet, 1).Second(Horns, 0.8).Pad(Choir, 0.5).Figure(Tuba, "1..1..", 0.8, -12, 0.7).Beat(Timpani, "x..xoo", 0.9, -12)
        .Then(Dance).Beat(Tick, "xxxxxx", 0.9).Figure(Bows, "111111", 0.5, 0, 0.6).Melody(MusicBox, 1, 12).Beat(Timpani, "x....o", 0.7, -12)
        .Then(Tower).Beat(Snare, "x.oxoo", 0.6).Figure(Bows, "131313", 0.6, 0, 0.6).Melody(Horns, 1, -12).Figure(Basses, "1..1..", 0.9, -12, 0.8);
}
