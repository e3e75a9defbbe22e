namespace Velmor.UI;

/// <summary>One player while the final points are counted: the character with the stars, the popularity below, a counter at the foot.</summary>
public sealed partial class EndPointsCountingElement : Component
{
    public Faction faction;
    public SceneObject logo = null!, popularityGate = null!;
    /// <summary>One child for each level of popularity.</summary>
    public SceneObject popularityIcon = null!;
    public Label playerName = null!, popularityText = null!, multiplierText = null!, scoreText = null!;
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

    /// <param name="bounce">the sign of the popularity that multiplied them hops</param>
    public void AddPointsToScore(int points, bool bounce)
    {
        ScoreTarget += points;
        if (bounce) Bounce();
    }

    public void Bounce()
    {
        const float Seconds = 0.1f;
        Transform icon = popularityIcon.Transform;
        Tweens.Complete(icon);
        Tweens.Sequence(icon).Append(icon.TweenScale(1.2f, Seconds)).Append(icon.TweenScale(1, Seconds).Ease(EaseKind.BounceInOut));
    }

    /// <summary>The shown score runs after the counted one.</summary>
    public void RunScore(float step)
    {
        if (ScoreCurrent >= ScoreTarget) return;
        ScoreCurrent = Math.Min(ScoreTarget, ScoreCurrent + step);
        scoreText.Text = $"{(int)ScoreCurrent}";
    }

    public void ChangeMultiplier(int value, float seconds) => Tweens.Sequence(this)
        .Append(multiplierText.TweenAlpha(0, seconds / 2)).Call(() => multiplierText.Text = $"<size=7>x</size>{value}")
        .Append(multiplierText.TweenAlpha(1, seconds / 2));
}
