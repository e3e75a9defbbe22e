using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Messages;

/// <summary>Somebody at a device of an online match who does anything that is allowed, through the operations that the screens use.</summary>
sealed partial class RandomPerson
{
    readonly Action<RandomPerson, Message> send;
    readonly Random chance;
    /// <summary>The step that waits for this person's choice.</summary>
    BaseAction? asked;
    /// <summary>What the server has not answered yet.</summary>
    Message? request;
    bool choosesFactoryCard;

    public RandomPerson(Action<RandomPerson, Message> send, GameManager match, int seed)
    {
        this.send = send;
        Match = match;
        Me = match.PlayerOwner!;
        chance = new Random(seed);
        foreach (var type in Me.automaticGain.Keys.ToList())
            Me.automaticGain[type] = Maybe();
        match.ActionWasSent += message => send(this, message);
        match.GainedCombatCards += (amount, type) =>
        {
            // Nobody waits for these.
            if (!match.SpectatorMode)
                send(this, new GetCombatCardsMessage((int)Faction, amount, (int)type));
        };
        match.GainedFactoryCards += () => Request(new GetFactoryCardsMessage((int)Faction));
        match.EncounterButtonClicked += () => Request(new GetEncounterCardMessage((int)Faction));
        match.CardChoosen += index => send(this, new GetFactoryMessage((int)Faction, index));
        match.ShowEncounter += () => request = null;
        match.ShowedFactoryCards += () => (request, choosesFactoryCard) = (null, true);
        match.TurnEnded += NextTurn;
        match.OnEncounterEnded += (_, _) => match.ClearLastEncounterCard();
        Combat.OnCombatStageChanged += stage =>
        {
            // The screens show the result while the battle goes on.
            if (stage == CombatStage.DeterminatingTheWinner && Combat.stage == stage)
                Combat.SwitchToNextStage();
        };
    }

    public GameManager Match { get; }
    public Player Me { get; }
    public Faction Faction => Me.matFaction.faction;
    public Queue<Action<GameManager>> Inbox { get; } = [];
    CombatManager Combat => Match.combatManager;
    ActionManager Actions => Match.actionManager;

    public bool Receive()
    {
        if (!Inbox.TryDequeue(out var execute))
            return false;
        execute(Match);
        return true;
    }

    public void Ask(BaseAction step) => asked = step;

    /// <summary>The section action is broken off, which ends the input like the button for it.</summary>
    public void CloseInput()
    {
        (asked as GainProduce)?.SelectAction();
        if (asked != null)
            EndInput(asked);
    }

    /// <summary>Decides one thing; false when there is nothing to decide.</summary>
    public bool Act()
    {
        // The sixth star may come in the midst of a battle or of an option, which go on to their end.
        if (Match.EndGamePerformed || Match.GameFinished && asked == null && Combat.stage == CombatStage.CombatResovled)
            return false;
        if (Maybe(5) && ActBeside())
            return true;
        if (Combat.stage != CombatStage.CombatResovled)
            return Fight();
        if (!Match.IsMyTurn() || (asked == null && (request != null || Actions.SectionActionSelected())))
            return false;
        if (choosesFactoryCard)
            TakeFactoryCard();
        else if (asked == null)
            PlayOn();
        else if (Maybe(25))
            EndStepAndTurn(asked);
        else if (!(Maybe(10) && GiveUp()) && !(asked is GainMove && MoveOn()) && !(asked is GainProduce step && ProduceOn(step)))
        {
            if (asked is PayAction || !Maybe(10))
                Answer(asked);
            EndInput(asked);
            // Whoever has given away the coins that are due beside a card cannot pay after all.
            if (Actions.GetLastPayAction() != null)
                Actions.BreakSectionAction(false);
        }
        return true;
    }

    /// <summary>What can be done at any moment of the own turn, whatever else goes on and whoever has to decide it.</summary>
    /// <returns>whether it has ended the turn or led to cards</returns>
    bool ActBeside()
    {
        if (Maybe(4))
            Me.automaticGain[Pick(Me.automaticGain.Keys)] = Maybe();
        if (!Match.GameStarted || !Match.IsMyTurn() || Match.GameFinished)
            return false;
        if (Maybe(3))
            GiveCoins();
        else if (!CompleteObjective())
            PlaceToken();
        return !Match.IsMyTurn() || MeetCards();
    }

    /// <summary>The screens look for them whenever they show the numbers anew, also in the midst of a move.</summary>
    bool MeetCards()
    {
        if (Match.CheckFactory(true))
            Match.OnGainFactoryCards();
        else if (Match.CheckEncounter(false))
            Match.OnEncounter();
        else
            return false;
        return true;
    }

    void GiveCoins()
    {
        var amount = Maybe(3) ? Me.Coins : Math.Min(Me.Coins, 1);
        if (amount == 0)
            return;
        var receiver = Pick(Match.players.Where(player => player != Me));
        PassCoins.PassCoinsBetweenPlayers(Match, Me, receiver, amount);
        Match.OnActionSent(new PassCoinsMessage((int)Faction, (int)receiver.matFaction.faction, amount));
    }

    /// <summary>What the step leads to is not given up with it.</summary>
    void EndStepAndTurn(BaseAction step)
    {
        if (step is PayAction)
            Actions.BreakSectionAction(false);
        else
            EndInput(step);
        if (request == null && !Match.GameFinished && !Combat.IsPlayerInCombat() && !Match.EncounterWaits)
            NextTurn();
    }

    void NextTurn()
    {
        Match.ClearLastEncounterCard();
        Actions.BreakSectionAction(false);
        Match.TakeEncountersUnderCharacters();
        Match.NextTurn();
    }

    bool Maybe(int outOf = 2) => chance.Next(outOf) == 0;
    T Pick<T>(IEnumerable<T> choices) => choices.ElementAt(chance.Next(choices.Count()));
    IEnumerable<T> Shuffle<T>(IEnumerable<T> all) => all.OrderBy(_ => chance.Next());

    void Request(Message message)
    {
        if (Match.SpectatorMode)
            return;
        request = message;
        send(this, message);
    }

    void EndInput(BaseAction step)
    {
        asked = null;
        if (step is GainMove)
            Match.moveManager.Clear();
        Actions.PrepareNextAction();
    }

    /// <summary>The next thing of the turn, when nothing is in progress.</summary>
    void PlayOn()
    {
        if (Match.LastEncounterCard is { } card)
            PlayEncounter(card);
        else if (MeetCards() || (Maybe() && PlaceToken()))
            return;
        else if (!Me.PlayerMatSectionSelected())
            ChooseSection();
        else
            ChooseAction(Me.matPlayer.GetPlayerMatSection(Me.currentMatSection)!);
    }

    void PlayEncounter(EncounterCard card)
    {
        var options = Enumerable.Range(0, 3).Where(option => Match.CanPlayerDoEncounter(option) && option != card.GetPreviousActionId()).ToList();
        if (options.Count == 0 || Maybe(8))
        {
            Match.ClearLastEncounterCard();
            return;
        }
        var option = Pick(options);
        Match.ChooseEncounterOption(option);
        Actions.SetSectionAction(card.GetAction(option), null, option);
    }

    /// <summary>What was not paid for does not happen. An encounter can be left in the midst of an option.</summary>
    bool GiveUp()
    {
        var leavesCard = Match.LastEncounterCard != null && (asked is GainAction || Maybe());
        if (!leavesCard && asked is not PayAction)
            return false;
        Actions.BreakSectionAction(false);
        if (leavesCard)
            Match.ClearLastEncounterCard();
        return true;
    }

    void TakeFactoryCard()
    {
        choosesFactoryCard = false;
        var index = chance.Next(Match.factoryCards.Count);
        Match.AddFactoryCard(index);
        Match.FactoryCardChoose(index);
    }

    /// <summary>Most objectives end the turn.</summary>
    bool CompleteObjective()
    {
        var index = Me.objectiveCards.FindIndex(Match.CanBeCompletedNow);
        if (index < 0)
            return false;
        var goesOn = Match.CanPlayerDoActionAfterObjective(index);
        if (!goesOn)
            Actions.BreakSectionAction(false);
        Match.OnObjectiveCompleted(index);
        if (!goesOn && !Me.CanCompleteAnyObjective())
            NextTurn();
        return true;
    }

    void ChooseSection()
    {
        var sections = Enumerable.Range(0, 5)
            .Where(id => Me.matPlayer.GetPlayerMatSection(id) != null && !Me.matFaction.DidPlayerUsedMatLastTurn(id, Me.lastMatSection))
            .ToList();
        var moves = sections.FindAll(id => Me.matPlayer.GetPlayerMatSection(id)!.ActionTop.Type == TopActionType.MoveGain);
        Match.ChooseSection(Pick(moves.Count > 0 && Maybe() ? moves : sections));
    }

    void ChooseAction(MatPlayerSection section)
    {
        var (top, down) = (section.ActionTop, section.ActionDown);
        if (Me is { topActionFinished: false, downActionFinished: false } && top.CanPlayerPayActions() && !Maybe(12))
        {
            var gain = top.Type == TopActionType.MoveGain && !Maybe(4) ? 0
                : top.DifferentGain ? chance.Next(top.GetNumberOfGainActions()) : -1;
            Actions.SetSectionAction(top, null, gain);
        }
        else if (!Me.downActionFinished && down.CanPlayerPayActions() && !Maybe(12))
            Actions.SetSectionAction(down, null, -1);
        else
            NextTurn();
    }

    bool PlaceToken()
    {
        var tokens = Match.tokenManager;
        if (tokens.lastMovedUnit is not { UnitType: not UnitType.Worker, position: { } hex } unit || hex.Owner != Me || !tokens.HexCondition(unit))
            return false;
        if (tokens.CanPlaceFlag(hex, unit))
            return tokens.PlaceToken(hex) != null;
        if (tokens.CanPlaceTrap(hex, unit))
            return tokens.PlaceToken(hex, Pick(Enumerable.Range(0, 4).Where(id => !Me.matFaction.FactionTokens!.GetToken(id).IsTokenPlaced()))) != null;
        if (tokens.CanRearmTrap(hex, Faction))
            return tokens.ArmTrap(hex) != null;
        return false;
    }

    /// <summary>One step of one unit; false when the move is over.</summary>
    bool MoveOn()
    {
        var moves = Match.moveManager;
        if (Maybe(12))
            return false;
        for (var attempt = 0; attempt < 8; attempt++)
        {
            var units = moves.GetUnitsWithMove().FindAll(moves.CanUnitMove);
            if (units.Count == 0)
                return false;
            if (Maybe(6))
                moves.SelectUnit(Pick(units));   // a look at where it could go
            var unit = Pick(units);
            var start = unit.position!;
            var targets = moves.SelectUnit(unit).Keys.Where(hex => hex != start).ToList();
            if (targets.Count == 0)
                continue;
            var special = targets.FindAll(hex => hex.Conflict(unit) || hex.Token != null
                || hex is { hasEncounter: true, encounterUsed: false } || hex.hexType == HexType.factory);
            var target = Pick(special.Count > 0 && !Maybe(3) ? special : targets);
            var load = new OrderedDictionary<ResourceType, int>();
            for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
                load[type] = chance.Next(-unit.resources[type], start.resources[type] + 1);
            var riders = (unit as Mech)?.LoadedWorkers.ToArray();
            var passengers = riders?.Concat(Me.matPlayer.workers.Where(worker => worker.position == start && !worker.OnMech && Maybe())).ToList<Unit>();
            if (!moves.MoveSelectedUnit(target, Maybe() ? load : null, passengers))
                continue;
            moves.DoesWorkersNeedToRetreat(target);
            if (Maybe(4))
                moves.UnloadResources();
            if (Maybe(4) && unit is Mech { LoadedWorkers: { Count: > 0 } riding })
                moves.UnloadWorkerFromSelectedMech(riding[0]);
            return true;
        }
        return false;
    }
}
