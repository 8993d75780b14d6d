/*
 * Works out the price of the artifact's next level and decides which buttons the player can use.
 * RefreshEnhancement covers the experience, the materials and the enhance button, and RefreshSquad
 * covers the equip and release buttons. Neither changes the artifact or the squad: the click
 * methods pass the did, and the presetId for squad changes, to the event handler.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

/// <summary>Shows the artifact's next enhancement, and the buttons that add the artifact to a squad or remove it.</summary>
public sealed partial class UIArtifactInfoWindow
{
    /// <summary>The experience bar. Visible only for levels that need experience.</summary>
    public SceneObject expProgress = null!;
    public Image expProgressImg = null!;
    public Label expProgressText = null!;
    public UINeedMaterialGroup needMaterialGroup = null!;
    public SceneObject maxLevelObj = null!;
    public Button enhanceBtn = null!;
    public string enhanceBtnEffectName = "";
    public string enhanceCharacterEffectName = "";
    public Button equipBtn = null!;
    public Button releaseBtn = null!;

    private VisualEffect? enhanceBtnEffect;
    private VisualEffect? enhanceCharacterEffect;

    /// <summary>Plays the effects of an enhancement. Called when the server has confirmed the enhancement.</summary>
    public void PlayLevelUpEffect()
    {
        PlayEffect(ref enhanceBtnEffect, enhanceBtnEffectName, enhanceBtn.Object);
        PlayEffect(ref enhanceCharacterEffect, enhanceCharacterEffectName, artifactImage.Object);
    }

    public void OnClick_Enhance() => eventHandler.OnClick_PromotionArtifact(did);

    public void OnClick_Equip() => eventHandler.OnClick_ArtifactEquipBtn(presetId, did);

    public void OnClick_Release() => eventHandler.OnClick_UnEquipArtifact(presetId, did);

    private void RefreshEnhancement(ServerArtifactData? artifact)
    {
        var steps = dataStore.GetArtifactExp();
        // An artifact that the player doesn't have counts as grade 0, so its next step is level 1.
        // From grade 4 the search is for level 5. Above the last level nothing is found, and the
        // bar gets 0 as the needed experience.
        var next = steps.Find(row => row.Level == (artifact?.grade ?? 0) + 1);
        // A new, empty artifact stands in for one that the player doesn't have, so the window can
        // still show a price. A null price means that the highest level is reached.
        var price = dataStore.Prices.Enhancement(artifact ?? new());
        // Without a price, the material of the first step is used, so the goods display at the end
        // still has an item to show.
        var material = dataStore.GetItemData(price?.Material.ItemId ?? steps[0].MaterialItemId);
        var (held, account) = (dataStore.GetItemStackCount(material?.Id ?? 0), dataStore.GetAccount());
        // Ownership is checked first, because an artifact that the player doesn't have gets a
        // price too and would otherwise be refused for lack of materials, or not at all.
        SetRefusal(enhanceBtn, artifact == null ? "NotFoundYet" : price == null ? "MaxLevel" : CodeHelper.WhyNotPay(price));
        UIHelper.ShowArtifactExp(expProgress, expProgressText, expProgressImg, artifact?.exp ?? 0, next?.Exp ?? 0);

        maxLevelObj.IsActive = price == null;
        needMaterialGroup.Object.IsActive = price != null;
        if (price != null)
            needMaterialGroup.Show(
            [
                new()
                {
                    displayType = UILobbyGoodsDisplayType.Item,
                    iconName = material?.IconName ?? "",
                    needCount = price.Material.Count,
                    curCount = held,
                },
                new() { goodsType = GoodsType.Gold, needCount = price.Gold, curCount = account.gold },
            ]);

        ShowGoodsDisplay([new() { goodsType = GoodsType.Gold }, UIHelper.GetGoodsInfo(material, dataStore)]);
    }

    /// <summary>
    /// During a trial, isOwned is also true for a lent artifact, because the caller looks it up
    /// among the trial artifacts.
    /// </summary>
    private void RefreshSquad(bool isOwned)
    {
        var isMember = dataStore.GetBattleFormationArtifact(presetId, did) != null;
        var isEditing = presetBattleMode == PresetBattleMode.EditSquad;
        // A preset without an Alchemist Dungeon formation gives null, which doesn't match the
        // pattern and so counts as not locked.
        var isLocked = dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
        // At most one of the two buttons is visible, and neither is outside squad editing.
        equipBtn.Object.IsActive = isEditing && !isMember;
        releaseBtn.Object.IsActive = isEditing && isMember;
        // The first reason that applies wins: a confirmed squad, then a missing artifact, then a
        // lack of free slots. For a confirmed squad that is also full, the player sees
        // "SquadIsConfirmed".
        SetRefusal(equipBtn, isLocked ? "SquadIsConfirmed" : !isOwned ? "NotFoundYet" : dataStore.HasEmptyArtifactSlot(presetId) ? "" : "CannotBeEquipAnymore");
        // Only the lock matters here, because the button is visible only for an artifact that is
        // already in the squad.
        SetRefusal(releaseBtn, isLocked ? "SquadIsConfirmed" : "");
    }
}
