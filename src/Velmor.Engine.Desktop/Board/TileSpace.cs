using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Models and shaders work in tile space: X right, Y up, Z towards the player, hex radius 1. The world looks along +x, has its
/// left at +z and bigger hexes. This is the one place that knows both.
/// </summary>
static class TileSpace
{
    public const float HexRadius = 2.027118f;

    public static readonly Matrix4x4 ToWorld = new(
        0, 0, -HexRadius, 0,
        0, HexRadius, 0, 0,
        -HexRadius, 0, 0, 0,
        0, 0, 0, 1);

    public static readonly Matrix4x4 FromWorld = Invert(ToWorld);

    /// <summary>Models of tile space are counter-clockwise seen from outside. Setting a target makes all of it the scissor's area.</summary>
    public static readonly RasterizerState Culling = new() { CullMode = CullMode.CullClockwiseFace, ScissorTestEnable = true };
    /// <summary>Only the far sides of things.</summary>
    public static readonly RasterizerState InnerSides = new() { CullMode = CullMode.CullCounterClockwiseFace, ScissorTestEnable = true };

    /// <summary>Turns the placement of a world object into that of a model.</summary>
    public static Matrix4x4 Placement(in Matrix4x4 world) => ToWorld * world * FromWorld;

    static Matrix4x4 Invert(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out Matrix4x4 inverse) ? inverse : Matrix4x4.Identity;
}
