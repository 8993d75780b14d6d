using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Window;

/// <summary>What the device keeps for a texture.</summary>
internal sealed class Upload(Texture2D picture, int version, bool fadesIn)
{
    private const float FadeSeconds = 0.15f;

    /// <summary>0 when it is seen fully.</summary>
    private long fadesSince = fadesIn ? Stopwatch.GetTimestamp() : 0;

    public Texture2D Picture => picture;

    /// <summary>Of the texture when it was last copied.</summary>
    public int Version { get; set; } = version;

    /// <summary>How far it has faded in.</summary>
    public float Share
    {
        get
        {
            if (fadesSince == 0) return 1;
            var share = (float)Stopwatch.GetElapsedTime(fadesSince).TotalSeconds / FadeSeconds;
            if (share < 1) return share;
            fadesSince = 0;
            return 1;
        }
    }
}
