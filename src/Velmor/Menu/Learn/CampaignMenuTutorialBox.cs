/*
 * Shows what the chosen lesson or challenge is about: a picture with number, title and tick, the
 * story below it, and a plate with three goals. Make builds these parts once, and FillTutorialBox
 * then overwrites their contents whenever LearnPage shows an entry. The place of the box depends
 * on the left and top it is given, because the lists of the desktop stand beside it and the strip
 * of the phones above it.
 */
namespace Velmor.UI;

/// <summary>What is told about one lesson or challenge before it begins: its picture and name, its story, and what is to be done.</summary>
public sealed class CampaignMenuTutorialBox : Component
{
    Painting tutorialImage = null!;
    Label boxTitle = null!, tutorialTitle = null!, tutorialDescription = null!;
    SceneObject completionMark = null!;
    (Image Sign, Label Text)[] goals = [];

    static float TextSize => PlatformManager.IsMobile ? 17 : 13.5f;

    /// <param name="left">what stands on the left of the picture needs this room</param>
    public static CampaignMenuTutorialBox Make(SceneObject sheet, float left, float top)
    {
        var box = sheet.Add<CampaignMenuTutorialBox>();
        box.MakePicture(sheet, left, top);
        // The right edge stays at 678 whatever the left is, just short of the goals at 684: a left
        // of 334 gives a width of 344, a left of 8 gives 670.
        SceneObject story = Skin.Parchment(sheet, "Story").AtFoot(left, 328, 678 - left, 204);
        box.tutorialDescription = Skin.InkText(story, "Text", TextSize).Fill(18, 14, 18, 16);
        box.tutorialDescription.AutoSize = (9, TextSize);
        box.MakeGoals(sheet);
        return box;
    }

    /// <summary>
    /// Works on the parts made by Make, so it cannot run before. The tick is passed in because
    /// MissionInfo does not tell whether the entry is finished.
    /// </summary>
    public void FillTutorialBox(MissionInfo info, bool isCompleted)
    {
        tutorialImage.Sprite = info.Picture;
        boxTitle.Text = info.Number;
        tutorialTitle.Text = info.Title;
        tutorialDescription.Text = info.Description;
        completionMark.SetActive(isCompleted);
        // Runs over the three rows of the plate, not over the goals given: info.Goals needs at
        // least three entries, or the index runs out of range.
        for (int i = 0; i < goals.Length; i++)
        {
            goals[i].Sign.Sprite = SkinPictures.Get(info.Goals[i].Sign);
            goals[i].Text.Text = info.Goals[i].Text;
        }
    }

    void MakePicture(SceneObject sheet, float left, float top)
    {
        // LearnPage finds this painting by the name "Picture" to put the phones' arrows on it, so
        // the name must stay the same there. Width and height are what is left up to 952 and 322.
        tutorialImage = Skin.Painting(sheet, "Picture", shade: PaintingShade.Foot).Growing(left, top, 952 - left, 322 - top);
        tutorialImage.Show(new(0.5f, 0.44f));   // where it is cut, heads matter more than feet
        SceneObject pill = Skin.Pill(tutorialImage.Object, "Number").Place(default, new(96, 22), new(66, 66));
        boxTitle = Skin.Text(pill, "Text", size: 11).Fill(6, 1, 6, 1);
        boxTitle.Font = "BodyBold";
        boxTitle.Color = Palette.Brass;
        boxTitle.Align = Alignment.MiddleCenter;
        boxTitle.Wrap = false;
        boxTitle.AutoSize = (7, 11);
        Image tick = Skin.Picture(tutorialImage.Object, "Done", "ToggleMark").Place(default, new(20), new(130, 67));
        (tick.TakesPointerHits, completionMark) = (false, tick.Object);
        tutorialTitle = Skin.Title(tutorialImage.Object, "Title").Place(default, new(580, 42), new(308, 32));
        (tutorialTitle.Color, tutorialTitle.Align) = (Palette.Light, Alignment.MiddleLeft);
        (tutorialTitle.Size, tutorialTitle.Wrap, tutorialTitle.AutoSize) = (32, false, (14, 32));
    }

    void MakeGoals(SceneObject sheet)
    {
        SceneObject plate = Skin.DarkPlate(sheet, "Objectives").AtFoot(684, 328, 268, 138);
        Label heading = Skin.Title(plate, "Heading", "Missions/WhatYouWillDo").At(16, 8, 236, 24);
        (heading.Size, heading.Align, heading.Wrap) = (15, Alignment.MiddleLeft, false);
        // Rows are 31 apart. The texts begin at 36, 67 and 98 and are 28 high, so the last ends at
        // 126 on a plate of 138.
        goals = [.. Enumerable.Range(0, 3).Select(i =>
        {
            Image sign = Skin.Picture(plate, $"Sign{i}").At(16, 38 + i * 31, 24, 24);
            sign.TakesPointerHits = false;
            Label text = Skin.Text(plate, $"Goal{i}", size: TextSize - 1).At(50, 36 + i * 31, 210, 28);
            text.AutoSize = (8, TextSize - 1);
            return (sign, text);
        })];
    }
}
