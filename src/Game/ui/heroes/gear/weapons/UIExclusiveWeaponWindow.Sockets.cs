/*
 * Shows each socket twice, as a slot on the weapon and as a line with the stat of its rune; both
 * carry the same position number. RefreshSockets creates them on its first call, locks those that
 * the weapon level doesn't allow yet, puts in the runes and marks the selection. A click on either
 * view goes through SelectSocket, which stores the position that equipping and taking out rely on.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the weapon's sockets for runes. The player selects a socket, and then the rune that goes into it.</summary>
public sealed partial class UIExclusiveWeaponWindow
{
    public ToggleGroup socketGrid = null!;
    public SceneObject socketStatGrid = null!;
    public Button releaseAllBtn = null!;

    private readonly List<UIWeaponEquipRuneSlot> weaponEquipRuneSlots = [];
    private readonly List<UIWeaponEquipRuneStatSlot> weaponEquipRuneStatSlots = [];

    /// <summary>The number of the selected socket, or 0 if there is none.</summary>
    private int selectedEquipPositionId;

    /// <summary>
    /// Taken from the slots on screen, so it is up to date only after RefreshSockets. Without a
    /// selected socket it is 0, because no slot has position 0.
    /// </summary>
    private ulong SelectedEquipRuneUid => weaponEquipRuneSlots.Find(slot => slot.positionId == selectedEquipPositionId)?.runeUid ?? 0;

    /// <summary>Selects a socket. Call this before the window opens.</summary>
    /// <param name="positionId">The number of the socket, or 0 to let the window choose one.</param>
    public void SetEquipPositionId(int positionId)
    {
        // Passing 0 keeps an earlier choice. If there is none, RefreshSockets selects the first
        // socket once the weapon has a usable one.
        if (positionId > 0) selectedEquipPositionId = positionId;
    }

    /// <summary>
    /// Acts on the selected socket, which is why the button is shown only on that socket's line.
    /// </summary>
    public void OnClick_ReleaseSocket() => eventHandler.OnClick_ExclusiveWeaponReleaseBtn(selectedCharacterId, SelectedEquipRuneUid);

    public void OnClick_ReleaseAll() => eventHandler.OnClick_ExclusiveWeaponReleaseAllBtn(selectedCharacterId);

    private void RefreshSockets(int level)
    {
        if (weaponEquipRuneSlots.Count == 0) CreateSockets();
        // A level without a data row counts as having no usable sockets.
        var usable = dataStore.GetExclusiveWeaponLevelData().Find(row => row.Level == level)?.RuneCount ?? 0;
        // Without usable sockets nothing may stay selected; otherwise a missing selection becomes
        // socket 1, and an existing one is kept.
        if (usable == 0) selectedEquipPositionId = 0;
        else if (selectedEquipPositionId == 0) selectedEquipPositionId = 1;

        // Sockets unlock in order: if 2 are usable, positions 1 and 2 are open and 3 and up are
        // locked.
        foreach (var slot in weaponEquipRuneSlots) slot.Init(isLocked: slot.positionId > usable);
        foreach (var slot in weaponEquipRuneStatSlots) slot.Init(isLocked: slot.positionId > usable, UnlockLevelOf(slot.positionId));
        // Has to follow Init, as only sockets with a known rune are touched here and the others
        // stay as Init left them.
        foreach (var socket in dataStore.GetCharacterWeaponRune(selectedCharacterId)) ShowRune(socket);
        ShowSelectedSocket();
    }

    private void CreateSockets()
    {
        const int Count = GameFixedConfig.MAX_EXCLUSIVE_WEAPON_EQUIP_COUNT;
        UIHelper.CreateSlot(nameof(UIWeaponEquipRuneSlot), weaponEquipRuneSlots, socketGrid.Object, 1, Count);
        UIHelper.CreateSlot(nameof(UIWeaponEquipRuneStatSlot), weaponEquipRuneStatSlots, socketStatGrid, 1, Count);
        for (var i = 0; i < Count; i++)
        {
            var (socket, line) = (weaponEquipRuneSlots[i], weaponEquipRuneStatSlots[i]);
            // Positions start at 1, which leaves 0 free to mean that no socket is selected.
            socket.positionId = line.positionId = i + 1;
            socket.toggle.Group = socketGrid;
            // Both views of a socket share one handler, so it doesn't matter which of them the
            // player clicks.
            socket.onSelected = line.onClick_Slot = SelectSocket;
            line.onClickTakeOut = OnClick_ReleaseSocket;
        }

        weaponEquipRuneSlots[0].toggle.Object.AddComponent<UITutorialFocus>(
            focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_ExclusiveEquipRune);
    }

    /// <summary>Returns the weapon level that unlocks the socket.</summary>
    private int UnlockLevelOf(int positionId) =>
        dataStore.GetExclusiveWeaponLevelData().Find(row => row.RuneCount >= positionId)?.Level ?? 0;

    /// <summary>Shows the rune in the socket. If the player no longer owns the rune, the socket stays empty.</summary>
    private void ShowRune(ServerCharacterWeaponRune socket)
    {
        if (dataStore.GetInventoryRune(socket.runeUid) is not { } rune || dataStore.GetExclusiveWeaponRuneData(rune.runeDid) is not { } row) return;
        var icon = CodeHelper.GetSprite("UI_Rune", row.IconName);
        // Matches by position rather than by list index; an entry whose position has no slot is
        // skipped.
        weaponEquipRuneSlots.Find(slot => slot.positionId == socket.positionId)?.SetRune(rune.uid, icon);
        weaponEquipRuneStatSlots.Find(slot => slot.positionId == socket.positionId)
            ?.SetRune(CodeHelper.GetStatusText(row.ECharacterStatusType, row.EChangeStatusType, rune.statusValue, ""), icon);
    }

    private void SelectSocket(int positionId)
    {
        // The position must be stored first, because both calls below compare the sockets with it.
        selectedEquipPositionId = positionId;
        ShowSelectedSocket();
        RefreshEquipBtn();
    }

    private void ShowSelectedSocket()
    {
        // Set silently because SelectSocket itself leads here, and a change event would call it
        // again.
        foreach (var slot in weaponEquipRuneSlots) slot.toggle.SetSilently(slot.positionId == selectedEquipPositionId);
        foreach (var slot in weaponEquipRuneStatSlots) slot.selectIcon.Enabled = slot.positionId == selectedEquipPositionId;
    }
}
