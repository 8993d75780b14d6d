using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a rune or accessory in a list, with the face of the hero who wears it.</summary>
public abstract class UIGearSlot<TItem> : Widget where TItem : class
{
    /// <summary>The visible part of the cell. Hidden in the last row if there is no item left.</summary>
    public SceneObject inner = null!;
    public Toggle toggle = null!;
    public Image iconImg = null!;
    public Image characterIcon = null!;

    [SetByCode]
    public ulong uid;

    /// <summary>Raised when the item is selected or deselected. Arguments: its uid, and whether it is selected now.</summary>
    [SetByCode]
    public Action<ulong, bool>? onValueChanged;

    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(uid, isOn));

    public void SetData(TItem? item, IUICommonDataStore dataStore)
    {
        inner.IsActive = item != null;
        if (item == null) return;
        uid = UidOf(item);
        ShowLooks(item, dataStore);
        var holder = dataStore.GetCharacterData(FindHolder(dataStore));
        characterIcon.Object.IsActive = holder != null;
        if (holder != null) characterIcon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", holder.Thumbnail);
    }

    protected abstract ulong UidOf(TItem item);

    protected abstract void ShowLooks(TItem item, IUICommonDataStore dataStore);

    /// <summary>Returns the id of the hero who wears the item, or 0 if no hero wears it.</summary>
    protected abstract int FindHolder(IUICommonDataStore dataStore);
}
