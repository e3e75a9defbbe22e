namespace Velmor.UI;

/// <summary>The paintings of the objective cards also tell what lessons and challenges are about.</summary>
static class LearnPictures
{
    static readonly int[] lessons = [18, 2, 6, 7, 1, 22, 16, 27, 15, 8, 12], challenges = [14, 4, 28, 20];

    public static Sprite? OfMission(int id) => Painting(lessons[id]);
    public static Sprite? OfChallenge(int id) => Painting(challenges[id]);

    static Sprite? Painting(int card) => Bundle.Load("graphic_objectives")?.Sprite($"objective_{card:00}");
}
