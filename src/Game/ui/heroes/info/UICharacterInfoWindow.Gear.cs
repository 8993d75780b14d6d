/*
 * Fills the gear part of the hero's window: accessories, exclusive weapon, rune sockets and dice
 * count. RefreshGear is the entry point and reads `hero` and `selectedCharacterId`, so both must
 * be set before it runs. It creates the slots when their lists are still empty and afterwards only
 * updates them, since the same slots serve one hero after another. RefreshWeapon decides which
 * sockets are locked, and RefreshRunes then lays the worn runes over that result. Clicks are
 * passed to eventHandler together with the hero's id.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the hero's exclusive weapon with its runes, the hero's accessories, and the number of dice lines (random stat bonuses).</summary>
public sealed partial class UICharacterInfoWindow
{
    private const string WeaponStatColor = "3d9f95";
    private const float SocketScale = 0.8f;

    public Button exclusiveWeaponBtn = null!;
    public Image exclusiveWeaponIcon = null!;
    public Label exclusiveWeaponLevelText = null!;
    public SceneObject exclusiveWeaponStat = null!;
    public Label exclusiveWeaponStatText = null!;
    public SceneObject runeGrid = null!;
    public SceneObject accessoryGrid = null!;

    /// <summary>The button that opens the accessories.</summary>
    public Button initBtn = null!;
    public Button diceBtn = null!;
    public Label diceCountText = null!;

    private readonly List<UICharacterInfoWeaponStatSlot> weaponStatSlots = [];
    private readonly List<UIAccessoryEquipSlot> equipSlots = [];

    public void OnClick_Dice() => eventHandler.OnClick_CharacterDiceStatusBtn(selectedCharacterId);

    public void OnClick_ExclusiveWeapon() => OnClick_RuneSocket(0);

    /// <param name="positionId">The number of the socket, or 0 for the weapon itself.</param>
    public void OnClick_RuneSocket(int positionId) => eventHandler.OnClick_OpenExclusiveWeaponBtn(selectedCharacterId, positionId);

    public void OnClick_Accessory() => eventHandler.OnClick_OpenAccessoryWindow(selectedCharacterId);

    private void RefreshGear()
    {
        if (equipSlots.Count == 0) CreateAccessorySockets();
        if (weaponStatSlots.Count == 0) CreateRuneSockets();
        RefreshAccessories();
        RefreshWeapon();
        // Must follow RefreshWeapon, because EnableLock switches the plus sign back on in each
        // unlocked socket, and ShowRune has to switch it off again where a rune is worn.
        RefreshRunes();
        diceBtn.SetEnable(hero.IsOpen());
        var grade = dataStore.GetCharacterPromotion().Find(row => row.Level == hero.grade);
        // With 3 dice lines and a DiceStatusCount of 5 for the hero's grade, the label reads
        // "3/5". A grade without a row in the promotion table leaves it empty.
        diceCountText.Text = grade == null ? "" : $"{dataStore.GetCharacterDiceStatus(selectedCharacterId).Count}/{grade.DiceStatusCount}";
    }

    private void CreateAccessorySockets()
    {
        foreach (var type in Enum.GetValues<AccessoryType>())
        {
            if (UIHelper.CreateSlot(nameof(UIAccessoryEquipSlot), equipSlots, accessoryGrid, SocketScale) is not { } slot) continue;
            slot.accessoryType = type;
            // The slot doesn't act as a toggle here: its separate button takes the click and opens
            // the accessories.
            slot.toggle.IsInteractable = false;
            slot.slotBtn.Object.IsActive = true;
            slot.onClickBtn = OnClick_Accessory;
        }
    }

    private void CreateRuneSockets()
    {
        UIHelper.CreateSlot(nameof(UICharacterInfoWeaponStatSlot), weaponStatSlots, runeGrid, 1, GameFixedConfig.MAX_EXCLUSIVE_WEAPON_EQUIP_COUNT);
        // The numbers start at 1 because RefreshWeapon compares them with a count of unlocked
        // sockets, and RefreshRunes matches them with the positionId of the worn runes.
        for (var i = 0; i < weaponStatSlots.Count; i++) weaponStatSlots[i].positionId = i + 1;
        foreach (var slot in weaponStatSlots) slot.onClickBtn = OnClick_RuneSocket;
    }

    private void RefreshAccessories()
    {
        UIHelper.SetAccessoryEquipSlots(equipSlots, dataStore, selectedCharacterId);
        initBtn.SetEnable(hero.IsOpen());
        foreach (var slot in equipSlots)
        {
            slot.slotBtn.IsInteractable = hero.IsOpen();
            slot.lockImg.Object.IsActive = !hero.IsOpen();
        }
    }

    private void RefreshWeapon()
    {
        var level = dataStore.GetExclusiveWeaponServerData(selectedCharacterId)?.enhanceLevel ?? 0;
        var rows = dataStore.GetExclusiveWeaponData(selectedCharacterId);
        if (rows.Count > 0) exclusiveWeaponIcon.Sprite = CodeHelper.GetSprite("UI_ExclusiveWeaponIcon", rows[0].IconName);
        exclusiveWeaponLevelText.Text = $"+{level}";
        var row = rows.Find(one => one.Level == level);
        var canOpen = hero.grade >= dataStore.ExclusiveWeaponOpenGrade;
        exclusiveWeaponStat.IsActive = row != null || !canOpen;
        // The order of the cases matters: a grade that is too low comes first and shows the
        // required grade, even if a row for the weapon's level exists. A missing row gives no
        // text, and the line above hides the box in that case. A StatusValue of 0 is worded as
        // having no effect instead of as a bonus of 0.
        exclusiveWeaponStatText.Text = !canOpen ? string.Format(GetText("Not_Open_Status_Dice"), dataStore.ExclusiveWeaponOpenGrade)
            : row == null ? ""
            : row.StatusValue == 0 ? GetText("NoEffect")
            : CodeHelper.GetStatusText(row.EStatusType, row.EChangeStatusType, row.StatusValue, WeaponStatColor);
        exclusiveWeaponBtn.SetEnable(canOpen);
        exclusiveWeaponIcon.SetGrayScale(!canOpen);

        var levels = dataStore.GetExclusiveWeaponLevelData();
        // With a RuneCount of 2, sockets 1 and 2 are unlocked and socket 3 is locked. If the table
        // has no row for the level, no socket is locked because of the level.
        var sockets = levels.Find(one => one.Level == level)?.RuneCount ?? weaponStatSlots.Count;
        foreach (var slot in weaponStatSlots)
        {
            slot.EnableLock(sockets < slot.positionId || !hero.IsOpen());
            // Only a hero that is open gets the hint about the level. The other branch removes a
            // click lock that an earlier refresh, perhaps for another hero, may have left on the
            // slot.
            if (sockets < slot.positionId && hero.IsOpen()) TellLevelOf(slot, levels);
            else slot.btn.OnClick.Unlock();
        }
    }

    /// <summary>Makes a click on a locked socket show the weapon level that unlocks it, instead of opening the weapon's window.</summary>
    private void TellLevelOf(UICharacterInfoWeaponStatSlot slot, List<ClientExclusiveWeaponLevel> levels)
    {
        // EnableLock has just disabled the button, so it must be enabled again to receive the
        // click that shows the message.
        slot.btn.IsInteractable = true;
        // Takes the first row with enough sockets, which is the lowest level only if the rows are
        // in ascending order. With RuneCounts of 0, 1, 1 and 2 at levels 0 to 3, socket 2 gives
        // level 3. The result is 0 if no row has enough sockets.
        var level = levels.Find(row => row.RuneCount >= slot.positionId)?.Level ?? 0;
        slot.btn.OnClick.Lock(() => eventHandler.OnShowToastMessage(string.Format(GetText("Release_Limit_Level"), level)));
    }

    private void RefreshRunes()
    {
        foreach (var slot in weaponStatSlots) slot.statIcon.Object.IsActive = false;
        foreach (var worn in dataStore.GetCharacterWeaponRune(selectedCharacterId))
            if (weaponStatSlots.Find(slot => slot.positionId == worn.positionId) is { } slot) ShowRune(slot, worn);
    }

    /// <summary>
    /// Finds the icon in two steps: the uid leads to the rune in the inventory, and its runeDid
    /// leads to the row with the icon's name. If the inventory doesn't contain the rune, the socket
    /// stays as RefreshWeapon left it.
    /// </summary>
    private void ShowRune(UICharacterInfoWeaponStatSlot slot, ServerCharacterWeaponRune worn)
    {
        if (dataStore.GetInventoryRune(worn.runeUid) is not { } rune) return;
        slot.statIcon.Object.IsActive = true;
        slot.statIcon.Sprite = CodeHelper.GetSprite("UI_Rune", dataStore.GetExclusiveWeaponRuneData(rune.runeDid)?.IconName ?? "");
        slot.plusImage.Enabled = false;
    }
}
