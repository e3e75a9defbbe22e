/*
 * Builds the window that closes a lesson and offers the next one. Picture, count, title and
 * description stay empty here: Show fills them for the lesson on offer and then makes the window
 * visible. The two buttons lead to ToLessons and GoOn.
 */
namespace Velmor.UI;

public sealed partial class LessonEnd
{
    public static readonly Template<LessonEnd> Template = new(parent =>
    {
        SceneObject shade = Skin.Shade(parent, "LessonEnd");
        var end = shade.Add<LessonEnd>();
        SceneObject window = Skin.Window(shade, "Window", 520, 330);
        Skin.Ribbon(window, "Done", "Lessons/Done");
        end.picture = Skin.Painting(window, "Picture", shade: PaintingShade.Foot).At(20, 34, 480, 170);
        // Pill and title are placed by their middles from the lower left corner of the picture.
        // Both begin 16 from its left edge: 64 - 96 / 2 and 241 - 450 / 2.
        SceneObject pill = Skin.Pill(end.picture.Object, "Count").Place(default, new(96, 22), new(64, 62));
        end.count = Skin.Text(pill, "Text", size: 11).Fill(4, 1, 4, 1);
        end.count.Font = "BodyBold";
        end.count.Color = Palette.Brass;
        end.count.Align = Alignment.MiddleCenter;
        (end.count.Wrap, end.count.AutoSize) = (false, (7, 11));
        end.title = Skin.Title(end.picture.Object, "Title").Place(default, new(450, 36), new(241, 28));
        end.title.Size = 28;
        end.title.Color = Palette.Light;
        end.title.Align = Alignment.MiddleLeft;
        // A long title shrinks from 28 down to 12 to stay on its one line.
        end.title.Wrap = false;
        end.title.AutoSize = (12, 28);
        end.description = Skin.Text(window, "Description", size: 13).At(24, 210, 472, 44);
        (end.description.Font, end.description.Align, end.description.AutoSize) = ("Text", Alignment.MiddleLeft, (8, 13));
        Skin.Button(window, "ToLessons", "Lessons/ToLessons").At(24, 270, 150, 36).Click.Bind(end.ToLessons);
        end.nextButton = Skin.Button(window, "NextLesson", "Lessons/NextLesson", ButtonKind.Main).At(300, 262, 196, 48);
        end.nextButton.Label.AutoSize = (10, 20);
        end.nextButton.Click.Bind(end.GoOn);
        shade.SetActive(false);
        return end;
    });
}
