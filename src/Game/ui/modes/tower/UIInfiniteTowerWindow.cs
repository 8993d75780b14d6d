/*
 * Combines the list of floors with the details of the selected floor: its number, its monsters and
 * whether it can be entered. OpenWindow picks the floor, reads the monsters, and then hands the
 * sorted floors to the scroller. A click in the scroller comes back through SelectFloor, which
 * updates the selection everywhere. The cleared floor comes from the data store, and the copy in
 * clearedFloor serves to notice progress between two openings.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows all floors of the tower. The player can look at any floor, but can enter only the next one.</summary>
public sealed partial class UIInfiniteTowerWindow : UISquadWindowBase
{
    private const float MonsterScale = 1.5f;

    public SceneObject monsterSlotGrid = null!;
    public Label floorText = null!;
    public Button enterBtn = null!;
    public Button setFormationBtn = null!;
    public UIInfiniteTowerScroller scroller = null!;

    private readonly List<UIStageInfoMonsterSlot> monsterSlots = [];
    private int selectedFloorId = 1;
    private int clearedFloor;
    /// <summary>
    /// Keeps its previous value if the data has no scene of the tower's type.
    /// </summary>
    private int selectedSceneId = 1;

    protected override PresetBattleMode SquadMode => PresetBattleMode.InfiniteTower;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.InfiniteTower;

    public override void OpenWindow()
    {
        var cleared = dataStore.GetInfiniteTower().floor;
        // Keep the floor that the player is looking at, unless the window was closed or a floor has been cleared.
        var isNew = !IsOpened || cleared != clearedFloor;
        // The next floor is capped at the highest one: with 10 floors and all of them cleared, 11
        // becomes 10.
        if (isNew) selectedFloorId = Math.Min(cleared + 1, dataStore.GetInfiniteTowerData().Max(row => row.Floor));
        clearedFloor = cleared;
        if (dataStore.GetBattleScene().Find(row => row.ESceneType == SceneType.InfiniteTower) is { } scene)
        {
            selectedSceneId = scene.Id;
            // The layout has to be created to read its monsters, so a filled dictionary is reused
            // when the window opens again.
            if (spawnMonsterInfos.Count == 0) FindMonsters(scene);
        }

        // The selection and the monsters are set before this call, so that a refresh during
        // opening already finds them.
        base.OpenWindow();
        scroller.onClickFloor = SelectFloor;
        var floors = dataStore.GetInfiniteTowerData().OrderByDescending(static row => row.Floor).ToList();
        scroller.SetData(floors, cleared, selectedFloorId, dataStore, eventHandler);
        // Jumps only for a new selection, and after SetData, because the target row depends on the
        // scroller's data and cleared floor.
        if (isNew) scroller.JumpToNextFloor();
    }

    public override void ReloadData() => eventHandler.OnClick_BattleModeBtn(BattleMode.InfiniteTower);

    public override void Refresh()
    {
        base.Refresh();
        RefreshTowerInfo();
    }

    public void OnClick_Enter() => eventHandler.OnClick_StartBattle(selectedSceneId);

    public override void OnClick_SetFormation() => eventHandler.OnClick_SetInfiniteTowerFormationBtn();

    public void OnClick_Character() => eventHandler.OnClick_CharacterBtn();

    /// <summary>
    /// Keeps the window, the data store and the scroller on the same floor, then redraws only the
    /// tower's details.
    /// </summary>
    private void SelectFloor(int floor)
    {
        selectedFloorId = floor;
        dataStore.SetSelectedInfiniteTowerFloor(floor);
        scroller.Select(floor);
        RefreshTowerInfo();
    }

    private void RefreshTowerInfo()
    {
        floorText.Text = string.Format(GetText("NumberFloor"), selectedFloorId);
        var next = dataStore.GetInfiniteTower().floor + 1;
        var isClimbed = dataStore.GetInfiniteTowerData().TrueForAll(row => row.Floor < next);
        // With 4 floors cleared, next is 5: floor 5 can be entered, while 3 or 8 gives NextFloorIs
        // with the number 5. If no floor reaches next, TowerIsClimbed takes precedence over the
        // selection.
        SetRefusal(enterBtn, isClimbed ? "TowerIsClimbed" : selectedFloorId == next ? "" : "NextFloorIs", next);
        ShowWay(enterBtn, setFormationBtn);
        if (!spawnMonsterInfos.TryGetValue(selectedFloorId, out var monsters)) return;
        // Adds only the slots that are missing, since earlier ones are reused. The break prevents
        // an endless loop when a slot can't be created.
        while (monsterSlots.Count < monsters.Count)
            if (UIHelper.CreateSlot(nameof(UIStageInfoMonsterSlot), monsterSlots, monsterSlotGrid) is { } slot) slot.SetScale(MonsterScale);
            else break;
        UIHelper.ShowSlots(monsterSlots, monsters, (slot, id) => slot.SetSlot(id));
    }
}
