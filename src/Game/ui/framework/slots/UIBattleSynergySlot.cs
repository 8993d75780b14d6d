using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a synergy. <see cref="SetSynergy"/> adds a mark for each hero that it needs, and makes it grey until it reaches the first tier.</summary>
public sealed class UIBattleSynergySlot : Widget
{
    private const int HighestFrame = 3;

    public Image icon = null!;

    /// <summary>The frame, which is more ornate for higher tiers.</summary>
    public Image frame = null!;
    public Button iconBtn = null!;
    public SceneObject activatedCount = null!;
    public Label activatedCountText = null!;
    public Grid markGrid = null!;

    /// <summary>Raised when the icon is tapped. Arguments: the synergy, and the slot's world position.</summary>
    [SetByCode]
    public Action<SynergyType, Vector3>? onClickIcon;

    [SetByCode]
    public SynergyType synergyType;

    [SetByCode]
    public List<UIBattleSynergyCountMark> markSlots = [];

    /// <param name="synergyData">The table rows of the synergy, one for each tier.</param>
    public void SetSynergy(BattleSynergy synergy, List<ClientBattleSynergy> synergyData)
    {
        synergyType = synergy.type;
        SetSynergyIcon(synergy.imageName);
        if (synergyData.Count >= 2) markGrid.Columns = synergyData[1].NeedCount - synergyData[0].NeedCount;
        RefreshMark(synergy.Count, synergyData);
    }

    public void SetSynergyIcon(string iconName) => icon.Sprite = CodeHelper.GetSprite("UI_Synergy", iconName);

    /// <summary>Updates the marks: one border for each hero with the synergy, and filled marks for all tiers that have been reached.</summary>
    public void RefreshMark(int count, List<ClientBattleSynergy> synergyData)
    {
        EnableCountMark(false);
        if (synergyData.Count == 0) return;
        var needs = synergyData.Select(static row => row.NeedCount).Order().ToArray();
        icon.SetGrayScale(count < needs[0]);
        ShowTier(count, needs);
        UIHelper.CreateSlot(nameof(UIBattleSynergyCountMark), markSlots, markGrid.Object, 1, needs[^1]);
        for (var i = 0; i < needs[^1]; i++)
        {
            markSlots[i].Object.IsActive = true;
            markSlots[i].full.Enabled = count >= needs.First(need => i < need);
            markSlots[i].border.Enabled = i < count;
        }
    }

    /// <summary>Hides all marks; the argument has no effect. <see cref="RefreshMark"/> shows them again.</summary>
    public void EnableCountMark(bool enabled)
    {
        foreach (var mark in markSlots) mark.Object.IsActive = false;
    }

    public void Reset() => Object.IsActive = false;

    public void OnClick_Icon() => onClickIcon?.Invoke(synergyType, Object.Position);

    private void ShowTier(int count, int[] needs)
    {
        var reached = needs.Count(need => count >= need);
        var tier = reached == 0 ? 0 : Math.Max(1, HighestFrame - needs.Length + reached);
        frame.Sprite = CodeHelper.GetSprite("UI_Common", $"common_ui_hexagon_{tier}");
        activatedCountText.Text = $"{count}/{(reached < needs.Length ? needs[reached] : needs[^1])}";
    }
}
