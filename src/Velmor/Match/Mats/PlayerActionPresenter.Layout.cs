namespace Velmor.UI;

public abstract partial class PlayerActionPresenter
{
    /// <summary>A row of the section at this height; the options stand in its child "Row".</summary>
    private protected static T MakeRow<T>(SceneObject section, string name, float foot) where T : PlayerActionPresenter, new()
    {
        MatMeasures measures = MatMeasures.Now;
        SceneObject group = Skin.Group(section, name);
        RectTransform rect = group.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (default, new(1, 0), default);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(0, measures.RowHeight), new(0, foot));
        Skin.Row(group, "Row", 3).Fill(left: 7, right: IsPhone ? measures.Field + 10 : 0);
        return group.Add<T>();
    }

    private protected static bool IsPhone => PlatformManager.IsMobile;

    private protected SceneObject Row => Object.Find("Row")!;

    private protected Plate AddOption(float width)
    {
        int index = gainActionButton.Length;
        Plate plate = Skin.Plate(Row, $"Option{index}", "", width, MatMeasures.Now.RowHeight);
        // Fingers get all the room there is.
        if (IsPhone) plate.Object.KeepWidth(24, MatMeasures.Now.RowHeight, takesRest: true);
        // The plate itself tells what can be done; what lies on it stays clear.
        plate.Tints = ControlTints.None;
        plate.Click.Bind(() => OnOptionClicked(index));
        Image rim = Skin.Rim(plate.Object, Color.White);
        rim.Object.Add<BreathingRim>();
        rim.Object.SetActive(false);
        Image badge = Skin.Picture(plate.Object, "Badge").Place(new(1, 1), new(17), new(-3, -2));
        badge.TakesPointerHits = false;
        badge.Object.SetActive(false);
        gainActionButton = [.. gainActionButton, plate];
        gainActionFrame = [.. gainActionFrame, rim];
        badges = [.. badges, badge];
        actionListeners = [.. actionListeners, new UiEvent()];
        upgradeListeners = [.. upgradeListeners, new UiEvent()];
        return plate;
    }

    /// <summary>The round field at the right end of the row.</summary>
    private protected (Image Background, Image Sign, Image Bonus) AddField(string sign, string bonus)
    {
        float size = MatMeasures.Now.Field;
        Image background = Skin.Picture(Object, "Field", "Medal").Place(new(1, 0.5f), new(size), new(-7 - size / 2, 0));
        Image picture = Skin.Picture(background.Object, "Sign", sign).Place(new(0.5f), new(size * 0.64f));
        Image extra = Skin.Picture(background.Object, "Bonus", bonus).Place(new(1, 0), new(12), new(-5, 5));
        background.TakesPointerHits = picture.TakesPointerHits = extra.TakesPointerHits = false;
        return (background, picture, extra);
    }

    /// <summary>On a narrow section of a phone the field is small and stands beside the heading.</summary>
    /// <param name="fromRight">the middle of the small field</param>
    private protected void PlaceField(Image? field, bool isNarrow, float fromRight)
    {
        const float Small = 17;
        if (field == null)
        {
            Row.Fill(left: 6, right: 6);
            return;
        }
        MatMeasures measures = MatMeasures.Now;
        float foot = this is PlayerTopActionPresenter ? measures.TopRow : measures.DownRow;
        Row.Fill(left: 6, right: isNarrow ? 6 : measures.Field + 10);
        field.Transform.LocalScale = new(isNarrow ? Small / measures.Field : 1);
        if (isNarrow) field.Place(new(1, 0), new(measures.Field), new(-fromRight, measures.High - foot - 14));
        else field.Place(new(1, 0.5f), new(measures.Field), new(-7 - measures.Field / 2, 0));
    }

    /// <summary>Lies over the whole row while one chooses what stands in its round field.</summary>
    private protected Plate AddRowButton(string name)
    {
        Plate button = Skin.Plate(Object, name, "", 141, 32).Place(new(0.5f), new(141, 32));
        button.Object.Add<RowButton>();
        button.Object.SetActive(false);
        return button;
    }

    private protected SceneObject AddHeading(string term, string font, float size, Color color, float above)
    {
        Label heading = Skin.Text(Object, "Heading", term, size).Place(new(0, 1), new(130, 15), new(9 + 65, above));
        heading.Font = font;
        heading.Color = color;
        heading.Wrap = false;
        heading.AutoSize = (7, size);
        return heading.Object;
    }
}
