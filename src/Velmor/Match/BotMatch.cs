using Velmor.GameLogic.Services;

namespace Velmor;

/// <summary>A match that bots play among themselves.</summary>
public static class BotMatch
{
    /// <summary>Stands for a faction and a mat still to be dealt.</summary>
    const int Random = 7;

    public const int FewestSeats = 2;

    public static int MostSeats(bool expansion) =>
        expansion ? MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC : MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS;

    /// <summary>Makes it the current game. The match scene opened next shows it.</summary>
    /// <param name="level">null: each level in turn</param>
    /// <param name="seed">the same seed gives the same match</param>
    public static GameManager SetUp(int seats, AIDifficulty? level = null, bool expansion = true, int? seed = null)
    {
        if (seed is { } number) GameManager.SeedRandom(number);
        seats = Math.Clamp(seats, FewestSeats, MostSeats(expansion));
        Game game = GameServices.CurrentGame!;
        game.CreateNewGameManager();
        game.CreateNewGameId();
        UI.GameController.gameFromSave = false;
        GameManager match = game.GameManager!;
        match.Init([.. Enumerable.Range(0, seats).Select(seat => Seat(seat, level))], promoCardsOn: false, expansion, balanced: true);
        return match;
    }

    /// <summary>Lets the bots play unseen, so that a later moment can be looked at. A match that ends before stays at its last turn.</summary>
    public static void PlayUntil(int round)
    {
        Game game = GameServices.CurrentGame!;
        GameManager match = game.GameManager!;
        if (round <= 1) return;
        string before = "";
        while (match.TurnCount + 1 < round && !match.GameFinished)
        {
            before = game.SaveToString();
            match.PlayerCurrent!.aiPlayer!.PlayTurn();
            match.CheckStars();
            if (!match.GameFinished) match.NextTurn();
        }
        // Read anew, nothing of it waits to be replayed.
        game.LoadFromString(match.GameFinished ? before : game.SaveToString());
    }

    static MatAndFactionSelection.PlayerEntry Seat(int seat, AIDifficulty? level)
    {
        int type = 1 + (int)(level ?? (AIDifficulty)(seat % 3));
        return new(string.Format(Texts.Get("Common/BotNumber"), seat + 1), type, dlc: true, Random, Random, Guid.Empty);
    }
}
