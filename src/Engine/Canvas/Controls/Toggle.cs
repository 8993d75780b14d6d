namespace Engine.UI;

/// <summary>A switch. Setting it from code acts like a tap, but tells only about real changes.</summary>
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

            // The others report first, so that the last report is about the one that was switched on.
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

    /// <summary>Answers taps in its place; code can still switch it.</summary>
    public Action? Refusal { get; set; }

    /// <summary>Shown while it is on.</summary>
    public Graphic? Check { get; set; }

    protected override bool LooksOn => isOn;

    /// <summary>Changes state and look without telling anybody.</summary>
    public void SetSilently(bool value)
    {
        isOn = value;
        ShowOn();
    }

    /// <summary>Flips it as a tap does: the only one that is on in its group stays on.</summary>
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
