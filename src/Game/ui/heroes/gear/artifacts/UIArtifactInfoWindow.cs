using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the details of an artifact, and lets the player add it to the edited squad or remove it.</summary>
public sealed partial class UIArtifactInfoWindow : UILobbyWindowBase
{
    public Label nameText = null!;
    public Label descText = null!;
    public Image artifactImage = null!;
    public SceneObject starGrid = null!;

    /// <summary>The level of the artifact. Visible only if the player has the artifact.</summary>
    public Label enhanceText = null!;

    /// <summary>The message that is shown if the player doesn't have the artifact.</summary>
    public SceneObject noHaveObj = null!;

    /// <summary>The bonuses for owning the artifact, whether it is in a squad or not.</summary>
    public SceneObject statGrid = null!;

    /// <summary>The bonuses for owning the artifact, with their heading. Hidden if there are none.</summary>
    public SceneObject haveEffect = null!;

    [SetByCode]
    public int did;

    [SetByCode]
    public int presetId;

    [SetByCode]
    public PresetBattleMode presetBattleMode;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UIPetStatSlot> statSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var isTrial = ClientLocalDataStore.Instance.IsLastSelectedTrialPresetId();
        var artifact = isTrial ? dataStore.GetTrialServerArtifact(did) : dataStore.GetServerArtifact(did);
        if (dataStore.GetArtifactData(did, artifact?.grade ?? 0) is not { } row) return;
        ShowLooks(row, artifact);
        ShowOwnedEffect();
        RefreshEnhancement(artifact);
        RefreshSquad(isOwned: artifact != null);
    }

    /// <summary>Shows the bonuses for owning the artifact. Artifacts that are lent for a trial don't count.</summary>
    private void ShowOwnedEffect()
    {
        if (dataStore.GetArtifactData(did, dataStore.GetServerArtifact(did)?.grade ?? 0) is not { } own) return;
        haveEffect.IsActive = own.HaveStatusValueList.Exists(static value => value != 0);
        UIHelper.ShowStats(statSlots, statGrid, own.HaveStatusTypeList, own.HaveChangeStatusTypeList, own.HaveStatusValueList);
    }

    private void ShowLooks(ClientArtifactData row, ServerArtifactData? artifact)
    {
        var isOwned = artifact != null;
        noHaveObj.IsActive = !isOwned;
        enhanceText.Object.IsActive = isOwned;
        enhanceText.Text = $"+{row.Grade}";
        artifactImage.Sprite = CodeHelper.GetSprite("UI_Artifact", row.IconName);
        artifactImage.SetGrayScale(!isOwned);
        nameText.Text = GetText(row.NameKey);
        descText.Text = UIHelper.AutoSetValuesGradeArtifactDesc(GetText(row.DescKey), row, dataStore);
        UIHelper.UpdateCharacterStarSlot(starSlots, row.Grade, starGrid, 1);
    }
}
