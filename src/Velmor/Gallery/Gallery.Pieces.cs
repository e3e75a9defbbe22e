/*
 * Shows the pieces on the board of a running match. The methods write positions, owners and new
 * units into the game model first, then call UpdateBoard so that the presenters follow, and set
 * the camera last. WalkThrough differs: it is a routine that animates one character without end.
 * ShowAllFactions reads the shared detail text to choose its view, and Crowd then moves the
 * presenters alone, leaving the model as it is.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddPieces()
    {
        AddInMatch("PiecesWalking", hub => hub.StartRoutine(WalkThrough(hub)));
        AddInMatch("PiecesStanding", ShowStandingPieces);
        AddInMatch("PiecesPainted", hub =>
        {
            // The extra mechs and workers must be there before the painting, or the loop below
            // would leave them in their old skin.
            ShowStandingPieces(hub);
            foreach (PlayerUnits? units in hub.playerUnits)
                foreach (UnitPresenter piece in units!.AllPieces) piece.SetSkin(1);
        });
        // The last argument sets up the match with one seat for each Faction value; the flag
        // beside it is true for Dezevez only.
        AddInMatch("PiecesOfAll", ShowAllFactions, () =>
            BattleExample.SetUp([.. Enum.GetValues<Faction>().Select(faction => (faction, faction == Faction.Dezevez))]));
    }

    /// <summary>The character of the first player goes round and round.</summary>
    static IEnumerator WalkThrough(GameController hub)
    {
        GameHex[,] map = GameController.GameManager.gameBoard.hexMap;
        // Neighbours in this list become the steps of the walk, so the order matters, and the last
        // hex is where the character stops.
        GameHex[] round = [map[3, 7], map[3, 6], map[4, 5], map[4, 6], map[4, 7]];
        Character character = GameController.GameManager.PlayerCurrent!.character;
        UnitPresenter piece = GameController.GetUnitPresenter(character)!;
        hub.cameraControler.Load(new(-4.5f, 0.15f, 0));
        while (true)
        {
            // From the second round on this is map[4, 7], since the position was set to the end of
            // the last walk.
            GameHex start = character.position!;
            var entries = new OrderedDictionary<GameHex, GameHex?> { [start] = null };
            GameHex before = start;
            // Each hex is stored with the hex it is entered from. The right side is read before
            // anything is assigned, so the first hex gets start, the second gets the first, and so
            // on.
            foreach (GameHex hex in round) (entries[hex], before) = (before, hex);
            // The model is moved at once while the piece still walks; the next round reads its
            // start from here.
            character.position = round[^1];
            piece.RunTheMoveAnimation(entries, false, false, false, start, round[^1]);
            // The next walk begins only when the piece stands again, and half a second after that,
            // so two animations never overlap.
            yield return Wait.Until(() => piece.actualState == UnitState.Standing);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>A crowded hex, structures of several owners, and a chosen piece.</summary>
    static void ShowStandingPieces(GameController hub)
    {
        GameManager match = GameController.GameManager;
        GameHex[,] map = match.gameBoard.hexMap;
        Player first = match.PlayerCurrent!;
        GameHex crowded = map[3, 5];
        for (int i = 0; i < 4; i++)
        {
            // Of the four mechs two stand on the crowded hex and two on map[4, 5]; of the workers
            // it is three and one.
            first.matFaction.mechs.Add(new Mech(match, first, 1) { position = i < 2 ? crowded : map[4, 5] });
            // The last argument is the count before the worker is added, so it goes up by one with
            // each round.
            first.matPlayer.workers.Add(new Worker(match, first, 1, first.matPlayer.workers.Count) { position = i < 3 ? crowded : map[4, 5] });
        }
        first.character.position = crowded;
        GameHex[] places = [crowded, map[4, 5], map[4, 6], map[3, 6]];
        for (int i = 0; i < places.Length; i++)
        {
            // The remainder lets the owners start over when there are fewer players than places:
            // with three players the fourth building goes to the first of them again.
            Player owner = match.players[i % match.players.Count];
            // Hex and building refer to each other, so both sides are set together.
            places[i].Building = new Building((BuildingType)i, match) { player = owner, position = places[i] };
        }
        hub.gameBoardPresenter.UpdateBoard(true, true);
        // The outline comes after UpdateBoard, because it works on the presenter and not on the
        // model.
        GameController.GetUnitPresenter(first.character)!.OutlineActivation(true, 0, true);
        hub.cameraControler.Load(new(-5, 0.1f, -1.5f));
    }

    /// <summary>
    /// The land and pieces of all seven round the factory. After a colon: "far" for the whole board, "crowd" for their workers and
    /// mechs on one hex.
    /// </summary>
    static void ShowAllFactions(GameController hub)
    {
        GameManager match = GameController.GameManager;
        // Sorted by distance from the world's origin. Entry 0, the middle hex, is left free:
        // player i takes entry i + 1, so seven players fill entries 1 to 7.
        GameHexPresenter[] byDistance = [.. hub.gameBoardPresenter.hexes.Values.OrderBy(hex => hex.GetWorldPosition().LengthSquared())];
        foreach ((int i, Player player) in match.players.Index())
        {
            GameHex hex = byDistance[i + 1].GetGameHexLogic();
            player.matFaction.mechs.Add(new Mech(match, player, 1) { position = hex });
            (player.character.position, player.matPlayer.workers[0].position, hex.Owner) = (hex, hex, player);
        }
        hub.gameBoardPresenter.UpdateBoard(true, true);
        GameHexPresenter crowded = byDistance[1];
        Vector2 middle = detail == "crowd" ? crowded.GetWorldPosition() : Vector2.Zero;
        // The middle number is the camera's second value: 0.8 for the whole board, 0.12 for the
        // crowd, 0.25 otherwise. Only the crowd view also moves away from the origin.
        hub.cameraControler.Load(new(middle.X, detail == "far" ? 0.8f : detail == "crowd" ? 0.12f : 0.25f, middle.Y));
        if (detail == "crowd") Tweens.After(1, () => Crowd(match.players, crowded));   // until then they are led to their own places
    }

    /// <summary>More than the rules allow, so that it can be judged who is told from whom.</summary>
    static void Crowd(IReadOnlyCollection<Player> players, GameHexPresenter hex)
    {
        Vector2 middle = hex.GetWorldPosition();
        foreach ((int i, Player player) in players.Index())
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / players.Count);
            // The players are spread evenly over a circle: with seven of them each stands about 51
            // degrees from the next, beginning on the Z axis. The length is one hex radius, which
            // Stand scales by its reach.
            Vector3 outwards = new Vector3(sin, 0, cos) * GameHexPresenter.hexRadius;
            // Only the height is kept from the unit's regular place; X and Z start at the hex's
            // middle. Mechs stand at 0.7 of the radius and workers at 0.35 on the same ray, so
            // each player's pair stays together.
            void Stand(Unit unit, float reach) =>
                GameController.GetUnitPresenter(unit)!.Transform.Position = hex.GetUnitPosition(unit) with { X = middle.X, Z = middle.Y } + outwards * reach;
            Stand(player.matFaction.mechs[0], 0.7f);
            Stand(player.matPlayer.workers[0], 0.35f);
        }
    }
}
