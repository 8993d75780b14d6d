/*
 * Draws the dice slots of the selected hero and passes the player's clicks to the event handler.
 * Refresh works in layers: ShowEmpty first resets every slot to its locked or unrolled message,
 * then ShowLine covers the slots that have a line, and RefreshPrice sets the cost and the roll
 * buttons. This order matters, because ShowEmpty would wipe a line that was drawn before it.
 * PlayDiceEffect only starts effects and leaves the texts to Refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows a hero's dice lines (random stat bonuses). Rolls don't change locked lines, but cost more for each of them.</summary>
public sealed partial class UICharacterDiceStatusWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public Button diceBtn = null!;
    public Button autoDiceBtn = null!;
    public Label materialCountText = null!;

    [SetByCode]
    public int selectedCharacterId;

    private readonly List<UICharacterDiceStatusSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var grades = dataStore.GetCharacterPromotion();
        // Without the hero or a promotion row for its grade, the slots and the price keep what
        // they showed before.
        if (dataStore.GetServerCharacter(selectedCharacterId) is not { } hero
            || grades.Find(row => row.Level == hero.grade) is not { } grade) return;
        // The slots are created once, for the grade with the most lines, so they suit every hero
        // and also show what is still locked. Counts of 1, 3 and 5 give five slots.
        if (slots.Count == 0) CreateSlots(grades.Max(row => row.DiceStatusCount));
        foreach (var slot in slots) ShowEmpty(slot, grade, grades);
        var lines = dataStore.GetCharacterDiceStatus(selectedCharacterId).OrderBy(line => line.order).ToList();
        // Zip pairs by position and stops at the shorter list, so slots without a line keep their
        // message. The pairing relies on line orders that run from 1 without gaps, because the
        // lock button sends slot.order.
        foreach (var (slot, line) in slots.Zip(lines)) ShowLine(slot, line);
        RefreshPrice(lines.Count(line => line.isLock), grade.DiceStatusCount);
    }

    /// <summary>Plays an effect on all lines that are not locked. Called when the response to a roll has arrived.</summary>
    public void PlayDiceEffect()
    {
        var lines = dataStore.GetCharacterDiceStatus(selectedCharacterId);
        foreach (var slot in slots)
            if (lines.Exists(line => line.order == slot.order && !line.isLock)) slot.PlayEffect();
    }

    public void OnClickToggleLock(int order) => eventHandler.OnClick_ToggleLockCharacterDiceStatus(selectedCharacterId, order);

    public void OnClick_Dice() => eventHandler.OnClick_DiceCharacterStatus(selectedCharacterId);

    public void OnClick_AutoDice() => eventHandler.OnClick_OpenAutoDiceCharacterStatus(selectedCharacterId);

    public void OnClick_Rate() => eventHandler.OnClick_CharacterDiceStatusRateBtn();

    private void CreateSlots(int count)
    {
        UIHelper.CreateSlot(nameof(UICharacterDiceStatusSlot), slots, grid, 1, count);
        // The order starts at 1 because it is compared with DiceStatusCount and with the order of
        // the server's lines.
        for (var i = 0; i < slots.Count; i++) slots[i].order = i + 1;
        foreach (var slot in slots) slot.onClickToggleLock = OnClickToggleLock;
        // If no grade has dice lines, there is no first slot for the tutorial to point at.
        if (slots.Count == 0) return;
        slots[0].Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_CharacterDiceSlot);
        AddTutorialFocus();
    }

    private static void ShowEmpty(UICharacterDiceStatusSlot slot, ClientCharacterPromotion grade, List<ClientCharacterPromotion> grades)
    {
        // With a DiceStatusCount of 2, slots 1 and 2 are open and slot 3 is not.
        var isOpen = slot.order <= grade.DiceStatusCount;
        slot.Clear();
        slot.notDiceDesc.Object.IsActive = isOpen;
        slot.notOpenDesc.Object.IsActive = !isOpen;
        // Names the first grade in the table that has enough lines. If levels 1, 2 and 3 have 1, 2
        // and 4 lines, slot 3 names level 3.
        if (!isOpen)
            slot.notOpenDesc.Text = string.Format(GetText("Not_Open_Status_Dice"), grades.Find(row => row.DiceStatusCount >= slot.order)?.Level);
    }

    private void ShowLine(UICharacterDiceStatusSlot slot, ServerCharacterDiceStatus line)
    {
        // A line without a table row leaves the slot with the message from ShowEmpty.
        if (dataStore.GetCharacterDiceStatusData(line.statusId) is not { } row) return;
        slot.ShowLine();
        slot.statusText.Text = DiceTexts.StatusOf(row);
        slot.gradeText.Text = GetText(row.EGrade.ToString());
        slot.gradeImage.Sprite = DiceTexts.IconOf(row.EGrade);
        slot.lockImage.Sprite = CodeHelper.GetSprite("UI_Common", line.isLock ? "common_icon_lock2_lock" : "common_icon_lock2_unlock");
    }

    private void RefreshPrice(int lockedLines, int openLines)
    {
        var price = dataStore.Prices.DiceRoll(lockedLines);
        var have = dataStore.GetItemStackCount(price.ItemId);
        // A roll would change nothing if all open lines are locked, so this reason comes before
        // any reason about payment. A hero with no open lines is refused here too, as 0 >= 0.
        var refusal = lockedLines >= openLines ? "AllLinesLocked" : CodeHelper.WhyNotPay(new(0, price));
        materialCountText.Text = CodeHelper.GetPriceText(price.Count, have);
        SetRefusal(diceBtn, refusal);
        SetRefusal(autoDiceBtn, refusal);

        ShowGoodsDisplay([UIHelper.GetGoodsInfo(dataStore.GetItemData(price.ItemId), dataStore)]);
    }
}
