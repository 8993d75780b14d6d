/*
 * Creates a slot for each normal daily dungeon on the first refresh, and updates just the attempts
 * on later ones. Name, images and synergies are set once in SetSlot, because they come from the
 * dungeon's type and scene data and not from the player's record.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the daily dungeons, which can be cleared a few times a day.</summary>
public sealed class UIDailyDungeonSelectWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIDailyDungeonModeSlot> slots = [];

    /// <summary>
    /// Takes the same path as a click on the daily dungeon button in the list of battle modes.
    /// </summary>
    public override void ReloadData() => eventHandler.OnClick_BattleModeBtn(BattleMode.DailyDungeon);

    public override void Refresh()
    {
        base.Refresh();
        if (slots.Count == 0) CreateSlots();
        foreach (var slot in slots) RefreshCount(slot);
    }

    private void CreateSlots()
    {
        foreach (var type in Enum.GetValues<DailyDungeonType>())
            if (type.IsNormalDailyDungeon() && UIHelper.CreateSlot(nameof(UIDailyDungeonModeSlot), slots, grid) is { } slot)
                SetSlot(slot, type);
    }

    private void SetSlot(UIDailyDungeonModeSlot slot, DailyDungeonType type)
    {
        slot.dailyDungeonType = type;
        slot.onClickSlot = eventHandler.OnClick_DailyDungeonSlot;
        slot.backgroundImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", type.GetImageName());
        // The first scene of this type supplies the name, icon and synergies. Without one, the
        // slot still has its background and click handler, which are set before.
        if (dataStore.GetBattleScene().Find(row => row.EDailyDungeonType == type) is not { } scene) return;
        slot.nameText.Text = GetText(scene.NameKey);
        slot.entranceIcon.Sprite = CodeHelper.GetSprite("UI_Common", scene.EntranceIconName);
        UIHelper.ShowSynergyBuffs(scene, slot.synergySlots, slot.synergyGrid, dataStore, eventHandler);
    }

    private void RefreshCount(UIDailyDungeonModeSlot slot)
    {
        var record = dataStore.GetDailyDungeon(slot.dailyDungeonType);
        // With entranceCount 2 and entranceCountMax 3, the text is 2/3 and the alarm is on; at 0/3
        // it is off. Without a record, the alarm is off and the text stays unchanged.
        slot.alarmImage.IsActive = record is { entranceCount: > 0 };
        if (record != null) slot.countText.Text = $"{record.entranceCount}/{record.entranceCountMax}";
    }
}
