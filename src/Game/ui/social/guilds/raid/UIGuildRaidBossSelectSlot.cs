using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>A raid boss, and whom it hurts less to fight it with.</summary>
public sealed class UIGuildRaidBossSelectSlot : Widget
{
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Label countText = null!;
    public Image buttonImage = null!;

    /// <summary>There are entries left.</summary>
    public Image alarmImage = null!;
    public SceneObject synergyGrid = null!;

    [SetByCode]
    public int bossId;

    [SetByCode]
    public Action<int>? onClickSlot;

    private readonly List<UILobbySynergySlot> synergySlots = [];

    public void SetSynergySlots(List<ClientBattleSynergy> synergies)
    {
        UIHelper.CreateSlot(nameof(UILobbySynergySlot), synergySlots, synergyGrid, 1, synergies.Count);
        foreach (var slot in synergySlots) slot.Object.IsActive = false;
        UIHelper.UpdateSynergySlot(synergies, synergySlots, isShowText: false, null);
    }

    public void OnClick_Slot() => onClickSlot?.Invoke(bossId);
}
