/*
 * Composes the pieces that belong to no faction: one for the menu, one for the factory and one for
 * the winner. Each method writes its sections first and then chains them into a Piece, where a
 * Then begins a pass and the calls after it add its instruments. Many sections end on a chord that
 * wants to go on, so their order matters: the last pass or End brings the piece home.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>
/// The sections are locals, so a change to one tune stays within its piece, and each call builds a
/// new Piece.
/// </summary>
public static class CommonPieces
{
    /// <summary>An evening at the table: a slow waltz that begins with a harp and fills the room.</summary>
    public static Piece Menu()
    {
        // Ends on e over A7, a question that answer takes up.
        var opening = new Section(6, "D Bm G A | D F#m G A7",
            "f#5:3 e d:2 | d:2 b4:2 d5:2 | b4:3 a g:2 | a:4 c#5:2 | d:3 e f#:2 | a:2 f#:2 c#:2 | b4:2 d5:2 g:2 | e:6");
        // Shares its first three bars with opening, then turns off in bar 4 and closes on d over
        // D. Keep the shared bars alike.
        var answer = new Section(6, "D Bm G A | Bm G A D",
            "f#5:3 e d:2 | d:2 b4:2 d5:2 | b4:3 a g:2 | a:2 b:2 c#5:2 | d:3 c# b4:2 | d5:2 g:2 f#:2 | e:3 d c#:2 | d:6");
        // Begins on Bm for a darker colour; c# over A at the end leads back towards D.
        var middle = new Section(6, "Bm G Em F# | G D Em A",
            "f#5:2 b:2 a:2 | g:4 d:2 | e:2 g:2 f#:2 | e:2 c#:4 | d:2 g:2 b:2 | a:4 f#:2 | g:2 e:2 d:2 | c#:6");
        // Climbs to c#6, then holds A for two bars, so the next pass can enter on D.
        var evening = new Section(6, "G D Em Bm | G D A A",
            "b5:4 a:2 | f#:3 g a:2 | g:2 e:2 b4:2 | d5:6 | b:3 a g:2 | a:2 f#:2 d:2 | e:2 a:2 c#6:2 | a5:6");
        // Chords alone, for a quiet pass of harp and strings without a melody.
        var embers = new Section(6, "D A Bm G | D Em G A");
        // Finishes with answer, because it is the section here that closes on D, the chord given
        // to End.
        return new Piece(0.29)
            .Then(opening, -4).Figure(Harp, "135653", 0.8).Melody(Flute, 0.8).Figure(PluckedBass, "1.....", 0.7, -12)
            .Then(answer, -1).Figure(Harp, "135653", 0.8).Melody(Flute, 0.8).Second(Clarinet, 0.45).Pad(Strings, 0.35).Figure(PluckedBass, "1..3..", 0.7, -12)
            .Then(middle, 0).Figure(Pizzicato, "1.4.5.", 0.7).Melody(Cello, 1, -12).Pad(Strings, 0.4).Figure(PluckedBass, "1.....", 0.7, -12)
            .Then(evening, 1).Figure(Harp, "135653", 0.7).Melody(Violin, 0.9).Pad(Strings, 0.4).Figure(PluckedBass, "1..3..", 0.8, -12)
            .Then(embers, -6).Figure(Harp, "1.3.5.", 0.7).Pad(Strings, 0.35)
            .Then(opening.Up(5).Adorned(), -1).Figure(Harp, "1.3.5.", 0.7).Melody(Clarinet, 0.9, -12).Pad(Strings, 0.35).Figure(PluckedBass, "1.....", 0.8, -12)
            .Then(evening.Adorned(), 0).Figure(Pizzicato, "1.3.5.", 0.7).Melody(Flute, 0.8).Second(Clarinet, 0.5).Figure(PluckedBass, "1..3..", 0.8, -12)
            .Then(answer.Adorned(), 3).Figure(Harp, "135653", 0.7).Melody(Violin, 0.9).Second(Flute, 0.4)
                .Pad(Strings, 0.5).Figure(Basses, "1", 0.6, -12).Accent(Bells, 0.4)
            .Then(evening.Up(-5), 0).Figure(Harp, "1.3.5.", 0.7).Melody(Clarinet, 0.9).Second(Cello, 0.5).Figure(PluckedBass, "1..3..", 0.8, -12)
            .Then(middle.Plain(), -2).Figure(Harp, "1.3.5.", 0.7).Melody(Cello, 1, -12).Pad(Strings, 0.4).Figure(Basses, "1", 0.5, -12)
            .Then(answer, -4).Figure(Harp, "1.5.3.", 0.7).Melody(MusicBox, 0.9, 12).Pad(Strings, 0.35)
            .End("D", -5, Harp, Strings, Basses);
    }

    /// <summary>The silent works in the middle of the board: something still turns in there.</summary>
    public static Piece Factory()
    {
        // Twice the tune stops on g#, the third of E, and a rest fills the bar: 6 + 2 = 8.
        var halls = new Section(8, "Am Am F E | Am Dm F E",
            "a4:3 c5 e:2 d#:2 | e:6 .:2 | f:3 e c:2 a4:2 | g#:6 .:2 | a:3 c5 e:2 a:2 | f:3 e d:2 a4:2 | c5:2 a4:2 f:2 a:2 | g#:4 b:4");
        // Ends on E like halls, so either may follow the other and neither comes to rest.
        var engines = new Section(8, "Dm Am Bb E | F C Dm E",
            "a5:4 f:2 d:2 | c:2 e:2 a:4 | bb:3 a f:2 d:2 | e:4 g#:4 | a:2 g:2 f:2 c:2 | e:4 g:4 | f:2 d:2 a4:2 d5:2 | e:8");
        // In the first pass Tick takes the odd steps and Tock the even ones, which fills all
        // eight. The Am in End is what finally resolves the E of the last section.
        return new Piece(0.235)
            .Then(halls, -2).Beat(Tick, "x.x.x.x.").Beat(Tock, ".x.x.x.x").Figure(Pizzicato, "1.3.2.3.", 0.8, -12).Melody(Clarinet, 0.8)
            .Then(halls.Adorned()).Beat(Tick, "x.x.x.x.").Beat(Anvil, "x...o...", 0.8).Figure(Pizzicato, "13231323", 0.7)
                .Melody(Clarinet, 0.8).Second(Cello, 0.5, -12).Figure(Tuba, "1...3...", 0.6, -12, 0.6)
            .Then(engines, 2).Beat(Tock, "x.xxx.xx").Beat(Anvil, "x...o...", 0.8).Beat(BassDrum, "x...x...", 0.6)
                .Pad(Choir, 0.45).Melody(Horns, 0.7, -12).Figure(Basses, "1.1.1.1.", 0.6, -12, 0.7)
            .Then(halls.Plain(), -4).Beat(Tick, "x...x...").Figure(MusicBox, "1.3.5.3.", 0.6, 12).Pad(Strings, 0.4).Melody(Cello, 0.9, -12)
            .Then(engines.Adorned(), 1).Beat(Tock, "x.xxx.xx").Figure(Bows, "1.1.1.1.", 0.5, 0, 0.6)
                .Melody(Cello, 1, -12).Second(Clarinet, 0.6).Figure(Tuba, "1...3...", 0.7, -12, 0.6)
            .End("Am", -3, Strings, Basses, Bells);
    }

    /// <summary>The last star is placed.</summary>
    public static Piece Winner()
    {
        // Stops on g over G, so the fanfare stays open and song can follow.
        var call = new Section(8, "C F G C | Am F Dm G",
            "c5:2 c e g:4 | a:3 g f:2 a:2 | b:2 a g d:4 | e:3 f g:4 | c6:3 b5 a:2 e:2 | f:2 a:2 c6:4 | d:2 c b5:1 a:2 f:2 | g:8");
        // Starts with the four bars of call but runs for twelve, with twelve chords to match. The
        // string is cut in the middle of a bar: without the space before the cut, "c" and "b5:4"
        // would join into "cb5:4", one word where two notes are meant.
        var home = new Section(8, "C F G C | F Em Dm G | F G C C",
            "c5:2 c e g:4 | a:3 g f:2 a:2 | b:2 a g d:4 | e:3 f g:4 | a:2 c6:2 a5:4 | g:2 b:2 g:4 | f:3 g a:2 d6:2 | b5:4 g:4 | a:2 a b c6:4 | d:2 d c "
                + "b5:4 | c6:8 | c:8");
        // Starts on Am as a softer contrast and waits on G for two bars, ready for a return to C.
        var song = new Section(8, "Am Em F C | Dm Am G G",
            "e5:3 f e:2 c:2 | b4:2 e5:2 g:4 | a:3 g f:2 a:2 | g:6 e:2 | f:3 g a:2 f:2 | e:4 c:2 e:2 | d:3 e f:2 e:2 | d:8");
        // call and song take turns twice, then a snare fill leads into home. It must come last: it
        // is the only section here that ends on C. In all that is 4 × 8 + 12 = 44 bars before End.
        return new Piece(0.205)
            .Then(call, 1).Melody(Trumpet, 1).Second(Horns, 0.7).Figure(Tuba, "1.1.3.1.", 0.8, -12, 0.6)
                .Beat(Timpani, "x...x.oo", 0.8, -12).Beat(Snare, "x.ooxoxo", 0.6).Accent(Cymbal)
            .Then(song, -3).Melody(Violin, 1).Pad(Strings, 0.6).Figure(Harp, "13565313", 0.8).Figure(PluckedBass, "1...3...", 0.8, -12)
            .Then(call.Adorned(), 0).Melody(Horns, 1, -12).Melody(Violin, 0.7).Pad(Strings, 0.6).Figure(Bows, "1.1.1.1.", 0.4, 12, 0.6)
                .Beat(Timpani, "x...x...", 0.7, -12).Beat(Tambourine, ".o.o.o.x")
            .Then(song.Adorned(), -1).Melody(Flute, 0.9).Second(Clarinet, 0.5).Figure(Harp, "13565313", 0.8)
                .Figure(PluckedBass, "1...3...", 0.8, -12).Fill(Snare, "o.o.oxxx", 0.7)
            .Then(home, 3).Melody(Trumpet, 1).Melody(Violin, 0.7, 12).Second(Horns, 0.7).Pad(Choir, 0.6).Figure(Tuba, "1.1.3.1.", 0.8, -12, 0.6)
                .Beat(Timpani, "x...x.oo", 0.8, -12).Beat(Snare, "x.ooxoxo", 0.6).Accent(Cymbal)
            .End("C", 3, Trumpet, Horns, Choir, Tuba, Timpani, Cymbal, Bells);
    }
}
