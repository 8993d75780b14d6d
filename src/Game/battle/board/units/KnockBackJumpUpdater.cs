using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>
/// Throws a unit into the air, away from its attacker if possible. The unit bounces once, lies on the ground for a moment and gets up.
/// </summary>
public sealed class KnockBackJumpUpdater(BattlePlayer owner)
{
    private const int JumpCount = 2;

    /// <summary>How long the unit stays on the ground, and how much of this time it needs to get up, in seconds.</summary>
    private const float WaitDuration = 0.3f, RiseDuration = 0.15f;

    /// <summary>The angle by which the unit rotates before it first lands, in degrees.</summary>
    private const float Angle = 90;

    private const float SamePlace = 0.0001f;

    // The height of the next jump in world units, and its duration in seconds. Not reset after a throw, so a unit that is thrown again usually
    // flies lower and for a shorter time.
    private float jumpHeight = 1;
    private float jumpDuration = 0.8f;

    /// <summary>The length of the bounce after the first landing, in world units. A random factor shortens it before each bounce.</summary>
    private float distance = 0.5f;

    /// <summary>The direction of the rotation: 1 or -1.</summary>
    private int turn;

    private int curJumpCount;
    private double startTime;
    private Vector3 from;
    private Vector3 to;

    public bool IsJumping { get; private set; }

    public bool IsWaiting { get; private set; }

    private float Passed => (float)(owner.World.Clock.Time - startTime);

    private bool IsInPlace => Vector3.Distance(from, to) <= SamePlace;

    /// <summary>The source of random numbers for game rules, because the flight of a thrown unit affects the outcome of the fight.</summary>
    private RandomSource Chance => owner.World.GameRandom;

    /// <param name="attackerPosition">The attacker's position, or zero if there is none.</param>
    public void Start(Vector3 attackerPosition)
    {
        (IsJumping, IsWaiting, curJumpCount) = (true, false, 0);
        startTime = owner.World.Clock.Time;
        from = owner.Object.Position;
        to = FindLandingPlace(attackerPosition);
        if (IsInPlace) (jumpHeight, jumpDuration, distance) = (Math.Max(jumpHeight, 0.6f), Math.Max(jumpDuration, 0.5f), 0);
        var side = owner.Object.Position.X < attackerPosition.X ? -1 : 1;
        turn = -side;
        owner.GetAnimController().ForceChangeAnimName(side < 0 ? AnimDirection.RIGHT : AnimDirection.LEFT, "thrown");
    }

    /// <summary>Ends the throw. A unit that is still in the air is moved to its landing place.</summary>
    public void Stop()
    {
        if (IsJumping) owner.Object.Position = to;
        (IsJumping, IsWaiting) = (false, false);
        owner.ShowTumble(0, 0);
        owner.ChangeAnimLastDirection("idle");
    }

    public void Update()
    {
        if (IsJumping) Jump();
        else if (IsWaiting) Lie();
    }

    private void Jump()
    {
        var share = Math.Clamp(Passed / jumpDuration, 0, 1);
        var arc = 4 * jumpHeight * (share - share * share);
        owner.Object.Position = (Vector3.Lerp(from, to, share) + Vector3.UnitY * arc) with { Z = 0 };
        owner.ShowTumble(turn * Angle * (curJumpCount == 0 ? share : 1), arc / owner.Object.LocalScale.X);
        if (share >= 1) Land();
    }

    private void Land()
    {
        curJumpCount++;
        startTime = owner.World.Clock.Time;
        if (curJumpCount >= JumpCount)
        {
            (IsJumping, IsWaiting) = (false, true);
            if (owner.IsDied()) owner.PlayVisualEffectPointFollow(owner.deathEffectName);
            return;
        }

        if (IsInPlace)
        {
            jumpHeight = Math.Max(0.35f, jumpHeight * Chance.Range(0.6f, 0.8f));
            jumpDuration = Math.Max(0.35f, jumpDuration * Chance.Range(0.6f, 0.8f));
            return;
        }

        distance *= Chance.Range(0.3f, 0.5f);
        jumpHeight *= Chance.Range(0.2f, 0.4f);
        jumpDuration *= Chance.Range(0.3f, 0.6f);
        (from, to) = (to, to + Vector3.Normalize(to - from) * distance);
    }

    /// <summary>Updates the unit while it lies on the ground and gets up. A dead unit fades out.</summary>
    private void Lie()
    {
        var risen = Math.Clamp((Passed - WaitDuration + RiseDuration) / RiseDuration, 0, 1);
        if (owner.IsDied()) owner.ChangeAlpha(1 - risen);
        else owner.ShowTumble(turn * Angle * (1 - risen), 0);
        if (Passed < WaitDuration) return;
        IsWaiting = false;
        owner.Send(BattleMessageType.TIME_OUT_KNOCKBACKJUMP);
    }

    /// <summary>Returns the next cell away from the attacker, or the unit's own position if it can't be thrown there.</summary>
    private Vector3 FindLandingPlace(Vector3 attackerPosition)
    {
        var board = BattleMapManager.Instance;
        if (board.GetMyNode(from) is not { } own) return from;
        // Units are only thrown along a row or a column.
        if (attackerPosition != Vector3.Zero && board.GetMyNode(attackerPosition) is { } other
            && (own.X == other.X || own.Z == other.Z))
        {
            var (x, z) = own.X == other.X ? (0, own.Z > other.Z ? 1 : -1) : (own.X > other.X ? 1 : -1, 0);
            if (board.GetNodeBattleInfo(own.X + x, own.Z + z) is { } cell && cell.CanMove())
            {
                // Reserve the cell, so that no other unit enters it during the flight.
                owner.ReserveNextSegment(cell.node);
                return cell.pos;
            }
        }

        owner.TakeFreeCell();
        return owner.Object.Position;
    }
}
