/*
 * Passes each change of its toggle, on or off, to the callback with the hero id that the cell
 * holds at that moment.
 */
using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

public sealed class UICollectingBookCharacterSlot : Widget
{
    public Toggle toggle = null!;
    public Image faceImg = null!;
    public Label nameText = null!;
    public Image contentsAlarm = null!;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(characterId, isOn));
}
