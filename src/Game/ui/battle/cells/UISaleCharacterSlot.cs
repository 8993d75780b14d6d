using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero who is for sale. The slot is empty after the player has bought the hero.</summary>
public sealed class UISaleCharacterSlot : Widget
{
    private const float SynergyScale = 0.4f;
    private const float StarScale = 0.35f;

    /// <summary>The parent of the synergy icons.</summary>
    public SceneObject grid = null!;

    /// <summary>The hero's card, with everything except the synergy icons.</summary>
    public SceneObject uiObj = null!;
    public Image card = null!;
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Label costLabel = null!;
    public Label levelText = null!;
    public Label remainBuyCountText = null!;
    public SceneObject starGrid = null!;

    [SetByCode]
    public int index;

    /// <summary>Raised when the slot is clicked. Arguments: its index and its position in the world.</summary>
    [SetByCode]
    public Action<int, Vector3>? onClick;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UIBattleSynergySlot> synergySlots = [];

    protected override void OnCreate()
    {
        UIHelper.CreateSlot(nameof(UIBattleSynergySlot), synergySlots, grid, SynergyScale, GameFixedConfig.MAX_SYNERGY_SLOT_SALE_CHARACTER);
        foreach (var slot in synergySlots)
        {
            slot.Object.IsActive = false;
            slot.activatedCount.IsActive = false;
        }
    }

    /// <param name="order">The sorting order of the figure. It has no effect if the figure is drawn on a canvas.</param>
    /// <param name="remainBuyCount">How often the hero can still be bought in this run.</param>
    public void SetUI(SaleCharacter saleCharacter, int order, int remainBuyCount)
    {
        var hero = saleCharacter.characterData;
        LoadSpine(hero.characterId);
        EnableSpine(!saleCharacter.isPurchased);
        SetSynergies(saleCharacter.isPurchased ? [] : saleCharacter.synergyIconNames, saleCharacter.synergies);
        card.Sprite = CodeHelper.GetSprite("UI_Common", CardOf(saleCharacter.synergies));
        EnableUI(!saleCharacter.isPurchased);
        nameText.Text = TextManagerExtension.GetText(ClientDataStore.Instance.GetCharacterData(hero.characterId)?.NameKey ?? "");
        costLabel.Text = $"{saleCharacter.cost}";
        spineLoader.SetSortingOrder(order);
        remainBuyCountText.Text = string.Format(TextManagerExtension.GetText("BuyCountDesc"), remainBuyCount);
        levelText.Text = string.Format(TextManagerExtension.GetText("LevelPrefix"), hero.level);
        UIHelper.UpdateCharacterStarSlot(starSlots, hero.grade, starGrid, StarScale);
    }

    /// <summary>Greys out a hero who can't be bought. The slot still accepts clicks, so that a click can show the reason.</summary>
    public void SetGrayScale(bool isGray)
    {
        GetComponent<Button>()!.LooksDisabled = isGray;
        card.SetGrayScale(isGray);
        spineLoader.SetGrayScale(isGray);
    }

    public void SetSynergies(List<string> synergyIconNames, List<SynergyType> synergies)
    {
        for (var i = 0; i < synergySlots.Count; i++)
        {
            synergySlots[i].Object.IsActive = i < synergyIconNames.Count;
            if (i >= synergyIconNames.Count) continue;
            synergySlots[i].SetSynergyIcon(synergyIconNames[i]);
            synergySlots[i].synergyType = synergies[i];
        }
    }

    public void SetOnClickSynergy(Action<SynergyType, Vector3> callback)
    {
        foreach (var slot in synergySlots) slot.onClickIcon = callback;
    }

    public void LoadSpine(int characterId) => spineLoader.LoadCharacterSpine(characterId);

    public void EnableSpine(bool enabled) => spineLoader.EnableSpine(enabled);

    public void EnableUI(bool enabled) => uiObj.IsActive = enabled;

    public void OnClick() => onClick?.Invoke(index, Object.Position);

    /// <summary>Returns the name of the card picture. Its colour shows the hero's troupe (Wild, Struggle, Cruelty or Brave).</summary>
    private static string CardOf(List<SynergyType> synergies) =>
        synergies.Contains(SynergyType.Wild) ? "common_ui_sale_2"
        : synergies.Contains(SynergyType.Struggle) ? "common_ui_sale_3"
        : synergies.Contains(SynergyType.Cruelty) ? "common_ui_sale_4"
        : synergies.Contains(SynergyType.Brave) ? "common_ui_sale_5"
        : "common_ui_sale_1";
}
