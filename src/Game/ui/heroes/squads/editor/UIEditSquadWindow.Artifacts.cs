/*
 * Runs the artifact list of the squad editor, together with its draw and reset buttons.
 * CreateArtifactSlots makes the cells and connects their clicks, and has to run before
 * RefreshArtifact, which fills them in sorted order and updates the draw button. A click on a cell
 * goes through OnClick_Artifact to ShowButtons, which decides what the player can do with that
 * artifact. In a trial, the lent artifacts replace the player's own, and drawing, resetting and
 * locking are hidden.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed partial class UIEditSquadWindow
{
    public SceneObject artifactGrid = null!;
    public Scroll artifactScrollRect = null!;
    public Button drawArtifactBtn = null!;
    public SceneObject resetArtifactBtn = null!;
    public Label drawArtifactMaterialCountText = null!;
    public Image drawArtifactIcon = null!;
    public Image drawDrawAlarmImage = null!;

    [SetByCode]
    public List<UIInventoryArtifactSlot> artifactInventorySlots = [];

    public void OnClick_DrawArtifact() => eventHandler.OnClick_ArtifactSummonBtn();

    public void OnClick_ResetArtifact() => eventHandler.OnClick_ResetArtifactBtn();

    /// <summary>The item that the player needs to draw an artifact.</summary>
    private ClientItemData? DrawItem => dataStore.GetItemData(dataStore.Prices.NextArtifact(0).ItemId);

    private void CreateArtifactSlots()
    {
        UIHelper.CreateSlot(nameof(UIInventoryArtifactSlot), artifactInventorySlots, artifactGrid, 1, ArtifactRows().Count);
        for (var i = 0; i < artifactInventorySlots.Count; i++)
        {
            var slot = artifactInventorySlots[i];
            // This is the index of the cell, not of an artifact. A refresh can put another
            // artifact into the same cell.
            slot.positionIndex = i;
            slot.onClickSlot = OnClick_Artifact;
            // The lambdas read Page at the time of the click, so they use the preset that is
            // selected then.
            slot.onClickInfoBtn = did => eventHandler.OnClick_FormationArtifactSlot(Page.battleMode, Page.selectedPresetId, did);
            slot.onClickEquipBtn = did => eventHandler.OnClick_ArtifactEquipBtn(Page.selectedPresetId, did);
            slot.onClickReleaseBtn = OnClick_ArtifactRelease;
            slot.onClickLockBtn = did => eventHandler.OnClick_ArtifactLockBtn(did);
        }
    }

    /// <summary>Returns one table row for each artifact.</summary>
    private List<ClientArtifactData> ArtifactRows() => dataStore.GetArtifactDataAll().FindAll(row => row.Grade == 1);

    private void RefreshArtifact()
    {
        var places = FindPlaces(dataStore.GetBattleFormationArtifacts().Select(member => (member.did, member.presetId)));
        // ToDictionary throws on a repeated key, so each did may occur only once in the records.
        var owned = (IsTrial ? dataStore.GetTrialServerArtifacts() : dataStore.GetServerArtifacts()).ToDictionary(artifact => artifact.did);
        // In a trial, list only the artifacts that are lent to the player, because the player can't get any others there.
        var rows = IsTrial ? ArtifactRows().FindAll(row => owned.ContainsKey(row.Id)) : ArtifactRows();
        UIHelper.ShowSlots(artifactInventorySlots, Sort(rows, owned, places), (slot, row) =>
        {
            slot.SetSlot(owned.GetValueOrDefault(row.Id), row, dataStore.GetArtifactExp());
            // Has to follow SetSlot. The &= can only turn the alarm off, so outside a trial the
            // value stays as it was.
            slot.alarmImage.Enabled &= !IsTrial;
            slot.clickInfo.IsActive = false;
            ShowPlace(row.Id, places, slot);
        });
        RefreshDraw(owned.Count);
    }

    /// <summary>
    /// Sorts by OrderOf first, then puts owned artifacts before missing ones, because false sorts
    /// before true. Higher grade, higher exp and higher id follow. With equal OrderOf, grade 3 with
    /// 40 exp comes before grade 3 with 10 exp, and an artifact without a record comes last.
    /// </summary>
    private static List<ClientArtifactData> Sort(
        List<ClientArtifactData> rows, Dictionary<int, ServerArtifactData> owned, Dictionary<int, int> places) =>
    [
        .. from row in rows
           let record = owned.GetValueOrDefault(row.Id)
           orderby OrderOf(row.Id, places), record == null, record?.grade descending, record?.exp descending, row.Id descending
           select row,
    ];

    private void RefreshDraw(int ownedCount)
    {
        // The price of the next draw depends on how many artifacts the player already has.
        var price = dataStore.Prices.NextArtifact(ownedCount);
        var held = dataStore.GetItemStackCount(price.ItemId);
        drawArtifactMaterialCountText.Text = CodeHelper.GetPriceText(price.Count, held);
        drawArtifactIcon.Sprite = CodeHelper.GetSprite("UI_Common", DrawItem?.IconName ?? "");
        drawDrawAlarmImage.Enabled = dataStore.CanDrawArtifact();
        drawArtifactBtn.Object.IsActive = resetArtifactBtn.IsActive = !IsTrial;
        // The number of cells serves as the total number of artifacts. With 30 cells and 30 owned,
        // "AllArtifactsFound" is given even if the player also lacks the item. An empty string
        // means that there is no refusal.
        SetRefusal(drawArtifactBtn, ownedCount >= artifactInventorySlots.Count ? "AllArtifactsFound"
            : held < price.Count ? nameof(ServerErrorCode.NOT_ENOUGH_ITEM_STACK_COUNT) : "");
    }

    /// <summary>Shows the action buttons of the artifact. A second click doesn't hide them.</summary>
    private void OnClick_Artifact(int did)
    {
        foreach (var slot in artifactInventorySlots)
        {
            // Compares every cell, so showing the buttons of one artifact hides those of the
            // others.
            slot.clickInfo.IsActive = slot.artifactDid == did;
            if (slot.clickInfo.IsActive) ShowButtons(slot);
        }
    }

    private void ShowButtons(UIInventoryArtifactSlot slot)
    {
        var artifact = IsTrial ? dataStore.GetTrialServerArtifact(slot.artifactDid) : dataStore.GetServerArtifact(slot.artifactDid);
        // A missing artifact is reported before a full squad, so the player learns first that
        // there is nothing to equip.
        ShowButtons(slot, presetId => HasArtifact(presetId, slot.artifactDid),
            artifact == null ? "NotFoundYet" : dataStore.HasEmptyArtifactSlot(Page.selectedPresetId) ? "" : "CannotBeEquipAnymore");
        slot.lockBtn.Object.IsActive = artifact != null && !IsTrial;
        artifactScrollRect.Reveal(slot.Rect);
    }

    private void OnClick_ArtifactRelease(int did)
    {
        // The artifact can be in more than one watched preset, so it is removed from each one that
        // has it, with a separate event for each.
        foreach (var presetId in WatchedPresets)
            if (HasArtifact(presetId, did)) eventHandler.OnClick_UnEquipArtifact(presetId, did);
    }

    private bool HasArtifact(int presetId, int did) => dataStore.GetBattleFormationArtifact(presetId, did) != null;
}
