using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>All about one artifact. Opened from the squad editor, it also puts the artifact into the squad or takes it out.</summary>
public sealed partial class UIArtifactInfoWindow : UILobbyWindowBase
{
    public Label nameText = null!;
    public Label descText = null!;
    public Image artifactImage = null!;
    public SceneObject starGrid = null!;

    /// <summary>Shown only for an artifact that the player owns.</summary>
    public Label enhanceText = null!;

    /// <summary>Shown for one that the player has not.</summary>
    public SceneObject noHaveObj = null!;

    /// <summary>What owning it gives, whether it is in a squad or not.</summary>
    public SceneObject statGrid = null!;

    /// <summary>With its heading, for those that give something.</summary>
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

    /// <summary>A lent artifact gives nothing by itself, the player's own does in a trial, too.</summary>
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
