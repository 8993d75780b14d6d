using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows an item that the player can drag. Most items that no unit wears sparkle.</summary>
public sealed class UIBattleInventoryItemSlot : UIBattleCommonDragSlot
{
    public Image itemSprite = null!;

    /// <summary>The face of the hero who wears the item.</summary>
    public Image ownerCharacterSprite = null!;
    public Button iconBtn = null!;
    public string effectName = "";
    public SceneObject effectPivot = null!;

    [SetByCode]
    public Action<int, Image>? onDragBegin;

    [SetByCode]
    public Action<int, int>? onDragEndOverGroundSlot;

    [SetByCode]
    public Action<int, int>? onDragEndOverCharacterSlot;

    [SetByCode]
    public Action<int>? onDragEndOverCharacterSellArea;

    [SetByCode]
    public Action? onDragEndOverNoSlot;

    /// <summary>Raised when a drag ends, no matter where the item is dropped.</summary>
    [SetByCode]
    public Action? onDragEnd;

    /// <summary>The id of the item's table row, or 0 if the slot is empty.</summary>
    [SetByCode]
    public int itemId;

    [SetByCode]
    public int itemUid;

    private VisualEffect? visualEffect;

    public override bool CanDrag => itemId != 0;

    protected override void OnCreate()
    {
        visualEffect = VisualEffectFactory.Instance.CreateEffect(effectName, effectPivot, isPlay: false, isUIEffect: true);
        Reset();
    }

    /// <param name="characterData">The hero who wears the item or wore it last. If null, the slot sparkles.</param>
    public void SetItem(BattleItem item, ClientCharacterData? characterData)
    {
        itemId = item.itemData?.Id ?? 0;
        itemUid = item.uid;
        itemSprite.Sprite = CodeHelper.GetSprite("UI_BattleItem", item.itemData?.ResourceIcon ?? "");
        itemSprite.Object.IsActive = true;
        ownerCharacterSprite.Object.IsActive = item.ownerId != 0;
        if (characterData == null)
        {
            visualEffect?.Play();
            return;
        }

        ownerCharacterSprite.Sprite = CodeHelper.GetSprite("UI_Thumbnail", characterData.Thumbnail);
        visualEffect?.Stop();
    }

    public void EnableItem(bool enabled) => itemSprite.Object.IsActive = ownerCharacterSprite.Object.IsActive = enabled;

    public void Reset()
    {
        itemId = 0;
        EnableItem(false);
        visualEffect?.Stop();
    }

    protected override void BeginDrag()
    {
        EnableItem(false);
        onDragBegin?.Invoke(itemUid, itemSprite);
    }

    protected override void EndDrag()
    {
        onDragEnd?.Invoke();
        base.EndDrag();
    }

    protected override void Drop(SceneObject? target)
    {
        if (target?.GetComponent<UIBattleGroundCharacterSlot>() is { } ground) onDragEndOverGroundSlot?.Invoke(itemUid, ground.index);
        else if (target?.GetComponent<UIBattleWaitingCharacterSlot>() is { } bench) onDragEndOverCharacterSlot?.Invoke(itemUid, bench.index);
        else if (target?.GetComponent<UIBattleCharacterSellArea>() != null) onDragEndOverCharacterSellArea?.Invoke(itemUid);
        else onDragEndOverNoSlot?.Invoke();
    }
}
