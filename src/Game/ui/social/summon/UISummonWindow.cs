using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Calls heroes and guardians: anybody, or with better chances somebody who is featured for a while.</summary>
public sealed partial class UISummonWindow : UILobbyWindowBase
{
    /// <summary>Screen effects while a summon is played.</summary>
    public string summonResultMainEffectName = "";
    public string summonResultMainSpecialEffectName = "";
    public SceneObject effectPivot = null!;

    /// <summary>Lies over all buttons while a summon is played: nobody pays again, or leaves, before its result is seen.</summary>
    public SceneObject directingArea = null!;

    /// <summary>What the chosen tab stands for.</summary>
    [SetByCode]
    public CommonDrawType selectedDrawType = CommonDrawType.Character;

    /// <summary>0 for the summons without a featured one.</summary>
    [SetByCode]
    public int selectedPickupId;

    /// <summary>The featured hero or pet; 0 while the player has not chosen yet.</summary>
    [SetByCode]
    public int selectedPickupDid;

    private bool isCustom;

    public bool isProgressDirecting => directingArea.IsActive;

    private bool IsPet => selectedDrawType == CommonDrawType.Pet;

    private ItemType NormalTicket => SummonTickets.Ordinary(selectedDrawType);

    private ItemType PickupTicket => SummonTickets.Featured(selectedDrawType, isCustom);

    public override void AskAnew() => eventHandler.OnClick_SummonWindowBtn();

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

    /// <param name="isSpecial">Somebody rare is among those who come.</param>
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
