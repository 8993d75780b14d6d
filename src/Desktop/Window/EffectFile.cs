using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Window;

/// <summary>
/// Converts GLSL code to MonoGame effects, because MonoGame's compiler only runs on Windows. Each fragment shader becomes a technique.
/// </summary>
internal static class EffectFile
{
    private const string Signature = "MGFX";
    private const byte Version = 10, OpenGL = 0, VertexShader = 1, FragmentShader = 0, Sampler2D = 0;
    private const byte Vector = 1, Object = 3, Single = 3, Texture2D = 7;

    public static byte[] Make(string vertexShader, params (string Technique, string Shader)[] fragmentShaders)
    {
        using var bytes = new MemoryStream();
        var file = new BinaryWriter(bytes);
        file.Write(Encoding.ASCII.GetBytes(Signature));
        file.Write(Version);
        file.Write(OpenGL);
        file.Write(1); // The key under which MonoGame caches the effect.
        WriteUniform(file);

        file.Write(1 + fragmentShaders.Length);
        WriteVertexShader(file, vertexShader);
        foreach (var (_, shader) in fragmentShaders) WriteFragmentShader(file, shader);
        WriteParameters(file);

        file.Write(fragmentShaders.Length);
        for (var i = 0; i < fragmentShaders.Length; i++) WriteTechnique(file, fragmentShaders[i].Technique, fragment: i + 1);
        file.Write(Encoding.ASCII.GetBytes(Signature));
        return bytes.ToArray();
    }

    /// <summary>Describes the uniform "pixel", which takes its 16 bytes from parameter 0.</summary>
    private static void WriteUniform(BinaryWriter file)
    {
        file.Write(1);
        file.Write("pixel");
        file.Write((short)16);
        file.Write(1);
        file.Write(0);
        file.Write((ushort)0);
    }

    private static void WriteVertexShader(BinaryWriter file, string code)
    {
        WriteCode(file, VertexShader, code);
        file.Write((byte)0); // The number of samplers.
        file.Write((byte)1); // The number of uniforms, followed by the index of each one.
        file.Write((byte)0);
        file.Write((byte)3);
        WriteAttribute(file, "position", VertexElementUsage.Position);
        WriteAttribute(file, "texturePoint", VertexElementUsage.TextureCoordinate);
        WriteAttribute(file, "color", VertexElementUsage.Color);
    }

    private static void WriteAttribute(BinaryWriter file, string name, VertexElementUsage usage)
    {
        file.Write(name);
        file.Write((byte)usage);
        file.Write((byte)0);
        file.Write((short)0);
    }

    private static void WriteFragmentShader(BinaryWriter file, string code)
    {
        WriteCode(file, FragmentShader, code);
        file.Write((byte)1);
        file.Write(Sampler2D);
        file.Write((byte)0); // The texture slot.
        file.Write((byte)0); // The sampler slot.
        file.Write(false);
        file.Write("picture");
        file.Write((byte)1); // The index of the parameter.
        file.Write((byte)0); // The number of uniforms.
        file.Write((byte)0); // The number of attributes.
    }

    private static void WriteCode(BinaryWriter file, byte kind, string code)
    {
        file.Write(kind);
        file.Write(code.Length);
        file.Write(Encoding.ASCII.GetBytes(code));
    }

    private static void WriteParameters(BinaryWriter file)
    {
        file.Write(2);
        WriteParameter(file, "pixel", Vector, Single, columns: 4);
        file.Write(new byte[16]);
        WriteParameter(file, "picture", Object, Texture2D, columns: 0);
    }

    private static void WriteParameter(BinaryWriter file, string name, byte kind, byte type, byte columns)
    {
        file.Write(kind);
        file.Write(type);
        file.Write(name);
        file.Write("");
        file.Write(0); // The number of annotations.
        file.Write((byte)(columns > 0 ? 1 : 0));
        file.Write(columns);
        file.Write(0); // The number of elements.
        file.Write(0); // The number of members.
    }

    private static void WriteTechnique(BinaryWriter file, string name, int fragment)
    {
        file.Write(name);
        file.Write(0); // The number of annotations.
        file.Write(1);
        file.Write("");
        file.Write(0); // The number of annotations.
        file.Write(0); // The index of the vertex shader.
        file.Write(fragment);
        for (var state = 0; state < 3; state++) file.Write(false);
    }
}
