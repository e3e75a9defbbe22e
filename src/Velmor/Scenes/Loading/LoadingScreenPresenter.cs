namespace Velmor.UI;

/// <summary>The loading screen of the desktop.</summary>
public sealed class LoadingScreenPresenter : MatchLoadingScreen
{
    public static readonly Template<LoadingScreenPresenter> Template = new(parent => Build<LoadingScreenPresenter>(parent, "LoadingScreen"));

    protected override float FirstWait => 0;
    protected override string FactionBackground(Faction faction) => $"Background_Mat_Faction_{faction}";

    /// <summary>The large pictures are not needed in the match.</summary>
    protected override void OnDisabled()
    {
        BackgroundPicture.Sprite = null;
        AssetBundleManager.UnloadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS, true);
    }
}
