using Brenmoor.Roulette.Model;
using Engine.UI;

namespace Brenmoor.Roulette.Common;

/// <summary>Shows how many coins of one kind the player has.</summary>
public sealed class ItemDisplay : ItemDisplayBase
{
    public ItemId itemId;
    public Label count = null!;

    protected override void SetDisplayValue(int value) => count.Text = $"x{value}";

    protected override int RawCount() => Model.User.Manager.Instance?.player.ItemCount(itemId) ?? 0;
}
