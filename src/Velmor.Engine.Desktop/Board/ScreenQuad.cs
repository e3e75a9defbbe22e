using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Velmor.Engine.Desktop;

/// <summary>Runs a shader over every pixel of a target.</summary>
sealed class ScreenQuad
{
    public static readonly DepthStencilState WriteDepthOnly = new() { DepthBufferFunction = CompareFunction.Always };

    readonly GraphicsDevice device;
    readonly VertexBuffer corners;
    readonly Effect fill;

    public ScreenQuad(GraphicsDevice device)
    {
        this.device = device;
        fill = Shaders.Fill(device);
        corners = new(device, typeof(InterfaceVertex), 4, BufferUsage.WriteOnly);
        corners.SetData<InterfaceVertex>(
        [
            new() { Position = new(-1, 1, 0), Place = new(0, 0) },
            new() { Position = new(1, 1, 0), Place = new(1, 0) },
            new() { Position = new(-1, -1, 0), Place = new(0, 1) },
            new() { Position = new(1, -1, 0), Place = new(1, 1) },
        ]);
    }

    /// <summary>Clears a part of the target that is set, and keeps all drawing of surfaces inside it until another target is set.</summary>
    public void Begin(Rectangle area, Vector4 paint)
    {
        Viewport whole = device.Viewport;
        device.Viewport = new(area);   // the framework's own clearing does not care
        fill.Parameters["Paint"].SetValue(paint);
        Draw(fill, depth: WriteDepthOnly);
        device.Viewport = whole;
        device.ScissorRectangle = area;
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
