using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows a player who has applied to join the guild.</summary>
public sealed class UIGuildApplicationSlot : Widget
{
    public Image portraitImage = null!;
    public Label nameText = null!;
    public Label levelText = null!;

    [SetByCode]
    public int applicantId;

    [SetByCode]
    public Action<int, bool>? onAccept;

    public void OnClick_Accept() => onAccept?.Invoke(applicantId, true);

    public void OnClick_Reject() => onAccept?.Invoke(applicantId, false);
}
