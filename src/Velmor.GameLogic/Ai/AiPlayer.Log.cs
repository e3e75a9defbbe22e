/*
 * Formats a bot's options and stars as text and passes it to the static LogMessage event, which
 * all bots share; while nobody listens, the text is dropped.
 */
using System.Text;

namespace Velmor.GameLogic;

/// <summary>What the bots tell whoever wants to know what they think.</summary>
public partial class AiPlayer
{
    /// <summary>Makes the function the only one that hears of the bots' thoughts.</summary>
    public static void AttachLogDelegate(LogDelegate func) => LogMessage = func;

    public void Log(string text) => LogMessage?.Invoke(text);

    public void Log(SortedList<int, AiRecipe> actionOptions)
    {
        // Without a listener, neither the heading nor the option lines are built.
        if (LogMessage == null)
            return;
        var heading = $"---{Faction}---\n";
        // The pattern needs at least two cards; with fewer, the heading holds only the faction.
        if (player.objectiveCards is [var first, var second, ..])
            heading += $"Objectives: {first.CardId}{first.status}; {second.CardId}{second.status}";
        Log(heading);
        foreach (var (priority, recipe) in actionOptions)
            Log($"★ {priority}: {recipe.description} (section: {recipe.action.matSectionId})\n");
    }

    public void LogAiPlayerStatus()
    {
        var status = new StringBuilder(GetType().Name).Append("Stars: ");
        foreach (var (star, count) in player.stars.Where(star => star.Value > 0))
            status.Append($"{star}: {count}; ");
        Log(status.Append('\n').ToString());
    }

    /// <summary>
    /// An event can be raised only inside the class that declares it, so derived bots have to go
    /// through this method.
    /// </summary>
    protected static void OnCombatAbilityUsed(AbilityPerk ability) => CombatAbilityUsed?.Invoke(ability);
}
