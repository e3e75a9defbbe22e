using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct InterfaceVertex : IVertexType
{
    public Vector3 Position;
    /// <summary>Multiplied by its opacity.</summary>
    public uint Color;
    /// <summary>What a grey version of the picture is tinted with, and how far the colours give way to it.</summary>
    public uint Filter;
    public Vector2 Place;

    static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 1),
        new VertexElement(20, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    readonly VertexDeclaration IVertexType.VertexDeclaration => Declaration;
}
