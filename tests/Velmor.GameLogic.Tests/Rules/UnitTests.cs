/*
 * Checks what units and buildings do apart from finding their way: the numbers and moves of mechs,
 * workers carried along, the XML of a unit and the bonus of a structure. The XML test writes one
 * mech and reads the text into another that already holds something, which shows what reading adds
 * and what it replaces.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Rules;

public class UnitTests
{
    [Fact]
    public void Mechs_are_numbered_and_go_further_with_speed_where_the_faction_has_it()
    {
        var match = Matches.Local(Faction.Rovuzu, Faction.Raruda);
        foreach (var (faction, moves) in new[] { (Faction.Rovuzu, 2), (Faction.Raruda, 1) })
        {
            var player = match.Player(faction);
            var first = player.AddMech(match.Hex(3, 3));
            player.UnlockSkills(3);
            var second = player.AddMech(match.Hex(3, 3));
            // Ids count from 0 for each player. The first mech was made before skill 3 was
            // unlocked and keeps one move; the second gets two for Rovuzu but still one for
            // Raruda.
            Assert.Equal((0, 1, 1, moves), (first.Id, second.Id, first.MaxMoveCount, second.MaxMoveCount));
            Assert.Equal(second.MaxMoveCount, second.MovesLeft);
        }
    }

    [Fact]
    public void A_mech_takes_its_workers_along()
    {
        var match = Matches.Local(Faction.Rovuzu, Faction.Dezevez);
        var player = match.Player(Faction.Rovuzu);
        var mech = player.AddMech(match.Hex(3, 3));
        var worker = player.AddWorker(match.Hex(4, 4));
        // Loading fails while the worker is on another hex, and the mech stays as it was.
        Assert.False(mech.LoadWorker(worker));
        worker.At(match.Hex(3, 3));
        Assert.True(mech.LoadWorker(worker));
        mech.MoveTo(match.Hex(5, 3));
        Assert.Same(match.Hex(5, 3), worker.position);
        Assert.True(mech.UnloadWorker(worker));
        // Unloading a worker who is no longer aboard returns false instead of throwing.
        Assert.False(mech.UnloadWorker(worker));
        Assert.False(worker.OnMech);
    }

    [Fact]
    public void A_unit_is_written_without_what_it_does_not_have_and_read_back()
    {
        var match = Matches.Local(Faction.Rovuzu, Faction.Dezevez);
        var player = match.Player(Faction.Rovuzu);
        var mech = player.AddMech(match.Hex(3, 3));
        Assert.Equal("<Item X=\"3\" Y=\"3\" UnitRotation=\"0\" Moves=\"1\" />", XmlText.Write(mech));

        mech.LoadWorker(player.AddWorker(match.Hex(3, 3)));
        mech.SavePosition();
        mech.AddToBackpack(0, 1, 3, 0);
        mech.SetRotation(-22.5f);
        var text = XmlText.Write(mech);
        // Amounts of zero are left out, so of the four goods just R1 and R2 appear. LastX and
        // LastY are there because SavePosition was called.
        Assert.Equal("<Item X=\"3\" Y=\"3\" LastX=\"3\" LastY=\"3\" UnitRotation=\"-22.5\" Moves=\"1\" R1=\"1\" R2=\"3\" WLoaded=\"\" />", text);

        var read = new Mech(match, player, 1);
        read.AddToBackpack(0, 0, 1, 0);
        XmlText.Read(text, read);
        // Reading adds to the backpack: 1 food from before and 3 from the text make 4.
        Assert.Equal(4, read.resources[ResourceType.food]);
        Assert.Equal(mech.LoadedWorkers, read.LoadedWorkers);
        Assert.Equal(-22.5f, read.GetRotation());

        match.IsMultiplayer = true;
        // In a multiplayer match the stored rotation is ignored.
        Assert.Equal(0, XmlText.Read(text, new Mech(match, player, 1)).GetRotation());
    }

    [Fact]
    public void Structures_grant_their_bonus()
    {
        var match = Matches.Local(Faction.Rovuzu, Faction.Dezevez);
        var player = match.Player(Faction.Rovuzu);
        var power = Assert.IsType<GainPower>(new Building(BuildingType.Armory, match).GetBonus(player));
        Assert.Equal((1, true, player), (power.Amount, power.IsBonusAction, power.GetPlayer()));
        Assert.IsType<GainPopularity>(new Building(BuildingType.Monument, match).GetBonus(player));
        Assert.Null(new Building(BuildingType.Mine, match).GetBonus(player));

        var produce = (GainProduce)player.matPlayer.GetTopAction(TopActionType.Produce)!.GetGainAction(0);
        // A mill returns no bonus but switches on MillProduce in the player's produce action. On
        // (3, 3), where the test has put no unit, it stays off; without a position it goes on. The
        // order matters, as both calls act on the same action.
        Assert.Null(new Building(BuildingType.Mill, match) { position = match.Hex(3, 3) }.GetBonus(player));
        Assert.False(produce.MillProduce);
        Assert.Null(new Building(BuildingType.Mill, match).GetBonus(player));
        Assert.True(produce.MillProduce);
    }
}
