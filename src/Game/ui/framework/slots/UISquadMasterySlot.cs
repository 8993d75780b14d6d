using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

/// <summary>Shows the mastery points that a squad has spent in one category.</summary>
public sealed class UISquadMasterySlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;

    [SetByCode]
    public MasteryCategory masteryCategory;
}
