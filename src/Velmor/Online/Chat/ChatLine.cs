using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>One line of a chat; in a match the speaker's emblem stands before it.</summary>
public sealed class ChatLine : Component
{
    const float Spacing = 6;

    /// <summary>What stands here now.</summary>
    internal ChatMessage? Spoken;
    Image? emblem;
    Label words = null!;

    public string Text { get => words.Text; set => words.Text = value; }
    public Color Color { set => words.Color = value; }

    /// <param name="emblemSize">0 for no room before the line</param>
    public static ChatLine Make(SceneObject list, float size, float emblemSize = 0)
    {
        SceneObject row = Skin.Row(list, "Line", Spacing, Alignment.UpperLeft);
        var line = row.Add<ChatLine>();
        if (emblemSize > 0)
        {
            SceneObject place = Skin.Group(row, "Place");
            place.KeepWidth(emblemSize, emblemSize);
            line.emblem = Skin.Picture(place, "Emblem").Place(new(0, 1), new(emblemSize), new(emblemSize / 2, -emblemSize / 2));
        }
        line.words = Skin.Text(row, "Words", size: size);
        line.words.Object.KeepWidth(0, takesRest: true);
        return line;
    }

    public void ShowEmblem(Sprite? sprite)
    {
        if (emblem == null) return;
        emblem.Sprite = sprite;
        emblem.Object.SetActive(sprite != null);
    }
}
