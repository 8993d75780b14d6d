using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a difficulty at which the player can enter a room of the alchemist's dungeon, with its rewards.</summary>
public sealed class UIAlchemistDifficultySlot : Widget
{
    public Toggle toggle = null!;
    public Label nameText = null!;
    public SceneObject rewardGrid = null!;

    [SetByCode]
    public AlchemistDifficultyType difficulty;

    [SetByCode]
    public List<UIRewardInfoSlot> rewardInfoSlots = [];

    [SetByCode]
    public Action<AlchemistDifficultyType, bool>? onValueChanged;

    public void OnValueChanged_Toggle(bool isOn) => onValueChanged?.Invoke(difficulty, isOn);
}
