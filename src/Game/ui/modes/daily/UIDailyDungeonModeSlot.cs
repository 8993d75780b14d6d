using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows a daily dungeon, with the synergies that it strengthens and the attempts left today.</summary>
public sealed class UIDailyDungeonModeSlot : Widget
{
    public Label nameText = null!;
    public Label countText = null!;
    public Image backgroundImage = null!;
    public Image entranceIcon = null!;
    public SceneObject alarmImage = null!;
    public SceneObject synergyGrid = null!;

    [SetByCode]
    public DailyDungeonType dailyDungeonType;

    [SetByCode]
    public Action<DailyDungeonType>? onClickSlot;

    [SetByCode]
    public List<UILobbySynergySlot> synergySlots = [];

    public void OnClick_Slot() => onClickSlot?.Invoke(dailyDungeonType);
}
