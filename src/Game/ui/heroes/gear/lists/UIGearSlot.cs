using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>An owned rune or accessory in a list, with the face of the hero who has it.</summary>
public abstract class UIGearSlot<TItem> : Widget where TItem : class
{
    /// <summary>Hidden where the last row has no item left.</summary>
    public SceneObject inner = null!;
    public Toggle toggle = null!;
    public Image iconImg = null!;
    public Image characterIcon = null!;

    [SetByCode]
    public ulong uid;

    /// <summary>After a tap.</summary>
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

    /// <summary>0 for none.</summary>
    protected abstract int FindHolder(IUICommonDataStore dataStore);
}
