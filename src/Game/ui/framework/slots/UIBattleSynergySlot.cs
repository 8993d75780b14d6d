using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>A synergy of a team, with one mark for each hero that its highest tier needs.</summary>
public sealed class UIBattleSynergySlot : Widget
{
    public Image icon = null!;
    public Button iconBtn = null!;
    public SceneObject activatedCount = null!;
    public Label activatedCountText = null!;
    public Grid markGrid = null!;

    [SetByCode]
    public List<UIBattleSynergyCountMark> markSlots = [];

    [SetByCode]
    public SynergyType synergyType;

    /// <summary>Takes the slot's place in the world.</summary>
    [SetByCode]
    public Action<SynergyType, Vector3>? onClickIcon;

    /// <param name="synergyData">The tiers of the synergy.</param>
    public void SetSynergy(BattleSynergy synergy, List<ClientBattleSynergy> synergyData)
    {
        synergyType = synergy.type;
        SetSynergyIcon(synergy.imageName);
        if (synergyData.Count >= 2) markGrid.Columns = synergyData[1].NeedCount - synergyData[0].NeedCount;
        RefreshMark(synergy.Count, synergyData);
    }

    public void SetSynergyIcon(string iconName) => icon.Sprite = CodeHelper.GetSprite("UI_Synergy", iconName);

    /// <summary>The marks of a tier fill together, when enough heroes count; each hero that counts lights the rim of one.</summary>
    public void RefreshMark(int count, List<ClientBattleSynergy> synergyData)
    {
        var needs = synergyData.Select(row => row.NeedCount).Order().ToList();
        icon.IsGrey = needs.Count > 0 && count < needs[0];
        UIHelper.CreateSlot(nameof(UIBattleSynergyCountMark), markSlots, markGrid.Object, 1, needs.LastOrDefault());
        for (var i = 0; i < markSlots.Count; i++)
        {
            var mark = markSlots[i];
            mark.Object.IsActive = i < needs.LastOrDefault();
            mark.full.Enabled = needs.Find(need => i < need) is var tier and > 0 && count >= tier;
            mark.border.Enabled = i < count;
        }
    }

    public void EnableCountMark(bool enabled)
    {
        foreach (var mark in markSlots) mark.Object.IsActive = false;
    }

    public void Reset() => Object.IsActive = false;

    public void OnClick_Icon() => onClickIcon?.Invoke(synergyType, Object.Position);
}
