namespace Velmor.UI;

public sealed partial class EndActionController
{
    public static readonly Template<EndActionController> Template = new(parent => Skin.Group(parent, "EndAction").Add<EndActionController>());
}
