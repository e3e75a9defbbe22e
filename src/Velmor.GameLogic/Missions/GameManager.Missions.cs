/*
 * Starts tutorial missions from the table MissionStarts.All, whose index is the mission id, so the
 * order of its entries must not change. InitCampaign also sets the campaign fields, while the
 * methods for single missions only lay out the position.
 */
namespace Velmor.GameLogic;

// The tutorial missions.
public partial class GameManager
{
    public void InitCampaign(int missionId, int campaignId)
    {
        IsMultiplayer = false;
        this.missionId = missionId;
        IsCampaign = true;
        TurnCount = 0;
        // An id outside the table, such as -1 or 11, places nothing, but the fields above have
        // already changed.
        if (missionId >= 0 && missionId < MissionStarts.All.Length)
            MissionStarts.All[missionId].SetUp(this);
    }

    /// <summary>
    /// The index is one below the mission's number, and the match set up is the argument, not this
    /// instance.
    /// </summary>
    public void InitTutorialQuorB01(GameManager gameManager) => MissionStarts.All[0].SetUp(gameManager);
    public void InitTutorial02Quor(GameManager gameManager) => MissionStarts.All[1].SetUp(gameManager);
    public void InitTutorial03Quor(GameManager gameManager) => MissionStarts.All[2].SetUp(gameManager);
    public void InitTutorial04Quor(GameManager gameManager) => MissionStarts.All[3].SetUp(gameManager);
    public void InitTutorial05Quor(GameManager gameManager) => MissionStarts.All[4].SetUp(gameManager);
    public void InitTutorial06Quor(GameManager gameManager) => MissionStarts.All[5].SetUp(gameManager);
    public void InitTutorial07Quor(GameManager gameManager) => MissionStarts.All[6].SetUp(gameManager);
    public void InitTutorial08Quor(GameManager gameManager) => MissionStarts.All[7].SetUp(gameManager);
    public void InitTutorial09Quor(GameManager gameManager) => MissionStarts.All[8].SetUp(gameManager);
    public void InitTutorial10Quor(GameManager gameManager) => MissionStarts.All[9].SetUp(gameManager);
    public void InitTutorial11Quor(GameManager gameManager) => MissionStarts.All[10].SetUp(gameManager);
}
