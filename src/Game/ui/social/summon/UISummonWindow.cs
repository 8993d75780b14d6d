using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Summons heroes and pets. Some summons feature a hero or pet for a limited time, which makes its cards more likely.</summary>
public sealed partial class UISummonWindow : UILobbyWindowBase
{
    // The effects that cover the screen during a summon.
    public string summonResultMainEffectName = "";
    public string summonResultMainSpecialEffectName = "";
    public SceneObject effectPivot = null!;

    /// <summary>The overlay that blocks all buttons during a summon, so that the player can't pay again or leave before seeing the result.</summary>
    public SceneObject directingArea = null!;

    /// <summary>The summon type of the selected tab.</summary>
    [SetByCode]
    public CommonDrawType selectedDrawType = CommonDrawType.Character;

    /// <summary>The id of the selected summon, or 0 for an ordinary summon, which never features a hero or pet.</summary>
    [SetByCode]
    public int selectedPickupId;

    /// <summary>The id of the featured hero or pet, or 0 if there is none or the player hasn't chosen one yet.</summary>
    [SetByCode]
    public int selectedPickupDid;

    private bool isCustom;

    public bool isProgressDirecting => directingArea.IsActive;

    private bool IsPet => selectedDrawType == CommonDrawType.Pet;

    private ItemType NormalTicket => SummonTickets.Ordinary(selectedDrawType);

    private ItemType PickupTicket => SummonTickets.Featured(selectedDrawType, isCustom);

    public override void ReloadData() => eventHandler.OnClick_SummonWindowBtn();

    public override void Refresh()
    {
        base.Refresh();
        LeaveEndedPickup();
        var (normal, pickup) = (dataStore.GetItemDataItemType(NormalTicket), dataStore.GetItemDataItemType(PickupTicket));
        if (normal == null || pickup == null) return;
        RefreshTabs();
        CreateDrawButtons();
        RefreshPage();
        RefreshDrawButtons(selectedPickupId == 0 ? normal : pickup);
        ShowGoods(normal, pickup);
    }

    /// <param name="isSpecial">Whether one of the summons gave the highest possible number of cards.</param>
    public void PlaySummonResultEffect(bool isSpecial)
    {
        directingArea.IsActive = true;
        var name = isSpecial ? summonResultMainSpecialEffectName : summonResultMainEffectName;
        VisualEffectFactory.Instance.CreateEffect(name, effectPivot, isPlay: true, isUIEffect: true);
    }

    public override void OnBackKey()
    {
        if (!isProgressDirecting) base.OnBackKey();
    }

    public void FinishDirecting() => directingArea.IsActive = false;

    public void OnClick_RateBtn() => eventHandler.OnClick_SummonRateBtn(selectedDrawType, selectedPickupId);

    private void ShowGoods(ClientItemData normal, ClientItemData pickup)
    {
        ShowGoodsDisplay(
        [
            UIHelper.GetGoodsInfo(normal, dataStore),
            UIHelper.GetGoodsInfo(pickup, dataStore),
            new() { goodsType = GoodsType.Gem },
        ]);
    }
}
