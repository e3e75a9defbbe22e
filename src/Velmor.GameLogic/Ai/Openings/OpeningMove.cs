using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A prescribed move while it is carried out: the steps refer to units and hexes of the steps before them.</summary>
sealed class OpeningMove(GameManager gameManager, AiPlayer aiPlayer)
{
    public GameBoard Board => gameManager.gameBoard;
    public Player Player => aiPlayer.player;
    public MoveManager Moves => gameManager.moveManager;

    public List<Worker> TakenWorkers { get; set; } = [];
    public List<Mech> TakenMechs { get; set; } = [];
    public Unit? LastUnit { get; set; }
    /// <summary>Where the last step led, also when the rules refused it.</summary>
    public GameHex? LastTarget { get; set; }

    public static OrderedDictionary<ResourceType, int>? LoadOf(GameHex hex) => hex.GetResourceCount() < 1 ? null : new()
    {
        { ResourceType.oil, hex.resources[ResourceType.oil] },
        { ResourceType.metal, hex.resources[ResourceType.metal] },
        { ResourceType.food, hex.resources[ResourceType.food] },
        { ResourceType.wood, hex.resources[ResourceType.wood] },
    };

    public void Play(OpeningStep[] steps)
    {
        Moves.SetMoveAction((GainMove)aiPlayer.AiTopActions[GainType.Move].GetTopGainAction());
        foreach (var step in steps)
            step.Play(this);
        Moves.Clear();
        gameManager.actionManager.PrepareNextAction();
    }

    public List<Worker> WorkersOn(GameHex hex) => Player.matPlayer.workers.FindAll(worker => worker.StandsOn(hex));

    public List<Mech> MechsOn(GameHex hex) => Player.matFaction.mechs.FindAll(mech => mech.StandsOn(hex));
}
