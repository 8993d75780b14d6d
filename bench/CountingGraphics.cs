using Engine;

namespace Karvex.Bench;

/// <summary>Counts draw calls and quads without drawing them, so that only the program's own work is measured.</summary>
internal sealed class CountingGraphics : IGraphics
{
    public int Calls { get; private set; }
    public int Quads { get; private set; }

    public void Begin() => (Calls, Quads) = (0, 0);

    public void Clear(Color color) { }

    public void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads)
    {
        Calls++;
        Quads += quads;
    }
}
