/*
 * Adds an alarm mark to the tab of a friend category.
 */
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIFriendWindowTab : UITypeTab<FriendDisplayCategory>
{
    public Image alarmImage = null!;
}
