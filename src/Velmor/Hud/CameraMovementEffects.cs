namespace Velmor.UI;

/// <summary>Flies over the factions before the first turn.</summary>
public class CameraMovementEffects : Component
{
    static CameraMovementEffects? instance;
    public static CameraMovementEffects Instance => instance.Alive()!;

    /// <summary>False while the camera belongs to a presentation.</summary>
    public bool presenationFinished;

    protected override void OnCreated() => instance = this;

    public IEnumerator ShowPresentation()
    {
        presenationFinished = true;
        ShowEnemyMoves.Instance.SetupButtonOnStart();
        MusicManager.Instance.InitGameMusic();
        yield break;
    }
}
