/*
 * Builds the banner's objects once and fills the fields that the rest of the class relies on. Make
 * puts two banners under one object: a small one, which on phones is a single line, and the large
 * one that hands the device over. Both small variants assign the same fields, so later code need
 * not ask which was built; only backgroundBlur may stay null. The object stays inactive until
 * Show, while ShowSmall and ShowHandOver switch between the two banners.
 */
namespace Velmor.UI;

public partial class TurnInfoPanel
{
    /// <summary>
    /// The sign is centred at 65 and 17 wide, so it ends at 73.5 and the text beside it starts at
    /// 78; without a sign SetInfoSign moves the text back to 56.
    /// </summary>
    const float TextLeft = 56, BesideSign = 78;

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
        // The pivot is the upper right corner, so a longer text widens the line to the left while
        // its right edge stays 139 from the border.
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
        // ShowSmall hides it wherever the platform is not standalone, but switches it without a
        // null check, so it has to exist here too.
        pressAnyKey = Skin.Text(aiInfo, "PressAnyKey");
        aiTurn.Wrap = aiInfoText.Wrap = false;
        aiInfoText.Color = Palette.Faded;
    }

    void MakeLarge()
    {
        turnInfoPlate = Skin.Group(Object, "HandOver");
        turnInfoPlate.Add<Canvas>().Order = CanvasOrder.HandOver;   // no card of a resumed match hides who is asked
        // Has to sit on the plate itself: Opening looks it up there, and ShowHandOver uses it
        // without a null check.
        turnInfoPlate.Add<OpensQuietly>();
        if (PlatformManager.IsMobile)
        {
            turnInfoPlate.Add<Image>().Color = Palette.Night;   // until the picture has been read
            backgroundBlur = Skin.Group(turnInfoPlate, "Picture").Add<Image>();
            // The first hand-over comes with the first picture of the match.
            if (Match?.PlayerCurrent is { IsHuman: true } first && SharedDevice.IsShared) PaintingOf(first.matFaction.faction)?.Prepare();
        }
        SceneObject plate = Skin.Panel(turnInfoPlate, "Plate").Place(new(0.5f), new(420, 96));
        turnInfoBackground = Skin.Group(plate, "Colour").Fill(7, 8, 7, 7).Add<Image>();
        turnInfoLogo1 = Picture(plate, "EmblemLeft").Place(new(0, 0.5f), new(56, 56), new(48, 0));
        turnInfoLogo2 = Picture(plate, "EmblemRight").Place(new(1, 0.5f), new(56, 56), new(-48, 0));
        turnInfo = Skin.Title(plate, "Name").Fill(84, 34, 84, 8);
        turnInfo.AutoSize = (12, 26);
        // The hint keeps 62 free above it on a plate 96 high, so it ends at 34, just where the
        // name begins.
        handOverHint = Skin.Text(plate, "Hint", size: 15).Fill(84, 9, 84, 62);
        (handOverHint.Font, handOverHint.Align, handOverHint.Wrap, handOverHint.AutoSize) = ("BodyBold", Alignment.MiddleCenter, false, (9, 15));
        mobileConfirmButton = Skin.Button(turnInfoPlate, "Confirm", "GameScene/Confirm", ButtonKind.Main)
            .Place(new(0.5f), new(150, 42), new(0, -82));
        // OnLateFrame gives no answer while the plate shows, so it is this click that leads to
        // Answer, which gives the device to the player kept in handedTo.
        mobileConfirmButton.Click.Bind(ConfirmButton_OnClick);
        turnInfoPlate.SetActive(false);
        turnInfoPlate.Add<HandOverGate>();
    }

    static Image Picture(SceneObject parent, string name)
    {
        Image picture = Skin.Picture(parent, name);
        picture.TakesPointerHits = false;
        return picture;
    }
}
