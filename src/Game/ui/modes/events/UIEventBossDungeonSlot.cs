using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows one difficulty of an event dungeon.</summary>
public sealed class UIEventBossDungeonSlot : Widget
{
    public Label nameText = null!;
    public Label btnText = null!;
    public Button challengeBtn = null!;

    /// <summary>The icon that replaces the button if this difficulty is already cleared or not open yet.</summary>
    public Image stateImage = null!;
    public SceneObject grid = null!;

    [SetByCode]
    public int difficulty;

    [SetByCode]
    public int sceneId;

    [SetByCode]
    public List<UIRewardInfoSlot> rewardInfoSlots = [];

    /// <summary>Raised when the player starts the battle. Arguments: the scene's id and the difficulty.</summary>
    [SetByCode]
    public Action<int, int>? onChallengeBtn;

    public void OnClick_Challenge() => onChallengeBtn?.Invoke(sceneId, difficulty);
}
