using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>One thing a bot can do with its turn: a mat section and one of the gains of its top action.</summary>
public partial class AiAction
{
    /// <summary>The move that a recipe prescribes.</summary>
    public delegate void ActionExecute(AiRecipe recipe, AiPlayer player);

    public GameManager gameManager;
    public int matSectionId;
    public TopAction topAction;
    public int gainActionId;
    public DownAction downAction;

    public AiAction(int matSectionId, TopAction topAction, int gainActionId, DownAction downAction, GameManager gameManager)
    {
        this.gameManager = gameManager;
        this.matSectionId = matSectionId;
        this.topAction = topAction;
        this.gainActionId = gainActionId;
        this.downAction = downAction;
    }

    public GainAction GetTopGainAction() => topAction.GetGainAction(gainActionId);

    /// <summary>The first gain of the section that brings resources; -1 for none.</summary>
    public static int FindResourceGain(SectionAction action)
    {
        for (var index = 0; index < action.gainActionsCount; index++)
        {
            if (action.GetGainAction(index) is GainResource or GainAnyResource)
                return index;
        }
        return -1;
    }

    public override string ToString() => $"top: {GetTopGainAction()} bottom: {downAction.GetGainAction(0)}";
}
