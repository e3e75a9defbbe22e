using System.Globalization;
using System.Text;
using Velmor.Content.Packing;

namespace Velmor.Content.Pictures;

/// <summary>All content bundles and where their pictures are drawn.</summary>
public static class PictureSet
{
    // One line a bundle: its name, the files it is drawn by (beside the shared Drawing folder), its pictures in their fixed order.
    public static IEnumerable<ContentJob> Jobs =>
    [
        Job("interface",
            [
                "InterfacePictures.cs", "InterfaceIcons.cs", "MatPictures.cs", "StudioSign.cs", "BattlePictures.cs", "CardPictures.cs",
                "ScorePictures.cs", "FactionMarkPictures.cs", "MenuPictures.cs", "LessonPictures.cs", "OnlinePictures.cs",
            ], () => InterfacePictures.All),
        Job("board", ["BoardPictures.cs"], () => BoardPictures.All),
        Job("textsymbols", ["TextSymbols.cs"], () => TextSymbols.All),
        Job("kit", ["KitPictures.cs"], () => KitPictures.All),
        .. ScenePictures.Jobs,
        Portraits.Job,
    ];

    static ContentJob Job(string bundle, string[] sources, Func<IEnumerable<Picture>> pictures) =>
        new("Pictures", bundle, [.. sources.Select(source => "Pictures/" + source), "Pictures/Drawing", "Pictures/Picture.cs"], folder =>
        {
            Picture[] all = [.. pictures()];
            var files = new byte[all.Length][];
            Parallel.For(0, all.Length, i => files[i] = all[i].ToPng());
            Bundle.Write(folder, bundle, [.. all.Select((picture, i) => (picture.Name + ".png", files[i])), .. Borders(all)]);
        });

    static IEnumerable<(string, byte[])> Borders(Picture[] pictures)
    {
        string text = string.Concat(pictures.Where(picture => picture.Border != null).Select(LineOf));
        if (text != "") yield return ("borders.txt", Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Measures in pixels of the file: name, left, top, right, bottom.</summary>
    static string LineOf(Picture picture)
    {
        var border = picture.Border!.Value;
        float[] measures = [border.Left, border.Top, border.Right, border.Bottom];
        return string.Join('\t', [picture.Name, .. measures.Select(measure => (measure * picture.Scale).ToString(CultureInfo.InvariantCulture))]) + '\n';
    }
}
