using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Follows a unit: health, mana, shield, grade and what it carries.</summary>
public sealed partial class UIPlayerHPBar : Widget, ILateStep
{
    /// <summary>Kept free at the top of the screen, for the name of the scene. Only tall bosses reach it.</summary>
    private const float TitleHeight = 134;

    /// <summary>From the brow to the elbow, where no neighbour can seem to carry the item.</summary>
    private static readonly Vector2 elbow = new(-38, -44);

    public Image gradeImage1 = null!;

    /// <summary>Takes the grade's place on a boss that comes back stronger.</summary>
    public Image bossBadge = null!;
    public Label bossLevelText = null!;

    public Grid itemGrid = null!;

    /// <summary>Shots that a crossbow has left until its special one.</summary>
    public List<Image> arrowImages = null!;

    private readonly List<UIBattleItemSlot> itemSlots = [];
    private SceneObject? followTarget;
    private SceneObject? browTarget;
    private Func<bool> isOnBench = static () => false;
    private Camera? uiCamera;
    private Camera? characterCamera;
    private Vector2 underGauge;

    /// <summary>Each side carries its item at its back: between two who fight it could be either's.</summary>
    private Vector2 side = Vector2.One;

    /// <summary>In a fight that is behind the head: in front of it the item would hide an eye.</summary>
    private Vector2 behindHead = Vector2.One;

    /// <summary>Until the fight the grade lies on the brow: over the head it would lie on whoever stands behind, and seem to be his.</summary>
    private bool IsWaiting => isOnBench() || BattleMapManager.Instance.IsReady();

    protected override void OnCreate()
    {
        underGauge = itemGrid.Object.Rect!.AnchoredPosition;
        UIHelper.CreateSlot(nameof(UIBattleItemSlot), itemSlots, itemGrid.Object, 1, GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT);
        SetItemIcon([]);
        EnableArrow(0, 0);
    }

    /// <summary>Shows the gauge of that side.</summary>
    public void Init(TeamType teamType)
    {
        var isAlly = teamType == TeamType.Blue;
        allyHPBarProgress.Object.IsActive = allyHPBarProgressAnimation.Object.IsActive = isAlly;
        enemyHPBarProgress.Object.IsActive = enemyHPBarProgressAnimation.Object.IsActive = !isAlly;
        side.X = behindHead.X = isAlly ? 1 : -1;
        Arrange();
    }

    /// <summary>Who shows front or back has the item where it was: on a way of steps up and to the side it would jump with each.</summary>
    /// <param name="facing">Where the unit looks.</param>
    public void TurnTo(AnimDirection facing) => behindHead.X = facing switch
    {
        AnimDirection.LEFT => -1,
        AnimDirection.RIGHT => 1,
        _ => behindHead.X,
    };

    /// <param name="followTarget">Over the head.</param>
    /// <param name="browTarget">Takes its place until the fight.</param>
    /// <param name="isOnBench">Whoever sits there fights in no round, but is looked at during each.</param>
    public void SetFollow(SceneObject? followTarget, SceneObject? browTarget, Func<bool> isOnBench) =>
        (this.followTarget, this.browTarget, this.isOnBench) = (followTarget, browTarget, isOnBench);

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <summary>A tall boss far up would have its bar under the name of the scene.</summary>
    public void ForceUpdatePosition()
    {
        var target = IsWaiting ? browTarget : followTarget;
        if (!target.Exists() || !uiCamera.Exists() || !characterCamera.Exists()) return;
        Object.Position = CodeHelper.WorldToUIPosition(characterCamera, uiCamera, target.Position);
        var (place, highest) = (Object.LocalPosition, Object.Parent!.Rect!.Max.Y - TitleHeight);
        if (place.Y > highest && !IsWaiting) Object.LocalPosition = place with { Y = highest };
    }

    /// <summary>Follows the unit after all units have moved.</summary>
    public void LateStep()
    {
        ForceUpdatePosition();
        Arrange();
        StepLostHealth();
    }

    public void SetGradeImage(int grade) => gradeImage1.Sprite = CodeHelper.GetBattleGradeImageName(grade);

    public void SetItemIcon(List<string> iconNames) => UIHelper.ShowSlots(itemSlots, iconNames, (slot, name) => slot.SetIconName(name));

    /// <param name="count">Of the shots until the special one, those that are already fired.</param>
    public void EnableArrow(int count, int maxCount)
    {
        for (var i = 0; i < arrowImages.Count; i++) arrowImages[i].Object.IsActive = i < maxCount - count;
    }

    public void EnableBossLevel(bool enabled)
    {
        bossBadge.Object.IsActive = enabled;
        gradeImage1.Enabled = !enabled;
        ChangeBossStep(1);
    }

    public void ChangeBossStep(int step) => bossLevelText.Text = $"{step}";

    private void Arrange()
    {
        gauges.IsActive = !IsWaiting;
        itemGrid.Object.Rect!.AnchoredPosition = IsWaiting ? side * elbow : behindHead * underGauge;
    }
}
