namespace Velmor.BoardPresenter;

/// <summary>The sign of an encounter: a model that turns on the spot while its card is open, and a sparkle.</summary>
static class EncounterMarker
{
    public static readonly Template<SceneObject> Template = new(parent =>
    {
        var marker = new SceneObject("Encounter", parent);
        var model = new SceneObject("EncounterModel", marker);
        model.Transform.LocalScale = new(HexPlaces.EncounterScale);
        var view = model.Add<MeshView>();
        view.Mesh = Mesh.Load("Encounter");
        model.Add<NamedAnimations>()
            .Add("WaitForEncounter", () => model.Transform.TweenRotation(new(0, 360, 0), 2, Turn.AddWorld).Ease(EaseKind.Linear).Loop(-1))
            .Add("Idle", () =>
            {
                model.Transform.LocalEulerAngles = default;
                return null;
            });
        new SceneObject("Sparkle", marker).Add<ParticleView>().Effect = ParticleEffect.Sparkle;
        return marker;
    });
}
