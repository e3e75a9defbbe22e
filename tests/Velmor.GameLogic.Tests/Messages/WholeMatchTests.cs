using System.Xml.Linq;

namespace Velmor.GameLogic.Tests.Messages;

public class WholeMatchTests
{
    /// <summary>People do whatever the rules allow, and some leave.</summary>
    [Theory]
    [InlineData(1, 1, 6)]
    [InlineData(2, 1, 25)]
    [InlineData(4, 0, 2)]
    [InlineData(1, 3, 20)]
    [InlineData(5, 0, 3)]
    [InlineData(5, 2, 17)]
    [InlineData(7, 0, 5)]
    [InlineData(3, 4, 155)]
    public void All_devices_of_an_online_match_agree_after_every_turn(int people, int bots, int seed)
    {
        const int MostRounds = 25;
        using var room = new OnlineRoom(people, bots, seed);
        while (room.PlayTurn() && room.Server.TurnCount < MostRounds)
        {
            // A bot that waits for a person in the midst of a battle.
            if (!room.Server.PlayerCurrent!.IsHuman)
                continue;
            foreach (var match in room.Devices.Select(device => device.Match))
            {
                Assert.Equal(Describe(room.Document(match.playerId)), Describe(OnlineRoom.WriteForPlayer(match)));
                Assert.Equal(room.Server.CombatCardsLeft(), match.CombatCardsLeft());
            }
        }
    }

    /// <summary>A match without what each side may see in its own way.</summary>
    static string Describe(string document)
    {
        const int EntriesToCompare = 10;
        var match = XElement.Parse(document);
        match.Element("UsedCombatCards")?.Remove();
        match.Attribute("DVF")?.Remove();
        match.Elements("Player").Attributes("AiDifficulty").Remove();
        foreach (var hand in match.Elements("Player").Elements("CombatCards"))
            hand.Value = string.Join(' ', hand.Value.Split(' ').Order());
        // Choices that were dropped, and where units stood before: nobody else is told.
        match.Descendants()
            .Where(step => step.Name.LocalName is "Gain" or "DownGain")
            .Attributes()
            .Where(choice => choice.Name.LocalName is "Bonus" or "DownType")
            .Remove();
        match.Elements("Player").Descendants().Attributes().Where(attribute => attribute.Name.LocalName is "LastX" or "LastY").Remove();

        // Only who moves knows the loads, and the server keeps no record of the cards for defeats.
        var log = match.Element("ActionLog")!;
        log.Elements("L2").Where(entry => entry.Attribute("Type") != null).Elements("Resources").Remove();
        log.Elements("L9").Where(entry => entry.Attribute("Placement")?.Value == "5").Remove();
        log.Elements().SkipLast(EntriesToCompare).Remove();
        return match.ToString();
    }
}
