/*
 * Plays the bottom-row actions of the current player in a local match of four and checks what they
 * gain, refuse and pay out. A test starts a section with StartBottom, pays with PayFrom, which
 * first puts the needed resources on the hex, and writes its choice with Choose, which also moves
 * the action on. These steps must come in this order, because each works on the action that is
 * pending at that moment. The field ended counts finished section actions, so a test can tell that
 * an action closed exactly once.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Actions;

public sealed class BottomActionTests
{
    readonly GameManager match = Matches.Local(Faction.Rovuzu, Faction.Varuza, Faction.Dezevez, Faction.Vuveve);
    readonly Player player;
    int ended;

    public BottomActionTests()
    {
        player = match.PlayerCurrent!;
        match.actionManager.SectionActionFinished += () => ended++;
    }

    [Fact]
    public void An_upgrade_improves_a_gain_and_a_cost_once()
    {
        var power = player.matPlayer.GetTopAction(TopActionType.Bolster)!.GetGainAction(0);
        var food = player.matPlayer.GetDownAction(DownActionType.Enlist)!.GetPayAction(0);
        var coins = player.Coins;
        match.StartBottom(DownActionType.Upgrade);
        match.PayFrom(player.Field());
        match.Choose<GainUpgrade>(gain => gain.SetPayAndGainActions(power, food));
        Assert.Equal((3, 3, coins + 3), (power.Amount, food.Amount, player.Coins));
        // PayFrom laid the oil there itself, so zero means that the payment took exactly what was
        // added.
        Assert.Equal(0, player.Field().resources[ResourceType.oil]);
        Assert.Equal((1, 1), (player.matPlayer.UpgradesDone, ended));

        match.StartBottom(DownActionType.Upgrade);
        match.PayFrom(player.Field());
        // The same gain and cost have had their upgrade, so the pair is refused the second time.
        Assert.False(((GainUpgrade)match.actionManager.GetLastSelectedGainAction()!).SetPayAndGainActions(power, food));
    }

    [Fact]
    public void Four_mechs_unlock_four_skills_and_a_star()
    {
        // Counts down so that skill 3 is taken first and can serve as the used one in the later
        // rounds.
        for (var skill = 3; skill >= 0; skill--)
        {
            match.StartBottom(DownActionType.Deploy);
            match.PayFrom(player.Field());
            match.Choose<GainMech>(gain =>
            {
                var mech = new Mech(match, player, 1);
                // Refused places and skills are tried on the same pending gain before the valid
                // choice, so a refusal must not spoil it. In the first round skill < 3 is false
                // and the third attempt is not made at all, since skill 3 is still free then.
                Assert.False(gain.SetMechAndLocation(mech, player.character.position, skill));
                Assert.False(gain.SetMechAndLocation(mech, match.players[1].Field(), skill));
                Assert.False(skill < 3 && gain.SetMechAndLocation(mech, player.Field(), 3));
                return gain.SetMechAndLocation(mech, player.Field(), skill);
            });
        }
        Assert.Equal((4, 1, 4), (player.matFaction.mechs.Count, player.GetNumberOfStars(StarType.Mechs), ended));
        Assert.All(player.matFaction.mechs, mech => Assert.Equal(2, mech.MaxMoveCount));
        Assert.Equal(2, player.character.MaxMoveCount);
        // With four mechs on the board there is none left to gain.
        Assert.False(player.matPlayer.GetDownAction(DownActionType.Deploy)!.GetGainAction(0).GainAvaliable());
    }

    [Fact]
    public void A_structure_needs_a_free_hex_of_the_player_with_a_worker()
    {
        var mill = player.matPlayer.GetTopAction(TopActionType.Produce)!.Structure;
        match.StartBottom(DownActionType.Build);
        match.PayFrom(player.Field());
        match.Choose<GainBuilding>(gain =>
        {
            // The character's hex has no worker and the other hex belongs to another player, so
            // both are refused.
            Assert.False(gain.SetStructureAndLocation(mill, player.character.position));
            Assert.False(gain.SetStructureAndLocation(mill, match.players[1].Field()));
            return gain.SetStructureAndLocation(mill, player.Field());
        });
        Assert.Same(mill, player.Field().Building);
        // Placing the mill also has to switch the produce action over to use it.
        Assert.True(((GainProduce)player.matPlayer.GetTopAction(TopActionType.Produce)!.GetGainAction(0)).MillProduce);
        Assert.Equal(1, ended);

        match.StartBottom(DownActionType.Build);
        match.PayFrom(player.Field());
        var next = (GainBuilding)match.actionManager.GetLastSelectedGainAction()!;
        // The first attempt fails because the hex already has a building, the second because the
        // mill already stands elsewhere.
        Assert.False(next.SetStructureAndLocation(player.matPlayer.GetTopAction(TopActionType.Trade)!.Structure, player.Field()));
        Assert.False(next.SetStructureAndLocation(mill, player.Field(1)));
    }

    [Fact]
    public void A_recruit_brings_its_bonus_once_and_pays_from_the_next_action_on()
    {
        var cards = player.combatCards.Count;
        var coins = player.Coins;
        EnlistFor(DownActionType.Enlist, GainType.Coin);
        // The two coins come from the one-time bonus. The cards are unchanged, since a new recruit
        // is not paid for the action that brought it.
        Assert.Equal((coins + 2, cards, 1), (player.Coins, player.combatCards.Count, ended));

        EnlistFor(DownActionType.Build, GainType.Power);
        // Now the recruit from the first round sits at Enlist and brings one card.
        Assert.Equal(cards + 1, player.combatCards.Count);

        match.StartBottom(DownActionType.Enlist);
        match.PayFrom(player.Field());
        var next = (GainRecruit)match.actionManager.GetLastSelectedGainAction()!;
        // Build already has its recruit, and the coin bonus was used up in the first round, so
        // each attempt fails for a different reason.
        Assert.False(next.SetSectionAndBonus(DownActionType.Build, player.matFaction.GetOneTimeBonus(GainType.Popularity)));
        Assert.False(next.SetSectionAndBonus(DownActionType.Deploy, player.matFaction.GetOneTimeBonus(GainType.Coin)));

        // Paid but not chosen: the record does not tell of the recruit before.
        match.actionManager.BreakSectionAction(false);
        // Factory is what the record holds when no section was chosen; Build would be left over
        // from the recruit before.
        Assert.Equal(DownActionType.Factory, match.actionLog.GetLogHistory().OfType<EnlistLogInfo>().Last().TypeOfDownAction);
    }

    [Fact]
    public void Recruits_of_the_player_and_its_neighbours_are_paid_in_order()
    {
        foreach (var faction in new[] { Faction.Rovuzu, Faction.Varuza, Faction.Vuveve })
            match.GetPlayerByFaction(faction)!.Enlist(DownActionType.Deploy);
        var before = match.players.ToDictionary(owner => owner, owner => owner.Coins);
        var rounds = 0;
        match.OnEnemysBonusEnd += () => rounds++;

        match.StartBottom(DownActionType.Deploy);
        match.PayFrom(player.Field());
        match.Choose<GainMech>(gain => gain.SetMechAndLocation(new Mech(match, player, 1), player.Field(), 0));

        int GainOf(Faction faction) => match.GetPlayerByFaction(faction)!.Coins - before[match.GetPlayerByFaction(faction)!];
        // The player gets 2 from the section and 1 from its own recruit, and Varuza gets 1.
        // Dezevez has no recruit here, and Vuveve has one but is no neighbour, so both get
        // nothing.
        Assert.Equal((2 + 1, 1, 0, 0), (GainOf(Faction.Rovuzu), GainOf(Faction.Varuza), GainOf(Faction.Dezevez), GainOf(Faction.Vuveve)));
        // The end of the bonuses is told once for the whole round, not once for each recruit.
        Assert.Equal((1, 1), (rounds, ended));
    }

    [Fact]
    public void Only_recruits_who_bring_something_are_shown()
    {
        List<Faction> shown = [];
        match.OnEnemyRecruitBonusObtain += info => shown.Add(info.actionOwner);
        // The event tells of players who are not human, so the current player is made one to be
        // listed.
        player.IsHuman = false;
        var power = player.matPlayer.GetTopAction(TopActionType.Bolster)!.GetGainAction(0);
        var food = player.matPlayer.GetDownAction(DownActionType.Enlist)!.GetPayAction(0);
        foreach (var faction in new[] { Faction.Rovuzu, Faction.Varuza })
            match.GetPlayerByFaction(faction)!.Enlist(DownActionType.Upgrade);
        // The recruit at Upgrade brings power, and at the maximum there is nothing to add, so
        // Varuza must be missing from the list.
        match.GetPlayerByFaction(Faction.Varuza)!.Power = Player.MaxPower;

        match.StartBottom(DownActionType.Upgrade);
        match.PayFrom(player.Field());
        match.Choose<GainUpgrade>(gain => gain.SetPayAndGainActions(power, food));
        Assert.Equal([Faction.Rovuzu], shown);
    }

    [Fact]
    public void Whoever_leaves_the_first_gain_is_not_offered_the_coins()
    {
        var coins = player.Coins;
        match.StartBottom(DownActionType.Upgrade);
        match.PayFrom(player.Field());
        // Goes on without writing a choice: the upgrade is given up, the coins that would follow
        // it are lost too, and the action still ends once.
        match.actionManager.PrepareNextAction();
        Assert.Equal((coins, 0, 1), (player.Coins, player.matPlayer.UpgradesDone, ended));
    }

    /// <summary>
    /// Runs a whole enlist action: the recruit is taken from the section of the given type, and the
    /// bonus is the faction's one-time gain. That gain needs its player set before it is handed
    /// over.
    /// </summary>
    void EnlistFor(DownActionType type, GainType bonus)
    {
        match.StartBottom(DownActionType.Enlist);
        match.PayFrom(player.Field());
        match.Choose<GainRecruit>(gain =>
        {
            var gainOfRecruit = player.matFaction.GetOneTimeBonus(bonus)!;
            gainOfRecruit.SetPlayer(player);
            return gain.SetSectionAndBonus(type, gainOfRecruit);
        });
    }
}
