using Engine;

namespace Karvex.UI.Window;

/// <summary>Shows a hero's exclusive weapon, which can be enhanced and has sockets for runes.</summary>
public sealed partial class UIExclusiveWeaponWindow : UILobbyWindowBase
{
    [SetByCode]
    public int selectedCharacterId;

    public override void OpenWindow()
    {
        if (!IsOpened) scroller.Position = 0;
        base.OpenWindow();
        AddTutorialFocus();
    }

    public override void Refresh()
    {
        base.Refresh();
        CreateFilters();
        var weapon = dataStore.GetExclusiveWeaponData(selectedCharacterId);
        if (weapon.Count == 0) return;
        var level = dataStore.GetExclusiveWeaponServerData(selectedCharacterId)?.enhanceLevel ?? 0;
        RefreshWeapon(weapon, level);
        RefreshSockets(level);
        // Keep the scroll position, because players often change several pieces in a row.
        var position = scroller.Position;
        RefreshInventory();
        scroller.Position = position;
        RefreshSelectInfo();
        RefreshEquipBtn();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        selectedEquipPositionId = 0;
    }
}
