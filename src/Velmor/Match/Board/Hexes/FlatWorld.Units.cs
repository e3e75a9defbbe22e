/*
 * Brings the pieces of all players in line with the units of the rules. UpdateUnits goes through
 * each player: it renews the links between pieces and units, then handles the character, the mechs
 * and last the workers. SetHex tells a piece its hex, and that hex gives the position. The other
 * methods run over the same pieces to turn them, clear them or switch their colliders; units
 * without a piece are passed over.
 */
namespace Velmor.BoardPresenter;

/// <summary>Puts the pieces of all players where the rules have their units.</summary>
public partial class FlatWorld
{
    /// <summary>How high a piece waits before it drops in.</summary>
    const float DropHeight = 2;

    static IEnumerable<Player> Players => GameController.GameManager.GetPlayers();

    /// <summary>
    /// Null for a faction that has no pieces here, hence the ?. at its uses.
    /// </summary>
    static PlayerUnits? PiecesOf(Player player) => GameController.factionUnits.GetValueOrDefault(player.matFaction.faction);

    static IEnumerable<UnitPresenter> PiecesWithUnits()
    {
        foreach (Player player in Players)
            foreach (Unit unit in player.GetAllUnits())
                if (GameController.GetUnitPresenter(unit) is { } piece) yield return piece;
    }

    /// <param name="updateUnits">also moves pieces and shows them; otherwise they only learn where they belong</param>
    public override void UpdateUnits(bool updateUnits)
    {
        foreach (Player player in Players)
        {
            PiecesOf(player)?.LinkUnits();
            PlaceCharacter(player.character, updateUnits);
            foreach (Mech mech in player.matFaction.mechs) Place(mech, updateUnits, showWhileMoving: true);
            // Runs when the character and mechs have been handled and the workers not yet.
            UnitPresenter.MakeRoom(player);
            foreach (Worker worker in player.matPlayer.workers) Place(worker, updateUnits, showWhileMoving: false);
        }
    }

    void PlaceCharacter(Character character, bool updateUnits)
    {
        if (GameController.GetUnitPresenter(character) is not { } piece) return;
        if (updateUnits) piece.SetActive(true);
        if (character.IsMoving())
        {
            // A moving character keeps the hex its piece already knows, since SetHex is not
            // reached.
            if (updateUnits) piece.ForceFinishMoveAnimation();
            return;
        }
        // SetHex stands first in the condition so that the piece learns its hex even when
        // updateUnits is false.
        if (SetHex(piece, character) is { } hex && updateUnits) piece.Transform.Position = hex.GetUnitPosition(character);
    }

    void Place(Unit unit, bool updateUnits, bool showWhileMoving)
    {
        if (GameController.GetUnitPresenter(unit) is not { } piece) return;
        if (unit.IsMoving())
        {
            if (updateUnits) piece.ForceFinishMoveAnimation();
            // A moving worker ends here, while a moving mech goes on and may still be shown.
            if (!showWhileMoving) return;
        }
        else if (SetHex(piece, unit) is { } hex)
        {
            // Happens even without updateUnits. A worker's height of -0.06 becomes 1.94, above the
            // clearing height of FlatWorld, so trees make room only as it comes down.
            if (unit.spawnAnimation) piece.Transform.Position = hex.GetUnitPosition(unit) + new Vector3(0, DropHeight, 0);
            else if (updateUnits) piece.Transform.Position = hex.GetUnitPosition(unit);
        }
        // Stays hidden if an enemy spawn animation is still to show the piece or if it rides on a
        // mech.
        if (updateUnits && !piece.Object.ActiveSelf && !unit.enemySpawnAnimation && !piece.RidesOnMech) piece.SetActive(true);
    }

    GameHexPresenter? SetHex(UnitPresenter piece, Unit unit)
    {
        // A unit off the board has no position. Its piece gets no hex, and the callers then leave
        // it where it is.
        GameHexPresenter? hex = unit.position == null ? null : GetGameHexPresenter(unit.position);
        piece.SetHex(hex);
        return hex;
    }

    public void LinkUnits()
    {
        foreach (Player player in Players) PiecesOf(player)?.LinkUnits();
    }

    public void ReadRotationFromLogicUnit()
    {
        LinkUnits();
        foreach (UnitPresenter piece in PiecesWithUnits()) piece.ReadRotationFromLogicUnit();
    }

    public void ClearUnitPresenters()
    {
        foreach (UnitPresenter piece in PiecesWithUnits()) piece.Clear();
    }

    /// <summary>Keeps clicks off the pieces, but for one unit and those on one hex.</summary>
    public void SetCollidersEnabledOnUnits(bool enabled, GameHex? ommitHex = null, Unit? ommitUnit = null)
    {
        // Units left out keep the collider state they have. The test for a null ommitHex matters:
        // without it, units off the board, whose position is null too, would count as left out.
        foreach (Player player in Players)
            foreach (Unit unit in player.GetAllUnits())
                if (unit != ommitUnit && (ommitHex == null || unit.position != ommitHex)) GameController.GetUnitPresenter(unit)?.SetColliderEnabled(enabled);
    }

    public void RandomizePresentersRotationAfterLoad()
    {
        // Workers and hidden pieces keep their heading.
        foreach (UnitPresenter piece in PiecesWithUnits())
            if (piece.UnitLogic is Character or Mech && piece.Object.ActiveInHierarchy) piece.Transform.Rotate(new(0, Chance.Value * 360, 0), Space.World);
    }

    public void SetUnitStartingRotations()
    {
        foreach (Player player in Players)
            if (GameController.GetUnitPresenter(player.character) is { } piece) SetCharacterStartingRotation(piece);
    }

    static void SetCharacterStartingRotation(UnitPresenter piece)
    {
        if (piece.UnitLogic is not Character character) return;
        Vector3 angles = piece.Transform.EulerAngles;
        float heading = character.Owner.matFaction.faction switch
        {
            Faction.Dezevez => 340,
            Faction.Raruda or Faction.Rovuzu => 0,
            Faction.Dudaror => 60,
            Faction.Dovida => 120,
            Faction.Varuza or Faction.Vuveve => 240,
            _ => angles.Y,
        };
        piece.Transform.Rotate(angles with { Y = heading }, Space.Self);
    }

    /// <summary>Turns a new worker towards the hex of its character.</summary>
    public void SetWorkerStartingRotation(UnitPresenter piece)
    {
        // Needs the character's piece to know its hex, so the character has to be placed before.
        if (piece.UnitLogic is not Worker worker || GameController.GetUnitPresenter(worker.Owner.character)?.hex is not FlatGameHexPresenter target) return;
        Vector3 way = (target.worldPosition - piece.Transform.Position) with { Y = 0 };
        // Normalizing a way of no length would give NaN; the zero vector leads to a plain quarter
        // turn instead.
        way = way.Length() < 0.00001f ? default : Vector3.Normalize(way);
        Vector3 right = piece.Transform.Right;
        // The angle is measured from the piece's X axis, which is the side that ends up facing the
        // character. Rounding can push the product just past 1, where Acos gives NaN, hence the
        // clamp.
        float turn = MathF.Acos(Math.Clamp(Vector3.Dot(way, right), -1, 1)) * 180 / MathF.PI;
        // Acos has no sign, so the cross product picks the side. With right at (1, 0, 0) and way
        // at (0, 0, 1) the turn is 90, the product 1, and the piece turns by -90, which brings X
        // onto Z.
        piece.Transform.Rotate(new(0, way.Z * right.X - way.X * right.Z >= 0 ? -turn : turn, 0), Space.World);
    }
}
