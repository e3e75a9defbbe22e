namespace Velmor.UI;

// How the pieces leave or take a battlefield, and what makes room for a battle.
public abstract partial class CombatScreen
{
    const float TableSeconds = 0.3f;

    /// <summary>Shown over a battlefield for those who only watch.</summary>
    public virtual void PlaceSelectedBattlefieldEffect(GameHex hex) => battlefieldLayer.AddHex(Hub.GetGameHexPresenter(hex), null);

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

    /// <summary>A slip asks for a hex. On phones the mat leaves, so that the board gets the room.</summary>
    void LetChooseHex()
    {
        ShowTable(true);
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, TableSeconds);
    }

    readonly Aside table = new();

    /// <summary>
    /// All that tells how the match stands and lets a turn go on. Round, undo, menu and the own clock stay, on phones also the way to the tabs.
    /// </summary>
    static IEnumerable<SceneObject> hotseatOpponentHideUI
    {
        get
        {
            SceneObject hud = Hub.playerStats.Object.Parent!, round = Hub.TurnCounter.Object.Parent!;
            SceneObject? wayToTabs = PlatformManager.IsMobile ? TopMenuPanelsManager.Instance.Object : null;
            SceneObject?[] stay = [round, Hub.undoController.Object, hud.Find("OpenMenu"), Hub.clocks.Object, wayToTabs];
            return ((SceneObject[])[hud, round.Parent!, Hub.matPlayer.Stand.Parent!, Hub.playersFactions.Object.Parent!])
                .SelectMany(canvas => canvas.Transform.Children.Select(child => child.Object)).Except(stay.OfType<SceneObject>())
                .Append(Hub.clocks.Others);
        }
    }

    /// <summary>Takes the players' strip, the mats, the log and the tabs out of view, or brings them back.</summary>
    void ShowTable(bool show)
    {
        if (show) table.GiveBack();
        else if (!table.HasTaken) table.Take(hotseatOpponentHideUI);
    }
}
