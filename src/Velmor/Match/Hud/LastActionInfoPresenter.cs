namespace Velmor.UI;

/// <summary>A line that tells what was done last.</summary>
public class LastActionInfoPresenter : Component
{
}
