using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the player's synergies beside the board. Synergies that are closest to their highest tier come first.</summary>
public sealed partial class UIBattleWaitingWindow
{
    private const int MAX_SYNERGY_SHOW_COUNT = 6;

    /// <summary>The parent of the synergies. It stays beside the board while the view moves.</summary>
    public SceneObject synergyPos = null!;
    public SceneObject synergyGrid = null!;
    public SceneObject synergyPageBtn = null!;
    public Label synergyPageCountText = null!;

    private readonly List<UIBattleSynergySlot> synergySlots = [];

    /// <summary>The page that is shown, counted from 1.</summary>
    private int currentSynergyPage = 1;

    private int maxSynergyPage = 1;

    public void SetSynergyPos(Vector3 pos) => synergyPos.Position = pos;

    public void OnClick_SynergyPageBtn()
    {
        currentSynergyPage = currentSynergyPage + 1 > maxSynergyPage ? 1 : currentSynergyPage + 1;
        RefreshSynergies();
    }

    private void RefreshSynergies()
    {
        if (synergySlots.Count == 0) CreateSynergySlots();
        var synergies = battleDataStore.GetBattleSynergies(TeamType.Blue)
            .OrderByDescending(static synergy => synergy.MaxCount == 0 ? 0 : synergy.ActivatedCount / (float)synergy.MaxCount)
            .ThenByDescending(static synergy => synergy.Count)
            .ThenByDescending(static synergy => synergy.type)
            .ToList();
        maxSynergyPage = Math.Max(0, synergies.Count - 1) / MAX_SYNERGY_SHOW_COUNT + 1;
        // Go back to the last page if the current page no longer exists, because an empty page may have no button for leaving it.
        currentSynergyPage = Math.Min(currentSynergyPage, maxSynergyPage);
        var shown = synergies.Skip(MAX_SYNERGY_SHOW_COUNT * (currentSynergyPage - 1)).Take(MAX_SYNERGY_SHOW_COUNT).ToList();
        UIHelper.ShowSlots(synergySlots, shown, (slot, synergy) => slot.SetSynergy(synergy, TiersOf(synergy)));
        RefreshSynergyPages(synergies.Count);
    }

    /// <summary>Shows the number of synergies on the next page, as the text of the button that opens it.</summary>
    private void RefreshSynergyPages(int count)
    {
        var next = currentSynergyPage >= maxSynergyPage ? count : count - MAX_SYNERGY_SHOW_COUNT * currentSynergyPage;
        synergyPageBtn.IsActive = maxSynergyPage > 1 && next > 0;
        synergyPageCountText.Text = $"+{Math.Min(next, MAX_SYNERGY_SHOW_COUNT)}";
    }

    private List<ClientBattleSynergy> TiersOf(BattleSynergy synergy) =>
        commonDataStore.GetBattleSynergyData().FindAll(row => row.GetSynergyType() == synergy.type);

    private void CreateSynergySlots()
    {
        UIHelper.CreateSlot(nameof(UIBattleSynergySlot), synergySlots, synergyGrid, 1, GameFixedConfig.MAX_SYNERGY_SLOT_COUNT);
        foreach (var slot in synergySlots) slot.onClickIcon = iuiBattleEventHandler.OnClick_SynergyIcon;
        if (synergySlots.Count > 0) AddFocus(synergySlots[0].Object, TutorialFocusTargetType.Battle_CharacterSynergySlot1);
    }
}
