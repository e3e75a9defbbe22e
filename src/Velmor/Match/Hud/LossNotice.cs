/*
 * Builds a small plate on a canvas of its own, fits it to its text, and lets a sequence unfold it,
 * hold it for 5 seconds, fold it and destroy the canvas. No field keeps the notice: a new one
 * finds the one before by its name under the HUD and removes it.
 */
namespace Velmor.UI;

/// <summary>Says in a sentence what a trap took from whom. It waits for nobody and goes by itself.</summary>
static class LossNotice
{
    const float Height = 48, Appear = 0.25f, ReadingTime = 5, Leave = 0.25f;
    const string Name = "LossNotice";

    /// <summary>Below the banner; on phones below the own numbers.</summary>
    static float FromTop => PlatformManager.IsMobile ? 72 : 92;

    public static void Show(PayType penalty, int amount, Player victim)
    {
        SceneObject ui = GameController.Instance.ui!.Object;
        ui.Find(Name)?.Destroy();   // the last one says more than the one before
        SceneObject canvas = Skin.Canvas(Name, CanvasOrder.Popup, ui);
        SceneObject plate = Skin.Panel(canvas, "Plate").Place(new(0.5f, 1), new(250, Height), new(0, -FromTop));
        Skin.Picture(plate, "Sign", "TrapBack").Place(new(0, 0.5f), new(30), new(27, 0));
        Label title = Skin.Text(plate, "Title", "Tooltips/TrapTokenBasic", 12), loss = Skin.Text(plate, "Loss", size: 15);
        (title.Color, title.Align, title.Wrap) = (Palette.Brass, Alignment.MiddleLeft, false);
        (loss.Font, loss.Align, loss.Wrap) = ("BodyBold", Alignment.MiddleLeft, false);
        loss.Text = Sentence($"{amount} {RichTextHelper.GetSpriteTag($"{penalty}")}", victim);
        const float BesideSign = 50;
        title.Fill(BesideSign, 25, 14, 6);
        loss.Fill(BesideSign, 6, 14, 20);
        // Needs both texts in place, since the wider one sets the width: 180 and 140 give 50 + 16
        // + 180 = 246. The 250 given above is only a start.
        plate.Rect.SizeDelta = new(BesideSign + 16 + Math.Max(title.PreferredWidth, loss.PreferredWidth), Height);
        plate.Add<UiGroup>().TakesPointerHits = false;

        // Starts flat, so that the first tween has a height to open.
        plate.Transform.LocalScale = new(1, 0, 1);
        Tweens.Sequence(canvas)
            .Append(plate.Transform.TweenScaleY(1, Appear).Ease(EaseKind.BackOut))
            .Pause(ReadingTime)
            .Append(plate.Transform.TweenScaleY(0, Leave))
            .Done(canvas.Destroy)
            .Unscaled();
    }

    static string Sentence(string loss, Player victim)
    {
        GameManager match = GameController.GameManager;
        // The victim is addressed as "you" only if nobody else can be meant: in multiplayer, when
        // the player shown is not merely watched by a spectator; otherwise, when exactly one human
        // plays. Two humans at one screen both read the name.
        bool isOnlyPersonHere = victim.IsHuman && victim == GameController.PlayerShown
            && (match.IsMultiplayer ? !match.SpectatorMode : match.GetPlayersWithoutAICount() == 1);
        return isOnlyPersonHere ? string.Format(Texts.Get("GameScene/YouLose"), loss)
            : string.Format(Texts.Get("GameScene/SomebodyLoses"), RichText.Plain(victim.Name), loss);
    }
}
