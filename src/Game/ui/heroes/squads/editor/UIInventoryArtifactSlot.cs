/*
 * Draws one artifact cell and passes clicks on to the window. SetSlot must run before a click is
 * useful, because it stores the id that each handler hands to its callback. Cells are refilled
 * with other artifacts, so SetSlot sets every visible part again for both owned and missing
 * artifacts.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows an artifact in the squad editor's list, which includes artifacts that the player doesn't own.</summary>
public sealed class UIInventoryArtifactSlot : UISquadCandidateSlot
{
    public Image img = null!;
    public Label levelText = null!;
    public SceneObject noHaveObj = null!;
    public SceneObject expProgress = null!;
    public Image expProgressImg = null!;
    public Label expProgressText = null!;
    public Button joinBtn = null!;

    /// <summary>The button with which the player locks the artifact. Locked artifacts are kept when the player resets all others.</summary>
    public Button lockBtn = null!;
    public Image lockBtnImage = null!;

    [SetByCode]
    public int artifactDid;

    /// <summary>The artifact's level, or 0 if the artifact isn't owned or has never been enhanced.</summary>
    [SetByCode]
    public int level;

    [SetByCode]
    public Action<int>? onClickSlot;

    [SetByCode]
    public Action<int>? onClickInfoBtn;

    [SetByCode]
    public Action<int>? onClickEquipBtn;

    [SetByCode]
    public Action<int>? onClickReleaseBtn;

    [SetByCode]
    public Action<int>? onClickLockBtn;

    /// <summary>
    /// The base class shows either this button or the release button, depending on whether the
    /// artifact is in a squad.
    /// </summary>
    public override Button JoinButton => joinBtn;

    /// <summary>
    /// A null record means that the artifact isn't owned. The id then still comes from the table
    /// row, so clicks on the cell work.
    /// </summary>
    public void SetSlot(ServerArtifactData? artifactData, ClientArtifactData clientData, List<ClientArtifactExp> expData)
    {
        var isOwned = artifactData != null;
        (artifactDid, level) = (clientData.Id, artifactData?.grade ?? 0);
        nameText.Text = GetText(clientData.NameKey);
        img.Sprite = CodeHelper.GetSprite("UI_Artifact", clientData.IconName);
        img.SetGrayScale(!isOwned);
        levelText.Object.IsActive = starGrid.IsActive = lockBtn.Object.IsActive = isOwned;
        levelText.Text = $"+{level}";
        noHaveObj.IsActive = notOwned.IsActive = !isOwned;
        // Reads the id assigned above, so it can't be moved before that assignment.
        alarmImage.Enabled = CodeHelper.CanEnhanceArtifact(artifactDid);
        var isLocked = artifactData is { isLock: true };
        lockBtnImage.Sprite = CodeHelper.GetSprite("UI_Common", isLocked ? "common_icon_lock2_lock" : "common_icon_lock2_unlock");
        UIHelper.UpdateCharacterStarSlot(starSlots, level, starGrid, 0.9f);
        // Finds the experience needed for the next level: level 3 reads row 4, and level 0 reads
        // row 1. Without such a row, as after the last level, the result is 0.
        var nextExp = expData.Find(row => row.Level == level + 1)?.Exp ?? 0;
        UIHelper.ShowArtifactExp(expProgress, expProgressText, expProgressImg, artifactData?.exp ?? 0, nextExp);
    }

    /// <summary>
    /// An owned artifact that has never been enhanced has level 0 and therefore doesn't count as
    /// enabled.
    /// </summary>
    public bool IsArtifactEnabled() => level > 0;

    /// <summary>
    /// Without a callback, the click has no effect. The same holds for the handlers below.
    /// </summary>
    public void OnClick_Slot() => onClickSlot?.Invoke(artifactDid);

    public void OnClick_Info() => onClickInfoBtn?.Invoke(artifactDid);

    public void OnClick_Equip() => onClickEquipBtn?.Invoke(artifactDid);

    public void OnClick_Release() => onClickReleaseBtn?.Invoke(artifactDid);

    public void OnClick_Lock() => onClickLockBtn?.Invoke(artifactDid);
}
