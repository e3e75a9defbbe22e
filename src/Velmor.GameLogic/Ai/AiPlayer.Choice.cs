namespace Velmor.GameLogic;

/// <summary>
/// Which action the bot takes: every rule that applies adds a recipe under its priority, and the highest one is played.
/// The numbers weigh the rules against each other; among equals the rule that was asked last wins.
/// </summary>
public partial class AiPlayer
{
    public virtual AiRecipe Bot()
    {
        var actionOptions = new SortedList<int, AiRecipe>(new InvertedComparer());
        StrategicAnalysisRun();
        switch (player.aiDifficulty)
        {
            case AIDifficulty.Hard:
                kickstarterAdv.KickStart(actionOptions, this);
                break;
            case AIDifficulty.Medium:
                kickstarter.KickStart(actionOptions, this);
                break;
        }
        PurgeActions(actionOptions, this);
        if (actionOptions.Count == 0)
            CollectOptions(actionOptions);
        Log(actionOptions);
        return actionOptions.GetValueAtIndex(0);
    }

    /// <summary>Whoever begins a turn or goes on with one looks first: the match may have been loaded, or a person may have acted.</summary>
    public void StrategicAnalysisRun()
    {
        var (production1, production2, encounter) = Faction switch
        {
            Faction.Dezevez => (130, 134, 138),
            Faction.Rovuzu or Faction.Varuza => (102, 134, 104),
            Faction.Dudaror or Faction.Vuveve => (130, 134, 104),
            _ => (130, 130, 104),
        };
        strategicAnalysis.Run(this, production1, production2, encounter, priMoveToFight: 500, priMoveToBuild: 145);
    }

    /// <summary>While all workers are at home, there is nothing to produce and nowhere to trade to.</summary>
    public void PurgeActions(SortedList<int, AiRecipe> actionOptions, AiPlayer player)
    {
        if (player.strategicAnalysis.workersOutOfBase != 0)
            return;
        for (var index = actionOptions.Count - 1; index >= 0; index--)
        {
            var action = actionOptions.GetValueAtIndex(index).action;
            if (action == player.AiTopActions.GetValueOrDefault(GainType.Produce) || action == player.AiTopActions.GetValueOrDefault(GainType.AnyResource))
                actionOptions.RemoveAt(index);
        }
    }

    /// <summary>The resource that the bot buys unless a recipe names others; a combat card when nothing is wanted.</summary>
    public ResourceType TradeResourceType() => strategicAnalysis.resourceHighestPriorityNoProduce != ResourceType.combatCard
        ? strategicAnalysis.resourceHighestPriorityNoProduce
        : strategicAnalysis.resourceHighestPriority;

    /// <summary>Some rules look at the best option so far, so the order matters.</summary>
    void CollectOptions(SortedList<int, AiRecipe> actionOptions)
    {
        StarUpgrades(actionOptions, BottomActionPriority(DownActionType.Upgrade));
        StarRecruits(actionOptions, BottomActionPriority(DownActionType.Enlist));
        StarMechs(actionOptions, BottomActionPriority(DownActionType.Deploy));
        StarConstructions(actionOptions, BottomActionPriority(DownActionType.Build));
        if ((Faction, MatType) is (Faction.Dezevez, PlayerMatType.Industrial))
            ProduceLoop(actionOptions, 180);
        if (LivesOnTrade())
            TradeLoop(actionOptions, 170);
        CoinIfPoor(actionOptions, 142);
        PowerIfWeak(actionOptions, (Faction, MatType) is (Faction.Dezevez, PlayerMatType.Agricultural) ? 114 : 140);
        if ((Faction, MatType) is not (Faction.Vuveve, PlayerMatType.Engineering))
            TradeForBottomAction(actionOptions, 136);
        ProduceForDemand(actionOptions, 132);
        MoveByAnalysisPriority(actionOptions);
        TradeForResource(actionOptions, 120);
        StarPower(actionOptions, 112);
        StarPopularity(actionOptions, 110);
        RandomAllowed(actionOptions, 100);
        if (!KeepsItsMove() || Best(actionOptions).action.topAction.Type != TopActionType.MoveGain)
            MoveToBuild(actionOptions, 144);
        MovePreparation(actionOptions);
        ProducePreparation(actionOptions);
    }

    static AiRecipe Best(SortedList<int, AiRecipe> actionOptions) => actionOptions.GetValueAtIndex(0);

    int BottomActionPriority(DownActionType type) => (Faction, MatType) switch
    {
        (Faction.Vuveve, PlayerMatType.Industrial) => type switch
        {
            DownActionType.Upgrade => 202,
            DownActionType.Enlist => 206,
            DownActionType.Deploy => 204,
            _ => 200,
        },
        (Faction.Vuveve, PlayerMatType.Patriotic or PlayerMatType.Mechanical or PlayerMatType.Agricultural) => type switch
        {
            DownActionType.Upgrade => 202,
            DownActionType.Enlist => 204,
            DownActionType.Deploy => 206,
            _ => 200,
        },
        _ => type switch
        {
            DownActionType.Upgrade => 206,
            DownActionType.Enlist => 204,
            DownActionType.Deploy => 202,
            _ => 200,
        },
    };

    bool LivesOnTrade() => (Faction, MatType) is (Faction.Dezevez, PlayerMatType.Industrial or PlayerMatType.Agricultural)
        or (Faction.Raruda, PlayerMatType.Industrial or PlayerMatType.Mechanical or PlayerMatType.Militant or PlayerMatType.Innovative)
        or (Faction.Rovuzu, PlayerMatType.Mechanical)
        or (Faction.Dovida, PlayerMatType.Militant)
        or (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Mechanical);

    /// <summary>These would rather make the move they have planned than one to a building site.</summary>
    bool KeepsItsMove()
        => (Faction, MatType) is (Faction.Dezevez, PlayerMatType.Agricultural or PlayerMatType.Patriotic) or (Faction.Rovuzu, PlayerMatType.Industrial);

    /// <summary>150 is before most other options, 0 is behind all of them.</summary>
    public int MovePreparationPriority() => (Faction, MatType) switch
    {
        (Faction.Dezevez, PlayerMatType.Agricultural) => 150,
        (Faction.Raruda, PlayerMatType.Militant) when IsHard => 150,
        (Faction.Rovuzu, PlayerMatType.Industrial or PlayerMatType.Patriotic or PlayerMatType.Mechanical) => 150,
        (Faction.Dudaror, PlayerMatType.Industrial) => 150,
        (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Engineering) => 150,
        _ => 0,
    };

    public int ProducePreparationPriority() => IsHard && (Faction, MatType) is (Faction.Vuveve, PlayerMatType.Mechanical) ? 150 : 0;
}
