/*
 * Plays a turn by choosing a section, running its top and down action and ending the turn. Play
 * hands an action to the action manager, which asks for choices through static events; Ask merely
 * notes the step, and the loop in Play fills it in with Answer and requests the next one until no
 * new step is noted. Random choices come from one seeded source, so adding or removing a draw
 * changes the rest of the game. Derived classes alter the play through ChooseGain, MoveUnits and
 * FightBattles.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Flow;

/// <summary>
/// Plays the turns of a local game the way the screens do: it starts section actions, waits to be asked for a choice,
/// writes it into the step and goes on. It plays simply, but gets to the end of a match without a battle.
/// </summary>
class ScriptedPeople : IDisposable
{
    protected readonly Random chance;
    /// <summary>
    /// The step that waits for an answer, or null if none has been asked for since the last one was
    /// taken up.
    /// </summary>
    BaseAction? asked;

    public ScriptedPeople(GameManager match, int seed)
    {
        Match = match;
        chance = new Random(seed);
        ActionManager.InputForPayAction += Ask;
        ActionManager.InputForGainAction += Ask;
    }

    /// <summary>Raised whenever a step waits for its choice.</summary>
    public event Action? Asked;

    /// <summary>The match being played; may be replaced between two turns.</summary>
    public GameManager Match { get; set; }

    /// <summary>
    /// Looked up anew at each use, so it follows the change of turns and a replaced match.
    /// </summary>
    protected Player Player => Match.PlayerCurrent!;

    /// <summary>
    /// The events are static and would go on calling this object after its match is over, so
    /// whoever creates one has to dispose of it.
    /// </summary>
    public void Dispose()
    {
        ActionManager.InputForPayAction -= Ask;
        ActionManager.InputForGainAction -= Ask;
    }

    public void PlayTurn()
    {
        var section = ChooseSection();
        Match.ChooseSection(section);
        var mat = Player.matPlayer.GetPlayerMatSection(section)!;
        if (mat.ActionTop.CanPlayerPayActions())
            Play(mat.ActionTop, ChooseGain(mat.ActionTop));
        // Judged after the top action, because what that brought in may now pay for this one. Down
        // actions get -1 where top actions get the index of the chosen gain.
        if (IsWorthPlaying(mat.ActionDown))
            Play(mat.ActionDown, -1);
        Match.NextTurn();
    }

    void Ask(BaseAction step) => asked = step;

    void Play(SectionAction action, int gainId)
    {
        // The top action may have ended the match, and then the down action must not start.
        if (Match.GameFinished)
            return;
        // Cleared before the action is set, since that call may already ask for the first choice.
        asked = null;
        Match.actionManager.SetSectionAction(action, null, gainId);
        while (asked is { } step)
        {
            Asked?.Invoke();
            // Cleared before the answer is given: the next step may be noted while this one is
            // carried out, and clearing later would lose it.
            asked = null;
            Answer(step);
            Match.actionManager.PrepareNextAction();
            FightBattles();
        }
        Assert.False(Match.actionManager.SectionActionSelected(), $"{action} did not end");
    }

    protected virtual void FightBattles() { }

    int ChooseSection()
    {
        // The section used last is left out. Those whose down action can be played are preferred;
        // if there are none, any allowed one will do.
        var allowed = Enumerable.Range(0, 4).Where(id => !Player.matFaction.DidPlayerUsedMatLastTurn(id, Player.lastMatSection)).ToList();
        var useful = allowed.FindAll(id => IsWorthPlaying(Player.matPlayer.GetPlayerMatSection(id)!.ActionDown));
        return Pick(useful.Count > 0 ? useful : allowed);
    }

    static bool IsWorthPlaying(DownAction action) => action.CanPlayerPayActions() && !action.IsMaxReached() && action.CanPlayerGainFromActions();

    /// <summary>
    /// Trade takes gain 1 in one case out of four, a move in two out of three, so that both sides
    /// of an action come up.
    /// </summary>
    protected virtual int ChooseGain(TopAction action) => action.Type switch
    {
        TopActionType.Produce => 0,
        TopActionType.Trade => chance.Next(4) == 0 ? 1 : 0,
        TopActionType.MoveGain => chance.Next(3) == 0 ? 0 : 1,
        _ => chance.Next(2),
    };

    void Answer(BaseAction step)
    {
        switch (step)
        {
            case PayResource pay:
                var resources = FindResources(pay);
                // A gap is filled with one combat card that counts for 1: with 3 owed and 2 found,
                // the extra bundle makes up the 3. The position of the character stands in for a
                // hex.
                var missing = pay.Amount > resources.Sum(bundle => bundle.amount);
                if (missing)
                    resources.Add(new ResourceBundle(Player.character.position!, ResourceType.combatCard, 1));
                Assert.True(pay.SetResources(resources, missing ? Player.combatCards[0] : null));
                break;
            case PayCombatCard pay:
                Assert.True(pay.SetCombatCards(Player.combatCards[..pay.Amount]));
                break;
            case GainProduce produce:
                foreach (var hex in HexesWithWorkers())
                    produce.ExecuteOnce(hex, Math.Min(Workers(hex), hex.hexType == HexType.village ? 8 - Player.matPlayer.workers.Count : 8));
                produce.SelectAction();
                break;
            case GainAnyResource trade:
                trade.AddResourceToField(FindWantedResource(), HexesWithWorkers()[0], trade.Amount);
                break;
            case GainMove move:
                MoveUnits(move);
                break;
            case GainUpgrade upgrade:
                // The first gain that can still be improved is paired with the first cost that can
                // still be lowered.
                var gains = Sections().SelectMany(section => Enumerable.Range(0, section.ActionTop.GetNumberOfGainActions())
                    .Select(section.ActionTop.GetGainAction));
                Assert.True(upgrade.SetPayAndGainActions(gains.First(gain => gain.CanUpgrade()),
                    Sections().Select(section => section.ActionDown.GetPayAction(0)).First(pay => pay.CanUpgrade())));
                break;
            case GainMech mech:
                // The first skill still locked is the one this mech unlocks.
                var skill = Player.matFaction.SkillUnlocked.IndexOf(false);
                Assert.True(mech.SetMechAndLocation(new Mech(Match, Player, 1), HexesWithWorkers()[0], skill));
                break;
            case GainBuilding build:
                var structure = Sections().Select(section => section.ActionTop.Structure!).First(building => !building.IsOnMap());
                // Find gives null if a building already stands on each hex with workers, and that
                // null is passed on.
                build.SetStructureAndLocation(structure, HexesWithWorkers().Find(hex => hex.Building == null));
                break;
            case GainRecruit enlist:
                var bonus = Player.matFaction.OneTimeBonuses.First(entry => !entry.Value).Key;
                var type = Sections().Select(section => section.ActionDown).First(action => !action.RecruitEnlisted()).Type;
                Assert.True(enlist.SetSectionAndBonus(type, Player.matFaction.GetOneTimeBonus(bonus)));
                break;
            default:
                // A step without an answer here fails the test by name instead of leaving the
                // action stuck.
                Assert.Fail($"Asked for {step}");
                break;
        }
    }

    /// <summary>Workers go where nobody is and no encounter waits.</summary>
    protected virtual void MoveUnits(GainMove move)
    {
        // The loop runs over a copy, so a change to the list of workers during a move cannot break
        // it.
        foreach (var worker in Player.matPlayer.workers.ToArray())
        {
            if (move.MovesLeft <= 0)
                break;
            var targets = Match.moveManager.SelectUnit(worker).Keys
                .Where(hex => hex.Owner == null && hex.Token == null && hex.hexType is not (HexType.lake or HexType.capital)).ToList();
            if (targets.Count > 0)
                Match.moveManager.MoveSelectedUnit(Pick(targets), null, null);
        }
    }

    List<ResourceBundle> FindResources(PayResource pay)
    {
        var bundles = new List<ResourceBundle>();
        var missing = (int)pay.Amount;
        // Takes from one hex after another until the cost is met: 3 owed with 2 and 4 lying there
        // gives bundles of 2 and 1. If the fields hold too little, the sum falls short and the
        // caller has to notice.
        foreach (var hex in Player.OwnedFields(false))
        {
            var amount = Math.Min(missing, hex.resources[pay.ResourceToPay]);
            if (amount > 0)
                bundles.Add(new ResourceBundle(hex, pay.ResourceToPay, amount));
            missing -= amount;
        }
        return bundles;
    }

    ResourceType FindWantedResource()
    {
        var costs = Sections().Where(section => !section.ActionDown.IsMaxReached()).Select(section => section.ActionDown.GetPayAction(0)).OfType<PayResource>();
        // Looks for what the unfinished down actions cannot pay yet. A resource lacking for two of
        // them is listed twice and so is twice as likely; oil is the choice when nothing is
        // lacking.
        return Pick(costs.Where(cost => !cost.CanPlayerPay()).Select(cost => cost.ResourceToPay).DefaultIfEmpty(ResourceType.oil).ToList());
    }

    IEnumerable<MatPlayerSection> Sections() => Enumerable.Range(0, 4).Select(id => Player.matPlayer.GetPlayerMatSection(id)!);

    /// <summary>
    /// Several workers on one hex give it once. The list is empty while they all stand in the
    /// capital or on a lake, and callers that take its first entry would then fail.
    /// </summary>
    List<GameHex> HexesWithWorkers()
        => [.. Player.matPlayer.workers.Select(worker => worker.position!).Where(hex => hex.hexType is not (HexType.capital or HexType.lake)).Distinct()];

    int Workers(GameHex hex) => Player.matPlayer.workers.Count(worker => worker.position == hex);

    /// <summary>
    /// The list must not be empty, or the index fails. Each call uses one draw of the shared random
    /// source.
    /// </summary>
    protected T Pick<T>(List<T> choices) => choices[chance.Next(choices.Count)];
}
