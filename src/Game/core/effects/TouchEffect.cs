using System.Numerics;
using Engine;

namespace Karvex.Misc;

/// <summary>Shows sparks where the player touches the screen.</summary>
public sealed class TouchEffect : Component, IStep
{
    public ParticleSystem? dragEffect;

    /// <summary>The effect that is played where a touch begins.</summary>
    public ParticleSystem? uiParticle;

    /// <summary>Seconds of real time for which a finger must move before it leaves a trail.</summary>
    public float dragEffectDelay = 0.1f;

    [SetByCode]
    public Camera? uiCamera;

    private float delayDragEffectTime;

    protected override void OnStart()
    {
        if (uiParticle == null) return;
        uiParticle.Stop();
        uiParticle.Enabled = false;
    }

    public void Step()
    {
        var touches = World.Service<Input>().Touches;
        if (touches.Length == 0) return;
        switch (touches[0].Phase)
        {
            case TouchPhase.Began: Play(uiParticle, touches[0].Position); break;
            case TouchPhase.Moved: Drag(touches[0].Position); break;
            case TouchPhase.Ended or TouchPhase.Cancelled:
                delayDragEffectTime = 0;
                dragEffect?.Object.StopParticles();
                break;
        }
    }

    private void Drag(Vector2 position)
    {
        if (delayDragEffectTime < dragEffectDelay) delayDragEffectTime += World.Clock.UnscaledDelta;
        if (delayDragEffectTime >= dragEffectDelay) Play(dragEffect, position);
    }

    private void Play(ParticleSystem? effect, Vector2 position)
    {
        if (uiParticle != null) uiParticle.Enabled = true;
        if (!uiCamera.Exists()) return;
        Object.Position = uiCamera.ScreenToWorld(new(position, 0));
        // Every touch restarts its effect, but a trail that is already playing continues.
        if (effect != null && (effect != dragEffect || !effect.IsEmitting)) effect.Play();
    }
}
