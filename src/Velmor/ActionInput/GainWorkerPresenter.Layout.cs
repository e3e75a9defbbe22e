/*
 * Makes the worker input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class GainWorkerPresenter
{
    public static readonly Template<GainWorkerPresenter> Template = new(parent => Skin.Group(parent, "GainWorker").Add<GainWorkerPresenter>());
}
