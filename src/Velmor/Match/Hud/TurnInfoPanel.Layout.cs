namespace Velmor.UI;

public partial class TurnInfoPanel
{
    const float TextLeft = 56, BesideSign = 78, HandOverHeight = 96;

    /// <summary>Both banners, still hidden.</summary>
    public static TurnInfoPanel Make(SceneObject parent)
    {
        var panel = Skin.Group(parent, "TurnInfo").Add<TurnInfoPanel>();
        if (PlatformManager.IsMobile) panel.MakeLine();
        else panel.MakeSmall();
        panel.MakeLarge();
        panel.Object.SetActive(false);
        return panel;
    }

    void MakeSmall()
    {
        aiInfo = Skin.Panel(Object, "Info").Place(new(0.5f, 1), new(274, 50), new(0, -36));
        aiInfo.Get<Image>()!.TakesPointerHits = false;
        aiInfoLogo = Picture(aiInfo, "Emblem").Place(new(0, 0.5f), new(34, 34), new(29, 0));
        aiTurn = Skin.Title(aiInfo, "Faction").Fill(TextLeft, 22, 12, 5);
        (aiTurn.Align, aiTurn.Size, aiTurn.Wrap) = (Alignment.MiddleLeft, 17, false);
        aiInfoSign = Picture(aiInfo, "Sign").Place(new(0, 0), new(17, 17), new(65, 16));
        aiInfoText = Skin.Text(aiInfo, "Action").Fill(TextLeft, 7, 12, 25);
        (aiInfoText.Wrap, aiInfoText.AutoSize) = (false, (8, 13));
        pressAnyKey = Skin.Text(aiInfo, "PressAnyKey", "GameScene/PressAnyKey");
        pressAnyKey.Align = Alignment.MiddleRight;
        pressAnyKey.Color = Palette.Faded;
        pressAnyKey.Wrap = false;
        pressAnyKey.AutoSize = (8, 11);
        foreach (Label label in (Label[])[aiTurn, aiInfoText, pressAnyKey]) label.TakesPointerHits = false;
    }

    /// <summary>On phones one line between the numbers and the buttons.</summary>
    void MakeLine()
    {
        aiInfo = Skin.Panel(Object, "Info");
        aiInfo.Get<Image>()!.TakesPointerHits = false;
        (aiInfo.Rect.AnchorMin, aiInfo.Rect.AnchorMax, aiInfo.Rect.Pivot) = (new(1), new(1), new(1));
        (aiInfo.Rect.SizeDelta, aiInfo.Rect.AnchoredPosition) = (new(200, 36), new(-139, -6));
        var fitter = aiInfo.Add<ContentSizeFitter>();
        (fitter.Width, fitter.WidestWidth) = (FitMode.Preferred, 215);   // the own numbers stand at the left
        var line = aiInfo.Add<HorizontalLayoutGroup>();
        (line.Padding, line.Spacing, line.ChildAlignment) = (new(8, 13, 0, 0), 7, Alignment.MiddleLeft);
        line.ControlWidth = line.ControlHeight = true;
        aiInfoLogo = Picture(aiInfo, "Emblem").Sized(23, 23);
        aiTurn = Skin.Title(aiInfo, "Faction");
        aiInfoSign = Picture(aiInfo, "Sign").Sized(16, 16);
        aiInfoText = Skin.Text(aiInfo, "Action");
        (aiTurn.AutoSize, aiInfoText.AutoSize) = ((12, 18), (8, 13));
        pressAnyKey = Skin.Text(aiInfo, "PressAnyKey");
        aiTurn.Wrap = aiInfoText.Wrap = false;
        aiInfoText.Color = Palette.Faded;
    }

    void MakeLarge()
    {
        cover = Skin.Group(Object, "Background");
        if (PlatformManager.IsStandalone) cover.Add<OpensQuietly>();
        else
        {
            cover.Add<Image>().Color = Palette.Night;   // until the picture has been read
            backgroundBlur = Skin.Group(cover, "Picture").Add<Image>();
            // The first hand-over comes with the first picture of the match.
            if (Match?.PlayerCurrent is { IsHuman: true } first && SharedDevice.IsShared) PaintingOf(first.matFaction.faction)?.Prepare();
        }
        cover.SetActive(false);
        turnInfoPlate = Skin.Group(Object, "HandOver").Place(new(0.5f), new(420, HandOverHeight));
        // Nothing that belongs to the next player can be opened before that player has the device, and no card of a resumed match hides who it is.
        foreach (SceneObject part in (SceneObject[])[cover, turnInfoPlate]) part.Add<Canvas>().Order = CanvasOrder.HandOver;
        Image frame = Skin.Panel(turnInfoPlate, "Frame").Get<Image>()!;
        frame.TakesPointerHits = false;
        turnInfoBackground = Skin.Group(turnInfoPlate, "Colour").Fill(7, 8, 7, 7).Add<Image>();
        turnInfoBackground.TakesPointerHits = false;
        turnInfoLogo1 = Picture(turnInfoPlate, "EmblemLeft").Place(new(0, 0.5f), new(56, 56), new(48, 0));
        turnInfoLogo2 = Picture(turnInfoPlate, "EmblemRight").Place(new(1, 0.5f), new(56, 56), new(-48, 0));
        turnInfo = Skin.Title(turnInfoPlate, "Name");
        turnInfo.AutoSize = (12, 26);
        handOverReason = Skin.Text(turnInfoPlate, "Reason", size: 15);
        handOverReason.Font = "BodyBold";
        handOverReason.Align = Alignment.MiddleCenter;
        handOverReason.Wrap = false;
        handOverReason.AutoSize = (9, 15);
        handOverHint = Skin.Text(turnInfoPlate, "Hint", PlatformManager.IsMobile ? "" : "GameScene/PressAnyKey").Fill(84, 12, 84, 60);
        handOverHint.Align = Alignment.MiddleCenter;
        if (PlatformManager.IsMobile)
        {
            mobileConfirmButton = Skin.Button(turnInfoPlate, "Confirm", "GameScene/Confirm", ButtonKind.Main).Place(new(0.5f, 0), new(150, 42), new(0, -34));
            mobileConfirmButton.Click.Bind(ConfirmButton_OnClick);
        }
        turnInfoPlate.SetActive(false);
    }

    /// <summary>The name makes room for the reason below it.</summary>
    void ArrangeHandOver(bool hasReason)
    {
        float foot = PlatformManager.IsMobile ? 12 : 34, reason = hasReason ? 22 : 0;
        turnInfo.Fill(84, foot + reason, 84, hasReason ? 8 : 12);
        handOverReason.Fill(84, foot - 3, 84, HandOverHeight - foot - reason);
    }

    static Image Picture(SceneObject parent, string name)
    {
        Image picture = Skin.Picture(parent, name);
        picture.TakesPointerHits = false;
        return picture;
    }
}
