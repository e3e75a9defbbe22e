/*
 * Follows the piece of one trap on hex (3, 2) while the trap is sprung, armed again, looked at by
 * its owner or shaken. The constructor sets up the match, loads the scene, lays an armed trap and
 * draws it. Tests change the trap in the rules and then call UpdateTokenState or UpdateTokenLogic,
 * which makes the piece follow. The list sprung collects what UnitTokenInteraction reports, and so
 * shows whether and how often the piece announced a sprung trap.
 */
namespace Velmor.Tests.Board;

public sealed class TokenPresenterTests : IDisposable
{
    readonly TestApp app = new();
    readonly GameHexPresenter hex;
    readonly TrapToken trap;
    readonly List<TrapToken> sprung = [];

    public TokenPresenterTests()
    {
        GameLogicHandler.Instance.Game.CreateNewGameManager();
        Match.Init(
        [
            new("Player", 0, true, (int)Faction.Dovida, (int)PlayerMatType.Industrial, Guid.Empty),
            new("Bot", 1, true, (int)Faction.Rovuzu, (int)PlayerMatType.Engineering, Guid.Empty),
        ], promoCardsOn: true, expansion: true, balanced: true);
        app.Load("main_mobile");
        hex = GameController.Instance.GetGameHexPresenter(3, 2);
        trap = new TrapToken(Match, PayType.Power, 3);
        trap.SetOwner(Dovida);
        trap.PlaceToken(hex.GetGameHexLogic(), placedOnSave: true);
        trap.Armed = true;
        TokenPresenter.UnitTokenInteraction += sprung.Add;
        // PlaceToken changed the rules alone; the piece appears with this call, which therefore
        // comes after the trap is complete.
        hex.UpdateTokenLogic();
    }

    public void Dispose() => app.Dispose();

    static GameManager Match => GameController.GameManager;
    static Player Dovida => Match.GetPlayerByFaction(Faction.Dovida)!;
    static Player Rovuzu => Match.GetPlayerByFaction(Faction.Rovuzu)!;
    TokenPresenter Piece => hex.token!.Get<TokenPresenter>()!;

    [Fact]
    public void A_hex_without_a_token_shows_none()
    {
        Assert.True(Piece.Object.ActiveSelf);
        Assert.False(GameController.Instance.GetGameHexPresenter(4, 2).token!.ActiveSelf);
        hex.GetGameHexLogic().Token = null;
        hex.UpdateTokenLogic();
        Assert.False(Piece.Object.ActiveSelf);
    }

    [Fact]
    public void A_trap_turns_over_once_when_it_is_sprung_and_back_when_it_is_armed_again()
    {
        // An armed trap lies face down, so frontVisible is true only once it has been sprung and
        // turned over.
        Assert.False(Piece.frontVisible);
        trap.Armed = false;
        hex.UpdateTokenState(Rovuzu.character);
        hex.UpdateTokenState(Rovuzu.character);   // during the flip nothing begins anew
        // Two updates give one report, because the second fell into the flip begun by the first.
        Assert.Equal([trap], sprung);
        app.Run(1.1f);
        Assert.True(Piece.frontVisible);

        trap.Armed = true;
        hex.UpdateTokenState(null);
        app.Run(1.1f);
        Assert.False(Piece.frontVisible);
    }

    [Fact]
    public void Whoever_runs_into_a_trap_reads_what_it_took_over_the_piece_and_in_a_sentence()
    {
        // The trap asks for 3, but the victim has only 2, so both texts must give the real loss of
        // 2 and not the trap's amount.
        Rovuzu.Power = 2;
        // The rules take the power first; the update after it shows what was taken.
        trap.OnTokenTriggered(Rovuzu.character);
        hex.UpdateTokenState(Rovuzu.character);
        app.Run(1);
        Assert.Equal("<sprite name=\"Power\">-2", app.TextOf("TrapPenalty/Signs/Plate/Penalty"));
        Assert.Equal("Bot loses 2 <sprite name=\"Power\">", app.TextOf("LossNotice/Plate/Loss"));
        app.Run(5);
        Assert.Null(Scenes.FindObject("LossNotice"));
        Assert.Null(Scenes.FindObject("TrapPenalty"));
    }

    [Fact]
    public void Its_owner_may_walk_over_a_spent_trap_and_look_at_a_waiting_one()
    {
        Vector3 place = Piece.Transform.Position;
        Piece.OnClickTrap();
        app.Run(0.5f);
        Assert.True(Piece.Transform.Position.Y > place.Y + 0.5f);
        // The look ends by itself: the piece comes down again, still face down.
        app.Run(5);
        Assert.False(Piece.frontVisible);
        Assert.Equal(place.Y, Piece.Transform.Position.Y, 3);

        trap.Armed = false;
        hex.UpdateTokenState(Dovida.character);
        // The unit belongs to the trap's owner, so nothing is reported although the trap is spent.
        Assert.Empty(sprung);
    }

    [Fact]
    public void A_trap_sprung_while_its_owner_looks_at_it_shows_that_afterwards()
    {
        Piece.OnClickTrap();
        app.Run(2);
        trap.Armed = false;
        hex.UpdateTokenState(Rovuzu.character);
        // After 2 s the owner's look is still going on, so the update is held back. It is caught
        // up once the look is over, with both the report and the flip.
        Assert.Empty(sprung);
        app.Run(4.2f);
        Assert.Equal([trap], sprung);
        Assert.True(Piece.frontVisible);
    }

    [Fact]
    public void Things_are_explained_to_the_person_also_while_a_bot_acts()
    {
        // It is the bot's turn, yet friend and enemy must still be told from the person's side.
        Match.playerCurrentId = Match.players.IndexOf(Rovuzu);
        Assert.Equal("UnitCharacterFriendAdv", GameController.GetUnitPresenter(Dovida.character)!.InfoAdv());
        Assert.Equal("UnitCharacterEnemyAdv", GameController.GetUnitPresenter(Rovuzu.character)!.InfoAdv());
        Assert.Equal($"Takes {trap.Amount} power from the next player who enters.", Piece.InfoAdv());
        trap.SetOwner(Rovuzu);
        Assert.Equal(Texts.Get("Tooltips/TrapTokenAdv"), Piece.InfoAdv());
        trap.SetOwner(Dovida);
        // The trap is Dovida's again, but a spectator gets the general text and does not learn the
        // amount.
        Match.StartSpectatorMode();
        Assert.Equal(Texts.Get("Tooltips/TrapTokenAdv"), Piece.InfoAdv());
    }

    [Fact]
    public void Only_near_landings_make_it_hop()
    {
        Vector3 place = Piece.Transform.Position;
        // Both quakes have the same last two arguments, so distance alone decides: 4 away the
        // piece stays still, 1 away it hops and settles at its old height.
        Piece.OnQuakeDetected(place with { X = place.X + 4, Y = 0 }, 10, 4);
        app.Run(0.1f);
        Assert.Equal(place, Piece.Transform.Position);
        Piece.OnQuakeDetected(place with { X = place.X + 1, Y = 0 }, 10, 4);
        app.Run(0.15f);
        Assert.True(Piece.Transform.Position.Y > place.Y);
        app.Run(1);
        Assert.Equal(place.Y, Piece.Transform.Position.Y, 3);
    }
}
