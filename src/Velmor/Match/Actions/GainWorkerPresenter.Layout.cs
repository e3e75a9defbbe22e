/*
 * Makes the presenter on a group of its own and furnishes it with a refusing button, whose click
 * answers 0 and so declines the worker.
 */
namespace Velmor.UI;

public sealed partial class GainWorkerPresenter
{
    public static readonly Template<GainWorkerPresenter> Template = new(parent => Skin.Group(parent, "GainWorker").Add<GainWorkerPresenter>());

    protected override void Furnish(SceneObject more)
    {
        refuse = Skin.Button(more, "No", "Common/No");
        (float width, float height) = PlatformManager.IsMobile ? (84, 42) : (70, 34);
        refuse.Object.KeepWidth(width, height);
        refuse.Click.Bind(() => OptionSelected(0));
    }
}
