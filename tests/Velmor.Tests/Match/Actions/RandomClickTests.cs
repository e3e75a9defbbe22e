/*
 * Clicks at random through a whole match, on phones and with the mouse, and expects no logged
 * error and at least one finished round. The fixed seed governs the choice of clicks and pauses.
 */
namespace Velmor.Tests.ActionInput;

/// <summary>Whatever a person clicks, nothing fails and the match goes on.</summary>
public sealed class RandomClickTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void Clicks_on_anything_in_any_order(int seed, bool phone)
    {
        const int Clicks = 600;
        using var app = new TestApp(phone);   // fails on logged errors
        app.Load("main_mobile");
        app.Run(1);
        app.Find("OpenMenu").SetActive(false);   // it leads out of the match
        var chance = new Random(seed);
        for (int i = 0; i < Clicks && !GameController.GameManager.GameFinished; i++)
        {
            // Collected anew before each click, because the last one may have opened or removed
            // buttons. About three clicks in five aim at one of them.
            Button[] buttons = [.. Scenes.FindAll<Button>().Where(IsInReach)];
            app.Click(buttons.Length > 0 && chance.Next(5) < 3
                ? TestApp.CentreOf(buttons[chance.Next(buttons.Length)].Object)
                : new Vector2(chance.Next((int)Display.Width), chance.Next((int)Display.Height)));
            app.Run(chance.Next(4) == 0 ? 1.5f : 0.2f);
            if (app.HasErrors) return;
        }
        Assert.True(GameController.GameManager.TurnCount > 0);
    }

    /// <summary>
    /// The last hit at the button's centre must belong to it, so covered buttons are left out.
    /// </summary>
    static bool IsInReach(Button button) =>
        button.IsUsable && Engine.Ui.HitsAt(TestApp.CentreOf(button.Object)).LastOrDefault()?.Object.GetInParents<Button>() == button;
}
