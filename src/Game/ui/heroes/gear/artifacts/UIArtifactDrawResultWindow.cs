/*
 * Shows one slot for each artifact in the list of drawn artifacts, and then plays an effect. All
 * of this happens in Refresh, so each refresh also asks for the effect again.
 */
using Engine;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the artifacts that have just been drawn.</summary>
public sealed class UIArtifactDrawResultWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    private readonly List<UIArtifactDrawResultSlot> slots = [];
    /// <summary>
    /// Passed by reference, so that PlayEffect can keep the effect here between calls.
    /// </summary>
    private VisualEffect? visualEffect;

    public override void Refresh()
    {
        base.Refresh();
        var drawn = dataStore.GetDrawnArtifacts();
        UIHelper.CreateSlot(nameof(UIArtifactDrawResultSlot), slots, grid, 1, drawn.Count);
        UIHelper.ShowSlots(slots, drawn, (slot, artifact) =>
        {
            // The row depends on the grade as well as the did, so the description fits the drawn
            // grade. Without a row, only this slot is left unfilled.
            if (dataStore.GetArtifactData(artifact.did, artifact.grade) is not { } row) return;
            slot.nameText.Text = GetText(row.NameKey);
            slot.descText.Text = UIHelper.AutoSetValuesGradeArtifactDesc(GetText(row.DescKey), row, dataStore);
            slot.iconImg.Sprite = CodeHelper.GetSprite("UI_Artifact", row.IconName);
        });
        PlayEffect(ref visualEffect, effectName, effectPivot);
    }
}
