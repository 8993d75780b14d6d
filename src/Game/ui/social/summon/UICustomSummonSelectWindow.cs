/*
 * Subclasses supply the draw type and the list of choices; this class shows them as toggles in one
 * group and remembers the selected id. OnClick_SetPickup sends that id with the draw type and
 * pickupId, which must be set before the player confirms.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose the featured hero or pet of a summon.</summary>
public abstract class UICustomSummonSelectWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public ToggleGroup toggleGroup = null!;
    public Button selectBtn = null!;

    /// <summary>The id of the summon whose featured hero or pet is being chosen.</summary>
    [SetByCode]
    public int pickupId;

    private readonly List<UICustomSummonCharacterSelectSlot> slots = [];
    private int selectedCharacterId;

    private protected abstract CommonDrawType DrawType { get; }

    public override void Refresh()
    {
        base.Refresh();
        var choices = GetChoices();
        UIHelper.CreateSlot(nameof(UICustomSummonCharacterSelectSlot), slots, grid, 1, choices.Count);
        UIHelper.ShowSlots(slots, choices, ShowChoice);
        // An id of 0 means that nothing has been chosen yet. The selection survives a refresh, so
        // the button stays enabled after one.
        selectBtn.SetEnable(selectedCharacterId != 0);
    }

    public void OnClick_SetPickup() => eventHandler.OnClick_SetCustomSummonCharacter(DrawType, pickupId, selectedCharacterId);

    private protected abstract List<Choice> GetChoices();

    private void ShowChoice(UICustomSummonCharacterSelectSlot slot, Choice choice)
    {
        (slot.characterId, slot.onValueChanged) = (choice.Id, OnValueChanged);
        slot.faceImg.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", choice.Portrait);
        slot.nameText.Text = GetText(choice.NameKey);
        slot.toggle.Group = toggleGroup;
    }

    private void OnValueChanged(int characterId, bool isOn)
    {
        // Choosing another entry also switches the previous toggle off. That event is skipped, so
        // it can't overwrite the new id, whichever event arrives first.
        if (!isOn) return;
        selectedCharacterId = characterId;
        selectBtn.SetEnable(true);
    }

    private protected readonly record struct Choice(int Id, string NameKey, string Portrait);
}
