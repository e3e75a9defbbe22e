namespace Velmor.GameLogic;

/// <summary>Sets up the challenges, games of one person against two bots from a fixed position.</summary>
public class ChallengesLogicStarter
{
    public int currenChallengeId = -1;
    /// <summary>One bit for each goal that was reached once.</summary>
    public int reachedGoals;

    public int GetCurrentChallengeId() => currenChallengeId;

    public void InitChallenge(GameManager gameManager, int challengeId, int campaignId)
    {
        gameManager.challengeId = challengeId;
        gameManager.IsChallenge = true;
        gameManager.IsMultiplayer = false;
        // A mission played before must not go on over the challenge.
        gameManager.IsCampaign = false;
        gameManager.missionId = -1;
        gameManager.IsHotSeat = true;
        gameManager.IsAIHotSeat = true;
        gameManager.TurnCount = 0;
        gameManager.UndoType = UndoTypes.Off;
        (currenChallengeId, reachedGoals) = (challengeId, 0);
        switch (challengeId)
        {
            case 0:
                new ChallengeLogic1().InitChallenge1(gameManager);
                break;
            case 1:
                new ChallengeLogic2().InitChallenge2(gameManager);
                break;
            case 2:
                new ChallengeLogic3().InitChallenge3(gameManager);
                break;
            case 3:
                new ChallengeLogic4().InitChallenge4(gameManager);
                break;
        }
    }
}
