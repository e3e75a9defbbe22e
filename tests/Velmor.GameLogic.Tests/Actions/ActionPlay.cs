using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Actions;

/// <summary>Plays section actions of the current player as the input screens do: start, write the choice, go on.</summary>
static class ActionPlay
{
    public static void StartTop(this GameManager match, TopActionType type, int gain = -1)
        => match.Start(section => section.ActionTop.Type == type, section => section.ActionTop, gain);

    public static void StartBottom(this GameManager match, DownActionType type)
        => match.Start(section => section.ActionDown.Type == type, section => section.ActionDown, -1);

    /// <summary>Pays the pending cost in resources from one hex, where they are put first.</summary>
    public static void PayFrom(this GameManager match, GameHex hex)
    {
        var pay = Assert.IsType<PayResource>(match.actionManager.GetLastPayAction());
        hex.resources[pay.ResourceToPay] += pay.Amount;
        Assert.True(pay.SetResources([new(hex, pay.ResourceToPay, pay.Amount)], null));
        match.actionManager.PrepareNextAction();
    }

    /// <summary>Writes a choice into the pending gain and goes on.</summary>
    public static void Choose<T>(this GameManager match, Func<T, bool> choice) where T : GainAction
    {
        Assert.True(choice(Assert.IsType<T>(match.actionManager.GetLastSelectedGainAction())));
        match.actionManager.PrepareNextAction();
    }

    /// <summary>Pays first, with the payment written into the pending cost.</summary>
    public static void Choose<T>(this GameManager match, Func<T, bool> choice, Func<PayResource, bool> payment) where T : GainAction
    {
        Assert.True(payment(Assert.IsType<PayResource>(match.actionManager.GetLastPayAction())));
        match.actionManager.PrepareNextAction();
        match.Choose(choice);
    }

    /// <summary>A hex with workers of the player.</summary>
    public static GameHex Field(this Player player, int worker = 0) => player.matPlayer.workers[worker].position!;

    public static void Enlist(this Player player, DownActionType type) => player.matPlayer.GetDownAction(type)!.EnlistRecruit();

    public static void Build(this Player player, BuildingType type, GameHex hex)
    {
        var structure = Enumerable.Range(0, 4).Select(id => player.matPlayer.GetPlayerMatSection(id)!.ActionTop.Structure!).Single(s => s.buildingType == type);
        if (type == BuildingType.Mill)
            structure.GetBonus(player);
        structure.position = hex;
        structure.player = player;
        hex.Building = structure;
        player.matPlayer.buildings.Add(structure);
    }

    static void Start(this GameManager match, Func<MatPlayerSection, bool> isWanted, Func<MatPlayerSection, SectionAction> action, int gain)
    {
        var player = match.PlayerCurrent!;
        var id = Enumerable.Range(0, 5).First(index => player.matPlayer.GetPlayerMatSection(index) is { } section && isWanted(section));
        player.currentMatSection = id;
        match.actionManager.SetSectionAction(action(player.matPlayer.GetPlayerMatSection(id)!), null, gain);
    }
}
