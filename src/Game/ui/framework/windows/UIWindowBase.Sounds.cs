using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Every control sounds when it is used, without a word in the templates.</summary>
public abstract partial class UIWindowBase
{
    private readonly HashSet<Control> sounding = [];
    private bool isDirtySetSound = true;

    /// <summary>For cells made after the window was first opened. Controls that sound already are left alone.</summary>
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

    /// <summary>For a new cell. Those of the first opening get their sounds with the rest of the window.</summary>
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
