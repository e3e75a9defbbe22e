/*
 * Plays through the offers to plant a flag, lay a trap or arm a sprung one, which appear over a
 * character, from hover or tap to the token on the hex. Begin has to come first: it sets up a
 * match of a person against a bot and loads the scene that the static shortcuts read. Most tests
 * then call WalkOut to move the character in the rules, ShowTokensPresenter to raise the offer,
 * and Open to unfold the panel under the pointer. Tests of a complete move action go through Send
 * instead, which moves a unit by focus as the interface does.
 */
namespace Velmor.Tests.Board;

public sealed class TokenOfferTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the phone test disposes of this app and puts another in its place.
    /// </summary>
    TestApp app = new();
    /// <summary>
    /// Counts OnTokenPlaced since Begin. The test framework makes a new instance for each test, so
    /// it starts at 0.
    /// </summary>
    int reports;

    public void Dispose() => app.Dispose();

    static GameManager Match => GameController.GameManager;
    static TokensController Tokens => GameController.Instance.tokensController;
    static Player Person => Match.players.Single(player => player.IsHuman);
    static UnitPresenter Character => GameController.GetUnitPresenter(Person.character)!;
    /// <summary>
    /// Looks the section up by its action, since its place depends on the player mat. The range
    /// stops before FactorySection, and First throws if no section has a move on top.
    /// </summary>
    static int SectionToMove =>
        Enumerable.Range(0, MatPlayer.FactorySection).First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == TopActionType.MoveGain);

    /// <summary>
    /// The match is complete before the scene is loaded, so the board comes up with these two
    /// players. The faction is the person's; the bot has Rovuzu, so a test should pass another one.
    /// </summary>
    void Begin(Faction faction)
    {
        Game game = GameLogicHandler.Instance!.Game;
        game.CreateNewGameManager();
        game.CreateNewGameId();
        game.GameManager!.Init(
        [
            new("Ida", 0, true, (int)faction, (int)PlayerMatType.Industrial, Guid.Empty),
            new("Bot", 1, true, (int)Faction.Rovuzu, (int)PlayerMatType.Engineering, Guid.Empty),
        ], promoCardsOn: false, expansion: true, balanced: true);
        app.Load("main_mobile");
        TokensController.OnTokenPlaced += () => reports++;
    }

    /// <summary>The character walks from its home to the first neighbour that suits.</summary>
    static GameHex WalkOut()
    {
        // Attached before the move, so that the token manager can take notice of it.
        Match.tokenManager.AttachListeners();
        Match.moveManager.SetMoveAction(new GainMove(Match, 2, 0));
        Match.moveManager.GetActualAction()!.SetPlayer(Person);
        Match.moveManager.SelectUnit(Person.character);
        // Passes over hexes with an encounter and home bases; First throws if no reachable hex is
        // left.
        GameHex target = Match.moveManager.GetPossibleMovesForSelectedUnit().Keys.First(hex => !hex.hasEncounter && hex.hexType != HexType.capital);
        Assert.True(Match.moveManager.MoveSelectedUnit(target, null, null));
        // Up to here the move exists in the rules alone; this brings the pieces on the screen
        // after it.
        GameController.Instance.gameBoardPresenter.UpdateBoard(true, true);
        return target;
    }

    /// <summary>
    /// The first second gives the sign time to appear before the pointer goes to it, and the 0.7 s
    /// let the panel unfold, so callers can click its buttons straight away.
    /// </summary>
    void Open(string panel)
    {
        app.Run(1);
        app.Hover($"{panel}/Signs/Trigger");
        app.Run(0.7f);
    }

    [Fact]
    public void The_flag_is_planted_from_the_sign_over_the_character()
    {
        Begin(Faction.Raruda);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
        GameHex place = WalkOut();
        // The hex starts at 93 % of the window's width. The check below allows the character 90 %
        // at most, so it passes only if showing the offer has moved the view.
        const float UnderTheLog = 0.93f;
        CameraControler.Instance.Load(CameraAim.PutAt(GameController.Instance.GetGameHexPresenter(place).GetWorldPosition(), 0.3f, new(UnderTheLog, 0.5f)));
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(2);
        Assert.Equal(Character.Transform.Position, Tokens.flagsPanel.Transform.Position);
        Assert.InRange(TestApp.PixelOf(Character.Transform.Position).X, 0, Display.Width * 0.9f);

        Open("PlaceFlagPanel");
        Assert.Equal("4", app.TextOf("PlaceFlagPanel/Signs/Panel/Amount"));
        app.Click("PlaceFlagPanel/Signs/Panel/Place");
        Assert.IsType<FlagToken>(place.Token);
        Assert.Equal(1, reports);
        app.Run(1);
        Assert.Equal((false, TokenPanelState.Hidden), (Tokens.flagsPanel.Object.ActiveSelf, Tokens.flagsPanel.state));
        Assert.True(GameController.Instance.GetGameHexPresenter(place).token!.ActiveSelf);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_look_at_the_flags_their_land_is_marked_again_for_what_is_asked(bool moves)
    {
        Begin(Faction.Raruda);
        app.Run(1);
        app.KeyPress(Key.Space);
        // The unit's own hex is filtered out of the range, so the flag lies on a neighbour that a
        // move can mark.
        GameHex land = Match.gameBoard.MoveRange(Person.character, 1, out _).Keys.First(hex => hex != Person.character.position);
        Person.matFaction.FactionTokens!.GetToken(0).PlaceToken(land, placedOnSave: true);
        GameHexPresenter view = GameController.Instance.GetGameHexPresenter(land);
        // The land gets its marker in one of two ways: as a possible target of the focused
        // character, or as the one hex of a payment choice. The rest of the test is the same for
        // both.
        if (moves)
        {
            Match.ChooseSection(SectionToMove);
            Match.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(SectionToMove)!.ActionTop!, null, 0);
            GameController.SetFocusUnit(Character);
        }
        else _ = new HexChoice(GameController.SelectionMode.PayResource, HexMarkers.MarkerType.PayResource, [view], static _ => { });
        app.Click("TabMechs");
        app.Run(1);
        SpriteView mark = ((FlatGameHexPresenter)view).layerGroup.Find("Action")!.Get<SpriteView>()!;
        // Remembered before the pointer reaches the tokens, because hovering them puts another
        // sprite into the same view. Leaving them has to bring back this very object.
        Sprite? asked = mark.Sprite;
        Assert.NotNull(asked);
        app.Hover("PageMechs/Tokens");
        Assert.Same(FlatHexMarkers.Instance.markers[(int)HexMarkers.MarkerType.MoveToEncounter], mark.Sprite);
        app.Hover("PageMechs");
        Assert.Same(asked, mark.Sprite);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flag_planted_on_the_way_ends_the_move_of_its_unit(bool isLast)
    {
        Begin(Faction.Raruda);
        app.Run(1);
        // With two steps, one walk leaves 2 - 1 = 1, so the move could go on and it is the flag
        // that ends it.
        Person.character.MaxMoveCount = Person.character.MovesLeft = 2;
        Match.ChooseSection(SectionToMove);
        TopAction action = Person.matPlayer.GetPlayerMatSection(SectionToMove)!.ActionTop!;
        Match.actionManager.SetSectionAction(action, null, 0);
        var step = (GainMove)action.GetGainAction(0);
        // The worker uses up one of the units the action may move. The character is then the last
        // one, and its flag finishes the whole top action; without the worker, one more unit may
        // still move, which is the 1 in step.MovesLeft.
        if (isLast) Send(Person.matPlayer.workers[0]);
        Send(Person.character);
        Assert.Equal(1, Person.character.MovesLeft);
        if (!isLast) Assert.StartsWith(Texts.Get("Inputs/FlagFirst"), app.TextOf("Slips/Move/Texts/Line"));
        Open("PlaceFlagPanel");
        app.Click("PlaceFlagPanel/Signs/Panel/Place");
        app.Run(1);
        Assert.IsType<FlagToken>(Person.character.position!.Token);
        Assert.Equal(isLast, Person.topActionFinished);
        if (!isLast) Assert.Equal(1, step.MovesLeft);
    }

    void Send(Unit unit)
    {
        // The unit has to be focused first, because IsMovePossible and the focus on the hex both
        // refer to the unit chosen here. The two seconds at the end let the piece arrive.
        GameController.SetFocusUnit(GameController.GetUnitPresenter(unit)!);
        var moves = (MovePresenter)HumanInputHandler.Instance.movePresenter;
        GameHex target = unit.position!.GetNeighboursAll().First(hex => moves.IsMovePossible(hex) && !hex.hasEncounter && hex.hexType != HexType.capital);
        GameController.SetFocusHex(GameController.Instance.GetGameHexPresenter(target));
        app.Run(2);
    }

    [Fact]
    public void On_phones_a_tap_opens_the_panel()
    {
        // The desktop app from the field initializer has to go before the phone one starts. Begin
        // then loads the scene into the new app, and Dispose ends that one after the test.
        app.Dispose();
        app = new(phone: true);
        Begin(Faction.Raruda);
        GameHex place = WalkOut();
        CameraControler.Instance.Load(new(Character.Transform.Position.X, 0.5f, Character.Transform.Position.Z));
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        app.Click("PlaceFlagPanel/Signs/Trigger");
        app.Run(0.7f);
        app.Click("Slips/Flags/More/Flag0");   // they are all alike, so only one is offered
        Assert.IsType<FlagToken>(place.Token);
        app.Frame();
        Assert.Null(Scenes.FindObject("Flags"));

        // What is left can be looked at, but not placed.
        Assert.Equal("3", app.TextOf("TokensPreview/Place/Left/Count"));
        app.Click("OpenTokens");
        app.Run(0.3f);
        Assert.Equal(Texts.Get("GameScene/Flags"), app.TextOf("Slips/Flags/Texts/Heading"));
        app.Click("Slips/Flags/More/Flag0");
        Assert.Equal(3, Person.matFaction.FactionTokens!.GetUnplacedTokensCount());
        // The same button closes the list that it opened.
        app.Click("OpenTokens");
        Assert.Null(Scenes.FindObject("Flags"));
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
    }

    [Fact]
    public void Each_trap_has_its_button_and_a_refused_one_is_not_reported()
    {
        Begin(Faction.Dovida);
        GameHex place = WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        Open("PlaceTrapPanel");
        app.Click("PlaceTrapPanel/Signs/Panel/Buttons/Power");
        Assert.Equal(PayType.Power, Assert.IsType<TrapToken>(place.Token).Penalty);
        app.Run(1);

        // The rules allow one in a turn.
        Tokens.trapsPanel.ShowTrapPanelIcon(GameController.Instance.GetGameHexPresenter(place), Character);
        Open("PlaceTrapPanel");
        Assert.False(Tokens.trapsPanel.powerTrap.Interactable);
        // The power trap is on the board, so its button is off. The coin button still works, which
        // lets the click reach the rules; they refuse it, and reports stays at 1.
        Assert.True(Tokens.trapsPanel.coinTrap.Interactable);
        app.Click("PlaceTrapPanel/Signs/Panel/Buttons/Coin");
        app.Run(1);
        Assert.Equal((1, false), (reports, Tokens.trapsPanel.Object.ActiveSelf));
    }

    [Fact]
    public void A_panel_closes_only_after_the_pointer_has_left_it_and_its_sign()
    {
        Begin(Faction.Raruda);
        WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        Open("PlaceFlagPanel");
        // Going from the sign to its panel must not count as leaving, even after a whole second.
        app.Hover("PlaceFlagPanel/Signs/Panel");
        app.Run(1);
        Assert.Equal(TokenPanelState.Visible, Tokens.flagsPanel.state);
        app.MoveTo(new(5, 5));
        // Closing is delayed: eight frames after the pointer has left, the panel is still open,
        // and only the further second closes it.
        app.Frames(8);
        Assert.Equal(TokenPanelState.Visible, Tokens.flagsPanel.state);
        app.Run(1);
        // Only the panel has closed. The object stays active because the offer still stands,
        // unlike after a placement, when both are gone.
        Assert.Equal((TokenPanelState.Hidden, true), (Tokens.flagsPanel.state, Tokens.flagsPanel.Object.ActiveSelf));
    }

    [Theory]
    [InlineData(0.4f)]
    [InlineData(0.8f)]
    public void Wherever_the_piece_stands_the_whole_panel_can_be_seen(float height)
    {
        Begin(Faction.Dovida);
        WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        // Returns the character's height on the screen as a share of the window, and leaves the
        // camera at x as a side effect.
        float HeightFrom(float x)
        {
            CameraControler.Instance.Load(new(x, 0.3f, Character.Transform.Position.Z));
            app.Frame();
            return TestApp.PixelOf(Character.Transform.Position).Y / Display.Height;
        }
        // Tries x from -20 to 19.5 in steps of 0.5 and keeps the one that brings the character
        // nearest to the wanted height.
        float stand = Enumerable.Range(-40, 80).Select(step => step / 2f).MinBy(x => Math.Abs(HeightFrom(x) - height));
        // More than a check: the search left the camera at its last try, 19.5, and this call moves
        // it back to stand before the panel is opened.
        Assert.Equal(height, HeightFrom(stand), 0.05f);
        Open("PlaceTrapPanel");
        Vector3[] corners = [.. app.Find("PlaceTrapPanel/Signs/Panel").Rect.GetWorldCorners().Select(Camera.Main!.WorldToScreen)];
        Assert.InRange(corners[2].Y, 0, Display.Height);
    }

    [Fact]
    public void Picking_the_piece_up_takes_the_offer_away_and_putting_it_back_returns_it()
    {
        Begin(Faction.Raruda);
        WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        Character.OnDragBegin(Character.Transform.Position, 1, 0);
        app.Run(1);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
        Character.OnDragEnd(Character.GetDefaultPosition(), 0.3f, false);
        app.Run(1);
        Assert.True(Tokens.flagsPanel.Object.ActiveSelf);
        Assert.Equal("Inputs/FlagFirst", Tokens.WhatIsOffered);   // the slip of the move speaks of it again
        // Clearing the token manager withdraws the offer for good, whereas picking the piece up
        // only hid it.
        Match.tokenManager.Clear();
        app.Run(1);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
    }

    [Fact]
    public void An_offer_ends_with_its_match()
    {
        Begin(Faction.Raruda);
        WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        GameController.Instance.ClearOnLoad();
        // No frame runs in between, so ClearOnLoad itself has to take the offer away.
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
    }

    [Fact]
    public void An_offer_ends_when_another_unit_goes_to_battle_and_with_the_turn()
    {
        Begin(Faction.Raruda);
        GameHex place = WalkOut();
        Worker worker = Person.matPlayer.workers[0];
        UnitPresenter piece = GameController.GetUnitPresenter(worker)!;
        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        // The worker is moved in the rules to the hex of the bot's character, and its piece is
        // sent after it. That move has to end the offer, though the offer belongs to another unit.
        worker.position = Match.players[1].character.position;
        piece.RunMoveToOwnerPosition(worker.position!, false);
        app.Run(1);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);

        Tokens.ShowTokensPresenter(Person.character, true);
        app.Run(1);
        // The hex changes hands before Clear, so the offer has to end even on land that is no
        // longer the person's.
        place.Owner = Match.players[1];
        Match.tokenManager.Clear();
        app.Run(1);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf);
    }

    [Fact]
    public void A_token_in_flight_lands_where_the_turned_view_has_its_place()
    {
        Begin(Faction.Raruda);
        GameHex place = WalkOut();
        Assert.NotNull(Match.tokenManager.PlaceToken(place));
        GameHexPresenter hex = GameController.Instance.GetGameHexPresenter(place);
        // Placing the token in the rules starts its flight; after 0.3 s it is still in the air.
        app.Run(0.3f);
        Vector3 before = hex.token!.Transform.Position;
        // Turning the template moves the token's place on the hex. The flying token must not jump
        // at that moment, yet it has to land on the new place, which GetTokenPosition gives after
        // the turn.
        GameController.Instance.gameBoardPresenter.positionsTemplate.Transform.LocalEulerAngles = new(90, 270, 0);
        GameController.Instance.cameraControler.UpdateObjectRotationToCamera();
        Assert.Equal(before, hex.token.Transform.Position);
        app.Run(1.5f);
        Assert.True(Vector3.Distance(hex.GetTokenPosition(), hex.token.Transform.Position) < 0.001f);
    }

    [Fact]
    public void A_click_on_the_panel_chooses_no_hex_behind_it()
    {
        Begin(Faction.Raruda);
        WalkOut();
        int chosen = 0;
        // In this mode the board takes clicks on hexes, so one that went through the panel would
        // be counted in chosen.
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        GameController.HexGetFocused += _ => chosen++;
        GameController.UnitGetFocused += _ => chosen++;
        Tokens.ShowTokensPresenter(Person.character, true);
        // A camera animation still running could move the view away again after Load.
        app.RunUntil(() => !AnimateCamera.Instance.camAnim);
        CameraControler.Instance.Load(new(0, 0.5f, 0));
        Character.Transform.Position = default;   // the sign follows it to the middle of the board
        Open("PlaceFlagPanel");
        Vector2 button = TestApp.CentreOf(app.Find("PlaceFlagPanel/Signs/Panel/Place"));
        // Makes sure that a hex or unit lies behind the button; without one, chosen would stay 0
        // whatever the panel does.
        Assert.True(Colliders.Cast(Camera.Main!.ScreenToRay(button), 100, Layer.Hex2d | Layer.Units, out _), "nothing is behind it");
        app.Click(button);
        Assert.Equal((1, 0), (reports, chosen));
    }

    [Fact]
    public void Others_are_offered_nothing()
    {
        // Covers three cases that must raise no panel: a person whose faction is given no offer,
        // the bot's character, and no unit at all.
        Begin(Faction.Varuza);
        WalkOut();
        Tokens.ShowTokensPresenter(Person.character, true);
        Tokens.ShowTokensPresenter(Match.players.Single(player => !player.IsHuman).character, true);
        Tokens.ShowTokensPresenter(null, true);
        Assert.False(Tokens.flagsPanel.Object.ActiveSelf || Tokens.trapsPanel.Object.ActiveSelf || Tokens.armTrapPanel.Object.ActiveSelf);
    }

    [Fact]
    public void A_sprung_trap_can_be_armed_again()
    {
        Begin(Faction.Dovida);
        GameHex place = WalkOut();
        Assert.NotNull(Match.tokenManager.PlaceToken(place, 0));
        var trap = (TrapToken)place.Token!;
        // Springs the trap in the rules directly, without a victim walking in.
        trap.Armed = false;
        Person.matFaction.SkillUnlocked[3] = true;
        Tokens.ShowTokensPresenter(Person.character, true);
        Open("ArmTrapPanel");
        app.Click("ArmTrapPanel/Signs/Panel/Arm");
        // Arming is not placing: reports stays at 0, as it also did for the token placed through
        // the rules above.
        Assert.Equal((true, 0), (trap.Armed, reports));
        app.Run(1);
        Assert.False(Tokens.armTrapPanel.Object.ActiveSelf);
    }

    [Fact]
    public void The_penalty_rises_over_the_piece_and_vanishes()
    {
        Begin(Faction.Dovida);
        Tokens.trapAnimation.ShowTrapPenalty(PayType.Power, 3, Character.Transform);
        Assert.Equal("<sprite name=\"Power\">-3", Tokens.trapAnimation.penaltyText.Text);
        // The text is still there after 1.5 s and gone after 2.5 s.
        app.Run(1.5f);
        Assert.True(Tokens.trapAnimation.Object.ActiveSelf);
        app.Run(1);
        Assert.False(Tokens.trapAnimation.Object.ActiveSelf);
    }
}
