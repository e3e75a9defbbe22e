using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Varuza: traders of the wheat plains who steer by kites. Seven quick beats, two, two and three.</summary>
public static class KiteRiders
{
    static readonly Section Wind = new(7, "D C D G | D C G D",
        "d5:2 f#:2 a b a | g:2 e:2 c e g | f#:2 a:2 d6 c b5 | b:4 g:3 | a:2 f#:2 d e f# | e:2 g:2 c6 b5 g | b:2 g:2 d e g | f#:2 a:2 d:3");
    static readonly Section Plain = new(7, "Am G Am D | G D C D",
        "c6:2 a5:2 e a c6 | b5:2 g:2 d g b | a:2 c6:2 e d c | a5:4 f#:3 | b:2 d6:2 b5 a g | f#:2 a:2 f# e d | e:2 g:2 e d c | d:7");

    public static Piece Theme() => new Piece(0.178)
        .Then(Wind).Melody(Lute, 1).Beat(HandDrum, "x.o.x..", 0.7)
        .Then(Wind).Melody(Lute, 1).Second(Clarinet, 0.45).Beat(HandDrum, "x.o.x.o", 0.9).Beat(Tambourine, "..x...x").Figure(PluckedBass, "1.1.3..", 0.8, -12)
        .Then(Plain).Melody(Clarinet, 0.9).Figure(Lute, "1.3.535", 0.6).Pad(Strings, 0.35).Beat(HandDrum, "x.o.x.o", 0.9).Figure(PluckedBass, "1.1.3..", 0.8, -12)
        .Then(Wind).Melody(Violin, 0.9).Second(Lute, 0.6).Pad(Accordion, 0.4).Beat(HandDrum, "x.oxx.o", 0.9).Beat(Shaker, "xoxoxox").Figure(PluckedBass, "1.1.3..", 0.8, -12)
        .Then(Plain).Melody(Flute, 0.9).Figure(Harp, "1.3.535", 0.6).Pad(Strings, 0.4)
        .Then(Plain).Melody(Violin, 0.9).Melody(Flute, 0.5, 12).Pad(Accordion, 0.4).Beat(HandDrum, "x.oxx.o", 0.9).Beat(Tambourine, "..x...x").Figure(PluckedBass, "1.1.3..", 0.8, -12)
        .Then(Wind).Melody(Lute, 1).Melody(Violin, 0.6).Beat(HandDrum, "x.o.x.o", 0.9).Beat(Tambourine, "..x...x").Figure(PluckedBass, "1.1.3..", 0.8, -12);

    public static Piece Battle() => new Piece(0.148)
        .Then(Plain).Beat(BassDrum, "x.x.x..", 1).Figure(Bows, "1111111", 0.6, 0, 0.6).Melody(Lute, 1)
        .Then(Plain).Beat(BassDrum, "x.x.x..", 1).Beat(Snare, ".x.x.xx", 0.6).Figure(Bows, "1111333", 0.6, 0, 0.6).Figure(Basses, "1.1.1.1", 0.9, -12, 0.6).Melody(Violin, 1).Second(Horns, 0.7, -12).Accent(Cymbal)
        .Then(Wind).Beat(HandDrum, "x.xxx.x", 1.1).Beat(Tambourine, "..x...x", 1.2).Figure(Basses, "1.1.1..", 0.9, -12, 0.6).Melody(Horns, 1).Figure(Accordion, "1.1.1.1", 0.7, 12, 0.5)
        .Then(Wind).Beat(HandDrum, "x.xxx.x", 1.1).Beat(BassDrum, "x.x.x..", 1).Beat(Snare, ".x.x.xx", 0.6).Figure(Basses, "1.1.1..", 0.9, -12, 0.6).Melody(Trumpet, 1).Second(Horns, 0.8).Figure(Bows, "1313135", 0.6, 0, 0.6).Accent(Cymbal)
        .Then(Plain).Pad(Choir, 0.65).Beat(Timpani, "x...x..", 0.9, -12).Melody(Cello, 1, -12).Figure(Harp, "1.3.535", 0.6)
        .Then(Plain).Beat(BassDrum, "x.x.x..", 1).Beat(Snare, ".x.x.xx", 0.7).Figure(Bows, "1111333", 0.7, 0, 0.6).Figure(Basses, "1.1.1.1", 0.9, -12, 0.6).Melody(Trumpet, 0.9).Melody(Violin, 0.8).Pad(Choir, 0.4)
        .Then(Wind).Beat(HandDrum, "x.xxx.x", 1.1).Melody(Lute, 1).Melody(Horns, 0.9).Figure(Basses, "1.1.1..", 0.9, -12, 0.6).Beat(Tambourine, "..x...x", 1.2)
        .Then(Wind).Beat(BassDrum, "x.x.x..", 1).Beat(Snare, ".x.x.xx", 0.6).Figure(Bows, "1313135", 0.7, 0, 0.6).Figure(Tuba, "1.1.1..", 0.8, -12, 0.6).Melody(Trumpet, 1).Melody(Violin, 0.7, 12);
}
