/*
 * Counts by name what people do in matches, and which controls they see and use. Begin notes how
 * long the log already is, Note, Saw and Used count during play, and End adds what the log, the
 * awards and the objectives tell. The counts are not cleared between matches, so one diary can
 * gather many before ToString prints them. The place in the log belongs to a single match, so each
 * End needs the Begin of the same match before it.
 */
using System.Text.RegularExpressions;
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.Play;

/// <summary>What people did in many matches, counted by name, and which controls they saw but never used: what is missing was never tried.</summary>
sealed partial class PlayDiary
{
    readonly Dictionary<string, int> deeds = [], seen = [], used = [];
    int logBefore;

    [GeneratedRegex(@"\d+")]
    static partial Regex Numbers { get; }

    static GameManager Match => GameController.GameManager;

    /// <summary>
    /// A deed that was never noted counts as 0 instead of failing.
    /// </summary>
    public int this[string deed] => deeds.GetValueOrDefault(deed);

    public void Note(string deed) => deeds[deed] = deeds.GetValueOrDefault(deed) + 1;

    /// <summary>Controls of one kind differ in their numbers only.</summary>
    public void Saw(string control) => Count(seen, control);
    public void Used(string control) => Count(used, control);

    static void Count(Dictionary<string, int> counts, string control)
    {
        // Only the last three parts of a path count, with each run of digits made #:
        // Screen/Slips/Move12/Button becomes Slips/Move#/Button. Math.Min keeps the range valid
        // for paths with fewer parts.
        string name = Numbers.Replace(string.Join("/", control.Split('/')[^Math.Min(3, control.Split('/').Length)..]), "#");
        counts[name] = counts.GetValueOrDefault(name) + 1;
    }

    /// <summary>Bots may have played the first rounds.</summary>
    public void Begin()
    {
        logBefore = Match.actionLog.GetLogAmount();
        foreach (Player person in Match.players.Where(player => player.IsHuman)) Note($"plays {person.matFaction.faction} with {person.matPlayer.matType}");
    }

    /// <summary>Reads the log of the match that has ended, and what it brought.</summary>
    public void End()
    {
        foreach (Achievements award in AchievementManager.mappedAwards?.Keys.ToArray() ?? []) Note($"award {award}");
        foreach (LogInfo entry in Match.actionLog.GetLogHistory().Skip(logBefore)) Note(entry);
        foreach (Player person in Match.players.Where(player => player.IsHuman))
            foreach (ObjectiveCard card in person.objectiveCards.Where(card => card.status == ObjectiveCard.ObjectiveStatus.Completed))
                Note($"objective {card.CardId:00}");
    }

    /// <summary>
    /// A battle is handed on whole, since NoteBattle looks at both sides itself. Other entries
    /// count only when their faction is played by a person, but their payments and gains are
    /// followed in any case and judged by their own faction.
    /// </summary>
    void Note(LogInfo entry)
    {
        if (entry is CombatLogInfo battle) NoteBattle(battle);
        else if (Match.GetPlayerByFaction(entry.PlayerAssigned) is { IsHuman: true })
            Note($"{entry.Type}{Details(entry)}{(entry.IsEncounter ? ", encounter" : $", {entry.ActionPlacement}")}");
        foreach (LogInfo part in entry.PayLogInfos.Concat(entry.AdditionalGain)) Note(part);
    }

    void NoteBattle(CombatLogInfo battle)
    {
        Note(battle.Winner, "wins", battle.WinnerPower, battle.WinnerAbilityUsed);
        Note(battle.Defeated, "loses", battle.DefeatedPower, battle.DefeatedAbilityUsed);

        // This name hides the methods called Note, hence this.Note below. The side whose faction
        // the entry is assigned to counts as the attacker, the other as the defender.
        void Note(Player? player, string end, PowerSelected power, bool usedAbility)
        {
            if (player is not { IsHuman: true }) return;
            string role = player.matFaction.faction == battle.PlayerAssigned ? "attacks" : "defends";
            this.Note($"{battle.Type}: {role} and {end}");
            this.Note($"{battle.Type}: {role} with {power.selectedCards?.Count ?? 0} cards");
            if (usedAbility) this.Note($"{battle.Type}: {player.matFaction.faction} {role} with its ability");
        }
    }

    /// <summary>
    /// Each text begins with a space because it is set right after the entry's type. A move of
    /// several units with goods names the type of the first unit only; a kind without a pattern
    /// adds nothing.
    /// </summary>
    static string Details(LogInfo entry) => entry switch
    {
        HexUnitResourceLogInfo { Type: LogInfoType.Move, Units: [var unit, .. var others] } move => $" {unit.UnitType}{(others.Count > 0
            ? " with workers"
            : "")}{(move.Resources.Exists(load => load.Values.Sum() > 0) ? " with goods" : "")}",
        StarLogInfo star => $" {star.GainedStar}",
        UpgradeLogInfo upgrade => $" {upgrade.TopAction} for {upgrade.Resource}",
        BuildLogInfo build => $" {build.PlacedBuilding?.buildingType}",
        DeployLogInfo deploy => $" mech {deploy.MechBonus} of {deploy.PlayerAssigned}",
        EnlistLogInfo enlist => $" {enlist.TypeOfDownAction} {enlist.OneTimeBonus}",
        FactoryLogInfo { GainedFactoryCard: { } card } => $" {card.CardId:00}",
        TokenActionLogInfo token => $" {token.token?.GetType().Name} {token.action}",
        GainNonboardResourceLogInfo gain => $" {gain.Gained}",
        _ => "",
    };

    /// <summary>
    /// For a control, 3/40 means used 3 times and seen at 40 looks; 0/40 is one that nobody tried.
    /// </summary>
    public override string ToString() => string.Join("\n", (IEnumerable<string>)[
        .. deeds.OrderBy(deed => deed.Key).Select(deed => $"did\t{deed.Value}\t{deed.Key}"),
        .. seen.OrderBy(control => control.Key).Select(control => $"control\t{used.GetValueOrDefault(control.Key)}/{control.Value}\t{control.Key}")]);
}
