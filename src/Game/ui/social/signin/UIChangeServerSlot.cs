using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

/// <summary>Shows a game server that the player can choose.</summary>
public sealed class UIChangeServerSlot : Widget
{
    public Label serverNameLabel = null!;

    /// <summary>The toggle that selects the server. Only one server can be selected at a time.</summary>
    public Toggle toggle = null!;

    /// <summary>The frame around the whole slot, which follows <see cref="toggle"/>.</summary>
    public Toggle toggleFrame = null!;

    [SetByCode]
    public Action<string, bool>? onChangeToggle;

    public string Country { get; private set; } = "";

    public string ServerType { get; private set; } = "";

    public void SetSlot(GameServerInfoBody server, bool isChosen, Action<string, bool> onChange)
    {
        (ServerType, Country, onChangeToggle) = (server.type, server.country, onChange);
        serverNameLabel.Text = TextManagerExtension.GetText(server.name); // Returns the name itself if the texts don't contain it.
        toggleFrame.SetSilently(isChosen);
        toggle.SetSilently(isChosen);
    }

    public void OnValueChanged(bool isOn)
    {
        toggleFrame.SetSilently(isOn);
        onChangeToggle?.Invoke(ServerType, isOn);
    }
}
