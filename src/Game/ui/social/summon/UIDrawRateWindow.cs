using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the odds of a summon: how likely each number of cards is, and how likely each hero or pet is.</summary>
public sealed partial class UIDrawRateWindow : UILobbyWindowBase
{
    public Label titleText = null!;
    public SceneObject countGrid = null!;
    public SceneObject grid = null!;

    [SetByCode]
    public CommonDrawType commonDrawType = CommonDrawType.Character;

    /// <summary>The id of the summon, or 0 for an ordinary summon, which never features a hero or pet.</summary>
    [SetByCode]
    public int pickupId;

    private readonly List<UIDrawCountRateSlot> countSlots = [];
    private readonly List<UIDrawRateSlot> slots = [];

    private bool IsPet => commonDrawType == CommonDrawType.Pet;

    public override void Refresh()
    {
        base.Refresh();
        titleText.Text = GetText(IsPet ? "PetRateInfo" : "CharacterRateInfo");
        var counts = dataStore.GetDrawCountRate(commonDrawType);
        UIHelper.CreateSlot(nameof(UIDrawCountRateSlot), countSlots, countGrid, 1, counts.Count);
        UIHelper.ShowSlots(countSlots, counts, ShowCount);
        var shares = GetShares();
        UIHelper.CreateSlot(nameof(UIDrawRateSlot), slots, grid, 1, shares.Count);
        UIHelper.ShowSlots(slots, shares, ShowShare);
    }

    private static void ShowCount(UIDrawCountRateSlot slot, ClientDrawCountRate row)
    {
        slot.countText.Text = string.Format(GetText("SummonCardSheet"), row.Count);
        slot.rateText.Text = $"{row.Rate / 100f:0.#}%";
    }

    private void ShowShare(UIDrawRateSlot slot, Share share)
    {
        slot.nameText.Text = GetText(share.NameKey);
        slot.characterRateText.Text = $"{share.Percent:0.00#}%";
        slot.pickupObj.IsActive = share.IsFeatured;
        if (IsPet) slot.spineLoader.LoadSpine(share.SpineName, "idle");
        else slot.spineLoader.LoadCharacterSpine(share.Id);
        ShowCards(slot);
    }

    /// <summary>Shows how many cards a normal summon and a rare summon give, and how likely each of them is.</summary>
    private void ShowCards(UIDrawRateSlot slot)
    {
        var info = dataStore.GetDrawInfos().Find(row => row.EDrawType == commonDrawType);
        var specialRate = dataStore.GetGameConfigInt("SpecialSummonRate");
        slot.normalRateText.Text = $"{(10000 - specialRate) / 100:0.00#}%";
        slot.specialRateText.Text = $"{specialRate / 100:0.00#}%";
        slot.normalCountText.Text = string.Format(GetText("SummonCardSheet"), $"{info?.MinCount} ~ {info?.MaxCount}");
        slot.specialCountText.Text = string.Format(GetText("SummonCardSheet"), dataStore.GetGameConfigInt("MaxSpecialSummonCount"));
    }
}
