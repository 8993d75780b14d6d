using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIQuestWindowTab : UITypeTab<QuestType>
{
    /// <summary>Something of this kind can be claimed.</summary>
    public Image alarmImage = null!;
}
