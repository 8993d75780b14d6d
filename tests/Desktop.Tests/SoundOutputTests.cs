using Engine;
using Karvex.Desktop.Sound;

namespace Karvex.Desktop.Tests;

public class SoundOutputTests
{
    /// <summary>The library can't be found here, because only the program itself registers where its libraries are.</summary>
    [Fact]
    public void The_game_is_silent_if_the_sound_library_cannot_be_loaded()
    {
        var isReported = false;
        Log.Written += Note;
        SoundOutput.Start(new SoundMix());
        Log.Written -= Note;
        Assert.True(isReported);

        void Note(LogLevel level, string text) => isReported |= text.Contains("OpenAL can't be loaded");
    }
}
