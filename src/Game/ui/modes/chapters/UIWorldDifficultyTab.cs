/*
 * Represents one difficulty as a toggle: the window sets its value, look and callback at creation,
 * then updates the selection, lock and alarm on refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIWorldDifficultyTab : Widget
{
    public Image difficultyIcon = null!;
    public Toggle toggle = null!;
    public Label nameText = null!;
    public Image contentsAlarm = null!;
    public Image lockImage = null!;

    [SetByCode]
    public WorldDifficulty worldDifficulty;

    [SetByCode]
    public Action<WorldDifficulty, bool>? onValueChanged;

    /// <summary>
    /// The fields are read when the toggle changes, so they can be assigned after creation. Without
    /// a callback, nothing happens.
    /// </summary>
    protected override void OnCreate() => toggle.OnValueChanged.Add(isOn => onValueChanged?.Invoke(worldDifficulty, isOn));

    public void SetDifficulty(WorldDifficulty difficulty)
    {
        worldDifficulty = difficulty;
        nameText.Text = difficulty.GetText();
        difficultyIcon.Sprite = CodeHelper.GetSprite("UI_Lobby", difficulty.GetBtnImageName());
    }

    /// <summary>
    /// A locked tab remains visible with a grey icon but doesn't react to clicks.
    /// </summary>
    public void SetLock(bool isLocked)
    {
        lockImage.Object.IsActive = isLocked;
        difficultyIcon.IsGrey = isLocked;
        toggle.IsInteractable = !isLocked;
    }
}
