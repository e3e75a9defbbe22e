namespace PentrixNet.Utils.Extensions;

public static class TransformExtension
{
    public static void RemoveAllChildren(this SceneObject parent)
    {
        foreach (Transform child in parent.Transform.Children.ToArray()) child.Object.Destroy();
    }

    /// <summary>Draws a branch or not, without its components noticing.</summary>
    public static void Show(this SceneObject branch, bool show)
    {
        foreach (Graphic graphic in branch.GetAll<Graphic>()) graphic.Enabled = show;
        if (branch.Get<Canvas>() is { } canvas)
        {
            canvas.Enabled = show;
            return;
        }
        foreach (Transform child in branch.Transform.Children) child.Object.Show(show);
    }
}
