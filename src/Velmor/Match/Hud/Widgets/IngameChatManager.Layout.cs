/*
 * Builds the chat of an online match in a form for computers or for phones and moves it when the
 * scores appear. Make creates either a chat window or, through BuildForPhone, a panel with its own
 * chat logic, then adds the button that opens it. It leaves everything hidden and disabled until
 * ChangeChatState offers the chat. Only one of chat and chatLogic is set, which is why the other
 * methods test them for null.
 */
namespace Velmor.UI;

public sealed partial class IngameChatManager
{
    public static IngameChatManager Make(SceneObject parent)
    {
        SceneObject group = Skin.Group(parent, "Chat");
        var manager = group.Add<IngameChatManager>();
        if (PlatformManager.IsMobile) manager.BuildForPhone(group);
        else
        {
            manager.chat = Chat.MakeWindow(group);
            manager.chat.BlocksCamera.Bind(blocked => CameraControler.CameraMovementBlocked = blocked);
            manager.chatObject = manager.chat.chatElements;
            manager.chat.Enabled = false;
            Skin.IconButton(manager.chatObject, "Close", "Close").At(271, 8, 24, 24).Click.Bind(manager.HideChat_OnClick);
        }
        // Both branches have set chatObject by now. MakeRoomForScores looks this canvas up again
        // to raise it, so it has to exist from the start.
        manager.chatObject.Add<Canvas>().Order = PlatformManager.IsMobile ? CanvasOrder.Hud + 1 : CanvasOrder.Pages - 1;   // on phones it reaches over the mat
        manager.AddOpenButton(group);
        manager.chatObject.SetActive(false);
        manager.openChatButton.Object.SetActive(false);
        return manager;
    }

    /// <summary>
    /// The scores take the right side.
    /// The talk closes until they are there, and then stands over the winner's name;
    /// on phones it lies on the scores.
    /// </summary>
    public void MakeRoomForScores()
    {
        // Besides closing the window this clears opensWhenOffered, so an earlier wish to open the
        // chat does not come true over the scores.
        ShowWindow(false);
        if (PlatformManager.IsMobile)
        {
            foreach (SceneObject part in (SceneObject[])[chatObject, openChatButton.Object]) part.Get<Canvas>()!.Order = CanvasOrder.Popup + 1;
            (chatObject.Rect.OffsetMin, chatObject.Rect.OffsetMax) = (new(46, 8), new(366, -8));   // over the winner's whole name
            openChatButton.Place(new(1), new(36), new(-26, -66));   // beside the podium, in the place of the help
            return;
        }
        chatObject.Place(default, new(298, 124), new(157, 182));
        openChatButton.Place(new(1), new(32), new(-135, -25));
    }

    void BuildForPhone(SceneObject group)
    {
        // The logic hangs beside the window and not inside it. Hiding the window therefore leaves
        // it active, and the button can still ask it for unread messages.
        chatLogic = Skin.Group(group, "ChatLogic").Add<ChatLogic>();
        (chatLogic.chatLocation, chatLogic.Enabled) = (ChatLogic.ChatLocation.Ingame, false);
        chatObject = Skin.Panel(group, "Window");
        RectTransform rect = chatObject.Rect;
        // The panel stands at the left edge over the full height. The offsets make it 372 - 52 =
        // 320 wide and leave 8 free below and 50 above.
        rect.AnchorMin = default;
        rect.AnchorMax = new(0, 1);
        rect.OffsetMin = new(52, 8);
        rect.OffsetMax = new(372, -50);
        Label title = Skin.Title(chatObject, "Title", "GameScene/Talk").At(16, 8, 200, 30);
        title.Align = Alignment.MiddleLeft;
        ChatUIMobile.MakeForMatch(Skin.Group(chatObject, "Inside").Fill(10, 10, 10, 44));
        Skin.IconButton(chatObject, "Close", "Close").At(278, 7, 34, 34).Click.Bind(HideChat_OnClick);
    }

    void AddOpenButton(SceneObject group)
    {
        const float badgeSize = 18;
        openChatButton = Skin.IconButton(group, "OpenChat", "Chat");
        if (PlatformManager.IsMobile) openChatButton.Place(default, new(36), new(26, 287));
        else openChatButton.Place(new(1), new(32), new(-25, -306));
        openChatButton.Object.Add<Canvas>().Order = CanvasOrder.Pages - 1;   // the table of all players lies over it
        openChatButton.Click.Bind(OpenAndWrite);
        // As a child of the button the badge vanishes with it. It takes no pointer hits, so a
        // click on the dot still reaches the button.
        Image disc = Skin.Picture(openChatButton.Object, "Badge", "Dot").Place(new(1), new(badgeSize), new(-2, -2));
        (badge, disc.Color, disc.TakesPointerHits) = (disc.Object, Palette.Red, false);
        unseen = Skin.Text(badge, "Count", size: 11);
        (unseen.Font, unseen.Align, unseen.TakesPointerHits) = ("BodyBold", Alignment.MiddleCenter, false);
    }
}
