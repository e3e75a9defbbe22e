/*
 * Builds a slip with an emblem and a text on a canvas of its own, and the window that opens among
 * the dialogs; both start out of sight.
 */
namespace Velmor.UI;

public sealed partial class CompanyNews
{
    static readonly Vector2 size = new(372, 52);

    /// <summary>Below the banner that tells whose turn it is.</summary>
    static Vector2 Inside => new(0, -60 - size.Y / 2);
    /// <summary>
    /// The positive height puts the slip's centre 52 above the upper edge it is anchored to, so its
    /// lower edge is still 26 beyond it.
    /// </summary>
    static Vector2 Outside => new(0, size.Y);

    /// <param name="dialogs">where its window opens</param>
    public static CompanyNews Make(SceneObject dialogs)
    {
        SceneObject place = PlatformCanvasScaler.FitToPhone(Skin.Canvas("CompanyNews", CanvasOrder.HandOver));
        var news = place.Add<CompanyNews>();
        news.slip = Skin.Panel(place, "Slip").Place(new(0.5f, 1), size);
        news.emblem = Skin.Picture(news.slip, "Emblem").Place(new(0, 0.5f), new(30), new(30, 0));
        news.text = Skin.Text(news.slip, "Text").Fill(56, 6, 14, 6);
        news.text.AutoSize = (9, 12.5f);
        news.slip.SetActive(false);
        news.window = InformationWindow.Template.Make(dialogs);
        news.window.Close();
        return news;
    }
}
