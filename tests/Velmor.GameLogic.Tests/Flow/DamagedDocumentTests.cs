/*
 * Damages the text of a played match in one place at a time and checks that it can no longer be
 * read. PlayedMatch supplies the text, and IsRead turns reading into a yes or no, where an
 * exception and a null result both count as refused.
 */
using System.Text.RegularExpressions;
using Velmor.Bench;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Flow;

/// <summary>A damaged save must be refused as a whole: half a match would take the place of the running one.</summary>
public class DamagedDocumentTests
{
    readonly string text = PlayedMatch();

    [Fact]
    public void One_wrong_sign_where_an_element_begins_is_noticed()
    {
        var accepted = new List<string>();
        for (var place = text.IndexOf('<'); place >= 0; place = text.IndexOf('<', place + 1))
        {
            // One sign replaces another, so the positions of the later ones stay valid. Accepted
            // places are collected so that a failure shows them together.
            if (IsRead(text[..place] + 'c' + text[(place + 1)..]))
                accepted.Add(text.Substring(place, Math.Min(40, text.Length - place)));
        }
        Assert.Empty(accepted);
    }

    [Theory]
    [InlineData("<Character.*?</Character>|<Character[^>]*/>")]
    [InlineData("<MatPlayer.*?</MatPlayer>")]
    [InlineData("<MatFaction.*?</MatFaction>")]
    [InlineData("<CombatManager[^>]*/>")]
    [InlineData("<Gameboard.*?</Gameboard>")]
    [InlineData("Stage=\"\\d+\" Battles=\"0\"", "Stage=\"2\" Battles=\"0\" Att=\"0\" Act=\"0\"")]
    public void What_a_match_cannot_do_without_must_be_there(string part, string instead = "")
    {
        // Singleline lets the dot cross line breaks, and the count of 1 damages the first match
        // alone. Without a replacement the part is cut out.
        var damaged = new Regex(part, RegexOptions.Singleline).Replace(text, instead, 1);
        Assert.NotEqual(text, damaged);
        Assert.False(IsRead(damaged));
        Assert.True(IsRead(text));
    }

    static string PlayedMatch()
    {
        var match = new SeededMatch(3, 3, null, true);
        match.Play(9);
        return match.Match.Write();
    }

    static bool IsRead(string document)
    {
        try
        {
            return GameSerializer.DeserializeObject<GameManager>(document) != null;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
