using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>
/// Online: tells at the upper edge who has gone and who is back, in the words that also stand in the chat. What a player has
/// to know before he goes on stands in a window.
/// </summary>
public sealed partial class CompanyNews : Component
{
    const float SlideSeconds = 0.3f, ReadingSeconds = 6;

    readonly Queue<ChatMessage> waiting = [];
    Image emblem = null!;
    Label text = null!;
    SceneObject slip = null!;
    InformationWindow window = null!;
    /// <summary>The window says so.</summary>
    bool areAllGone;
    Sequence? way;

    protected override void OnCreated()
    {
        MultiplayerController.OnChatMessageReceived += Note;
        MultiplayerController.OnAlone += TellThatAllHaveGone;
        GameController.OnGameLoaded += TellOfLostStep;
    }

    protected override void OnDestroyed()
    {
        MultiplayerController.OnChatMessageReceived -= Note;
        MultiplayerController.OnAlone -= TellThatAllHaveGone;
        GameController.OnGameLoaded -= TellOfLostStep;
        NoticePlace.Leave(this);
    }

    /// <summary>What people say stays in the chat.</summary>
    void Note(ChatMessage line)
    {
        if (!line.IsNotice() || line.IsLobbyChat()) return;
        waiting.Enqueue(line);
        GameController.Instance.playersFactions.ShowNames();
    }

    void TellThatAllHaveGone()
    {
        areAllGone = true;
        window.ShowPanel(Texts.Get(MultiplayerController.Instance.OthersMayReturn ? "GameScene/NobodyElseIsBack" : "GameScene/AllOthersLeft"));
    }

    void TellOfLostStep()
    {
        if (!ReconnectManager.HasLostStep) return;
        ReconnectManager.HasLostStep = areAllGone = false;
        window.ShowPanel(Texts.Get("GameScene/StepLost"));
    }

    protected override void OnFrame()
    {
        // It would lie over the scores, and offer to play on; or somebody is back, and whoever goes now loses.
        if (MultiplayerController.Instance.MatchIsOver || areAllGone && !MultiplayerController.Instance.IsAlone)
        {
            areAllGone = false;
            window.Close();
        }
        if (way is { IsDone: true })
        {
            slip.SetActive(false);
            way = null;
            NoticePlace.Leave(this);
        }
        if (waiting.Count > 0 && way == null && NoticePlace.Take(this)) Show(waiting.Dequeue());
    }

    void Show(ChatMessage line)
    {
        (string name, string words) = ChatTalk.TextsOf(line);
        text.Text = name == "" ? words : $"<b>{name}</b> {words}";
        emblem.Sprite = ChatTalk.EmblemOf(line);
        emblem.Object.SetActive(emblem.Sprite != null);
        slip.SetActive(true);
        slip.Rect.AnchoredPosition = Outside;
        way = Tweens.Sequence(this)
            .Append(slip.Rect.TweenAnchoredY(Inside.Y, SlideSeconds).Ease(EaseKind.CubicOut))
            .Pause(ReadingSeconds)
            .Append(slip.Rect.TweenAnchoredY(Outside.Y, SlideSeconds).Ease(EaseKind.CubicIn))
            .Unscaled();
    }
}
