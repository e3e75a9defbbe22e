namespace Velmor.UI;

// How the pieces leave or take a battlefield, and what makes room for a battle.
public abstract partial class CombatScreen
{
    const float TableSeconds = 0.3f;

    /// <summary>Shown over a battlefield for those who only watch.</summary>
    public void PlaceSelectedBattlefieldEffect(GameHex hex) => battlefieldLayer.AddHex(Hub.GetGameHexPresenter(hex), null);

    /// <summary>The winning attacker's pieces step to the places of those who hold the hex.</summary>
    void MoveAttackerUnitsToOwnerPositions()
    {
        GameHex battlefield = Battle.selectedBattlefield!;
        foreach (Unit unit in battlefield.GetOwnerUnits())
        {
            bool isOwn = Match.IsMultiplayer ? unit.Owner == Match.PlayerOwner : unit.Owner.IsHuman;
            if (isOwn) GameController.GetUnitPresenter(unit)?.RunMoveToOwnerPosition(battlefield, false);
            else
                Match.EnemyMoveUnit(new()
                {
                    unit = unit, actionOwner = unit.Owner.matFaction.faction, actionType = LogInfoType.Move,
                    fromHex = battlefield, toHex = battlefield, positionAfterFight = battlefield, takingOwnerPosition = true,
                });
        }
    }

    void OnUnitsWithdraw(List<Unit> units, GameHex battlefield, GameHex withdrawPosition)
    {
        var way = new OrderedDictionary<GameHex, GameHex?> { [battlefield] = null, [withdrawPosition] = battlefield };
        foreach (Unit unit in units)
        {
            if (GameController.GetUnitPresenter(unit) is not { } piece) continue;
            piece.SetFocus(false);
            if (retreat.WasDropped(unit)) continue;
            unit.IncreaseMoveAnimationAmount();
            piece.RunTheMoveAnimation(way, isEnemyAction: false, isRetreat: true, isBotBattlefieldMove: false, battlefield, withdrawPosition);
        }
    }

    readonly List<UiGroup> table = [];

    /// <summary>Everything round the board that a battle does not need.</summary>
    static IEnumerable<SceneObject?> hotseatOpponentHideUI =>
    [
        Hub.turnInfoPanel.Object, Hub.playersFactions.Object, Hub.matPlayer.Object, Hub.matFaction.Object, Hub.matFaction.combatCardsPresenter.Object, Hub.playerStats.Object,
        Hub.panelInfo?.Object, ActionLogPresenter.Instance?.Object, Hub.endTurnButton.Object, Hub.endTurnHintButton, Hub.endTurnHint.Object, Hub.endTurnShade,
    ];

    /// <summary>Takes the players' strip, the mats, the log and the tabs out of view, or brings them back.</summary>
    void ShowTable(bool show)
    {
        if (show == (table.Count == 0)) return;
        if (show)
        {
            foreach (UiGroup hidden in table)
                if (hidden.Alive() != null) hidden.TweenAlpha(1, TableSeconds).Done(hidden.Destroy);
            table.Clear();
            return;
        }
        foreach (SceneObject? thing in hotseatOpponentHideUI)
        {
            if (thing == null) continue;
            var group = thing.Add<UiGroup>();
            group.TakesPointerHits = false;
            group.TweenAlpha(0, TableSeconds);
            table.Add(group);
        }
    }
}
