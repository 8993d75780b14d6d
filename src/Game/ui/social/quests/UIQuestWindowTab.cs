using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIQuestWindowTab : UITypeTab<QuestType>
{
    /// <summary>The notification dot, shown while a reward of this type can be claimed.</summary>
    public Image alarmImage = null!;
}
