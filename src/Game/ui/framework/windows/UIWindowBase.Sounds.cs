using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Adds sounds to the window's controls. Templates only name sounds that differ from the usual click.</summary>
public abstract partial class UIWindowBase
{
    private readonly HashSet<Control> sounding = [];
    private bool isDirtySetSound = true;

    /// <summary>Adds sounds to all buttons, toggles and drop-downs below <paramref name="parent"/> that don't have a sound yet.</summary>
    public void ForceAddButtonSoundEvent(SceneObject parent)
    {
        foreach (var button in parent.GetComponentsInChildren<Button>(includeHidden: true).Where(sounding.Add))
            button.OnClick.Add(SoundOf(button));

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

    /// <summary>
    /// Adds sounds to a new cell. Does nothing while the window opens for the first time, because all its cells get their sounds afterwards.
    /// </summary>
    protected void AddSoundsToCell(SceneObject cell)
    {
        if (!isDirtySetSound) ForceAddButtonSoundEvent(cell);
    }

    private void HookSoundsOnce()
    {
        if (!isDirtySetSound) return;
        isDirtySetSound = false;
        ForceAddButtonSoundEvent(Object);
    }

    private Action SoundOf(Control control)
    {
        var sound = control.GetComponent<UISoundController>()?.soundEffectType ?? UISoundEffectType.Button_Normal;
        return () => PlaySound(sound);
    }
}
