/*
 * Refresh fills one slot per server and marks the one last selected. Toggle events then keep
 * selectedServer up to date, and the confirm button passes its type to the lobby's event handler.
 */
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the game servers for the player's client version. The lobby asks for confirmation before it changes the server.</summary>
public sealed class UIChangeServerWindow : UILobbyWindowBase
{
    public ToggleGroup grid = null!;

    private readonly List<UIChangeServerSlot> slots = [];
    private GameServerInfoBody? selectedServer;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public override void Refresh()
    {
        base.Refresh();
        if (Device.GetServerInfos(Device.ServerKind) is not { servers: var servers }) return;
        while (slots.Count < servers.Count && UIHelper.CreateSlot(nameof(UIChangeServerSlot), slots, grid.Object) is { } slot)
            slot.toggle.Group = grid;
        UIHelper.ShowSlots(slots, servers, (slot, server) => slot.SetSlot(server, server.type == Device.LastSelectedServerType, OnChangeToggle));
        // SetSlot sets the toggles silently, so no event reports the initial choice. This call
        // records it, and the button works even if the player touches no toggle.
        OnChangeToggle(Device.LastSelectedServerType, true);
    }

    public void OnChangeToggle(string serverType, bool enabled)
    {
        // Switching servers also turns the old toggle off; ignoring that keeps the new choice.
        if (enabled) selectedServer = Device.GetCurrentServerInfoType(Device.ServerKind, serverType);
    }

    public void OnClick_ChangeServer()
    {
        if (selectedServer != null) eventHandler.OnClick_ChangeServer(selectedServer.type);
    }
}
