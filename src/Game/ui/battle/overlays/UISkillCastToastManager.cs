using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The notices at the side of the screen that show which skills units are casting. The newest one is on top.</summary>
public sealed class UISkillCastToastManager : Component
{
    private const int MaxCount = 5;
    private const float RowHeight = 113 + 8;

    /// <summary>The distance over which a notice slides in from the right, in canvas units.</summary>
    private const float StartX = 341;

    /// <summary>Seconds of game time until a notice fades out.</summary>
    private const float VisibleDuration = 2;

    /// <summary>Seconds of unscaled time until a fading notice is removed. The fade itself is a little shorter.</summary>
    private const float FadeDuration = 0.25f;

    /// <summary>The visible notices, the newest first.</summary>
    private readonly List<UISkillCastSlot> slots = [];

    public void ShowSkillCastSlot(int characterId, string skillName)
    {
        while (slots.Count >= MaxCount)
        {
            slots[^1].KillImmediate();
            slots.RemoveAt(slots.Count - 1);
        }

        if (UIHelper.CreateSlot<UISkillCastSlot>(nameof(UISkillCastSlot), null, Object) is not { } toast) return;
        slots.Insert(0, toast);
        PutInPlace();
        toast.SetSlot(characterId, skillName);
        toast.PlaySlideIn(StartX, 0);
        StartRoutine(Despawn(toast));
    }

    private IEnumerator<Wait> Despawn(UISkillCastSlot toast)
    {
        yield return Wait.Seconds(VisibleDuration);
        if (!toast.Exists()) yield break;
        toast.PlayFadeOut();
        yield return Wait.RealSeconds(FadeDuration);
        if (!slots.Remove(toast)) yield break;
        toast.KillImmediate();
        PutInPlace();
    }

    private void PutInPlace()
    {
        for (var i = 0; i < slots.Count; i++) slots[i].SetYImmediate(-RowHeight * i);
    }
}
