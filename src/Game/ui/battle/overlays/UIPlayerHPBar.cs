using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Follows a unit: health, mana, shield, grade and what it carries.</summary>
public sealed partial class UIPlayerHPBar : Widget, ILateStep
{
    private const float StarScale = 0.35f;

    /// <summary>Kept free at the top of the screen, for the name of the scene. Only tall bosses reach it.</summary>
    private const float TitleHeight = 134;

    public Image gradeImage1 = null!;

    /// <summary>Takes the grade's place on a boss that comes back stronger.</summary>
    public Image bossBadge = null!;
    public Label bossLevelText = null!;

    /// <summary>The hero's own level and grade, not those of this battle.</summary>
    public RectNode levelPart = null!;
    public Label levelText = null!;
    public Row starGrid = null!;

    public Grid itemGrid = null!;

    /// <summary>Shots that a crossbow has left until its special one.</summary>
    public List<Image> arrowImages = null!;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UIBattleItemSlot> itemSlots = [];
    private ServerCharacterData? hero;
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

    /// <param name="characterData">The player's hero, if the unit is one.</param>
    public void SetFollow(SceneObject? followTarget, ServerCharacterData? characterData)
    {
        (this.followTarget, hero) = (followTarget, characterData);
        SetEnableServerInfo(false);
    }

    /// <summary>Level and stars that the hero has outside the battle; monsters have none.</summary>
    public void SetEnableServerInfo(bool enabled)
    {
        levelPart.Object.IsActive = enabled && hero != null;
        if (!enabled || hero == null) return;
        levelText.Text = string.Format(TextManagerExtension.GetText("LevelPrefix"), hero.level);
        UIHelper.UpdateCharacterStarSlot(starSlots, hero.grade, starGrid.Object, StarScale);
    }

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <summary>A tall boss far up would have its bar under the name of the scene.</summary>
    public void ForceUpdatePosition()
    {
        if (!followTarget.Exists() || !uiCamera.Exists() || !characterCamera.Exists()) return;
        Object.Position = CodeHelper.WorldToUIPosition(characterCamera, uiCamera, followTarget.Position);
        var (place, highest) = (Object.LocalPosition, Object.Parent!.Rect!.Max.Y - TitleHeight);
        if (place.Y > highest) Object.LocalPosition = place with { Y = highest };
    }

    /// <summary>After the units have moved.</summary>
    public void LateStep()
    {
        ForceUpdatePosition();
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
