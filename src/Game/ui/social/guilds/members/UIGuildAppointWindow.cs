using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lets the player change the rank of a guild member.</summary>
public sealed class UIGuildAppointWindow : UILobbyWindowBase
{
    /// <summary>The id of the member. Set this before the window opens.</summary>
    [SetByCode]
    public ulong memberId;

    public Label nameText = null!;
    public DropdownEx dropdown = null!;

    /// <summary>The available ranks in the order of the drop-down, the lowest last.</summary>
    private List<GuildPositionType> positionTypes = [];
    private GuildPositionType selectedPositionType;

    protected override void OnCreate() => dropdown.OnValueChanged.Add(OnDropdownValueChanged);

    public override void OpenWindow()
    {
        base.OpenWindow();
        var own = (GuildPositionType)(dataStore.GetMyGuildMember()?.position ?? (int)GuildPositionType.Guild_Normal);
        positionTypes = [.. Enum.GetValues<GuildPositionType>().Where(rank => own == GuildPositionType.Guild_Leader || own < rank)];
        dropdown.Options = [.. positionTypes.Select(rank => new DropDownOption(GetText(rank.ToString())))];
        dropdown.SetSilently(positionTypes.Count - 1);
        selectedPositionType = GuildPositionType.Guild_Normal;
    }

    public override void Refresh()
    {
        base.Refresh();
        if (dataStore.GetGuildMember(memberId) is { } member) nameText.Text = member.memberName;
    }

    private void OnDropdownValueChanged(int index)
    {
        if (index < positionTypes.Count) selectedPositionType = positionTypes[index];
    }

    public void OnClick_Appoint() => eventHandler.OnClick_GuildMemberAppointPositionBtn(memberId, selectedPositionType);
}
