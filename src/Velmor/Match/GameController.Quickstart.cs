/*
 * Builds a match from `quickstartMode`: a new manager and game id first, then the bot game, a
 * challenge or a campaign mission.
 */
namespace Velmor.UI;

/// <summary>A match for a scene that was opened without one.</summary>
public sealed partial class GameController
{
    void Quickstart()
    {
        Game.CreateNewGameManager();
        Game.CreateNewGameId();
        // Read only after CreateNewGameManager, so that the match set up below is the new one.
        GameManager match = GameManager;
        switch (quickstartMode)
        {
            case QuickstartMode.AI:
                match.Init(
                [
                    new("Tarnwick", 0, true, (int)Faction.Varuza, (int)PlayerMatType.Industrial, Guid.Empty),
                    new("Bot 1", 1, true, (int)Faction.Rovuzu, (int)PlayerMatType.Engineering, Guid.Empty),
                    new("Bot 2", 1, true, (int)Faction.Dezevez, (int)PlayerMatType.Patriotic, Guid.Empty),
                ], promoCardsOn: true, expansion: true, balanced: true);
                break;
            case >= QuickstartMode.Challenge1 and <= QuickstartMode.Challenge4:
                // Challenges are counted from Challenge1, which passes 0.
                match.challengesLogicStarter.InitChallenge(match, quickstartMode - QuickstartMode.Challenge1, -1);
                break;
            default:
                // A value outside the enum is only logged; its number still goes to InitCampaign
                // as the mission.
                if (!Enum.IsDefined(quickstartMode)) Log.Info($"Quickstart mode: {quickstartMode}");
                match.InitCampaign((int)quickstartMode, -1);
                break;
        }
    }
}
