/*
 * Sets a long theme and a battle dance in bars of six units, from three tunes and one bare row of
 * chords. Theme and Battle each start a Piece, add sections with Then, hand out melody,
 * accompaniment and drums after it, and close with End. Both read the same four fields, so editing
 * a tune changes both pieces. Variety comes from the place of use: Adorned, Plain and Up give
 * variants of a section, and the instruments change around it.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Raruda: orchards, high hedges and a dance after every harvest.</summary>
public static class HedgeFolk
{
    /// <summary>
    /// A note without a colon lasts one unit, so bar one is six single notes and bar two counts
    /// 1+1+1+2+1. In bar three "b d6 e d b5 g" runs 83, 86, 88, 86, 83, 79: e and d stay in octave
    /// 6 until b5 ends it. Adding or removing a digit therefore moves the notes after it up to the
    /// next digit, even in later bars.
    /// </summary>
    static readonly Section Jig = new(6, "G F G C | G F C G",
        "g5 b d6 b5 a g | a c6 a5 f:2 g | b d6 e d b5 g | e:2 g c6:2 b5 | d6 b5 g b a g | f a c6 a5:3 | g e c e g a | b:2 a g:3");
    /// <summary>
    /// The first note needs its 6, because reading starts in octave 5 and a bare e would be 76
    /// instead of 88. Bar four ends on d6, so the e and d of bar five stay high at 88 and 86. A
    /// sharp stands right behind its letter, before any octave or length: f# in octave 5 is 72 + 6
    /// = 78. The bar has six units like that of Jig, which lets both share drum patterns such as
    /// "x.ox.o".
    /// </summary>
    static readonly Section Reel = new(6, "Em D C G | Em D C D",
        "e6:2 b5 g:2 b | a:2 f# d:3 | e g c6 b5:2 a | b:3 d6:3 | e:2 d b5:2 g | a b a f#:3 | g:2 e c:2 e | f#:3 a:3");
    /// <summary>
    /// The octave is taken from the last digit, not from the nearest note: "f:2 a c6 f:2" in bar
    /// six runs 77, 81, 84, 89. The last f climbs because of the c6 before it; only f5 would fall
    /// back to 77. The d of bar seven is high for the same reason, at 86. The last G fills two bars
    /// and so is named twice.
    /// </summary>
    static readonly Section Garland = new(6, "Am F C G | Am F G G",
        "e5:2 a b c6:2 | a5:2 f c6 a5:2 | g:2 e g c6:2 | b5:3 d6:3 | c:2 b5 a e:2 | f:2 a c6 f:2 | d:2 b5 g a b | d6:6");
    /// <summary>
    /// Eight chords and no tune, for the passages where only accompaniment plays; neither piece
    /// calls Melody or Second on it. In Theme its last chord, G, is also the first of Jig, so the
    /// opening runs straight into the dance.
    /// </summary>
    static readonly Section Orchard = new(6, "C G Am F | C G F G");

    /// <summary>
    /// In a chord name the 5 is a kind, not an octave: G5 is 55, 62 and 67, while the tune's g5 is
    /// 79. Such a chord has no third, so it fits under major and minor alike. Drones are named for
    /// the key in use and must be changed together with Up: Jig has G5 but Jig.Up(5) has C5, and
    /// Reel has D5 but Reel.Up(5) has G5. End closes on the open G5 too, whereas Battle ends on G
    /// with its third, 59. Nineteen sections of eight bars make 152 bars before End.
    /// </summary>
    public static Piece Theme() => new Piece(0.168)
        .Then(Orchard, -5).Drone(DronePipes, "G5", 0.5).Figure(Harp, "1..3.5", 0.7)
        .Then(Jig, -2).Melody(Flute, 0.9).Drone(DronePipes, "G5", 0.4)
        .Then(Jig.Adorned()).Melody(Flute, 0.9).Drone(DronePipes, "G5", 0.4).Figure(PluckedBass, "1..1..", 0.7, -12)
            .Beat(HandDrum, "x.ox.o").Beat(HandDrumRim, "..x..x", 0.8)
        .Then(Reel, 1).Melody(Pipes, 0.9, -12).Drone(DronePipes, "D5", 0.5).Drone(Basses, "D5", 0.35, -12)
            .Beat(HandDrum, "x.ox.o", 1.1).Beat(Tambourine, "..x..x")
        .Then(Reel.Adorned(), 0).Melody(Flute, 0.9).Drone(DronePipes, "D5", 0.4).Figure(PluckedBass, "1..1..", 0.7, -12).Beat(HandDrum, "x.ox.o")
        .Then(Garland, -2).Melody(Flute, 0.9, -12).Figure(Harp, "135653", 0.6)
        .Then(Garland.Adorned(), -1).Melody(Flute, 0.8).Second(Flute, 0.6).Figure(Harp, "135653", 0.6)
            .Figure(PluckedBass, "1.....", 0.7, -12).Beat(Shaker, "x..x.o", 0.8)
        .Then(Jig.Up(5), 1).Melody(Pipes, 0.9, -12).Drone(DronePipes, "C5", 0.5).Drone(Basses, "C5", 0.35, -12)
            .Beat(HandDrum, "x.ox.o", 1.1).Beat(Tambourine, "..x..x")
        .Then(Reel.Up(5), 2).Melody(Pipes, 0.9, -12).Melody(Flute, 0.7).Drone(DronePipes, "G5", 0.5)
            .Drone(Basses, "G5", 0.4, -12).Beat(HandDrum, "x.oxxo", 1.1).Beat(Shaker, "xoxoxo")
        .Then(Orchard, -6).Figure(Harp, "1..5..", 0.7)
        .Then(Orchard.Up(-3), -5).Figure(Harp, "1.3.5.", 0.7).Figure(Flute, "3", 0.4, 12)
        .Then(Reel.Plain(), -3).Melody(Flute, 0.9, -12).Figure(Harp, "135653", 0.6)
        .Then(Garland, 0).Melody(Flute, 0.9).Figure(Harp, "1.35.3", 0.6).Figure(PluckedBass, "1..3..", 0.7, -12).Beat(HandDrum, "x..x.o", 0.9)
        .Then(Reel.Adorned(), 1).Melody(Flute, 0.9).Second(Flute, 0.6).Drone(DronePipes, "D5", 0.4).Beat(HandDrum, "x.ox.o").Beat(Tambourine, "..x..x")
        .Then(Jig, 3).Melody(Pipes, 0.9, -12).Melody(Flute, 0.7, 12).Drone(DronePipes, "G5", 0.5)
            .Figure(PluckedBass, "1..1..", 0.9, -12).Beat(HandDrum, "x.oxxo", 1.2).Beat(Tambourine, "..x..x")
        .Then(Reel, 1).Melody(Pipes, 0.9, -12).Second(Flute, 0.6).Drone(DronePipes, "D5", 0.5)
            .Drone(Basses, "D5", 0.4, -12).Beat(HandDrum, "x.oxxo", 1.2).Beat(HandDrumRim, ".x..x.", 0.8)
        .Then(Garland.Up(-5), -1).Melody(Flute, 0.9).Figure(Harp, "1.35.3", 0.6).Figure(PluckedBass, "1..3..", 0.7, -12).Beat(HandDrum, "x..x.o", 0.8)
        .Then(Garland.Adorned(), 1).Melody(Flute, 0.9).Second(Flute, 0.6).Drone(DronePipes, "G5", 0.4).Beat(HandDrum, "x.ox.o").Beat(Shaker, "xoxoxo")
        .Then(Jig.Plain(), -4).Melody(Flute, 1, -12).Drone(DronePipes, "G5", 0.4)
        .End("G5", -5, Harp, DronePipes);

    /// <summary>Fiddles and hand drums: the harvest dance, but nobody laughs.</summary>
    public static Piece Battle() => new Piece(0.148)
        .Then(Reel, 2).Accent(BassDrum).Beat(HandDrum, "x.xx.x", 1.1).Beat(BassDrum, "x..x..", 0.9).Figure(Bows, "113113", 0.6, 0, 0.6).Melody(Violin, 1)
        .Then(Reel.Adorned(), 1).Beat(HandDrum, "x.xxox", 1.1).Beat(HandDrumRim, "..x..x")
            .Figure(Basses, "1.11.1", 0.8, -12, 0.6).Melody(Violin, 1).Second(Violin, 0.8)
        .Then(Jig, 0).Beat(HandDrum, "x.ox.o", 1).Beat(Tambourine, "..x..x", 1.1).Figure(Accordion, "1.31.3", 0.8, 12, 0.5)
            .Melody(Flute, 1).Figure(PluckedBass, "1..1..", 0.9, -12)
        .Then(Garland, -2).Beat(HandDrum, "x..x..", 1).Figure(Lute, "135353", 0.7).Melody(Cello, 1, -12).Figure(Basses, "1..1..", 0.8, -12, 0.7)
        .Then(Garland.Adorned(), 1).Beat(HandDrum, "x.xx.x", 1.1).Figure(Bows, "131313", 0.6, 0, 0.6)
            .Melody(Violin, 1).Melody(Cello, 0.8, -12).Figure(Basses, "1..1..", 0.8, -12, 0.7)
        .Then(Orchard, -4).Beat(HandDrum, "x.ox.x", 1).Beat(HandDrumRim, ".x..x.", 1).Beat(BassDrum, "x.....", 0.8).Fill(HandDrum, "xoxxxx")
        .Then(Jig.Up(2), 2).Beat(HandDrum, "x.xx.x", 1.1).Beat(Tambourine, "..x..x", 1.1).Figure(Bows, "135135", 0.6, 0, 0.6)
            .Melody(Violin, 1).Melody(Flute, 0.7, 12).Figure(Basses, "1.11.1", 0.9, -12, 0.7)
        .Then(Reel.Up(2), 1).Beat(HandDrum, "x.xx.x", 1.1).Figure(Accordion, "1.31.3", 0.7, 12, 0.5)
            .Melody(Violin, 1).Second(Accordion, 0.7).Figure(Basses, "1..1..", 0.8, -12, 0.7)
        .Then(Reel.Plain(), -3).Beat(HandDrum, "x.....", 1).Melody(Cello, 1, -12).Pad(Strings, 0.4).Figure(Pizzicato, "1.3.5.", 0.7)
        .Then(Jig.Adorned(), 1).Beat(HandDrum, "x.xx.x", 1.1).Figure(Bows, "113113", 0.6, 0, 0.6)
            .Melody(Flute, 1).Melody(Violin, 0.8).Figure(Basses, "1..1..", 0.9, -12, 0.7)
        .Then(Reel.Up(-5), 0).Beat(HandDrum, "x.ox.x", 1.1).Beat(HandDrumRim, "..x..x", 1)
            .Figure(Lute, "135353", 0.7).Melody(Violin, 1).Figure(PluckedBass, "1..3..", 0.9, -12)
        .Then(Garland.Up(5), 2).Beat(HandDrum, "x.xxox", 1.1).Figure(Accordion, "1.31.3", 0.7, 12, 0.5)
            .Melody(Violin, 1).Second(Violin, 0.8).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
        .Then(Garland, 1).Beat(HandDrum, "x.ox.x", 1.1).Beat(Shaker, "xoxoxo", 1.2).Figure(Bows, "113113", 0.6, 0, 0.6)
            .Melody(Violin, 1).Figure(PluckedBass, "1..3..", 0.9, -12)
        .Then(Jig, 3).Beat(HandDrum, "x.xxox", 1.1).Beat(BassDrum, "x..x..", 0.9).Beat(Tambourine, "..x..x", 1.1)
            .Figure(Bows, "131313", 0.7, 0, 0.6).Melody(Violin, 1, 12).Melody(Violin, 0.9).Figure(Basses, "1.11.1", 0.9, -12, 0.6)
        .End("G", 1, Bows, Accordion, Basses, BassDrum);
}
