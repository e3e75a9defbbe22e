namespace Velmor.BoardPresenter;

/// <summary>A pile of one resource on a hex.</summary>
public partial class ResourcePresenter : Component, ITooltipInfo, IDraggableObject, ISeismograph, IBoardDown
{
    public delegate void OnResourceDown(ResourcePresenter resource);
    /// <summary>The pointer was pressed on a pile.</summary>
    public static event OnResourceDown? ResourceDown;

    static ResourcePresenter() => App.Resetting += () => ResourceDown = null;

    const int Yellow = 0, Red = 3;
    static readonly Color[] fresnelColors = [new(1, 0.92156863f, 0.015686275f), new(0, 1, 0), new(0, 0, 1), new(1, 0, 0)];

    public GameHexPresenter hex = null!;
    /// <summary>Shown while the pile can be chosen.</summary>
    public SceneObject highlight = null!;
    public ResourceType resourceType;
    public List<MeshView> resourceRenderer = [];
    /// <summary>The count shown, which runs ahead of the rules while resources fly.</summary>
    public int temporaryResourceValue;
    PileBadge badge = null!;

    public Outline? ResourceOutlineStandalone => Object.GetInChildren<Outline>();

    string TermOf(string kind) => $"Resource{resourceType.Capitalised()}{kind}";
    public string InfoBasic() => TermOf("Basic");
    public string InfoAdv() => TermOf("Adv");

    public void UpdateTempResource(int amount)
    {
        temporaryResourceValue = amount;
        badge.count.Text = $"{amount}";
        badge.Object.SetActive(amount > 0);
        Object.SetActive(amount > 0);
    }

    /// <summary>Shows what the rules have here, whatever was expected.</summary>
    public void UpdateTempResourceAfterMove(int amount) => UpdateTempResource(hex.GetGameHexLogic().resources[resourceType]);
    public int GetTemporaryResourceValue() => temporaryResourceValue;

    public void SetFocus(bool hasFocus)
    {
        highlight.SetActive(hasFocus);
        ResourceOutlineActivation(hasFocus, PlatformManager.IsMobile ? Red : Yellow);
    }

    /// <summary>Its number steps back while other piles matter.</summary>
    public void FadeCount(bool faded) => badge.Object.GetOrAdd<UiGroup>().Alpha = faded ? 0.35f : 1;

    /// <param name="color">0 yellow, 1 green, 2 blue, 3 red</param>
    public void ResourceOutlineActivation(bool on, int color)
    {
        if (ResourceOutlineStandalone is { } outline) (outline.Enabled, outline.Color) = (on, fresnelColors[color]);
        if (PlatformManager.IsMobile) return;
        foreach (MeshView view in resourceRenderer)
        {
            view.Set("_FresnelIntensivity", on ? 11 : 0);
            if (!on) continue;
            view.Set("_FresnelColor", fresnelColors[color]);
            if (resourceType == ResourceType.oil) view.Set("_NormalSource", 1);
        }
    }

    public void SetColliderEnabled(bool enabled)
    {
        if (Object.GetInChildren<Collider>() is { } collider) collider.Enabled = enabled;
        else Log.Warning("Collider not attached");
    }

    public void OnBoardDown()
    {
        if (!Ui.PointerIsOver) ResourceDown?.Invoke(this);
    }

    /// <summary>The first piece of a pile falls to its place. Its number appears when it has landed.</summary>
    public void DropIn(float height, float seconds)
    {
        Vector3 place = GetDefaultPosition();
        Tweens.Kill(Object);
        if (PlatformManager.IsStandalone) badge.Object.SetActive(false);
        Transform.Position = place with { Y = place.Y + height };
        Transform.TweenPositionY(place.Y, seconds).Ease(EaseKind.ExpoIn).Done(() =>
        {
            PlayPutDownSound(resourceType);
            badge.Object.SetActive(temporaryResourceValue > 0);
        });
    }

    /// <summary>A hidden model of the resource, or the card that pays for one. Showing it takes it, hiding it gives it back.</summary>
    public static SceneObject TakeModel(ResourceType type)
    {
        SceneObject model = ResourcesObjectPoolScript.Instance.GetPooledObject(type switch
        {
            ResourceType.metal => 0,
            ResourceType.wood => 1,
            ResourceType.oil => 2,
            ResourceType.food => 3,
            ResourceType.combatCard => 7,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "It never lies on the board"),
        })!;
        Tweens.Kill(model);   // hidden before its last flight was over
        model.Transform.Rotation = Quaternion.Identity;
        return model;
    }

    static void PlayPickUpSound(ResourceType type) =>
        WorldSFXManager.PlaySound(type switch
        {
            ResourceType.oil => SoundEnum.UseOil,
            ResourceType.metal => SoundEnum.UseIron,
            ResourceType.food => SoundEnum.UseGrain,
            _ => SoundEnum.UseWood,
        }, AudioSourceType.WorldSfx);

    public static void PlayPutDownSound(ResourceType type) =>
        WorldSFXManager.PlaySound(type switch
        {
            ResourceType.oil => SoundEnum.ProduceOil,
            ResourceType.metal => SoundEnum.ProduceIron,
            ResourceType.food => SoundEnum.ProduceGrain,
            _ => SoundEnum.ProduceWood,
        }, AudioSourceType.WorldSfx);
}
