/*
 * Shows a won item's icon and coin count, and starts the matching coin effect on collection.
 * `Init` must come first, because it stores the item, count and target that `Emit` uses.
 */
using System.Numerics;
using Brenmoor.Roulette.Model;
using Brenmoor.Roulette.System;
using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Common;

/// <summary>An item that the player has won. When the player collects it, coins fly to their counter.</summary>
public sealed class ItemBox : Component
{
    public Image iconImage = null!;
    public Label countLabel = null!;
    private ItemId itemId;
    private Vector3 target;
    private int count;

    public void Init(ItemId id, int coins, Vector3 flyTo)
    {
        (itemId, count, target) = (id, coins, flyTo);
        // Id 1 takes the icon at index 0. An id outside the list gives null instead of an
        // exception.
        iconImage.Sprite = Residents.Instance?.largeItemIcons.ElementAtOrDefault((int)id - 1);
        iconImage.SetNativeSize();
        countLabel.Text = coins.ToString();
    }

    public void Burst()
    {
        if (itemId != ItemId.None) Emit();
    }

    public void Emit()
    {
        var factory = FX.Factory.Instance;
        var emitter = itemId switch
        {
            ItemId.PinkCoin => factory?.CreatePinkCoinsEmitter(),
            ItemId.GreenCoin => factory?.CreateGreenCoinsEmitter(),
            ItemId.BlueCoin => factory?.CreateBlueCoinsEmitter(),
            _ => null,
        };
        // Without a factory, a matching colour or a template, this is null and no coins fly.
        emitter?.Init(Object.Position, target, count);
    }
}
