/*
 * Keeps track of which unit moved last and uses it to judge and carry out token placements.
 * AttachListeners subscribes to moves, combat stages and closed encounters, and their handlers
 * update lastMovedUnit. The condition methods only read this state, while PlaceToken and ArmTrap
 * change the board, raise events, write to the action log and end the unit's move. After a
 * placement tokenPlaced blocks the next one until Clear is called. Clear leaves the subscriptions
 * in place; RemoveListeners ends those.
 */
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>Follows the current player's moves and decides when a faction token may be placed or a trap armed again.</summary>
public class TokenManager : IXmlSerializable
{
    public delegate void CanUnitPlaceToken(Unit? unit, bool canPlace);

    public delegate void OnTokenPlaced(FactionAbilityToken placedToken);

    public delegate void OnTrapTriggered(FactionAbilityToken triggeredTrap);

    /// <summary>
    /// A supply with this many placed tokens allows no more; it equals the number that
    /// TokenSupplyFactory deals to either token faction.
    /// </summary>
    const int TokensOnBoard = 4;

    bool tokenPlaced;
    /// <summary>
    /// The mat of the last moved unit's owner, not looked up from the current player. It is null
    /// until a unit moves, and until then CanPlaceFlag and CanPlaceTrap return false.
    /// </summary>
    MatFaction? matFaction;
    bool fighterMoved;
    /// <summary>The unit that may place a token.</summary>
    public Unit? lastMovedUnit { get; private set; }
    readonly GameManager gameManager;

    public CanUnitPlaceToken? CanPlaceTokenInfo;
    public OnTokenPlaced? TokenWasPlaced;
    /// <summary>
    /// Raised by ArmTrap, despite the name of its delegate type. A trap that goes off reaches only
    /// the action log, through TrapTriggered.
    /// </summary>
    public OnTrapTriggered? TrapWasArmed;

    public TokenManager(GameManager gameManager) => this.gameManager = gameManager;

    /// <summary>Called at the start of every move action; a turn can have several.</summary>
    public void AttachListeners()
    {
        // Removing first keeps a second move action from subscribing twice, which would run each
        // handler twice per event. Removing a handler that is not attached does nothing.
        RemoveListeners();
        gameManager.moveManager.UnitMoved += LogicUnitMoved;
        gameManager.combatManager.OnCombatStageChanged += CombatStageFinished;
        gameManager.EncounterClosed += EncounterClosed;
    }

    public void RemoveListeners()
    {
        gameManager.moveManager.UnitMoved -= LogicUnitMoved;
        gameManager.combatManager.OnCombatStageChanged -= CombatStageFinished;
        gameManager.EncounterClosed -= EncounterClosed;
    }

    public void OnUndo()
    {
        RemoveListeners();
        if (lastMovedUnit != null)
            AttachListeners();
    }

    void LogicUnitMoved(Unit unit)
    {
        lastMovedUnit = unit;
        fighterMoved = unit.UnitType != UnitType.Worker;
        matFaction = unit.Owner.matFaction;
    }

    void CombatStageFinished(CombatStage combatStage)
    {
        var combat = gameManager.combatManager;
        // Once the winner is being settled, the attacker's unit on the battlefield becomes the
        // candidate. Without a selected battlefield the candidate becomes null, and MoveCondition
        // then fails.
        if (combatStage == CombatStage.DeterminatingTheWinner && PlayerCurrentHasTokens() && combat.GetAttacker() is { } attacker)
            lastMovedUnit = combat.GetSelectedBattlefield()?.GetCombatUnit(attacker);
    }

    void EncounterClosed()
    {
        // A null mat means that no unit has moved since the last Clear, so there is nobody to
        // offer a token to.
        if (!PlayerCurrentHasTokens() || matFaction == null)
            return;
        // The offer goes to the character, whichever unit was recorded before, and listeners hear
        // of it only on the device whose turn it is.
        lastMovedUnit = matFaction.MatOwner?.character;
        if (gameManager.IsMyTurn())
            CanPlaceTokenInfo?.Invoke(lastMovedUnit, true);
    }

    public bool PlayerCurrentHasTokens() => gameManager.PlayerCurrent?.matFaction.faction is Faction.Raruda or Faction.Dovida;

    public bool CanPlaceFlag(GameHex gameHex, Unit unit) => matFaction?.faction == Faction.Raruda && CanPlaceToken(gameHex, unit);
    public bool CanPlaceTrap(GameHex gameHex, Unit unit) => matFaction?.faction == Faction.Dovida && CanPlaceToken(gameHex, unit);

    /// <summary>
    /// The token check looks at the given hex, but the encounter check looks at the hex where the
    /// unit stands. Only a character passes.
    /// </summary>
    bool CanPlaceToken(GameHex gameHex, Unit unit)
        => gameHex.Token == null
            && matFaction?.FactionTokens is { } supply && supply.GetPlacedTokensCount() != TokensOnBoard
            && unit.UnitType == UnitType.Character
            && unit.position is { } position && (!position.hasEncounter || position.encounterTaken);

    /// <summary>The unit's hex allows a token: no fight, no encounter left, no capital.</summary>
    public bool HexCondition(Unit unit)
        => unit.position is { } hex && !hex.Conflict(unit) && (!hex.hasEncounter || hex.encounterUsed) && hex.hexType != HexType.capital;

    /// <summary>
    /// The trap must be disarmed and belong to the given faction, which needs Shinobi unlocked and
    /// a combat unit of the owner on the hex.
    /// </summary>
    public bool CanRearmTrap(GameHex gameHex, Faction faction)
        => gameHex.Token is TrapToken { Armed: false, Owner: { } owner }
            && owner.matFaction.faction == faction
            && owner.matFaction.HasUnlocked(AbilityPerk.Shinobi)
            && gameHex.GetCombatUnit(owner) != null;

    public bool MoveCondition(Unit unit)
    {
        // Workers are refused both as the recorded unit and as the one asked about, but the hex
        // tested is that of the recorded unit.
        if (!fighterMoved || lastMovedUnit is not { } moved
            || moved.UnitType == UnitType.Worker || unit.UnitType == UnitType.Worker || !HexCondition(moved))
            return false;
        var mat = moved.Owner.matFaction;
        // With Shinobi any recorded fighter passes; without it only the character of Raruda or
        // Dovida does, so a mech is refused.
        return mat.HasUnlocked(AbilityPerk.Shinobi)
            || (moved.UnitType == UnitType.Character && mat.faction is Faction.Raruda or Faction.Dovida);
    }

    public bool SameAsLastMovedUnit(Unit unit) => unit == lastMovedUnit;
    public Unit? GetLastMovedUnit() => lastMovedUnit;
    public bool TokenAlreadyPlaced() => tokenPlaced;

    /// <summary>Places a token of the current player, one in each section action; none when it cannot be placed.</summary>
    public FactionAbilityToken? PlaceToken(GameHex gameHex, int tokenId)
    {
        var supply = gameManager.PlayerCurrent?.matFaction.FactionTokens;
        // An id outside the supply gives null here, because GetToken would throw for it.
        return supply != null && tokenId >= 0 && tokenId < supply.GetTokensCount() ? PlaceToken(gameHex, supply.GetToken(tokenId)) : null;
    }

    public FactionAbilityToken? PlaceToken(GameHex gameHex)
        => PlaceToken(gameHex, gameManager.PlayerCurrent?.matFaction.FactionTokens?.GetFirstUnplacedToken());

    FactionAbilityToken? PlaceToken(GameHex gameHex, FactionAbilityToken? token)
    {
        if (tokenPlaced || token == null || token.IsTokenPlaced() || !token.CanTokenBePlaced(gameHex))
            return null;
        // Placing comes first, so that the log entry and the event's listeners see the token on
        // its hex.
        token.PlaceToken(gameHex, placedOnSave: false);
        gameManager.actionLog.LogInfoReported(token.CreateLogInfo(TokenActionType.Placed, lastMovedUnit));
        tokenPlaced = true;
        TokenWasPlaced?.Invoke(token);
        EndMoveOfUnit();
        return token;
    }

    /// <summary>Arms the trap on the hex; none when there is no trap.</summary>
    public FactionAbilityToken? ArmTrap(GameHex gameHex)
    {
        if (gameHex.Token is not TrapToken trap)
            return null;
        // Neither ownership nor units are checked here; CanRearmTrap answers that beforehand.
        // Arming leaves tokenPlaced alone, so it does not use up the placement.
        trap.OnTokenArmed();
        TrapWasArmed?.Invoke(trap);
        EndMoveOfUnit();
        gameManager.actionLog.LogInfoReported(trap.CreateLogInfo(TokenActionType.Armed, null));
        return trap;
    }

    void EndMoveOfUnit()
    {
        // Outside a running move action there is no move to end.
        if (gameManager.moveManager.GetActualAction() != null)
            gameManager.moveManager.UnitTokenInteraction();
    }

    public void TrapTriggered(TrapToken trapToken, Unit initiator)
    {
        var record = trapToken.CreateLogInfo(TokenActionType.Triggered, initiator);
        // Taken must be set before this call, as OnTokenTriggered does: a trap for 3 power that
        // hits a player with 2 records a loss of 2.
        record.lost = trapToken.Taken;
        gameManager.actionLog.LogInfoReported(record);
    }

    /// <summary>Forgets the last move and allows the next token.</summary>
    public void Clear()
    {
        // Listeners are told before the unit is forgotten, so that they learn which one loses the
        // offer.
        CanPlaceTokenInfo?.Invoke(lastMovedUnit, false);
        lastMovedUnit = null;
        tokenPlaced = false;
        matFaction = null;
        fighterMoved = false;
    }

    public XmlSchema? GetSchema() => null;

    public void ReadXml(XmlReader reader)
    {
        tokenPlaced = reader.Has("TokenPlaced");
        foreach (var child in reader.ReadChildren())
        {
            // Replaying the move restores the unit, its mat and fighterMoved together.
            // PlayerCurrent has to be known by now, since the unit is looked up with it.
            if (child.Name == "MovedUnit" && child.ReadUnit(gameManager, gameManager.PlayerCurrent) is { } unit)
                LogicUnitMoved(unit);
        }
        // The placement may still wait for the end of an encounter.
        if (lastMovedUnit != null)
            AttachListeners();
    }

    /// <summary>Writes what a loaded game has to know into the element that the caller has opened.</summary>
    public void WriteXml(XmlWriter writer)
    {
        writer.WriteFlag("TokenPlaced", tokenPlaced);
        // A unit that is off the board is left out, so a game loaded from this attaches no
        // listeners here.
        if (lastMovedUnit is { position: not null })
            writer.WriteUnit("MovedUnit", lastMovedUnit);
    }
}
