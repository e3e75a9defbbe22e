using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Rovuzu: broad rivers, heavy barges and songs that help with hauling.</summary>
public static class Bargemen
{
    static readonly Section Haul = new(8, "Em D C Bm | Em G Am B7",
        "e4:2 g:2 b:3 a | a:2 f#:2 d:4 | e:2 g:2 c5:3 b4 | b:4 f#:4 | g:2 b:2 e5:3 d | d:2 b4:2 g:4 | c5:2 b4:2 a:2 c5:2 | b4:8");
    static readonly Section River = new(8, "G D Am Em | C G Am Em",
        "d5:3 b4 g:4 | a:3 b a:4 | c5:3 b4 a:2 e:2 | g:6 .:2 | e5:3 d c:4 | d:3 c b4:4 | a:2 c5:2 b4:2 a:2 | e:8");

    public static Piece Theme() => new Piece(0.262)
        .Then(Haul).Melody(Cello, 1).Figure(Basses, "1", 0.5, -12).Beat(HandDrum, "x.......", 0.7)
        .Then(Haul).Melody(Cello, 1).Second(Horns, 0.6).Figure(Accordion, "..3...3.", 0.6, 12, 0.7).Beat(HandDrum, "x...x...", 0.8).Figure(PluckedBass, "1...3...", 0.9, -12)
        .Then(River).Melody(Accordion, 1).Pad(Strings, 0.4).Figure(Lute, "1.3.5.3.", 0.6).Figure(PluckedBass, "1...3...", 0.9, -12)
        .Then(Haul).Melody(Horns, 0.9).Pad(Choir, 0.55).Beat(HandDrum, "x...x..o", 0.9).Figure(Basses, "1...1...", 0.6, -12, 0.9).Accent(Bells, 0.6)
        .Then(River).Melody(Violin, 0.9).Second(Cello, 0.6).Figure(Harp, "13565353", 0.6).Figure(PluckedBass, "1.....3.", 0.9, -12);

    public static Piece Battle() => new Piece(0.176)
        .Then(Haul).Figure(Basses, "11.11.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 0.9).Melody(Horns, 1)
        .Then(Haul).Figure(Bows, "11311311", 0.6, 0, 0.6).Figure(Basses, "11.11.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 0.9).Beat(Snare, "..x...xo", 0.8).Melody(Horns, 1).Melody(Trumpet, 0.7, 12).Accent(Cymbal)
        .Then(River).Figure(Accordion, "1.11.11.", 0.8, 12, 0.5).Beat(Snare, "x.oox.oo", 0.7).Beat(BassDrum, "x...x...", 0.9).Melody(Violin, 1).Figure(Tuba, "1...3...", 0.9, -12, 0.7)
        .Then(River).Pad(Choir, 0.7).Beat(Timpani, "x.....oo", 0.9, -12).Melody(Cello, 1).Figure(Harp, "13565353", 0.5)
        .Then(Haul).Figure(Bows, "13131313", 0.6, 0, 0.6).Figure(Basses, "1.111.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 0.9).Beat(Anvil, "..x...x.").Melody(Trumpet, 1).Second(Horns, 0.8).Accent(Cymbal)
        .Then(River).Figure(Bows, "13131313", 0.6, 0, 0.6).Beat(Snare, "x.oox.oo", 0.8).Beat(BassDrum, "x...x...", 0.9).Melody(Horns, 1).Melody(Violin, 0.8, 12).Pad(Choir, 0.5).Figure(Tuba, "1...3...", 0.9, -12, 0.7)
        .Then(Haul).Figure(Basses, "11.11.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 0.9).Melody(Cello, 1).Pad(Strings, 0.4);
}
