namespace Engine.UI;

/// <summary>
/// A control that can be switched on and off. Changing <see cref="IsOn"/> from code also raises <see cref="OnValueChanged"/>.
/// </summary>
public sealed class Toggle : Control
{
    private bool isOn;
    private ToggleGroup? group;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            if (!IsCreated)
            {
                isOn = value;
                return;
            }

            // Switch off the other toggles of the group first, so that the event of this toggle is raised last.
            isOn = value;
            if (value) group.OrNone()?.SwitchOffOthers(this);
            if (isOn != value) return;
            ShowOn();
            OnValueChanged.Invoke(value);
        }
    }

    public ValueEvent<bool> OnValueChanged { get; } = new();

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group == value) return;
            if (IsCreated) group.OrNone()?.Remove(this);
            group = value;
            if (IsCreated) group.OrNone()?.Add(this);
        }
    }

    /// <summary>An action that replaces the effect of a tap, or null. While it is set, only code can switch the toggle.</summary>
    public Action? Refusal { get; set; }

    /// <summary>The mark that is shown while the toggle is on.</summary>
    public Graphic? Check { get; set; }

    protected override bool LooksOn => isOn;

    /// <summary>Sets the state without raising <see cref="OnValueChanged"/> or switching off other toggles.</summary>
    public void SetSilently(bool value)
    {
        isOn = value;
        ShowOn();
    }

    /// <summary>
    /// Switches the toggle on or off, as a tap does. If its group needs one toggle to be on, that toggle can't be switched off.
    /// </summary>
    public override void Submit()
    {
        if (Refusal != null)
        {
            Refusal();
            return;
        }

        if (isOn && group.OrNone() is { AllowsAllOff: false }) return;
        IsOn = !isOn;
    }

    protected internal override void OnCreate()
    {
        group.OrNone()?.Add(this);
        ShowOn();
    }

    protected internal override void OnDestroy() => group.OrNone()?.Remove(this);

    private void ShowOn()
    {
        if (Check != null) Check.Enabled = isOn;
        ShowState();
    }
}
