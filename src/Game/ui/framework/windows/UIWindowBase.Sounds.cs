using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Adds sounds to the window's controls. Templates only name sounds that differ from the usual click.</summary>
public abstract partial class UIWindowBase
{
    private readonly HashSet<Toggle> sounding = [];

    /// <summary>Whether the window can contain controls without a sound.</summary>
    private bool isDirtySetSound = true;

    /// <summary>Adds sounds to all buttons, toggles and drop-downs below <paramref name="parent"/> that don't have a sound yet.</summary>
    public void ForceAddButtonSoundEvent(SceneObject parent)
    {
        foreach (var button in parent.GetComponentsInChildren<Button>(includeHidden: true))
            button.OnClick.Feedback ??= SoundOf(button);

        foreach (var toggle in parent.GetComponentsInChildren<Toggle>(includeHidden: true).Where(sounding.Add))
        {
            var play = SoundOf(toggle);
            toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn) play();
            });
        }

        foreach (var dropDown in parent.GetComponentsInChildren<DropdownEx>(includeHidden: true))
            dropDown.onSelect = dropDown.onShow = SoundOf(dropDown);
    }

    /// <summary>Adds sounds to new cells, but not before they are filled, because this can switch on their toggles.</summary>
    public void AddSoundsToNewCells()
    {
        if (isDirtySetSound) return;
        isDirtySetSound = true;
        CallLater(nameof(HookSoundsOnce), 0);
    }

    private void HookSoundsOnce()
    {
        if (!isDirtySetSound) return;
        isDirtySetSound = false;
        ForceAddButtonSoundEvent(Object);
    }

    /// <summary>
    /// Returns an action that plays the control's sound. While the control is greyed out, it only clicks, because a sound such as that of coins would
    /// suggest that the player has succeeded.
    /// </summary>
    private Action SoundOf(Control control)
    {
        var sound = control.GetComponent<UISoundController>()?.soundEffectType ?? UISoundEffectType.Button_Normal;
        return () => PlaySound(control.IsGrey() ? UISoundEffectType.Button_Normal : sound);
    }
}
