/*
 * Plays retreats after a lost battle through the real screen and checks where the loser's units
 * end up. Most tests call Lose, which stages a battle beside a lake, clicks through it and stops
 * when the retreat controls are on; the test then clicks or drags and lets time run before it
 * looks at positions. The last test stages its own battle, because there two people share the
 * device. FreeWater, PixelOf, ClickPiece and Drag turn hexes and pieces into points on the screen.
 */
using static Velmor.Tests.Combat.BattleAtScreen;

namespace Velmor.Tests.Combat;

/// <summary>A loser who may sail chooses where its units go.</summary>
public sealed class RetreatTests
{
    /// <summary>The person has lost on a land beside a lake; its units stand there still.</summary>
    static (BattleAtScreen Screen, Player Loser, GameHex Battlefield, GameHex Lake) Lose(bool phone, int mechs, int workers)
    {
        // The screen leaves this method open. A tuple cannot be unpacked into a using variable, so
        // each test binds it a second time, as "end", to have it disposed.
        BattleAtScreen screen = new BattleAtScreen(phone).Open((Faction.Rovuzu, true), (Faction.Dudaror, false));
        Of(Faction.Rovuzu).matFaction.SkillUnlocked[1] = true;
        return Lose(screen, mechs, workers);
    }

    /// <param name="mechs">that come new to the board; the others fight, too</param>
    static (BattleAtScreen Screen, Player Loser, GameHex Battlefield, GameHex Lake) Lose(BattleAtScreen screen, int mechs, int workers)
    {
        Player loser = Of(Faction.Rovuzu), winner = Of(Faction.Dudaror);
        winner.Power = 16;
        GameHex battlefield = BattleExample.Meet(loser, winner, (3, 6), mechs);
        foreach (Mech mech in loser.matFaction.mechs) mech.position = battlefield;
        // Workers the player already has are moved first, then the missing ones are made. With one
        // present and two wanted, Take moves the one and the loop adds id 1; with enough present
        // the loop does not run.
        foreach (Worker worker in loser.matPlayer.workers.Take(workers)) worker.position = battlefield;
        for (int id = loser.matPlayer.workers.Count; id < workers; id++)
            loser.matPlayer.workers.Add(new Worker(Rules, loser, 1, id) { position = battlefield });
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.ClickDone();
        screen.ClickDone();
        screen.App.Run(1.5f);
        Assert.True(Screen.retreat.IsOn);
        // The lake is read as the second withdraw position, so these tests rest on the order of
        // that list.
        return (screen, loser, battlefield, Battle.GetWithdrawPositions()[1]);
    }

    /// <summary>
    /// No piece is selected first, so one click on the water has to send the whole party.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_sail_together(bool phone)
    {
        (BattleAtScreen screen, Player loser, _, GameHex lake) = Lose(phone, mechs: 1, workers: 1);
        using BattleAtScreen end = screen;
        screen.App.Click(FreeWater(lake));
        screen.App.Run(3);
        // Just the first worker was put on the battlefield; others the player may own stand
        // elsewhere and are left out.
        Assert.All(loser.GetAllUnits().Where(unit => unit is not Worker || unit == loser.matPlayer.workers[0]), unit => Assert.Same(lake, unit.position));
        AssertClean();
        Assert.Empty(Match.BoardAgreement.Differences());
    }

    /// <summary>
    /// With no mech to carry the worker, a click on the water must not move the character. The lake
    /// shows a mark of its own for this case.
    /// </summary>
    [Fact]
    public void Workers_stay_behind_without_a_mech()
    {
        (BattleAtScreen screen, Player loser, GameHex battlefield, GameHex lake) = Lose(phone: false, mechs: 0, workers: 1);
        using BattleAtScreen end = screen;
        screen.App.Click(FreeWater(lake));
        Assert.Same(battlefield, loser.character.position);
        // The view is fetched before the choice is set aside and brought back, so the check also
        // covers that the mark outlasts this.
        SpriteView mark = ((FlatGameHexPresenter)Hub.GetGameHexPresenter(lake)).layerGroup.Find("Action")!.Get<SpriteView>()!;
        HexChoice.Open!.SetAside(true);   // for a look at the log
        HexChoice.Open.SetAside(false);
        Assert.Same(FlatHexMarkers.Instance.markers[(int)HexMarkers.MarkerType.RetreatWithoutWorkers], mark.Sprite);

        // The character alone may sail; then the worker goes home by itself.
        Hub.SetDragAndDrop(true);
        Drag(screen, loser.character, lake);
        screen.App.Run(3);
        Assert.Same(lake, loser.character.position);
        Assert.Same(loser.GetCapital(), loser.matPlayer.workers[0].position);
        AssertClean();
        Assert.Empty(Match.BoardAgreement.Differences());
    }

    /// <summary>
    /// Two workers and one mech: a single click on the worker button lets one board, so the warning
    /// speaks of the one left over. The mech leaves first, and the character needs an order of its
    /// own.
    /// </summary>
    [Fact]
    public void A_mech_takes_as_many_workers_along_as_it_is_told()
    {
        (BattleAtScreen screen, Player loser, _, GameHex lake) = Lose(phone: false, mechs: 1, workers: 2);
        using BattleAtScreen end = screen;
        Mech mech = loser.matFaction.mechs[0];
        ClickPiece(screen, mech, height: 0.8f);   // workers stand before its legs
        screen.App.Click("Retreat/More/Workers");
        screen.App.Click(FreeWater(lake));
        screen.App.Run(0.5f);
        Assert.Contains(screen.App.Find("EndTurnWarning").GetAllInChildren<Label>(), text => text.Text.StartsWith("1 of your workers"));
        screen.App.Click(Hub.endTurnWarning.GetYesButton());
        screen.App.Run(3);
        Assert.Same(lake, mech.position);
        Assert.Equal(1, loser.matPlayer.workers.Count(worker => worker.position == lake));
        Assert.True(Screen.retreat.IsOn);   // the character is left
        ClickPiece(screen, loser.character);
        screen.App.Click("Retreat/Button");
        screen.App.Run(0.5f);
        // The button alone only asks; the character has to stay until the warning is answered with
        // yes.
        Assert.NotSame(loser.GetCapital(), loser.character.position);
        screen.App.Click(Hub.endTurnWarning.GetYesButton());
        screen.App.Run(3);
        Assert.Same(loser.GetCapital(), loser.character.position);
        AssertClean();

        // No new mech is wanted, but Lose brings the old one back from the lake. The count must
        // start at 0 of 2 again, although one worker was told to board last time.
        Lose(screen, mechs: 0, workers: 2);
        ClickPiece(screen, mech, height: 0.8f);
        Assert.EndsWith(" 0/2", screen.App.TextOf("Retreat/More/Workers/Count"), StringComparison.Ordinal);   // nobody boards who was not told to
    }

    /// <summary>
    /// The character sails alone, then the mech is sent to the capital. The workers get no order at
    /// all, yet none may remain on the battlefield.
    /// </summary>
    [Fact]
    public void Workers_whose_last_mech_goes_home_go_home_by_themselves()
    {
        (BattleAtScreen screen, Player loser, GameHex battlefield, GameHex lake) = Lose(phone: false, mechs: 1, workers: 2);
        using BattleAtScreen end = screen;
        ClickPiece(screen, loser.character, height: 1.2f);   // the mech stands before it
        screen.App.Click(FreeWater(lake));
        screen.App.Run(2);
        ClickPiece(screen, loser.matFaction.mechs[0], height: 0.8f);
        // The view is led to the capital and given time to arrive before the click there.
        ShowEnemyMoves.Instance.LookAt([Hub.GetGameHexPresenter(loser.GetCapital()!).GetWorldPosition()], 0.3f);
        screen.App.Run(1.5f);
        screen.ClickOn(loser.GetCapital()!);
        screen.App.Run(3);
        Assert.DoesNotContain(loser.GetAllUnits(), unit => unit.position == battlefield);
        Assert.Equal(lake, loser.character.position);
        AssertClean();
    }

    /// <summary>
    /// Both players are people here, and the one attacked loses. The device goes to the loser for
    /// the battle and the retreat, then back to the attacker, who is in the middle of an action.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_was_attacked_at_a_shared_device_sees_his_own_mats_and_the_attacker_finds_his_as_they_were(bool phone)
    {
        using BattleAtScreen screen = new BattleAtScreen(phone).Open((Faction.Dudaror, true), (Faction.Rovuzu, true));
        Player attacker = Of(Faction.Dudaror), loser = Of(Faction.Rovuzu);
        loser.matFaction.SkillUnlocked[1] = true;
        GameHex battlefield = BattleExample.Meet(attacker, loser, (3, 6));
        // The attacker's turn is brought to a chosen section with its top action under way. The
        // last check depends on this: on return no gain option may be open for another choice.
        Hub.turnInfoPanel.ConfirmButton_OnClick();
        Rules.ChooseSection(0);
        attacker.topActionInProgress = true;
        screen.Begin();
        screen.ChooseBattlefield(battlefield);
        screen.SetPower(3);
        screen.ClickDone();
        screen.TakeDevice();
        for (int click = 0; click < 3; click++) screen.ClickDone();   // fight, result, seen
        Assert.True(Screen.retreat.IsOn);
        Assert.Equal((loser, loser), (Hub.matPlayer.player, GameController.PlayerShown));
        Assert.All(Play.OpenSecrets.All, secret => Assert.Same(loser, secret.Owner));

        screen.App.Click("Retreat/Button");
        screen.App.Click(Hub.endTurnWarning.GetYesButton());
        // Checked before the attacker takes the device, so that nobody's secrets lie open while it
        // changes hands.
        Assert.Empty(Play.OpenSecrets.All);
        screen.App.Run(1);
        screen.TakeDevice();
        Assert.Same(attacker, Hub.matPlayer.player);
        Assert.DoesNotContain(Hub.matPlayer.matSection[0].topActionPresenter.gainActionButton, static option => option.Interactable);
    }

    /// <summary>The far side, because the pieces stand in front of the near one.</summary>
    static Vector2 FreeWater(GameHex lake)
    {
        // The hex gives a flat position: its Y becomes Z in space, and the point lies on the
        // ground, 1.2 along X from the middle.
        Vector2 place = Hub.GetGameHexPresenter(lake).GetWorldPosition();
        return TestApp.PixelOf(new(place.X + 1.2f, 0, place.Y));
    }

    /// <summary>
    /// Aims above the foot of the piece. Callers raise the height where another piece would catch
    /// the click.
    /// </summary>
    static Vector2 PixelOf(Unit unit, float height = 0.4f) =>
        TestApp.PixelOf(GameController.GetUnitPresenter(unit)!.Transform.Position + Vector3.UnitY * height);

    static void ClickPiece(BattleAtScreen screen, Unit unit, float height = 0.4f)
    {
        screen.App.Click(PixelOf(unit, height));
        screen.App.Run(0.5f);
    }

    /// <summary>
    /// Works once Hub.SetDragAndDrop(true) has been called. It lets no time pass, so the caller
    /// runs the app before looking at the result.
    /// </summary>
    static void Drag(BattleAtScreen screen, Unit unit, GameHex to)
    {
        screen.App.Drag(PixelOf(unit), FreeWater(to));
    }
}
