/*
 * Runs the title screen as a small state machine. The fade-in's callback starts the music and sets
 * Idle, the one state in which OnClicked accepts a tap. Leave then stops the music, fades out and
 * changes the scene in the fade's callback.
 */
using Brenmoor.Roulette.System;
using Brenmoor.System;
using Brenmoor.Util;

namespace Brenmoor.Roulette.Title;

/// <summary>The title screen: a tap anywhere starts the game.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public enum State { Init, Idle, End, Dead }

    private State state;

    protected override void OnCreate() => CheckInstance();

    protected override void OnStart() => SimpleFader.Instance?.FadeIn(0.5f, 2, () =>
    {
        AudioPlayer.PlayMusic(MusicId.Title);
        AudioPlayer.ToDefaultSnapshot();
        state = State.Idle;
    });

    public void OnClicked()
    {
        if (state != State.Idle) return;
        AudioPlayer.PlaySfx(SfxId.GameStart);
        NextScene(Scene.Game);
    }

    public void NextScene(Scene scene) => Leave(() => Global.GoTo(scene, push: true));

    public void BackToPrevScene() => Leave(Global.BackToPrevScene);

    private void Leave(Action go)
    {
        AudioPlayer.StopMusic();
        // Set before the fade-out begins, because a second tap during the fade would otherwise
        // push the scene again.
        state = State.End;
        SimpleFader.Instance?.FadeOut(0.5f, 0.5f, () =>
        {
            go();
            state = State.Dead;
        });
    }
}
