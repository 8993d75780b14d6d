using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Spins, gradually slows down, and stops with the winning wedge at the pointer. Angles are in degrees, counter-clockwise.</summary>
public sealed class Wheel : Component, IStep
{
    public enum State { Idle, WaitSpin, Spin, Finish }

    /// <summary>The speeds at the end and at the start of a spin, in degrees per second.</summary>
    public float spinningSpeedMin = 10, spinningSpeedMax = 900;

    /// <summary>The number of full turns before the last one.</summary>
    public int spinningCount = 2;

    public int wedgeCount = 8;

    /// <summary>The pauses before and after a spin, in seconds.</summary>
    public float waitSpinTime = 1, finishWait = 1;

    /// <summary>The object that turns, and the parent of the wedges inside it.</summary>
    public SceneObject spinAxis = null!, center = null!;

    public Template? wedgePrefab;

    /// <summary>Raised when a wedge passes the pointer, when the wheel stops, and when the pause after that is over.</summary>
    public Action? onSpinTick, onSpinLastTick, onSpinFinished;

    private float stopAngle, rotation, elapsedTime;

    public State state { get; private set; }

    public float WedgeAngle => 360f / wedgeCount;

    /// <summary>The angle from the edge of a wedge to its centre.</summary>
    public float AdjustAngle => WedgeAngle / 2;

    /// <summary>The total angle of the current spin.</summary>
    public float RotationMax => stopAngle + spinningCount * 360;

    public float SpinningSpeed
    {
        get
        {
            var done = Math.Clamp(rotation / RotationMax, 0, 1);
            return spinningSpeedMax + (spinningSpeedMin - spinningSpeedMax) * done * done;
        }
    }

    /// <summary>The number of wedges that have passed the pointer.</summary>
    public int Ticks => (int)MathF.Floor(rotation / WedgeAngle);

    public void AddWedge(int index, Sprite? icon, int count) =>
        wedgePrefab?.Create(center, World).GetComponent<Wedge>()?.Init(icon, count, -AdjustAngle - WedgeAngle * index);

    public void Spin(int index)
    {
        if (state != State.Idle) return;
        (rotation, elapsedTime, state) = (0, 0, State.WaitSpin);
        stopAngle = WedgeAngle * index + AdjustAngle;
    }

    /// <summary>Adds to the wheel's rotation. Returns the resulting angle within the current turn, from 0 to 360.</summary>
    public float AddRotation(float degrees)
    {
        rotation += degrees;
        return Math.Clamp(rotation % 360, 0, 360);
    }

    public void Step()
    {
        switch (state)
        {
            case State.WaitSpin when IsOver(waitSpinTime):
                state = State.Spin;
                break;
            case State.Spin:
                Turn();
                break;
            case State.Finish when IsOver(finishWait):
                state = State.Idle;
                onSpinFinished?.Invoke();
                break;
        }
    }

    private bool IsOver(float time)
    {
        elapsedTime += World.Clock.UnscaledDelta;
        return elapsedTime >= time;
    }

    private void Turn()
    {
        var before = Ticks;
        var angle = AddRotation(SpinningSpeed * World.Clock.Delta);
        if (Ticks > before) onSpinTick?.Invoke();
        if (rotation >= RotationMax)
        {
            (elapsedTime, state, angle) = (0, State.Finish, stopAngle);
            onSpinLastTick?.Invoke();
        }

        spinAxis.LocalRotation = angle;
    }
}
