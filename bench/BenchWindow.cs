using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>A real window that does one piece of work and closes.</summary>
internal sealed class BenchWindow : Game
{
    private readonly Action<GraphicsDevice> work;

    public BenchWindow(Action<GraphicsDevice> work)
    {
        this.work = work;
        IsFixedTimeStep = false;
        _ = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720,
            SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
        };
    }

    protected override void Draw(GameTime gameTime)
    {
        work(GraphicsDevice);
        Exit();
    }
}
