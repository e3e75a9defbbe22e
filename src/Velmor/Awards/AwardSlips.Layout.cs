/*
 * Lays out the paper slips on a canvas of their own that outlives scene changes. Two MakeSlip
 * methods start from the empty paper of the third: one describes a single award, the other sums up
 * several with a row of medals. Both add to the shared list of medals, which Show empties
 * beforehand and animates afterwards. A paper is made at its resting place, which Show reads
 * before it moves the paper out of sight.
 */
using Velmor.GameLogic.Services;

namespace Velmor.UI;

public sealed partial class AwardSlips
{
    const int MostMedals = 5;

    static readonly Vector2 SlipSize = new(400, 64);

    /// <summary>While a match is played, the banner of the turn stands above it.</summary>
    static float Top => Scenes.Active.Name == SceneController.SCENE_MAIN_NAME && GameServices.CurrentGame?.GameManager is { GameFinished: false } ? 60 : 8;

    public static readonly Template<AwardSlips> Template = new(static _ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Awards", CanvasOrder.HandOver));
        canvas.SurviveSceneChanges();
        return canvas.Add<AwardSlips>();
    });

    SceneObject MakeSlip()
    {
        // The offset is to the middle of the slip: with Top at 8 it is -40, in a running match
        // -92, so the upper edge is Top units below that of the canvas.
        SceneObject paper = Skin.Parchment(Object, "Slip").Place(new(0.5f, 1), SlipSize, new(0, -Top - SlipSize.Y / 2));
        paper.Get<Image>()!.TakesPointerHits = false;   // play goes on under it
        return paper;
    }

    /// <summary>An award, and the card that it opens.</summary>
    SceneObject MakeSlip(Achievements award)
    {
        const float medal = 66, left = 62, cardWidth = 82;
        SceneObject paper = MakeSlip();
        (string Deck, int Card)? card = AchievementManager.CardsOf(award).Select(static card => ((string, int)?)card).FirstOrDefault();
        // Texts get 400 - 62 - 16 = 322 units without a card and 230 with one, so they end 14
        // before the card at 306. Of several cards only the first is shown.
        float width = SlipSize.X - left - (card == null ? 16 : cardWidth + 26);
        Label over = Write(paper, "Award", 11, "BodyBold").At(left, 6, width, 15);
        (over.Term, over.Color) = ("Awards/Award", Palette.RedInk);
        Write(paper, "Name", 19, "Headline").At(left, 19, width, 24).Term = $"Achievements/{award}Name";
        Write(paper, "Text", 12, "Text").At(left, 41, width, 17).Term = $"Achievements/{award}Description";
        if (card is { } opened)
        {
            Skin.Painting(paper, "Card", AwardParts.PictureOf(opened.Deck, opened.Card)).At(SlipSize.X - cardWidth - 12, 9, cardWidth, 46);
            AddNewMark(paper, SlipSize.X - 34);
        }
        // The medal is larger than the slip is high and sticks out 16 units on the left; it ends
        // at 50, before the texts at 62.
        medals.Add(AwardParts.Medal(paper, award, medal).At(-16, -1, medal, medal));
        return paper;
    }

    SceneObject MakeSlip(IReadOnlyList<Achievements> awards)
    {
        const float medal = 40, step = 41, left = 18, rest = 26;
        SceneObject paper = MakeSlip();
        int shown = Math.Min(awards.Count, MostMedals), cards = awards.Sum(static award => AchievementManager.CardsOf(award).Count());
        // Measured from the right edge. Seven awards show 5 medals and "+2": x = 400 - 12 - 205 -
        // 26 = 157, and the texts get 131 units.
        float x = SlipSize.X - 12 - shown * step - (awards.Count > shown ? rest : 0), width = x - left - 8;
        Write(paper, "Count", 18, "Headline").At(left, cards > 0 ? 9 : 18, width, 26).Write(() => Texts.Count("Awards/NewAwards", awards.Count));
        if (cards > 0) Write(paper, "Cards", 12, "Text").At(left, 36, width, 18).Write(() => Texts.Count("Awards/NewCards", cards));
        for (int i = 0; i < shown; i++) medals.Add(AwardParts.Medal(paper, awards[i], medal).At(x + i * step, 12, medal, medal));
        if (awards.Count > shown) Write(paper, "Rest", 14, "TextBold").At(x + shown * step + 2, 22, rest, 20).Text = $"+{awards.Count - shown}";
        return paper;
    }

    static void AddNewMark(SceneObject paper, float x)
    {
        SceneObject mark = Skin.Group(paper, "New").At(x, 2, 38, 17);
        mark.Add<Image>().Color = Palette.RedInk;
        Label text = Skin.Text(mark, "Label", "Awards/New", 10.5f).Fill(3, 0, 3, 0);
        text.Font = "BodyBold";
        text.Align = Alignment.MiddleCenter;
        text.Wrap = false;
        text.AutoSize = (7, 10.5f);
    }

    static Label Write(SceneObject paper, string name, float size, string font)
    {
        // One line only: a long text shrinks to as little as 60 percent of its size instead of
        // wrapping.
        Label label = Skin.InkText(paper, name, size, align: Alignment.MiddleLeft);
        (label.Font, label.Wrap, label.AutoSize) = (font, false, (size * 0.6f, size));
        return label;
    }
}
