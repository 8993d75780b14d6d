using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>Shows the skill of a pet. A click casts the skill, and a long press shows its description.</summary>
public sealed class UIBattlePetSkillSlot : Widget, IPointerDown, IPointerUp, IStep
{
    /// <summary>The length of a long press, in seconds of game time.</summary>
    private const float LongPress = 1.5f;

    public Image icon = null!;

    /// <summary>The remaining uses of the skill in this run. To hide the number, hide the label's parent.</summary>
    public Label countText = null!;

    /// <summary>The overlay on the icon of a skill that can't be cast.</summary>
    public SceneObject disableImage = null!;
    public Button btn = null!;
    public SceneObject noPetDesc = null!;
    public Label durationText = null!;
    public SceneObject descObj = null!;
    public Image skillIcon = null!;
    public Label skillNameText = null!;
    public Label skillDescText = null!;

    /// <summary>The position of the description for an opponent's pet, whose slot is at the right edge of the screen.</summary>
    public SceneObject rightDescPos = null!;

    [SetByCode]
    public Action<int>? onClickSlot;

    [SetByCode]
    public int petId;

    [SetByCode]
    public Skill? skill;

    /// <summary>Whether a click casts the skill.</summary>
    [SetByCode]
    public bool isSkillEnabled = true;

    private readonly EventTimer eventTimer = new();
    private float pressedTime;
    private bool isPressed;
    private bool isLongPressed;

    protected override void OnCreate()
    {
        eventTimer.Stop();
        eventTimer.onUpdateTime = (_, remaining) => durationText.Text = $"{MathF.Ceiling(remaining)}";
        eventTimer.onTimeOver = () => ShowCountdown(false);
        durationText.Object.IsActive = false;
        Init();
    }

    public void Init() => descObj.IsActive = false;

    public void Step()
    {
        eventTimer.Update();
        if (!isPressed || isLongPressed || noPetDesc.IsActive) return;
        pressedTime += World.Clock.Delta;
        if (pressedTime >= LongPress) isLongPressed = descObj.IsActive = true;
    }

    public void OnPointerDown(PointerEvent pointer) => (pressedTime, isPressed, isLongPressed) = (0, true, false);

    public void OnPointerUp(PointerEvent pointer)
    {
        if (isLongPressed) descObj.IsActive = false;
        isPressed = false;
    }

    public void OnClick_Slot()
    {
        descObj.IsActive = false;
        if (isLongPressed || !isSkillEnabled) return;
        onClickSlot?.Invoke(petId);
        Refresh();
    }

    public void OnClick_Block() => descObj.IsActive = !descObj.IsActive && !noPetDesc.IsActive;

    public void Refresh()
    {
        if (skill == null) return;
        disableImage.IsActive = !skill.IsReady();
        countText.Text = $"{skill.UsableCountStage}";
    }

    /// <summary>Starts the countdown until the pet casts the skill by itself. Does nothing if the slot has no pet.</summary>
    /// <param name="duration">The length of the countdown, in seconds of game time.</param>
    public void StartCountdown(float duration)
    {
        if (noPetDesc.IsActive) return;
        eventTimer.Period = duration;
        eventTimer.Start();
        ShowCountdown(true);
    }

    public void SetRedTeamDescPosition() => descObj.Position = rightDescPos.Position;

    private void ShowCountdown(bool isShown) => durationText.Object.IsActive = disableImage.IsActive = isShown;
}
