/*
 * Collects the direct children whose names match, then makes a copy of the template at the
 * position of each and destroys the old child.
 */
namespace Velmor.Utilities;

/// <summary>Puts copies of one thing in place of all children whose names begin alike.</summary>
public sealed class ObjectReplacer : Component
{
    public string targetNameBeggining = "";
    public Template<SceneObject> template = null!;

    public void Replace()
    {
        if (targetNameBeggining == "")
        {
            Log.Error("Empty string. Enter the name of the object to replace into targetNameBeggining variable.");
            return;
        }
        // The matches are put in an array first, since the loop changes the children that this
        // query walks by index.
        SceneObject[] targets = [.. Enumerable.Range(0, Transform.ChildCount).Select(i => Transform.GetChild(i).Object)
            .Where(child => child.Name.StartsWith(targetNameBeggining, StringComparison.Ordinal))];
        foreach (SceneObject target in targets)
        {
            template.Make(Object).Transform.Position = target.Transform.Position;
            target.Destroy();
        }
        Log.Info($"Done. Changed {targets.Length} objects.");
    }
}
