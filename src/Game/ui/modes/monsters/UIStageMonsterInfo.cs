/*
 * Refresh stores the data store and the event handler, looks up the scene, and lets
 * UpdateMonsterIds fill monsterIds and bossId. ShowMonsters and ShowBoss draw those two fields, so
 * they have to run after it. Arrange then shows the parts that belong to the scene type and moves
 * the boss and the skills. Slots are created when they are first needed and reused by later
 * refreshes.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the monsters of a battle scene, and the boss with its skills. Used in windows that players open before a battle.</summary>
public sealed partial class UIStageMonsterInfo : Widget
{
    private const float MonsterScale = 1.5f;
    private const float BossScale = 2;

    public SceneObject monsterSlotGrid = null!;
    public Label bossNameText = null!;
    public RectNode bossMonsterPivot = null!;

    /// <summary>The skills of the boss.</summary>
    public RectNode skillInfo = null!;
    public SceneObject skillGrid = null!;

    /// <summary>The synergies that a daily dungeon strengthens.</summary>
    public SceneObject synergyBuffInfo = null!;
    public SceneObject synergyBuffGrid = null!;
    public Label synergyBuffDescText = null!;
    public Image bgImage = null!;

    /// <summary>The parts that are visible for stages, the alchemist's dungeon and trials.</summary>
    public SceneObject stageInfoObj = null!;

    /// <summary>The parts that are visible for daily dungeons.</summary>
    public SceneObject dungeonInfoObj = null!;

    /// <summary>
    /// Arrange copies one of these pairs to the boss and the skills. The alchemist pair also serves
    /// trials.
    /// </summary>
    public Vector2 stageBossPosition;
    public Vector2 stageSkillPosition;
    public Vector2 dailyDungeonBossPosition;
    public Vector2 dailyDungeonSkillPosition;
    public Vector2 alchemistBossPosition;
    public Vector2 alchemistSkillPosition;

    private readonly List<UIStageInfoMonsterSlot> monsterSlots = [];
    private readonly List<UISkillInfoSlot> skillInfoSlots = [];
    private readonly List<UILobbySynergySlot> synergySlots = [];
    /// <summary>
    /// Created when a boss is first shown. If the creation fails, it stays null and the next
    /// refresh with a boss tries again.
    /// </summary>
    private UIStageInfoMonsterSlot? bossMonsterSlot;
    private IUICommonDataStore dataStore = null!;
    private IUILobbyEventHandler eventHandler = null!;

    /// <summary>Shows the enemies of a scene, or leaves everything as it is if the scene is unknown.</summary>
    public void Refresh(int sceneId, IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler)
    {
        (this.dataStore, this.eventHandler) = (dataStore, eventHandler);
        if (dataStore.GetBattleScene(sceneId) is not { } scene) return;
        UpdateMonsterIds(scene);
        ShowMonsters();
        ShowBoss(scene.ESceneType);
        Arrange(scene.ESceneType);
        // For other scene types the old synergies stay in their slots, but Arrange has already
        // hidden them.
        if (scene.ESceneType == SceneType.DailyDungeon) ShowSynergies(scene);
        bgImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", scene.UIBgName);
    }

    private void ShowMonsters()
    {
        // Creates only the missing slots: with 3 slots and 5 ids, two are added. The loop relies
        // on CreateSlot to add each new slot to the list. If no slot can be created, the count
        // would stay the same, and the break prevents an endless loop. The scale is set once,
        // because slots are reused.
        while (monsterSlots.Count < monsterIds.Count)
            if (UIHelper.CreateSlot(nameof(UIStageInfoMonsterSlot), monsterSlots, monsterSlotGrid) is { } slot) slot.SetScale(MonsterScale);
            else break;
        UIHelper.ShowSlots(monsterSlots, monsterIds, (slot, id) => slot.SetSlot(id));
    }

    private void ShowBoss(SceneType type)
    {
        var boss = dataStore.GetCharacterData(bossId);
        bossMonsterPivot.Object.IsActive = boss != null;
        // Written before the check for null, so that the name of an earlier boss is replaced even
        // if this scene has none.
        bossNameText.Text = GetText(boss?.NameKey);
        if (boss == null) return;
        if (bossMonsterSlot == null)
        {
            bossMonsterSlot = UIHelper.CreateSlot<UIStageInfoMonsterSlot>(nameof(UIStageInfoMonsterSlot), null, bossMonsterPivot.Object);
            bossMonsterSlot?.SetScale(BossScale);
        }

        bossMonsterSlot?.SetSlot(bossId);
        // Arrange shows or hides the skills by the same condition, so skills left over from an
        // earlier boss aren't visible when this step is skipped.
        if (type.IsShowSkillInfo())
            UIHelper.SetLobbySkillSlots(
                boss.GetOpenSkillIds(), skillInfoSlots, skillGrid, dataStore, (id, place) => eventHandler.OnClick_SkillIcon(id, place));
    }

    /// <summary>
    /// Scene types without positions of their own keep the current ones, because the last case
    /// assigns the present values back.
    /// </summary>
    private void Arrange(SceneType type)
    {
        stageInfoObj.IsActive = type is SceneType.Stage or SceneType.AlchemistDungeon or SceneType.TrialDungeon;
        dungeonInfoObj.IsActive = synergyBuffInfo.IsActive = type == SceneType.DailyDungeon;
        skillInfo.Object.IsActive = type.IsShowSkillInfo();
        (bossMonsterPivot.AnchoredPosition, skillInfo.AnchoredPosition) = type switch
        {
            SceneType.Stage => (stageBossPosition, stageSkillPosition),
            SceneType.DailyDungeon => (dailyDungeonBossPosition, dailyDungeonSkillPosition),
            SceneType.AlchemistDungeon or SceneType.TrialDungeon => (alchemistBossPosition, alchemistSkillPosition),
            _ => (bossMonsterPivot.AnchoredPosition, skillInfo.AnchoredPosition),
        };
    }

    private void ShowSynergies(ClientBattleScene scene)
    {
        UIHelper.ShowSynergyBuffs(scene, synergySlots, synergyBuffGrid, dataStore, eventHandler);
        synergyBuffDescText.Text = UIHelper.GetSynergyBuffText(scene);
    }
}
