using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a roulette prize, either on the wheel or, once the player has won it, on its own.</summary>
public sealed class UIBattleRouletteWedge : Widget
{
    private static readonly Color Gain = Color.Parse("#6F6161"), Loss = Color.Parse("#C33232");
    private static readonly Color WonGain = Color.Parse("#FFF4DD"), WonLoss = Color.Parse("#DF3F3F");

    /// <summary>The part that is rotated to the wedge's position on the wheel.</summary>
    public SceneObject center = null!;
    public Image icon = null!;
    public Label count = null!;

    /// <summary>The name of the prize, or null on the wheel, where there is no room for it.</summary>
    public Label? nameText;

    /// <param name="zr">The angle in degrees.</param>
    public void InitAngle(float zr) => center.LocalRotation = zr;

    public void SetSlot(ClientBattleRoulette data, bool isResult)
    {
        var isStat = data.EItemType == BattleRouletteItemType.CharacterStatus;
        var isIncrease = isStat ? data.StatusValue > 0 : data.Count > 0;
        icon.Sprite = isStat
            ? CodeHelper.GetSprite("UI_Common", data.EStatusType.GetIconName())
            : CodeHelper.GetSprite(data.AtlasName, data.IconName);
        count.Text = (isIncrease ? "+" : "")
            + (isStat ? data.EStatusType.GetValueText(data.EChangeStatusType, data.StatusValue) : data.Count.ToString());
        if (nameText != null) nameText.Text = GetName(data);
        SetColor(isIncrease, isResult);
    }

    public void SetColor(bool isIncrease, bool isResult) =>
        count.Color = isResult ? (isIncrease ? WonGain : WonLoss) : isIncrease ? Gain : Loss;

    private static string GetName(ClientBattleRoulette data) => GetText(data.EItemType switch
    {
        BattleRouletteItemType.CharacterStatus => data.EStatusType.ToString(),
        BattleRouletteItemType.StageShopProduct when ClientDataStore.Instance.GetStageShopProduct(data.ItemId) is { } product => product.NameKey,
        _ => "BattleGold",
    });
}
