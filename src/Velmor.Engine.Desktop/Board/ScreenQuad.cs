using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Runs a shader over every pixel of a target.</summary>
sealed class ScreenQuad
{
    readonly GraphicsDevice device;
    readonly VertexBuffer corners;

    public ScreenQuad(GraphicsDevice device)
    {
        this.device = device;
        corners = new(device, typeof(InterfaceVertex), 4, BufferUsage.WriteOnly);
        corners.SetData<InterfaceVertex>(
        [
            new() { Position = new(-1, 1, 0), Place = new(0, 0) },
            new() { Position = new(1, 1, 0), Place = new(1, 0) },
            new() { Position = new(-1, -1, 0), Place = new(0, 1) },
            new() { Position = new(1, -1, 0), Place = new(1, 1) },
        ]);
    }

    /// <summary>Draws into the target that is set.</summary>
    public void Draw(Effect effect, SamplerState? sampler = null, DepthStencilState? depth = null)
    {
        device.BlendState = BlendState.Opaque;
        device.DepthStencilState = depth ?? DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        effect.CurrentTechnique.Passes[0].Apply();
        for (int slot = 0; slot < 3; slot++) device.SamplerStates[slot] = sampler ?? SamplerState.LinearClamp;
        device.SetVertexBuffer(corners);
        device.DrawPrimitives(PrimitiveType.TriangleStrip, 0, 2);
    }
}
