/*
 * Draws the row of signs for the five scoring steps and opens a gap after the present one for its
 * name. Make builds it at step 0, and each call of Show lays the whole row out anew.
 */
namespace Velmor.UI;

/// <summary>What is counted now stands large at the top of the screen; what has been counted is faint.</summary>
sealed class CountingSteps : Component
{
    static readonly (string Sign, string Term)[] steps =
        [
            ("StarUnlocked", "EndOfMatch/Stars"), ("FlagFront", "EndOfMatch/Territories"),
            ("AnyResource", "EndOfMatch/Resources"), ("Building", "EndOfMatch/Structures"),
            ("Coin", "EndOfMatch/Coins"),
        ];
    const float Width = 360, Height = 50, Step = 40, RoomForName = 130;

    Image[] signs = [];
    Label heading = null!;

    public static CountingSteps Make(SceneObject parent)
    {
        SceneObject bar = Skin.Panel(parent, "Steps").Place(new(0.5f, 1), new(Width, Height), new(0, -36));
        var shown = bar.Add<CountingSteps>();
        shown.signs = [.. steps.Select(step => Skin.Picture(bar, step.Sign, step.Sign))];
        shown.heading = Skin.Title(bar, "Heading");
        (shown.heading.Size, shown.heading.Align, shown.heading.Wrap) = (20, Alignment.MiddleLeft, false);
        shown.Show(0);
        return shown;
    }

    /// <summary>
    /// Takes 0 to 4; other values fail at the lookup of the term. For 1, the signs start at 14, 54
    /// and 224, and the name fills 94 to 224.
    /// </summary>
    public void Show(int present)
    {
        for (int i = 0; i < signs.Length; i++)
        {
            float x = 14 + i * Step + (i > present ? RoomForName : 0);
            signs[i].Color = Color.White with { A = i < present ? 0.35f : i > present ? 0.8f : 1 };
            // The small signs are moved in by 4 on both axes, which keeps their centres where the
            // large one has its own.
            if (i == present) signs[i].At(x, 9, 32, 32);
            else signs[i].At(x + 4, 13, 24, 24);
        }
        heading.At(14 + present * Step + Step, 9, RoomForName, 30);
        heading.Term = steps[present].Term;
    }
}
