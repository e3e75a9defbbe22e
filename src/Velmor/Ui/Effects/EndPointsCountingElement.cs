/// <summary>One player's row while the final points are counted.</summary>
public sealed class EndPointsCountingElement : Component
{
    public Faction faction;
    public SceneObject logo = null!, popularityGate = null!;
    /// <summary>One child for each level of popularity.</summary>
    public SceneObject popularityIcon = null!;
    public Label popularityText = null!, multiplierText = null!, scoreText = null!;
    /// <summary>Each holds a text.</summary>
    public SceneObject hexCounter = null!, resourcesCounter = null!, structureCounter = null!, coinCounter = null!;
    public SceneObject? trapsCounter, flagsCounter, encountersCounter;

    int litLevel;

    /// <summary>The points counted so far.</summary>
    public int ScoreTarget { get; set; }
    /// <summary>What is shown on the way there.</summary>
    public float ScoreCurrent { get; set; }
    public List<SceneObject> Stars { get; set; } = [];

    /// <summary>Lights only the sign of this level; of another one, none.</summary>
    public int LitPopularityIconLevel
    {
        get => litLevel;
        set
        {
            litLevel = value;
            for (int i = 0; i < popularityIcon.Transform.ChildCount; i++) popularityIcon.Transform.GetChild(i).Object.SetActive(i == value);
        }
    }
}
