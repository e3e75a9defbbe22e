/*
 * Counts a player's stars by type: gains pass through GainStar, which also has the game check the
 * stars, logs the gain and updates the achievements, while the methods after it decide whether a
 * star is due.
 */
using Velmor.GameLogic.Services;

namespace Velmor.GameLogic;

public partial class Player
{
    public int GetNumberOfStars(StarType starType) => stars[starType];

    public int GetNumberOfStars()
    {
        var sum = 0;
        for (var i = 0; i < stars.Count; i++)
            sum += stars.GetAt(i).Value;
        return sum;
    }

    public void GainStar(StarType starType)
    {
        if (!gameManager.GameFinished)
            stars[starType]++;
        // The count has already risen here, so the total in the log includes the new star; in a
        // finished game it stays as it was.
        gameManager.CheckStars();
        gameManager.actionLog.LogInfoReported(new StarLogInfo(gameManager)
        {
            Type = LogInfoType.GainStar,
            GainedStar = starType,
            PlayerAssigned = matFaction.faction,
            starsUnlocked = GetNumberOfStars(),
        });
        GameServices.Achievements.UpdateAchievementStars(starType, this);
    }

    /// <summary>For the stars of which a player can have only one.</summary>
    internal void GainStarOnce(StarType starType)
    {
        if (GetNumberOfStars(starType) == 0)
            GainStar(starType);
    }

    /// <summary>
    /// Dominate lifts the limit; otherwise the answer is no once the count equals
    /// CombatStarsOfMostFactions.
    /// </summary>
    public bool CanGetCombatStar()
        => matFaction.factionPerk == AbilityPerk.Dominate || GetNumberOfStars(StarType.Combat) != CombatStarsOfMostFactions;

    public void CheckCombatStar()
    {
        if (CanGetCombatStar())
            GainStar(StarType.Combat);
    }

    public void BattleVictory() => Victories++;

    /// <summary>
    /// Nothing is gained during loading, as ReadChild restores the counts.
    /// </summary>
    void GainStarOfTrack(StarType starType)
    {
        if (!gameManager.GameFinished && !gameManager.GameLoading)
            GainStarOnce(starType);
    }
}
