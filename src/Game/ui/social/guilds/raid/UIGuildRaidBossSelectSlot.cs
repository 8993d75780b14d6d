using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a raid boss, and the synergies that deal more damage to it.</summary>
public sealed class UIGuildRaidBossSelectSlot : Widget
{
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Label countText = null!;
    public Image buttonImage = null!;

    /// <summary>The notification dot, shown while the player can fight this boss.</summary>
    public Image alarmImage = null!;
    public SceneObject synergyGrid = null!;

    [SetByCode]
    public int bossId;

    [SetByCode]
    public Action<int>? onClickSlot;

    private readonly List<UILobbySynergySlot> synergySlots = [];

    public void SetSynergySlots(ClientBattleScene scene, IUICommonDataStore dataStore) =>
        UIHelper.ShowSynergyBuffs(scene, synergySlots, synergyGrid, dataStore, null);

    public void OnClick_Slot() => onClickSlot?.Invoke(bossId);
}
