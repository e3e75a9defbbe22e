namespace Velmor;

/// <summary>The match. The hub comes first; then each package builds its part in a file of its own.</summary>
static class MainScene
{
    public static readonly Action<Scene>[] Steps =
    [
        HubScene.Build,
        TurnScene.Build,
        BoardScene.Build,
        MarkersScene.Build,
        CameraScene.Build,
        PiecesScene.Build,
        ResourcesScene.Build,
        TokensScene.Build,
        DragAndDropScene.Build,
        ReplayScene.Build,
        DialogsScene.Build,
        StripScene.Build,
        ActionInputScene.Build,
        CombatScene.Build,
        CardsScene.Build,
        HudScene.Build,
        EndOfMatchScene.Build,
        OptionsScene.Build,
        KeyboardScene.Build,
        LessonDirector.Build,
        ChallengesPresenter.Build,
    ];
}
