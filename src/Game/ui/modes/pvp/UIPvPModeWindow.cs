/*
 * The first Refresh creates a slot for each PvPType except None, and later ones reuse these slots.
 * SetSlot gives each slot its kind of duel, texts, picture and alarm type, and connects its button
 * to the event handler.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose between duels with one squad and duels with two squads.</summary>
public sealed class UIPvPModeWindow : UILobbyWindowBase
{
    public SceneObject slotGrid = null!;

    private readonly List<UIPvPModeSlot> slots = [];

    public override void ReloadData() => eventHandler.OnClick_OpenPvPWindowBtn();

    public override void Refresh()
    {
        // Running this again with slots in the list would add every kind of duel a second time.
        if (slots.Count == 0) CreateSlots();
        base.Refresh();
    }

    /// <summary>Updates the notification dots. Duels that still need a formation have no dot.</summary>
    public override void RefreshContentsAlarm()
    {
        base.RefreshContentsAlarm();
        // The base class runs first, and this line can then only switch a dot off, not on.
        foreach (var slot in slots) slot.contentsAlarm.alarmImage?.Enabled &= !UIPvPInfoWindow.NeedsFormation(dataStore, slot.pvpType);
    }

    private void CreateSlots()
    {
        foreach (var type in Enum.GetValues<PvPType>())
            if (type != PvPType.None && UIHelper.CreateSlot(nameof(UIPvPModeSlot), slots, slotGrid) is { } slot)
                SetSlot(slot, type);
        // These calls come after the loop, when all slots exist and have their alarm and focus
        // types.
        AddContentsAlarm();
        AddTutorialFocus();
    }

    private void SetSlot(UIPvPModeSlot slot, PvPType type)
    {
        slot.pvpType = type;
        slot.onClickBtn = eventHandler.OnClick_PvPModeBtn;
        // The keys are built from the name of the enum member, such as PvP_TotalWar_Name, and the
        // picture below from its number. Renaming or renumbering a member therefore requires
        // matching texts and pictures.
        slot.nameText.Text = GetText($"PvP_{type}_Name");
        slot.descText.Text = GetText($"PvP_{type}_Desc");
        slot.mainImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", $"lobby_btn_mode_pvp_{(int)type}");
        slot.contentsOpen.contentsOpenType = ContentsOpenType.PvP;
        slot.contentsAlarm.alarmType = type == PvPType.TotalWar ? ContentsAlarmType.PvPEntranceTotalWar : ContentsAlarmType.PvPEntranceNormal;
        if (type == PvPType.Normal) slot.tutorialFocus.focusTargetType = TutorialFocusTargetType.Lobby_PvPNormalMode;
    }
}
