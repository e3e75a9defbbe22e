using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

enum UniformKind { Number, Vector2, Vector3, Vector4, Matrix }

readonly record struct Uniform(string Name, UniformKind Kind)
{
    /// <summary>How many registers of four numbers it takes.</summary>
    public int Registers => Kind == UniformKind.Matrix ? 4 : 1;
}

/// <summary>
/// Packs GLSL 1.20 text into the framework's effect format, so that no shader compiler has to run at build time.
/// All uniforms live in one array of four numbers each; their names are macros for places in it.
/// A matrix stands on the right of the vector: <c>position * World</c>.
/// </summary>
static class GlslEffect
{
    const string ArrayName = "cb";
    const byte Version = 10, OpenGl = 0;

    static readonly (string Name, VertexElementUsage Usage, int Index)[] Attributes =
    [
        ("aPosition", VertexElementUsage.Position, 0),
        ("aNormal", VertexElementUsage.Normal, 0),
        ("aColor", VertexElementUsage.Color, 0),
        ("aSurface", VertexElementUsage.Color, 1),
        ("aPlace", VertexElementUsage.TextureCoordinate, 0),
        ("aOutwards", VertexElementUsage.Normal, 1),
    ];

    /// <param name="vertex">has <c>fix(position)</c> for the framework's view of clip space, and the attributes it names</param>
    /// <param name="samplers">names of the textures; only the pixel shader sees them, in this order of slots</param>
    public static Effect Make(GraphicsDevice device, string name, Uniform[] uniforms, string[] samplers, string vertex, string pixel)
    {
        string head = Head(uniforms);
        var used = Attributes.Where(attribute => vertex.Contains(attribute.Name)).ToArray();
        string vertexText = head + "uniform vec4 posFixup;\n"
            + string.Concat(used.Select(attribute => $"attribute vec4 {attribute.Name};\n"))
            + "vec4 fix(vec4 p) { p.y *= posFixup.y; p.xy += posFixup.zw * p.ww; p.z = p.z * 2.0 - p.w; return p; }\n" + vertex;
        string pixelText = head + string.Concat(samplers.Select(sampler => $"uniform sampler2D {sampler};\n")) + pixel;

        using var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        WriteUniformArray(writer, uniforms);
        writer.Write(2);   // shaders
        WriteShader(writer, isVertex: true, vertexText, uniforms, []);
        writer.Write((byte)used.Length);
        foreach ((string attribute, VertexElementUsage usage, int index) in used)
        {
            writer.Write(attribute);
            writer.Write((byte)usage);
            writer.Write((byte)index);
            writer.Write((short)0);   // the framework looks the location up
        }
        WriteShader(writer, isVertex: false, pixelText, uniforms, samplers);
        writer.Write((byte)0);
        WriteParameters(writer, uniforms, samplers);
        WriteTechnique(writer, name);
        writer.Write("MGFX"u8);
        writer.Flush();
        return new Effect(device, AddHeader(body.ToArray())) { Name = name };
    }

    static string Head(Uniform[] uniforms)
    {
        var head = new StringBuilder("#version 120\n");
        int total = uniforms.Sum(uniform => uniform.Registers), register = 0;
        if (total > 0) head.Append($"uniform vec4 {ArrayName}[{total}];\n");
        foreach (Uniform uniform in uniforms)
        {
            string place = $"{ArrayName}[{register}]";
            string text = uniform.Kind switch
            {
                UniformKind.Number => place + ".x",
                UniformKind.Vector2 => place + ".xy",
                UniformKind.Vector3 => place + ".xyz",
                UniformKind.Vector4 => place,
                _ => $"mat4({place}, {ArrayName}[{register + 1}], {ArrayName}[{register + 2}], {ArrayName}[{register + 3}])",
            };
            head.Append($"#define {uniform.Name} {text}\n");
            register += uniform.Registers;
        }
        return head.ToString();
    }

    static void WriteUniformArray(BinaryWriter writer, Uniform[] uniforms)
    {
        if (uniforms.Length == 0)
        {
            writer.Write(0);
            return;
        }
        writer.Write(1);
        writer.Write(ArrayName);
        writer.Write((short)(uniforms.Sum(uniform => uniform.Registers) * 16));
        writer.Write(uniforms.Length);
        int offset = 0;
        for (int i = 0; i < uniforms.Length; i++)
        {
            writer.Write(i);
            writer.Write((ushort)offset);
            offset += uniforms[i].Registers * 16;
        }
    }

    static void WriteShader(BinaryWriter writer, bool isVertex, string text, Uniform[] uniforms, string[] samplers)
    {
        writer.Write(isVertex);
        byte[] bytes = Encoding.ASCII.GetBytes(text);
        writer.Write(bytes.Length);
        writer.Write(bytes);
        writer.Write((byte)samplers.Length);
        for (int i = 0; i < samplers.Length; i++)
        {
            writer.Write((byte)0);      // a flat texture
            writer.Write((byte)i);      // texture slot
            writer.Write((byte)i);      // sampler slot
            writer.Write(false);        // no state of its own
            writer.Write(samplers[i]);
            writer.Write((byte)(uniforms.Length + i));
        }
        writer.Write((byte)(uniforms.Length > 0 ? 1 : 0));
        if (uniforms.Length > 0) writer.Write((byte)0);
    }

    static void WriteParameters(BinaryWriter writer, Uniform[] uniforms, string[] samplers)
    {
        const byte Scalar = 0, Vector = 1, Matrix = 2, Object = 3, Single = 3, Texture2D = 7;
        writer.Write(uniforms.Length + samplers.Length);
        foreach (Uniform uniform in uniforms)
        {
            (byte kind, int rows, int columns) = uniform.Kind switch
            {
                UniformKind.Number => (Scalar, 1, 1),
                UniformKind.Matrix => (Matrix, 4, 4),
                _ => (Vector, 1, (int)uniform.Kind + 1),
            };
            Write(kind, Single, uniform.Name, rows, columns);
            for (int i = 0; i < rows * columns; i++) writer.Write(0f);
        }
        foreach (string sampler in samplers) Write(Object, Texture2D, sampler, 0, 0);

        void Write(byte kind, byte type, string name, int rows, int columns)
        {
            writer.Write(kind);
            writer.Write(type);
            writer.Write(name);
            writer.Write("");   // semantic
            writer.Write(0);    // annotations
            writer.Write((byte)rows);
            writer.Write((byte)columns);
            writer.Write(0);    // elements
            writer.Write(0);    // members
        }
    }

    static void WriteTechnique(BinaryWriter writer, string name)
    {
        writer.Write(1);
        writer.Write(name);
        writer.Write(0);        // annotations
        writer.Write(1);
        writer.Write("Pass");
        writer.Write(0);        // annotations
        writer.Write(0);        // vertex shader
        writer.Write(1);        // pixel shader
        writer.Write(false);    // no blend, depth or raster state
        writer.Write(false);
        writer.Write(false);
    }

    /// <summary>The framework keeps effects by the key in the header and would return an older one for the same key.</summary>
    static byte[] AddHeader(byte[] body)
    {
        int key = unchecked((int)2166136261);
        foreach (byte value in body) key = unchecked((key ^ value) * 16777619);
        return [.. "MGFX"u8, Version, OpenGl, .. BitConverter.GetBytes(key), .. body];
    }
}
