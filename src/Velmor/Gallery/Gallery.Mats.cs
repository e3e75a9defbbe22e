/*
 * Shows the mats in many states, mostly inside a running match. The in-match entries get the
 * GameController, wait through AtTurnStart and then click presenters, or change the current player
 * in the game model and refresh the display. ShowStates and ShowBottomStep prepare such a player
 * for several entries. FactorySections and AllMats need no match: they lay out cards and mats in a
 * grid or a stack on a bare canvas.
 */
namespace Velmor;

/// <summary>The player mat and the faction mat.</summary>
public static partial class Gallery
{
    static void AddMats()
    {
        AddInMatch("Mat", _ => { });
        AddInMatch("MatOptionChosen", hub => AtTurnStart(hub, () => hub.matPlayer.matSection[0].topActionPresenter.ClickAction(0)));
        // The option is first chosen with ClickAction and then run with StartAction, both with
        // index 0 on the third section.
        AddInMatch("MatActionRuns", hub => AtTurnStart(hub, () =>
        {
            hub.matPlayer.matSection[2].topActionPresenter.ClickAction(0);
            hub.matPlayer.matSection[2].topActionPresenter.StartAction(0);
        }));
        AddInMatch("MatStates", hub => AtTurnStart(hub, () => ShowStates(hub)));
        Add("FactorySections", ShowFactorySections);
        Add("AllMats", ShowAllMats);
        // ShowStates resets and refreshes the mat, so the click has to come after it to act on the
        // final state.
        AddInMatch("MatStatesChosen", hub => AtTurnStart(hub, () =>
        {
            ShowStates(hub);
            hub.matPlayer.matSection[0].topActionPresenter.ClickAction(1);
        }));
        // The unlocked skill is written to the faction mat of the model, and UpdateStats comes
        // after it so that the display can follow. The chosen button is set last, and only where
        // the platform is not mobile.
        AddInMatch("MechAbilities", hub => AtTurnStart(hub, () =>
        {
            GameController.GameManager.PlayerCurrent!.matFaction.SkillUnlocked[1] = true;
            hub.UpdateStats(false, false);
            OpenTab(hub, 1);
            if (!PlatformManager.IsMobile) hub.matFaction.mechButton[2].State = PlateState.Chosen;
        }));
        AddInMatch("OneTimeBonuses", hub => AtTurnStart(hub, () =>
        {
            OpenTab(hub, 0);
            MatHint.Show(hub.matPlayer.matSection[1], "Mill", Texts.Get("MatHelp/Mill"));
        }));
        AddInMatch("MatBuilds", hub => AtTurnStart(hub, () => ShowBottomStep(hub, DownActionType.Build)));
        AddInMatch("MatEnlists", hub => AtTurnStart(hub, () => ShowBottomStep(hub, DownActionType.Enlist)));
        AddInMatch("MatUpgrades", hub => AtTurnStart(hub, () => ShowBottomStep(hub, DownActionType.Upgrade)));
        AddInMatch("OtherMat", hub => AtTurnStart(hub, () => hub.playersFactions.matPreview!.Visibility(true, GameController.GameManager.players[1])));
        AddInMatch("MatCannotPay", hub => AtTurnStart(hub, () => hub.matPlayer.matSection[2].downActionPresenter.ClickAction()));
        AddInMatch("EndTurnHint", hub => AtTurnStart(hub, hub.EndTurnHint));
        AddInMatch("MatQuestion", hub => AtTurnStart(hub, () => hub.matPlayer.matSection[1].downActionPresenter.StartAction()));
    }

    /// <summary>Phones have none.</summary>
    static void OpenTab(GameController hub, int tab)
    {
        // An index past the end is ignored, so with an empty tabToggles the call does nothing and
        // the entry goes on.
        if (tab < hub.tabToggles.Length) hub.tabToggles[tab].IsOn = true;
    }

    /// <summary>
    /// Puts the work off by half a second, with the player mat as the owner of the delay. Entries
    /// that click on the mat or change the player go through here.
    /// </summary>
    static void AtTurnStart(GameController hub, Action show) => Tweens.After(0.5f, show, owner: hub.matPlayer);

    /// <summary>What comes after the payment.</summary>
    static void ShowBottomStep(GameController hub, DownActionType type)
    {
        Player player = GameController.GameManager.PlayerCurrent!;
        // The goods lie on the hex of the first worker, so the player needs at least one worker
        // that stands on the board. Wood, oil and food are set to 4 each and metal is left as it
        // was.
        player.matPlayer.workers[0].position!.resources[ResourceType.wood] = player.matPlayer.workers[0].position!.resources[ResourceType.oil] = 4;
        player.matPlayer.workers[0].position!.resources[ResourceType.food] = 4;
        // Single throws unless exactly one section has this bottom action, so each type passed in
        // must occur once on the current mat.
        MatPlayerSectionPresenter section = hub.matPlayer.matSection.Single(section => section.downActionPresenter.actionType == type);
        section.downActionPresenter.SelectAction(hub.matPlayer, section.sectionID);
        // The presenter that SelectAction left selected is cleared before input is enabled for the
        // first gain action. This order leads past the payment to the gain itself.
        HumanInputHandler.Instance.GetSelectedPresenter()?.Clear();
        HumanInputHandler.Instance.EnableInputForGainAction(section.downActionPresenter.GetAction()!.GetGainAction(0));
    }

    /// <summary>A rich player who used the second section last turn and owns a factory card.</summary>
    static void ShowStates(GameController hub)
    {
        Player player = GameController.GameManager.PlayerCurrent!;
        (player.lastMatSection, player.Power, player.Coins) = (1, 16, 9);
        // The card is added before SetPlayer, so that the mat is set up with the card already on
        // it.
        player.matPlayer.AddFactoryCard(new FactoryCard(4, GameController.GameManager));
        player.matPlayer.SetPlayer(player);
        player.matPlayer.GetDownAction(DownActionType.Build)!.EnlistRecruit();
        GameHex land = player.matPlayer.workers[0].position!;
        // The comparison goes by the numeric order of ResourceType: each value up to and including
        // wood gets 4 on the worker's hex, later ones get nothing.
        foreach (ResourceType good in Enum.GetValues<ResourceType>().Where(type => type <= ResourceType.wood)) land.resources[good] = 4;
        hub.UpdateStats(player, false, true);
    }

    static void ShowFactorySections(SceneObject canvas)
    {
        const int Cards = 18, Columns = 6;
        for (int id = 1; id <= Cards; id++)
        {
            // Ids start at 1 and columns and rows at 0, hence the id - 1. Card 8 gives column 1
            // and row 1, so it is placed at x = 82 + 158 = 240 and y = -65 - 125 = -190.
            int column = (id - 1) % Columns, row = (id - 1) / Columns;
            Vector2 size = new(MatMeasures.SectionWidth, MatMeasures.Now.High);
            SceneObject slot = Skin.Group(canvas, $"Card{id}").Place(new(0, 1), size, new(82 + column * 158, -65 - row * 125));
            FactoryMatPlayerSectionPresenter section = FactoryMatPlayerSectionPresenter.Make(slot);
            // The card gets null where ShowStates passes the game manager, since no match stands
            // behind this sheet.
            section.ShowCard(new FactoryCard(id, null));
            section.ShowUsable();
        }
    }

    static void ShowAllMats(SceneObject canvas)
    {
        for (int type = 0; type < 7; type++)
        {
            SceneObject slot = Skin.Group(canvas, $"Mat{type}").Place(new(0.5f, 1), new(630, 106), new(0, -45 - type * 72));
            MatPlayerPresenter mat = MatPlayerPresenter.PreviewTemplate.Make(slot);
            // At 0.66 a height of 106 shrinks to about 70, which fits into the 72 between one mat
            // and the next. A larger scale needs a larger step in the line that places the slot.
            mat.Transform.LocalScale = new(0.66f);
            // The numbers 0 to 6 are cast to PlayerMatType, so the loop's limit has to follow the
            // values of that enum.
            mat.UpdateMat(new MatPlayer(null, (PlayerMatType)type));
        }
    }
}
