using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>A wheel of prizes that slows down until the chosen wedge is under the pointer.</summary>
public sealed class UIRouletteWheel : Component, IStep
{
    /// <summary>The parent of the wedges.</summary>
    public SceneObject center = null!;
    public SceneObject spinAxis = null!;
    public RotationTween turnBackTween = null!;
    public ScaleTween newPrizesTween = null!;
    public int wedgeCount = 8;

    /// <summary>The lowest and the highest speed, in degrees per second of game time.</summary>
    public float spinningSpeedMin = 10, spinningSpeedMax = 900;

    /// <summary>The number of full turns before the last turn, which ends at the prize.</summary>
    public int spinningCount = 2;

    /// <summary>The pauses before and after a spin, in seconds of unscaled time.</summary>
    public float waitSpinTime = 1, finishWait = 1;

    private readonly List<UIBattleRouletteWedge> wedges = [];
    private Action? onSpinFinished;
    private State state;
    private float elapsedTime;
    private float rotation;
    private float stopAngle;

    private enum State
    {
        Idle = 0,
        WaitSpin = 1,
        Spin = 2,
        Finish = 3,
    }

    private float WedgeAngle => 360f / wedgeCount;

    private float WholeWay => stopAngle + spinningCount * 360;

    public void AddOnSpinFinishedAction(Action action) => onSpinFinished += action;

    public void RemoveOnSpinFinishedAction(Action action) => onSpinFinished -= action;

    public void AddWedge(int index, ClientBattleRoulette data)
    {
        if (index >= wedges.Count)
        {
            if (UIHelper.CreateSlot(nameof(UIBattleRouletteWedge), wedges, center) is not { } made) return;
            made.InitAngle(-WedgeAngle / 2 - WedgeAngle * index);
        }

        wedges[index].Object.IsActive = true;
        wedges[index].SetSlot(data, false);
    }

    /// <summary>Hides the wedges from index <paramref name="from"/> on, because a wheel can have fewer prizes than wedges.</summary>
    public void ClearWedges(int from)
    {
        foreach (var wedge in wedges.Skip(from)) wedge.Object.IsActive = false;
    }

    /// <summary>Turns the wheel back to its start position, the shorter way round. The pointer is then between two wedges.</summary>
    public void TurnBack()
    {
        turnBackTween.From = MathF.IEEERemainder(spinAxis.LocalRotation, 360);
        turnBackTween.Play();
    }

    public bool IsBack => !turnBackTween.Enabled;

    public void Spin(int index)
    {
        if (state != State.Idle) return;
        (rotation, stopAngle) = (0, WedgeAngle * index + WedgeAngle / 2);
        Enter(State.WaitSpin);
    }

    public void SkipSpin()
    {
        if (state is State.WaitSpin or State.Spin) Stop();
    }

    public void Step()
    {
        elapsedTime += World.Clock.UnscaledDelta;
        switch (state)
        {
            case State.WaitSpin when elapsedTime >= waitSpinTime: Enter(State.Spin); break;
            case State.Spin: Turn(); break;
            case State.Finish when elapsedTime >= finishWait:
                state = State.Idle;
                onSpinFinished?.Invoke();
                break;
        }
    }

    private void Turn()
    {
        var progress = Math.Clamp(rotation / WholeWay, 0, 1);
        rotation += float.Lerp(spinningSpeedMax, spinningSpeedMin, progress * progress) * World.Clock.Delta;
        if (rotation >= WholeWay) Stop();
        else spinAxis.LocalRotation = rotation % 360;
    }

    private void Stop()
    {
        rotation = WholeWay;
        spinAxis.LocalRotation = stopAngle;
        Enter(State.Finish);
    }

    private void Enter(State next) => (state, elapsedTime) = (next, 0);
}
