/*
 * Hands out a compiled shader for a mix of material, quality and dissolving, and feeds it at two
 * rates. Begin stores light, camera and eye for one picture; Get finds or compiles the effect and
 * fills in these shared values the first time the picture asks for it. SurfaceEffect.Apply then
 * sets what differs from mesh to mesh, so the order is Begin, Get, Apply, and after that the
 * drawing of the mesh.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>What is the same for everything in one picture.</summary>
struct SceneLight
{
    /// <summary>Towards the sun, in tile space.</summary>
    public Vector3 Sun;
    public Matrix4x4 LightProjection;
    public Texture2D ShadowMap, HeightMap, WoodGrain;
    /// <summary>
    /// Half the side, in tile space, of the square that the height map covers.
    /// </summary>
    public float HeightReach;
    public float Time;
}

/// <summary>The surface shaders, compiled when first needed, with their parameters at hand.</summary>
sealed class SurfaceEffects(GraphicsDevice device)
{
    static readonly Vector3 SunColor = new(2.255f, 1.65f, 1.056f), SkyColor = new(0.32f, 0.376f, 0.496f), GroundColor = new(0.32f, 0.216f, 0.152f);

    readonly Dictionary<(Material, int, bool, bool, bool), SurfaceEffect> made = [];
    readonly List<SurfaceEffect> ready = [];
    SceneLight light;
    Matrix4x4 viewProjection;
    Vector3 eye;

    /// <summary>Call before the first mesh of a picture.</summary>
    public void Begin(in SceneLight light, in Matrix4x4 viewProjection, Vector3 eye)
    {
        (this.light, this.viewProjection, this.eye) = (light, viewProjection, eye);
        // The compiled effects stay in the dictionary; only their shared values count as outdated.
        // Without this they would keep the last picture's camera and sun.
        ready.Clear();
    }

    public SurfaceEffect Get(Material material, BoardQuality quality, bool dissolve)
    {
        // Water takes at most 4 shadow taps. The capped number goes into the key, so qualities
        // with 4 and 9 taps share one water shader.
        int taps = material == Material.Water ? Math.Min(quality.ShadowTaps, 4) : quality.ShadowTaps;
        var key = (material, taps, quality.Contact, quality.IsSmooth, dissolve);
        if (!made.TryGetValue(key, out SurfaceEffect? effect))
            made[key] = effect = new(Shaders.Surface(device, material, taps, quality.Contact, quality.IsSmooth, dissolve));
        if (ready.Contains(effect)) return effect;
        ready.Add(effect);
        effect["ViewProjection"]?.SetValue(viewProjection);
        effect["LightProjection"]?.SetValue(light.LightProjection);
        effect["Sun"]?.SetValue(light.Sun);
        effect["SunColor"]?.SetValue(SunColor);
        effect["SkyColor"]?.SetValue(SkyColor);
        effect["GroundColor"]?.SetValue(GroundColor);
        effect["Eye"]?.SetValue(eye);
        effect["Time"]?.SetValue(light.Time);
        effect["ShadowSize"]?.SetValue((float)light.ShadowMap.Width);
        effect["HeightReach"]?.SetValue(light.HeightReach);
        effect["ShadowMap"]?.SetValue(light.ShadowMap);
        effect["HeightMap"]?.SetValue(light.HeightMap);
        effect["WoodGrain"]?.SetValue(light.WoodGrain);
        return effect;
    }
}

sealed class SurfaceEffect(Effect effect)
{
    /// <summary>
    /// Looked up once, as Apply runs for mesh after mesh. It sets them without a null check, so a
    /// surface shader has to have them all.
    /// </summary>
    readonly EffectParameter world = effect.Parameters["World"], tint = effect.Parameters["Tint"], emission = effect.Parameters["Emission"],
        rim = effect.Parameters["Rim"], cutoff = effect.Parameters["Cutoff"], filterTint = effect.Parameters["FilterTint"],
            filterLight = effect.Parameters["FilterLight"];

    /// <summary>
    /// Null if this variant has no such parameter, which is why Get sets its values with a question
    /// mark.
    /// </summary>
    public EffectParameter? this[string name] => effect.Parameters[name];

    public void Apply(MeshItem item, float filterShare)
    {
        world.SetValue(item.Placement);
        tint.SetValue(item.Tint);
        emission.SetValue(item.Emission);
        rim.SetValue(item.Rim);
        cutoff.SetValue(item.Cutoff);
        Vector4 filter = item.FilterTint;
        // With W at 0.8 and a share of 0.5 the filter gets 0.4, or the full 0.8 if it does not
        // follow the distance. Only the local copy changes.
        filter.W *= item.FilterFollowsDistance ? filterShare : 1;
        filterTint.SetValue(filter);
        filterLight.SetValue(item.FilterLight);
        // Comes last, because applying the pass is what sends the values set above to the card.
        effect.CurrentTechnique.Passes[0].Apply();
    }
}
