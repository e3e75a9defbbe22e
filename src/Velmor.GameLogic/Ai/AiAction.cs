using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>One thing a bot can do with its turn: a mat section and one of the gains of its top action.</summary>
public partial class AiAction
{
    /// <summary>The move that a scripted opening prescribes.</summary>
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
}
