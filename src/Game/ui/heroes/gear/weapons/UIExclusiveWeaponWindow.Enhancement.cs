using System.Globalization;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the weapon's current and next-level bonus, and the price and success chance of the next enhancement.</summary>
public sealed partial class UIExclusiveWeaponWindow
{
    public Image weaponIcon = null!;
    public Label levelText = null!;
    public Image statIcon = null!;
    public Label currentValueText = null!;

    /// <summary>The arrow and the value of the next level. Hidden at the highest level.</summary>
    public SceneObject valueChangeObj = null!;
    public Label afterValueText = null!;
    public SceneObject priceObj = null!;
    public Label rateText = null!;
    public UINeedMaterialGroup needMaterialGroup = null!;

    /// <summary>The message that is shown at the highest level.</summary>
    public SceneObject maxLevelObj = null!;
    public Button enhanceBtn = null!;
    public string enhanceSuccessEffectName = "";
    public string enhanceFailEffectName = "";

    /// <summary>Whether the hero's grade is high enough to enhance the weapon. Runes can be put into the weapon at any grade.</summary>
    private bool IsOpen => (dataStore.GetServerCharacter(selectedCharacterId)?.grade ?? 0) >= dataStore.ExclusiveWeaponOpenGrade;

    private VisualEffect? enhanceSuccessEffect;
    private VisualEffect? enhanceFailEffect;

    /// <summary>Plays the effect for success or failure. Called when the response to an enhancement has arrived.</summary>
    public void ShowEnhanceEffect(bool isEnhanceSuccess)
    {
        if (isEnhanceSuccess) PlayEffect(ref enhanceSuccessEffect, enhanceSuccessEffectName, weaponIcon.Object);
        else PlayEffect(ref enhanceFailEffect, enhanceFailEffectName, weaponIcon.Object);
    }

    public void OnClick_Enhance() => eventHandler.OnClick_ExclusiveWeaponEnhanceBtn(selectedCharacterId);

    private void RefreshWeapon(List<ClientExclusiveWeapon> weapon, int level)
    {
        var (current, next) = (weapon.Find(row => row.Level == level), weapon.Find(row => row.Level == level + 1));
        var shown = current ?? next;
        levelText.Text = $"+{level}";
        weaponIcon.Sprite = CodeHelper.GetSprite("UI_ExclusiveWeaponIcon", shown?.IconName ?? "");
        statIcon.Sprite = CodeHelper.GetSprite("UI_Common", shown?.EStatusType.GetIconName() ?? "");
        currentValueText.Text = current == null ? "0" : ValueOf(current);
        afterValueText.Text = next == null ? "" : ValueOf(next);
        valueChangeObj.IsActive = priceObj.IsActive = next != null;
        maxLevelObj.IsActive = next == null;

        var levels = dataStore.GetExclusiveWeaponLevelData();
        var rate = levels.Find(row => row.Level == level + 1)?.EnhanceRate ?? 0;
        rateText.Text = $"{(rate / 100m).ToString("0.##", CultureInfo.InvariantCulture)}%";
        RefreshPrice(dataStore.Prices.WeaponEnhancement(selectedCharacterId, level), levels.Find(row => row.Level == level)?.MaterialItemId ?? 0);
    }

    /// <param name="price">The price of the next level, or null at the highest level.</param>
    /// <param name="lastMaterial">The id of the material that is shown at the highest level.</param>
    private void RefreshPrice(GrowthPrice? price, int lastMaterial)
    {
        var material = dataStore.GetItemData(price?.Material.ItemId ?? lastMaterial);
        var (held, account) = (dataStore.GetItemStackCount(material?.Id ?? 0), dataStore.GetAccount());
        SetRefusal(enhanceBtn, !IsOpen ? "Not_Open_Status_Dice" : price == null ? "MaxLevel" : CodeHelper.WhyNotPay(price),
            dataStore.ExclusiveWeaponOpenGrade);
        needMaterialGroup.Show(
        [
            new()
            {
                displayType = UILobbyGoodsDisplayType.Item,
                iconName = material?.IconName ?? "",
                needCount = price?.Material.Count ?? 0,
                curCount = held,
            },
            new() { goodsType = GoodsType.Gold, needCount = price?.Gold ?? 0, curCount = account.gold },
        ]);
        ShowGoodsDisplay([new() { goodsType = GoodsType.Gold }, UIHelper.GetGoodsInfo(material, dataStore)]);
    }

    private static string ValueOf(ClientExclusiveWeapon row) => row.EStatusType.GetValueText(row.EChangeStatusType, row.StatusValue);
}
