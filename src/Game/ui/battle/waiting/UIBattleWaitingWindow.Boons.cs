/*
 * Shows the artifacts and the roulette's stat changes from battleDataStore, and opens and closes
 * the description panels. RefreshArtifacts works with a fixed number of slots and marks the unused
 * ones as empty, while RefreshRouletteBuffs asks for as many slots as there are changes. CloseTips
 * treats the artifact panel and the pet descriptions of both teams as one group.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the squad's artifacts, and the stat changes that the player has won on the roulette.</summary>
public sealed partial class UIBattleWaitingWindow
{
    /// <summary>The panel that describes the artifacts.</summary>
    public SceneObject artifactInfo = null!;
    public SceneObject artifactGrid = null!;
    public SceneObject rouletteBuffGrid = null!;

    private readonly List<UIBattleArtifactSlot> artifactSlots = [];
    private readonly List<UIBattleRouletteBuffSlot> rouletteBuffSlots = [];

    public void OnClick_ArtifactInfo() => artifactInfo.IsActive = !artifactInfo.IsActive;

    /// <summary>Closes the descriptions of artifacts and pets.</summary>
    /// <returns>False if no description was open.</returns>
    public bool CloseTips()
    {
        var tips = petSkillSlots.Concat(redTeamPetSkillSlots).Select(static slot => slot.descObj).Append(artifactInfo);
        // ToList is needed because Where is lazy. Without it, a count after the loop would check
        // the panels again, find them all closed, and report that nothing was open.
        var open = tips.Where(static tip => tip.IsActive).ToList();
        foreach (var tip in open) tip.IsActive = false;
        return open.Count > 0;
    }

    private void RefreshArtifacts()
    {
        UIHelper.CreateSlot(nameof(UIBattleArtifactSlot), artifactSlots, artifactGrid, 1, Global.GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT);
        var worn = battleDataStore.GetArtifacts();
        // Slots past the last artifact get null: with two artifacts, index 2 is out of range and
        // gives an empty slot.
        foreach (var (i, slot) in artifactSlots.Index()) ShowArtifact(slot, worn.ElementAtOrDefault(i));
    }

    private void ShowArtifact(UIBattleArtifactSlot slot, ClientArtifactData? row)
    {
        // Exactly one of the two objects is active, and both are set before the return, so a slot
        // whose artifact is gone doesn't keep showing it.
        slot.noArtifactDesc.IsActive = row == null;
        slot.inner.IsActive = row != null;
        if (row == null) return;
        slot.nameText.Text = GetText(row.NameKey);
        slot.descText.Text = UIHelper.AutoSetValuesGradeArtifactDesc(GetText(row.DescKey), row, commonDataStore);
        slot.iconImage.Sprite = CodeHelper.GetSprite("UI_Artifact", row.IconName);
    }

    private void RefreshRouletteBuffs()
    {
        // Changes that add up to nothing are left out, so they take no slot.
        var buffs = battleDataStore.GetRouletteChangeStatusInfos().FindAll(static buff => buff.statValue != 0);
        UIHelper.CreateSlot(nameof(UIBattleRouletteBuffSlot), rouletteBuffSlots, rouletteBuffGrid, 1, buffs.Count);
        UIHelper.ShowSlots(rouletteBuffSlots, buffs, static (slot, buff) =>
        {
            slot.buffImage.Sprite = CodeHelper.GetSprite("UI_Common", buff.statType.GetIconName());
            // Only gains get a plus sign here.
            slot.buffText.Text = (buff.statValue > 0 ? "+" : "") + buff.statType.GetValueText(buff.changeStatusType, buff.statValue);
        });
    }
}
