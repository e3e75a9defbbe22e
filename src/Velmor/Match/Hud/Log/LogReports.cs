/*
 * Turns a record of the log into a LogReport: signs with numbers, lines of text, and the units and
 * hexes it concerns. Of is the way in: it writes the payments, then hands the record to Add, which
 * picks a helper by the record's class and calls itself for the gains that came with it. The
 * helpers return nothing; they all append to the one report, so the order of calls is the order of
 * the text.
 */
using static RichTextHelper;

namespace Velmor.UI;

/// <summary>Puts the entries of the log into words.</summary>
static partial class LogReports
{
    public static LogReport Of(LogInfo log)
    {
        var report = new LogReport();
        // Payments are read from the outermost record only; Add does not look at the payments of
        // nested gains.
        foreach (LogInfo payment in log.PayLogInfos) AddPayment(report, payment);
        Add(report, log);
        // Has to come after Add, which fills Details also from nested gains. What was paid and
        // gained stays, only the explanations go.
        if (log.Type == LogInfoType.FactoryTopAction) report.Details.Clear();
        // The kinds listed here may end without a gain and say nothing about it. For the others an
        // empty Gained is told: a production whose amounts are all 0 reads "Nothing" under its
        // heading.
        report.TellsNothing = log.Type is not (LogInfoType.Move or LogInfoType.ForceWorkersToRetreat or LogInfoType.Combat or LogInfoType.SpyPlayer
            or LogInfoType.FactoryCardGain or LogInfoType.GainStar or LogInfoType.TokenAction or LogInfoType.PassCoins);
        return report;
    }

    static void AddPayment(LogReport report, LogInfo payment)
    {
        if (payment is PayNonboardResourceLogInfo stat) report.Paid.Add(Sign($"{stat.Resource}", stat.Amount));
        else if (payment is PayResourceLogInfo goods) report.Paid.AddRange(goods.Resources.Select(good => Sign(NameOf(good.Key), good.Value)));
    }

    /// <summary>The record itself, then the gains that came with it.</summary>
    static void Add(LogReport report, LogInfo log)
    {
        // The first matching case wins. A record that fits none, or whose needed parts are null or
        // zero, adds nothing itself, but its additional gains below are still told.
        switch (log)
        {
            case GainNonboardResourceLogInfo { Amount: not 0 } gain: report.Gained.Add(Sign($"{gain.Gained}", gain.Amount)); break;
            // Has to stand before the next case, which takes every HexUnitResourceLogInfo and
            // would tell a move as a gain of goods.
            case HexUnitResourceLogInfo { Type: LogInfoType.Move } move: AddMove(report, move); break;
            case HexUnitResourceLogInfo trade:
                AddGoods(report, trade.Hexes, trade.Resources.SelectMany(goods => goods).Select(good => (good.Key, good.Value)));
                break;
            case ProductionLogInfo produced:
                // Each hex yields the product of its land in the amount noted for it; AddGoods
                // then sums hexes of the same kind.
                AddGoods(report, produced.Hexes.Keys, produced.Hexes.Select(hex => (ProductOf(hex.Key.hexType), hex.Value)));
                break;
            case UpgradeLogInfo { DownAction: not 0 } upgrade: AddUpgrade(report, upgrade); break;
            case DeployLogInfo { DeployedMech: { } mech } deployed: AddMech(report, deployed, mech); break;
            case BuildLogInfo { Position: { } place, PlacedBuilding: { } building }: AddStructure(report, place, building); break;
            case EnlistLogInfo { TypeOfDownAction: not DownActionType.Factory } recruit: AddRecruit(report, recruit); break;
            case WorkerLogInfo { Position: { } place } worker: AddGoods(report, [place], [(ResourceType.worker, worker.WorkersAmount)]); break;
            case CombatLogInfo battle: AddBattle(report, battle); break;
            // A record in which a faction spies on itself gives no line.
            case SneakPeakLogInfo spy when spy.SpiedFaction != spy.PlayerAssigned:
                report.Lines.Add(string.Format(Texts.Get("GameScene/Spied"), Named(spy.PlayerAssigned), Named(spy.SpiedFaction)));
                break;
            case FactoryLogInfo { GainedFactoryCard: { } card } factory: AddFactoryCard(report, factory, card); break;
            case StarLogInfo star: AddStar(report, star); break;
            case TokenActionLogInfo token: AddToken(report, token); break;
            case PassCoinLogInfo coins: report.Lines.AddRange([Named(coins.from), $"=({Sign("Coin", coins.amount)})=>", Named(coins.to)]); break;
        }
        // Nested gains go into the same report at any depth, after what their parent wrote.
        foreach (LogInfo gain in log.AdditionalGain) Add(report, gain);
    }

    static void AddMove(LogReport report, HexUnitResourceLogInfo move)
    {
        // Without units nothing moved, so path and hexes stay empty too.
        if (move.Units.Count == 0) return;
        // Path keeps the order of the steps and any hex passed twice; Hexes holds each hex once.
        report.Path.AddRange(move.Hexes);
        report.Hexes.UnionWith(move.Hexes);
        report.Units.AddRange(move.Units);
    }

    static void AddGoods(LogReport report, IEnumerable<GameHex> hexes, IEnumerable<(ResourceType Kind, int Amount)> goods)
    {
        report.Hexes.UnionWith(hexes);
        // Adds up equal kinds, so wood 1, metal 1 and wood 2 become wood 3 and metal 1.
        IEnumerable<(ResourceType Kind, int Sum)> kinds = goods.GroupBy(good => good.Kind).Select(kind => (kind.Key, kind.Sum(good => good.Amount)));
        // Sums of 0 are dropped. The pairs sort by kind first, and as each kind occurs once after
        // grouping, the signs follow the order of the enum whatever the order of the hexes.
        report.Gained.AddRange(kinds.Where(kind => kind.Sum != 0).Order().Select(kind => Sign(NameOf(kind.Kind), kind.Sum)));
    }

    /// <summary>
    /// Land without an arm of its own yields workers.
    /// </summary>
    static ResourceType ProductOf(HexType land) => land switch
    {
        HexType.tundra => ResourceType.oil,
        HexType.mountain => ResourceType.metal,
        HexType.farm => ResourceType.food,
        HexType.forest => ResourceType.wood,
        _ => ResourceType.worker,
    };

    static void AddUpgrade(LogReport report, UpgradeLogInfo upgrade)
    {
        report.Gained.Add(Sign("Upgrade", 1));
        // The two overloads of ActionOf are told apart by the type of their argument: the gain
        // leads to a top action, the goods to a bottom one. Power and oil give
        // PlayerMat/BolsterPower and PlayerMat/Upgrade.
        string grown = Texts.Get($"PlayerMat/{ActionOf(upgrade.TopAction)}"), cheaper = Texts.Get($"PlayerMat/{ActionOf(upgrade.Resource)}");
        report.Details.AddRange(
            [LogReport.Heading("PlayerMat/Upgrade"), $"{GetSpriteTag("UpgradeIncrease")} {grown}", $"{GetSpriteTag("UpgradeDecrease")} {cheaper}"]);
    }

    /// <summary>The top action in which a gain grew.</summary>
    static string ActionOf(GainType gain) => gain switch
    {
        GainType.Popularity or GainType.AnyResource => "Trade",
        GainType.Power => "BolsterPower",
        GainType.CombatCard => "BolsterAmmo",
        GainType.Produce => "Produce",
        _ => "Move",
    };

    /// <summary>The bottom action that is paid with these goods.</summary>
    static string ActionOf(ResourceType goods) => goods switch
    {
        ResourceType.oil => "Upgrade",
        ResourceType.metal => "Deploy",
        ResourceType.food => "Enlist",
        _ => "Build",
    };

    static void AddMech(LogReport report, DeployLogInfo deployed, Mech mech)
    {
        report.Gained.Add(Sign("Mech", 1));
        report.Units.Add(mech);
        if (deployed.Position is { } place) report.Hexes.Add(place);
        // The ability is looked up on the mat of the mech's owner, with MechBonus as a slot
        // counted from 0.
        report.Details.AddRange([LogReport.Heading("GameScene/Unlocked"), Ability(mech.Owner, deployed.MechBonus)]);
    }

    static void AddStructure(LogReport report, GameHex place, Building building)
    {
        report.Gained.Add(Sign("Building", 1));
        report.Hexes.Add(place);
        // Holds the hex, not the building. If nested gains place several, the last one stays.
        report.Structure = place;
        string sign = GetSpriteTag($"{building.buildingType}");
        report.Details.AddRange([LogReport.Heading("GameScene/Placed"), $"{sign} {Texts.Get($"PlayerMat/{building.buildingType}")}"]);
    }

    static void AddRecruit(LogReport report, EnlistLogInfo recruit)
    {
        // The record is asked only for the kind of the one-time bonus; the amount is written as 2
        // for each kind.
        report.Gained.AddRange([Sign("Recruit", 1), Sign($"{recruit.OneTimeBonus}", 2)]);
        string sign = GetSpriteTag(PlayerDownActionPresenter.SignOf(recruit.TypeOfDownAction));
        report.Details.AddRange([LogReport.Heading("GameScene/OngoingBonusFrom"), $"{sign} {Texts.Get($"PlayerMat/{recruit.TypeOfDownAction}")}"]);
    }

    static void AddFactoryCard(LogReport report, FactoryLogInfo factory, FactoryCard card)
    {
        report.Lines.Add($"{GetSpriteTag("FactoryCard")} {string.Format(Texts.Get("GameScene/FactoryCardNumber"), card.CardId)}");
        if (factory.Character is { } character) report.Units.Add(character);
        // The place is the factory hex of the running match's board, not something the record
        // holds.
        if (GameController.GameManager.gameBoard.factory is { } place) report.Hexes.Add(place);
    }

    static void AddStar(LogReport report, StarLogInfo star)
    {
        const int Goal = 6;
        // First throws when no number carries the star, so each star that can be gained needs an
        // entry in Holdings or Progress.
        string sign = PlayerNumber.Holdings.Concat(PlayerNumber.Progress).First(number => number.Star == star.GainedStar).Sign;
        // Draws six signs in all: with 2 unlocked, two full and four locked ones. A count above 6
        // still gives six.
        string stars = string.Concat(Enumerable.Range(0, Goal).Select(i => GetSpriteTag(i < star.starsUnlocked ? "StarUnlocked" : "StarLocked")));
        report.Lines.AddRange([
            LogReport.Heading("GameScene/Star"), $"{GetSpriteTag(sign)} {Texts.Get($"GameScene/{star.GainedStar}Star")}",
            LogReport.Heading("GameScene/Progress"), $"<align=\"center\">{stars}</align>",
        ]);
    }

    static void AddToken(LogReport report, TokenActionLogInfo step)
    {
        (string sign, string kind) = step.token is TrapToken ? ("TrapBack", "Trap") : ("FlagFront", "Flag");
        // The action's name becomes part of the term, so each action told here needs a text under
        // GameScene. A token that is not a TrapToken, null included, is named a flag.
        report.Lines.AddRange([LogReport.Heading($"GameScene/{step.action}"), $"{GetSpriteTag(sign)} {Texts.Get($"GameScene/{kind}")}"]);
        if (step is { action: TokenActionType.Triggered, token: TrapToken { Penalty: not PayType.Resource } trap })
            report.Lines.AddRange([LogReport.Heading("GameScene/Lost"), Sign($"{trap.Penalty}", step.lost)]);
        if (step.unit is { } unit) report.Units.Add(unit);
        if (step.token?.Position is { } place) report.Hexes.Add(place);
    }

    static string Sign(string name, int amount) => $"{GetSpriteTag(name)} {amount}";
    static string NameOf(ResourceType goods) => FirstToUpper($"{goods}");
    /// <summary>
    /// Enum names such as "oil" become "Oil", as the names of the signs are written. Empty text is
    /// returned early because text[0] would throw.
    /// </summary>
    static string FirstToUpper(string text) => text == "" ? "" : char.ToUpperInvariant(text[0]) + text[1..];
    static string Logo(Faction faction) => GetSpriteTag($"{faction}Logo");
    static string Named(Faction faction) => $"{Logo(faction)} {GameController.GetFactionName(faction)}";

    static string Ability(Player player, int slot)
    {
        MatFaction mat = player.matFaction;
        // Slots count from 0 but the terms from 1, so slot 0 reads MechAbilityTitle1. The faction
        // in the term is the one OwnerOfMech gives for this slot.
        return $"{GetSpriteTag(FactionLooks.MechSign(mat, slot))} {Texts.Get($"FactionMat/{FactionLooks.OwnerOfMech(mat, slot)}MechAbilityTitle{slot + 1}")}";
    }
}
