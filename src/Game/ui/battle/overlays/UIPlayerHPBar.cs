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

    public Image gradeImage1 = null!;

    /// <summary>Takes the grade's place on a boss that comes back stronger.</summary>
    public Image bossBadge = null!;
    public Label bossLevelText = null!;

    public Grid itemGrid = null!;

    /// <summary>Shots that a crossbow has left until its special one.</summary>
    public List<Image> arrowImages = null!;

    private readonly List<UIBattleItemSlot> itemSlots = [];
    private SceneObject? followTarget;
    private Camera? uiCamera;
    private Camera? characterCamera;

    protected override void OnCreate()
    {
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
    }

    public void SetFollow(SceneObject? followTarget) => this.followTarget = followTarget;

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <summary>A tall boss far up would have its bar under the name of the scene.</summary>
    public void ForceUpdatePosition()
    {
        if (!followTarget.Exists() || !uiCamera.Exists() || !characterCamera.Exists()) return;
        Object.Position = CodeHelper.WorldToUIPosition(characterCamera, uiCamera, followTarget.Position);
        var (place, highest) = (Object.LocalPosition, Object.Parent!.Rect!.Max.Y - TitleHeight);
        if (place.Y > highest) Object.LocalPosition = place with { Y = highest };
    }

    /// <summary>Follows the unit after all units have moved.</summary>
    public void LateStep()
    {
        ForceUpdatePosition();
        gauges.IsActive = !BattleMapManager.Instance.IsReady();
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
}
