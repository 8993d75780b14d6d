using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One step of an event dungeon.</summary>
public sealed class UIEventBossDungeonSlot : Widget
{
    public Label nameText = null!;
    public Label btnText = null!;
    public Button challengeBtn = null!;

    /// <summary>In place of the button: done, or not open yet.</summary>
    public Image stateImage = null!;
    public SceneObject grid = null!;

    [SetByCode]
    public int difficulty;

    [SetByCode]
    public int sceneId;

    [SetByCode]
    public List<UIRewardInfoSlot> rewardInfoSlots = [];

    /// <summary>Takes the scene and the step.</summary>
    [SetByCode]
    public Action<int, int>? onChallengeBtn;

    public void OnClick_Challenge() => onChallengeBtn?.Invoke(sceneId, difficulty);
}
