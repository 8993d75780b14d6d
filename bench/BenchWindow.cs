/*
 * Opens a MonoGame window whose Draw hands the graphics device to the callback and then asks the
 * game to exit.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>A real window that runs a callback in its first frame and then closes.</summary>
internal sealed class BenchWindow : Game
{
    private readonly Action<GraphicsDevice> work;

    public BenchWindow(Action<GraphicsDevice> work, int width = 1280, int height = 720)
    {
        this.work = work;
        IsFixedTimeStep = false;
        // The manager registers itself with the game, so no reference is kept here; it must exist
        // before Run creates the device.
        _ = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = width, PreferredBackBufferHeight = height,
            SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
        };
    }

    protected override void Draw(GameTime gameTime)
    {
        work(GraphicsDevice);
        Exit();
    }
}
