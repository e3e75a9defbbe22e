/*
 * Makes the page of lessons, for now only a notice from PageToCome, and a pill that counts the
 * finished lessons from the preferences.
 */
namespace Velmor.UI;

/// <summary>The lessons and the challenges.</summary>
static class LearnPage
{
    const int Lessons = 11;

    public static SceneObject Make(SceneObject canvas, Action leave) => PageToCome.Make(canvas, "CampaignMenu", "MainMenu/Learn", leave);

    /// <summary>Says on the menu's button how far the player has come.</summary>
    public static void AddProgress(SceneObject face)
    {
        // Reads MissionCompleted0 to MissionCompleted10; only a stored 1 counts as finished.
        int finished = Enumerable.Range(0, Lessons).Count(lesson => Prefs.GetInt($"MissionCompleted{lesson}") == 1);
        // The pill is wider while it holds words instead of a count such as "3 / 11".
        SceneObject pill = Skin.Pill(face, "Progress").Place(new(1, 0.5f), new(finished == 0 ? 66 : 50, 22), new(finished == 0 ? -43 : -36, 1));
        Label text = Skin.Text(pill, "Text", finished == 0 ? "MainMenu/StartHere" : "", 11).Fill(4, 1, 4, 1);
        (text.Font, text.Color, text.Align, text.Wrap, text.AutoSize) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter, false, (7, 11));
        if (finished > 0) text.Text = $"{finished} / {Lessons}";
    }
}
