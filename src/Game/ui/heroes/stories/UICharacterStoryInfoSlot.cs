using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows an episode of a hero's story, with the reward for reading it the first time.</summary>
public sealed class UICharacterStoryInfoSlot : Widget
{
    public Label nameText = null!;
    public Image rewardImage = null!;
    public Label costText = null!;

    /// <summary>The marker on a reward that has been claimed.</summary>
    public Image checkImage = null!;
    public Image alarmImage = null!;
    public Button btn = null!;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public int grade;

    [SetByCode]
    public Action<int, int>? onClickBtn;

    public void OnClick_Story() => onClickBtn?.Invoke(characterId, grade);
}
