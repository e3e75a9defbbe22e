using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Dudaror: brick towns under red skies; the foundry band marches home after the shift.</summary>
public static class Founders
{
    static readonly Section March = new(8, "Cm Ab Bb G | Cm Fm G Cm",
        "c5:2 c d eb:2 g:2 | ab:3 g eb:4 | f:2 f g ab:2 f:2 | g:4 d:4 | c:2 eb:2 g:2 c6:2 | c:3 bb5 ab:4 | g:2 ab g f:2 d:2 | c:8");
    static readonly Section Trio = new(8, "Eb Bb Fm Cm | Ab Eb Fm G",
        "g5:3 ab bb:4 | f:3 g f:4 | ab:3 bb c6:4 | g5:6 eb:2 | eb:2 ab:2 c6:4 | bb5:3 ab g:4 | ab:2 g:2 f:2 ab:2 | g:8");

    public static Piece Theme() => new Piece(0.236)
        .Then(March).Melody(Clarinet, 0.9, -12).Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5).Beat(Snare, "x.oxx.oo", 0.45)
        .Then(March).Melody(Trumpet, 0.8).Second(Horns, 0.6).Figure(Tuba, "1.3.1.3.", 0.8, -12, 0.5).Figure(Horns, ".3.3.3.3", 0.35, 12, 0.5).Beat(Snare, "x.oxx.oo", 0.55).Beat(BassDrum, "x...x...", 0.7)
        .Then(Trio).Melody(Horns, 1, -12).Pad(Strings, 0.5).Figure(Pizzicato, "1.3.5.3.", 0.6).Beat(Anvil, "....x...", 0.8).Figure(PluckedBass, "1...3...", 0.9, -12)
        .Then(Trio).Melody(Violin, 0.9).Second(Clarinet, 0.5).Pad(Strings, 0.5).Figure(Tuba, "1.3.1.3.", 0.7, -12, 0.5).Beat(Snare, "x.ooxoxo", 0.4)
        .Then(March).Melody(Trumpet, 0.9).Melody(Flute, 0.6, 12).Second(Horns, 0.7).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5).Beat(Snare, "x.oxx.oo", 0.6).Beat(BassDrum, "x...x...", 0.8).Beat(Anvil, "..x...x.", 0.7).Accent(Cymbal);

    public static Piece Battle() => new Piece(0.164)
        .Then(March).Beat(Anvil, "x..x..x.", 1).Beat(BassDrum, "x..x..x.", 1).Figure(Basses, "1.11.11.", 0.9, -12, 0.6)
            .Melody(Horns, 1, -12)
        .Then(March).Beat(Anvil, "x..x..x.", 1).Beat(BassDrum, "x..x..x.", 1).Beat(Snare, "xoxxoxxo", 0.7).Figure(Bows, "11111111", 0.6, 0, 0.6).Figure(Basses, "1.11.11.", 0.9, -12, 0.6).Melody(Trumpet, 1).Second(Horns, 0.8).Accent(Cymbal)
        .Then(Trio).Figure(Bows, "13531353", 0.6, 0, 0.7).Beat(Timpani, "x...x.oo", 0.9, -12).Melody(Horns, 1, -12).Pad(Choir, 0.5).Figure(Tuba, "1...1...", 0.9, -12, 0.7)
        .Then(March).Beat(BassDrum, "x.......", 1).Figure(Pizzicato, "1.3.1.3.", 0.9).Melody(Clarinet, 1, -12).Beat(Tick, "x.x.x.x.")
        .Then(March).Beat(Snare, "xoxxoxxo", 0.7).Beat(BassDrum, "x..x..x.", 1).Figure(Bows, "13131313", 0.6, 0, 0.6).Figure(Basses, "1.11.11.", 0.9, -12, 0.6).Melody(Violin, 1).Melody(Horns, 1, -12).Accent(Cymbal)
        .Then(Trio).Beat(Snare, "x.oxx.oo", 0.8).Beat(Anvil, "....x...", 1).Melody(Trumpet, 1).Second(Horns, 0.8).Pad(Choir, 0.5).Figure(Tuba, "1.3.1.3.", 0.9, -12, 0.5).Beat(Timpani, "x...x...", 0.9, -12)
        .Then(March).Beat(Anvil, "x..x..x.", 1).Beat(BassDrum, "x..x..x.", 1).Figure(Basses, "1.11.11.", 0.9, -12, 0.6).Melody(Cello, 1, -12);
}
