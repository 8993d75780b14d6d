using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's figure, which is the animated skeleton that players see.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The draw order of a new unit. Replaced when the unit is first updated.</summary>
    private const int FirstSortOrder = 100;

    /// <summary>The <c>SpineSize</c> above which a unit counts as a giant. Heroes have 1.6, giants at least 2.9.</summary>
    private const float GiantSize = 2.5f;

    /// <summary>The offset that is added to the draw order of giants, so that they don't hide the units directly behind them.</summary>
    private const int GiantSortOrder = -1100;

    /// <summary>Seconds that a spinning unit needs for a full turn. The blades around it turn at the same speed.</summary>
    private const float SecondsPerTurn = 0.4f;

    private const string EffectPoint = "effect_point";

    /// <summary>The position of the figure's feet relative to the centre of the cell.</summary>
    public Vector3 figurePosition;

    /// <summary>The scale at which a figure of size 1 is drawn.</summary>
    public float figureScale = 1;

    private readonly SpineAnimController animController = new();
    private readonly CharacterSkeletonEffector skeletonEffector;
    private Vector3 lastPosition = Nowhere;

    /// <summary>The game time at which the unit began to spin, or a negative value if it isn't spinning.</summary>
    private double spinStart = -1;

    public BattlePlayer() => skeletonEffector = new(animController);

    private int SortOrder => CodeHelper.GetBattleSpineSortOrder(Object) + (CharacterData?.SpineSize > GiantSize ? GiantSortOrder : 0);

    public AudioSource GetHitAudioSource() => hitAudioSource;

    public AudioSource GetAttackAudioSource() => attackAudioSource;

    /// <summary>
    /// Sets the source that plays the sounds of the unit's skills. A hidden unit needs a source on another object, because hidden objects make no
    /// sound.
    /// </summary>
    public void SetAttackAudioSource(AudioSource source) => attackAudioSource = source;

    public SpineAnimController GetAnimController() => animController;

    /// <summary>Sets the unit's figure. Events in the figure's animations trigger the unit's attacks.</summary>
    public void SetSkeletonAnimation(SkeletonAnimationInfo animationInfo)
    {
        animController.SetSkeletonAnimation(animationInfo);
        animController.SetAnimationEvent(OnAttackAnimStart, OnAttackAnimEnd, OnAnimEvent);
        animationInfo.ShowTeam(TeamType);
        animationInfo.SetPosition(figurePosition);
        (effectPointFollower.Slot, effectPointFollower.Attachment) = (EffectPoint, EffectPoint);
        OnChangeAnimDirection(AnimDirection.BACK);
    }

    public void ChangeAnim(Vector3 direction, string name) => animController.ChangeAnim(direction, name);

    /// <summary>Plays an animation, with the unit facing its walking direction.</summary>
    public void ChangeAnim(string name) => ChangeAnim(MoveDir, name);

    public void PlayAnim(string name) => ChangeAnim(name);

    public void ChangeAnimLastDirection(string name) => animController.ChangeAnimLastDirection(name);

    public void StopAnimation() => animController.StopAnim();

    public void SetAnimTimeScale(float scale) => animController.SetAnimTimeScale(scale);

    /// <summary>Scales the figure, and moves the HP bar to its new place above the head.</summary>
    public void SetSpineSize(float size)
    {
        animController.SetScale(size * figureScale);
        if (animController.AnimationInfo is { } figure) PlaceBar(figure);
    }

    public void SetSpineLayerName(SortingLayer layer) => animController.SetSortLayerName(layer);

    public void ChangeAlpha(float alpha) => animController.ChangAlpha(alpha);

    public void Freeze() => animController.EnableSkeletonAnimation(false);

    public void UnFreeze() => animController.EnableSkeletonAnimation(true);

    public void OnChangedAttackSpeed()
    {
        animController.AttackTimeScale = GetActualStatusValue(CharacterStatusType.AttackSpeed);
        animController.ChangeTimeScale("attack", animController.AttackTimeScale);
    }

    /// <summary>Changes the unit's appearance, for example into a cake.</summary>
    public void MakeCake(string spineName) => ChangeFigure(spineName);

    /// <summary>Restores the unit's original appearance after a transformation, for example into a cake.</summary>
    public void ResetAnimationInfo()
    {
        ChangeFigure(CodeHelper.GetCharacterSkinSpine(GetCharacterId()));
    }

    /// <param name="from">The position that the hit came from.</param>
    public void ShowDamageEffect(Vector3 from)
    {
        var way = CodeHelper.GetDirection(from, Object.Position);
        skeletonEffector.StartDamageEffect(new(way.X, way.Y));
    }

    /// <summary>See <see cref="CharacterSkeletonEffector.Tumble"/>.</summary>
    internal void ShowTumble(float angle, float height) => skeletonEffector.Tumble(angle, height);

    /// <summary>Plays the cheering animation, facing the player, until another animation starts.</summary>
    private void Cheer() => ChangeAnim(-Vector3.UnitY, "cheer");

    /// <summary>Makes the figure spin until the whirlwind effect or the fight ends.</summary>
    public void StartSpin() => spinStart = World.Clock.Time;

    private void Spin()
    {
        if (spinStart < 0) return;
        var isSpinning = !IsDied() && Board.IsStartBattle() && HasAliveStatusEffect(StatusEffectType.WheelWind);
        animController.ShowSpin(isSpinning && GetCurrentState() is not IHoldsUnit ? (World.Clock.Time - spinStart) / SecondsPerTurn : -1);
        if (!isSpinning) spinStart = -1;
    }

    private void ChangeFigure(string spineName)
    {
        animController.DestroySkeletonAnimation();
        SetSkeletonAnimation(ResourceLoader.LoadCharacterAllSkeleton(spineName, Object));
        animController.SetSortLayerName(SortingLayer.Character);
        animController.SetSortOrder(SortOrder);
        ResetSpineSize();
        animController.ForceChangeAnimName(AnimDirection.FRONT, "idle");
    }

    private void ResetSpineSize()
    {
        if (CharacterData is { } row) SetSpineSize(row.SpineSize * CreateInfo.spineSizeRate);
    }

    private void OnChangeAnimDirection(AnimDirection direction)
    {
        if (animController.AnimationInfo?.SkeletonOf(direction) is { } shown) effectPointFollower.Follow(shown);
        hpBar.OrNone()?.TurnTo(direction);
    }

    private void OnAttackAnimStart(string name)
    {
        if (name is "attack" or "skill") Send(BattleMessageType.ATTACK_ANIM_START);
    }

    private void OnAttackAnimEnd(string name)
    {
        if (name.Contains("attack"))
        {
            Send(BattleMessageType.ATTACK_ANIM_END);
            animController.IncreaseAttackAnimIndex();
        }
        else if (name.Contains("skill"))
        {
            Send(BattleMessageType.ATTACK_ANIM_END);
        }
        else if (name == "death" && IsDied() && GetCurrentState() is not KnockbackJumpState)
        {
            DestroyProcess();
        }
    }

    private void OnAnimEvent(string name)
    {
        if (name == "HitFreeze") Send(BattleMessageType.ANIM_HIT_FREEZE);
    }

    /// <summary>Updates the draw order. Units further down the board are drawn in front, except for giants.</summary>
    private void UpdateSpineSorting()
    {
        if (Object.Position == lastPosition) return;
        lastPosition = Object.Position;
        animController.SetSortOrder(SortOrder);
    }
}
