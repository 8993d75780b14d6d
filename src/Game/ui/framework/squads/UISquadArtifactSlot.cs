/*
 * Holds the widgets and state of one artifact slot. UIHelper calls Init, then writes the id, icon
 * and enhancement text itself and leaves only the stars to SetSlot.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>An artifact slot of a squad.</summary>
public sealed class UISquadArtifactSlot : Widget
{
    public Image iconImg = null!;
    public Label enhanceText = null!;
    public SceneObject starGrid = null!;
    public UIContentsAlarm alarm = null!;

    [SetByCode]
    public List<UICharacterStarSlot> starSlots = [];

    [SetByCode]
    public int position;

    [SetByCode]
    public int artifactDid;

    [SetByCode]
    public Action<int>? onClickSlot;

    /// <summary>
    /// Doesn't touch the alarm, which UpdateFormationArtifact sets after this call.
    /// </summary>
    public void Init()
    {
        artifactDid = 0;
        iconImg.Object.IsActive = enhanceText.Object.IsActive = starGrid.IsActive = false;
    }

    /// <summary>
    /// Null draws the stars for grade 0.
    /// </summary>
    public void SetSlot(ServerArtifactData? artifactData)
    {
        starGrid.IsActive = true;
        UIHelper.UpdateCharacterStarSlot(starSlots, artifactData?.grade ?? 0, starGrid, 0.9f);
    }

    /// <summary>
    /// Passes 0 when the slot is empty.
    /// </summary>
    public void OnClick_Slot() => onClickSlot?.Invoke(artifactDid);
}
