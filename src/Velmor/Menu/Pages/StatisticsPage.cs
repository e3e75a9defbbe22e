namespace Velmor.UI;

/// <summary>What the people at this device achieved.</summary>
static class StatisticsPage
{
    public static SceneObject Make(SceneObject canvas, Action leave) => PageToCome.Make(canvas, "StatisticsPage", "MainMenu/Statistics", leave);
}
