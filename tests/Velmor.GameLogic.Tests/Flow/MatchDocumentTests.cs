/*
 * Checks what a match keeps when it is written as XML and read back, and what is left out on
 * purpose when it is meant for a player. Most tests build a second match from the text of the
 * first and compare the two; those on the digest and the quick writer look at the text alone.
 * Reload also calls AfterLoad, while Read stops after deserializing.
 */
using System.Text.RegularExpressions;
using Velmor.Bench;
using Velmor.Multiplayer;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Flow;

public class MatchDocumentTests
{
    [Fact]
    public void Documents_of_earlier_versions_can_be_read()
    {
        var match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
        match.combatCards.GetCards(20).ForEach(match.AddUsedCombatCard);
        var text = match.Write();

        var copy = Read(text, " TurnCount=\"0\"", "(?<=StartTime=\"\\d+)\\.", "<UsedCombatCards>.*</UsedCombatCards>", "<TokenManager.*");

        Assert.Equal(1000, copy.TurnCount);
        Assert.Equal(match.GameStartTime, copy.GameStartTime, TimeSpan.FromMilliseconds(1));
        // The list of used cards was cut from the text, yet the same bonuses must come back. The
        // copy's cards are compared unsorted, so they have to arrive in ascending order. Asking
        // for 42 takes the whole pile.
        Assert.Equal(match.usedCombatCards.GetCards(42).Select(card => card.CombatBonus).Order(),
            copy.usedCombatCards.GetCards(42).Select(card => card.CombatBonus));
        Assert.All(copy.players, player => Assert.NotNull(player.aiPlayer));
    }

    /// <summary>Fails on Windows only: there XML ends its lines in another way.</summary>
    [Fact]
    public void The_digest_of_a_match_is_the_same_on_every_system() =>
        Assert.DoesNotContain('\r', MatchDigest.Describe(Matches.Online(null, [Faction.Dezevez, Faction.Rovuzu])));

    [Fact]
    public void A_player_is_not_sent_what_the_decks_hold()
    {
        var server = Matches.Online(null, [Faction.Dezevez, Faction.Rovuzu]);
        server.SetCardDecks(2);
        // These values steer what is written, so they must be set before Write. The id 1 comes
        // back as the copy's own playerId.
        server.SendingToPlayer = true;
        server.SynchronizePlayerId = 1;
        server.IsAsynchronous = server.IsPrivate = true;
        var text = server.Write();

        Assert.Contains("<CombatCards /><EncounterCards /><FactoryCards /><CombatManager", text);
        Assert.DoesNotContain("StartTime", text);
        var copy = server.Reload();
        Assert.Equal((1, false, 0), (copy.playerId, copy.IsServer, copy.combatCards.CardsLeft()));
        Assert.True(copy.IsAsynchronous && copy.IsPrivate);
        Assert.All(copy.players, player => Assert.Null(player.aiPlayer));
        copy.EndGame();
        // The text holds no start time, but the end of the game must still give a plausible
        // length.
        Assert.InRange(copy.GameLength, TimeSpan.Zero, TimeSpan.FromHours(1));
    }

    [Fact]
    public void The_end_of_a_match_is_kept()
    {
        var match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
        // The fraction of a second makes a length that was rounded in the document differ from the
        // one kept in memory.
        match.GameStartTime -= TimeSpan.FromSeconds(1234.5678);
        match.EndTutorial();
        match.CalculateStats();
        var copy = match.Reload();
        Assert.Equal((true, true, true, match.GameLength), (copy.GameFinished, copy.EndGamePerformed, copy.StatsCalculated, copy.GameLength));
        Assert.Equal(match.Write(), copy.Write());
    }

    [Fact]
    public void No_value_of_a_running_match_is_forgotten()
    {
        var played = new SeededMatch(7, 7, null, expansion: true);
        played.Play(12);
        var match = played.Match;
        match.UndoType = UndoTypes.Unlimited;
        // Also what bots had no occasion for: one of them becomes a person in the middle of a turn.
        match.IsAIHotSeat = true;
        var player = match.players[0];
        // A forgotten value comes back as its default, which goes unnoticed if it was the default
        // before. So false fields become true here, and int properties at 0 become 1 below.
        foreach (var field in typeof(Player).GetFields().Where(field => field.GetValue(player) is false))
            field.SetValue(player, true);
        foreach (var count in typeof(Player).GetProperties().Where(count => count.CanWrite && count.GetValue(player) is 0))
            count.SetValue(player, 1);

        Assert.Equal(match.Values(), match.Reload().Values());
    }

    /// <summary>Servers store what the quick writer makes of a match, and read it back as any other document.</summary>
    [Fact]
    public void The_quick_writer_writes_what_the_usual_one_does()
    {
        var played = new SeededMatch(7, 7, null, expansion: true);
        played.Play(12);
        // The name mixes signs that XML must escape with a line break, a tab, an accented letter
        // and a character made of two UTF-16 units.
        played.Match.players[0].Name = "<Ann> & \"Ben\"\r\n\té\ud83d\ude00";

        Assert.Equal(played.Match.Write(), GameSerializer.SerializeFor(text => text.ToString(), played.Match));
    }

    /// <summary>The document without a turn count, with a decimal comma, and without what came later.</summary>
    static GameManager Read(string text, string turnCount, string decimalPoint, string usedCards, string lateElements)
    {
        text = Regex.Replace(text, turnCount, "");
        text = Regex.Replace(text, decimalPoint, ",");
        text = Regex.Replace(text, usedCards, "");
        // The last pattern runs on over the closing tag of the document, so that tag is put back
        // in its place.
        return GameSerializer.DeserializeObject<GameManager>(Regex.Replace(text, lateElements, "</GameManager>"))!;
    }
}
