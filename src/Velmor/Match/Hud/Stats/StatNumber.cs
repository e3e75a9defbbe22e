namespace Velmor.UI;

/// <summary>A number of a player with its sign. A small star tells that its goal was reached.</summary>
public sealed class StatNumber : Component
{
    const float PopTime = 0.25f, PopSize = 1.35f;

    public PlayerNumber Number = null!;
    /// <summary>None in a table, where the sign stands above the column.</summary>
    public Image? icon;
    public Label label = null!;
    public Image? miniStar;
    /// <summary>A goal that can be reached twice.</summary>
    public Label? starCount;
    public int Value { get; private set; }

    public void Show(Player player, bool pops)
    {
        int before = Value;
        Value = Number.Value(player);
        label.Text = $"{Value}";
        label.Color = Value == 0 ? Palette.Faded with { A = 0.7f } : Palette.Light;
        if (icon != null) icon.Color = Color.White with { A = Value == 0 ? 0.55f : 1 };
        if (Number.Star is { } goal && miniStar != null)
        {
            int stars = player.GetNumberOfStars(goal);
            miniStar.Object.SetActive(stars > 0);
            if (starCount != null) starCount.Text = stars > 1 ? $"{stars}" : "";
        }
        if (!pops || before == Value) return;
        Tweens.Kill(label.Object);
        label.Transform.LocalScale = new(PopSize);
        label.Transform.TweenScale(1, PopTime).Unscaled();
    }
}
