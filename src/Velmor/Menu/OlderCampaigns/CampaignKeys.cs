namespace Velmor.UI;

/// <summary>How many missions of the older campaigns and challenges are open. Nothing stores them any more; a missing one is 0.</summary>
public static class CampaignKeys
{
    public const string CAMPAIGNS_PROGRESS = "CampaignsProgress", CHALLENGES_PROGRESS = "ChallengesProgress";
}
