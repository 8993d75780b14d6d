using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Desktop.Window;

/// <summary>A texture that was copied to the graphics device.</summary>
internal sealed class Upload(Texture2D picture, int version, bool fadesIn)
{
    private const float FadeSeconds = 0.15f;

    /// <summary>The time at which the texture began to fade in, or 0 if it is fully visible.</summary>
    private long fadesSince = fadesIn ? Stopwatch.GetTimestamp() : 0;

    public Texture2D Picture => picture;

    /// <summary>The version of the texture that was last copied.</summary>
    public int Version { get; set; } = version;

    /// <summary>How far the texture has faded in, from 0 to 1.</summary>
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
