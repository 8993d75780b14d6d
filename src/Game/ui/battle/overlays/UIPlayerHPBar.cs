using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>The bar that follows a unit and shows its HP, MP, shields, grade and items.</summary>
public sealed partial class UIPlayerHPBar : Widget, ILateStep
{
    /// <summary>The height of the area at the top of the screen that HP bars leave free for the battle's name.</summary>
    private const float TitleHeight = 134;

    /// <summary>
    /// The offset from the unit's forehead to its elbow. Before a fight, items are shown there, so that they don't cover the neighbouring unit.
    /// </summary>
    private static readonly Vector2 elbow = new(-38, -44);

    public Image gradeImage1 = null!;

    /// <summary>
    /// The badge that a guild raid boss has instead of a grade. Its number rises each time the boss is defeated and revives stronger.
    /// </summary>
    public Image bossBadge = null!;
    public Label bossLevelText = null!;

    public Grid itemGrid = null!;

    /// <summary>The pictures of the arrows that a crossbow still has to shoot, up to and including its next special arrow.</summary>
    public List<Image> arrowImages = null!;

    private readonly List<UIBattleItemSlot> itemSlots = [];
    private SceneObject? followTarget;
    private SceneObject? browTarget;
    private Func<bool> isOnBench = static () => false;
    private Camera? uiCamera;
    private Camera? characterCamera;
    private Vector2 underGauge;

    /// <summary>The factor for the items' offset before a fight. X is -1 for enemies, so that items are on the side away from opponents.</summary>
    private Vector2 side = Vector2.One;

    /// <summary>
    /// The factor for the items' offset during a fight. X depends on the direction that the unit faces, so that the items don't cover its face.
    /// </summary>
    private Vector2 behindHead = Vector2.One;

    /// <summary>Whether the unit is waiting for a fight.</summary>
    private bool IsWaiting => isOnBench() || BattleMapManager.Instance.IsReady();

    protected override void OnCreate()
    {
        underGauge = itemGrid.Object.Rect!.AnchoredPosition;
        UIHelper.CreateSlot(nameof(UIBattleItemSlot), itemSlots, itemGrid.Object, 1, GameFixedConfig.MAX_BATTLE_EQUIPMENT_COUNT);
        SetItemIcon([]);
        EnableArrow(0, 0);
    }

    /// <summary>Shows the HP gauge of the unit's team, and places the unit's items on the side away from its opponents.</summary>
    public void Init(TeamType teamType)
    {
        var isAlly = teamType == TeamType.Blue;
        allyHPBarProgress.Object.IsActive = allyHPBarProgressAnimation.Object.IsActive = isAlly;
        enemyHPBarProgress.Object.IsActive = enemyHPBarProgressAnimation.Object.IsActive = !isAlly;
        side.X = behindHead.X = isAlly ? 1 : -1;
        Arrange();
    }

    /// <summary>Keeps the unit's items behind its head when the unit turns to the left or right.</summary>
    /// <param name="facing">The direction that the unit faces.</param>
    public void TurnTo(AnimDirection facing) => behindHead.X = facing switch
    {
        AnimDirection.LEFT => -1,
        AnimDirection.RIGHT => 1,
        // Keep the items in place when the unit faces the viewer or turns its back. Otherwise, they would jump back and forth on diagonal paths.
        _ => behindHead.X,
    };

    /// <param name="followTarget">The point above the head, which the bar follows during a fight.</param>
    /// <param name="browTarget">The point on the forehead, which the bar follows before a fight and on the bench.</param>
    /// <param name="isOnBench">Whether the unit is on the bench. Units there can be visible during a fight.</param>
    public void SetFollow(SceneObject? followTarget, SceneObject? browTarget, Func<bool> isOnBench) =>
        (this.followTarget, this.browTarget, this.isOnBench) = (followTarget, browTarget, isOnBench);

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <summary>Moves the bar to its unit. Keeps the bars of tall bosses below the battle's name, so that the name doesn't cover them.</summary>
    public void ForceUpdatePosition()
    {
        // Show the bar of a waiting unit at its forehead. Above the head, the bar would seem to belong to the unit in the row behind.
        var target = IsWaiting ? browTarget : followTarget;
        if (!target.Exists() || !uiCamera.Exists() || !characterCamera.Exists()) return;
        Object.Position = CodeHelper.WorldToUIPosition(characterCamera, uiCamera, target.Position);
        var (place, highest) = (Object.LocalPosition, Object.Parent!.Rect!.Max.Y - TitleHeight);
        if (place.Y > highest && !IsWaiting) Object.LocalPosition = place with { Y = highest };
    }

    /// <summary>Moves the bar to its unit. This happens in a late step, after all units have moved.</summary>
    public void LateStep()
    {
        ForceUpdatePosition();
        Arrange();
        StepLostHealth();
    }

    public void SetGradeImage(int grade) => gradeImage1.Sprite = CodeHelper.GetBattleGradeImageName(grade);

    public void SetItemIcon(List<string> iconNames) => UIHelper.ShowSlots(itemSlots, iconNames, (slot, name) => slot.SetIconName(name));

    /// <param name="count">The number of normal projectiles that the unit has fired since its last special projectile.</param>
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
