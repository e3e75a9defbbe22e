using System.Globalization;
using System.Xml;

namespace Velmor.GameLogic;

internal static class XmlCards
{
    /// <summary>The numbers of a deck or a hand, each followed by one blank; an empty piece ends them.</summary>
    public static List<int> ReadCardNumbers(this XmlReader element)
    {
        var numbers = new List<int>();
        foreach (var piece in element.ReadElementContentAsString().Split(' '))
        {
            if (piece.Length == 0)
                break;
            numbers.Add(int.Parse(piece, CultureInfo.InvariantCulture));
        }
        return numbers;
    }
}
