using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Chooses random prizes for the roulette wheel, and lists all types of prizes that can appear on it.</summary>
public sealed partial class UIBattleRouletteWindow
{
    private const int WedgeCount = 8;

    /// <summary>The id of the shop product that is the grand prize. It is on every wheel until it has been won.</summary>
    private const int GreatPrize = 15;

    public SceneObject statGrid = null!;

    /// <summary>The prizes that can still be won in this run.</summary>
    [SetByCode]
    public List<ClientBattleRoulette> battleRoulettes = [];

    /// <summary>The prizes on the wheel, in the order of its wedges.</summary>
    [SetByCode]
    public List<ClientBattleRoulette> drawnRouletteData = [];

    /// <summary>Whether the wheel gets new prizes when the window opens.</summary>
    [SetByCode]
    public bool isRefreshData = true;

    private readonly List<UIBattleRouletteStatSlot> statSlots = [];

    private void DrawWedges()
    {
        if (battleRoulettes.Count == 0) battleRoulettes = [.. commonDataStore.GetBattleRouletteData()];
        var candidates = battleRoulettes.FindAll(static row => row.ItemId != GreatPrize && (row.Count > 0 || row.StatusValue > 0));
        var great = battleRoulettes.Find(static row => row is { EItemType: BattleRouletteItemType.StageShopProduct, ItemId: GreatPrize });
        drawnRouletteData = CodeHelper.DrawItem(candidates, great == null ? WedgeCount : WedgeCount - 1, false);
        if (great != null) drawnRouletteData.Add(great);
        CodeHelper.ShuffleList(drawnRouletteData);
        isRefreshData = false;
    }

    private void LayWedges()
    {
        wheel.spinAxis.LocalRotation = 0;
        for (var i = 0; i < drawnRouletteData.Count; i++) wheel.AddWedge(i, drawnRouletteData[i]);
        wheel.ClearWedges(drawnRouletteData.Count);
    }

    /// <summary>Makes sure that the prize can't be won again. Compares values, because a resumed run contains copies of the prizes.</summary>
    private void RemoveFromPool(ClientBattleRoulette prize)
    {
        var index = battleRoulettes.FindIndex(row => Describe(row) == Describe(prize));
        if (index >= 0) battleRoulettes.RemoveAt(index);
    }

    private static (BattleRouletteItemType, int, CharacterStatusType, ChangeStatusType, float, int) Describe(ClientBattleRoulette row) =>
        (row.EItemType, row.ItemId, row.EStatusType, row.EChangeStatusType, row.StatusValue, row.Count);

    private void RefreshPrizes()
    {
        var kinds = commonDataStore.GetBattleRouletteData().DistinctBy(static row => row.EItemType switch
        {
            BattleRouletteItemType.CharacterStatus => (row.EItemType, (int)row.EStatusType),
            BattleRouletteItemType.StageShopProduct => (row.EItemType, row.ItemId),
            _ => (row.EItemType, 0),
        }).ToList();
        UIHelper.CreateSlot(nameof(UIBattleRouletteStatSlot), statSlots, statGrid, 1, kinds.Count);
        UIHelper.ShowSlots(statSlots, kinds, ShowKind);
    }

    private void ShowKind(UIBattleRouletteStatSlot slot, ClientBattleRoulette row)
    {
        var isStat = row.EItemType == BattleRouletteItemType.CharacterStatus;
        slot.iconImg.Sprite = isStat
            ? CodeHelper.GetSprite("UI_Common", row.EStatusType.GetIconName())
            : CodeHelper.GetSprite(row.AtlasName, row.IconName);
        slot.nameText.Text = row.EItemType switch
        {
            BattleRouletteItemType.CharacterStatus => GetText(row.EStatusType.ToString()),
            BattleRouletteItemType.StageShopProduct => GetText(commonDataStore.GetStageShopProduct(row.ItemId)?.NameKey),
            _ => $"{GetText("BattleGold")} +-",
        };
    }
}
