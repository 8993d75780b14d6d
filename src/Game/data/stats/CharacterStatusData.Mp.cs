using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>Mana. The cap is the base maximum, not the buffed one.</summary>
public partial class CharacterStatusData
{
    /// <summary>Gives the change that really took place.</summary>
    public float ChangeMp(int changeValue)
    {
        if (!IsUseMana) return 0f;
        var old = Mp;
        Mp = Math.Max(0f, Math.Min(old + changeValue, MaxMp));
        OnChangeMpCurrent();
        return Mp - old;
    }

    public void OnChangeMpCurrent() => onChangeMp?.Invoke(Rate(Mp, MaxMp));

    /// <summary>The gain of a normal attack.</summary>
    public void IncreaseMpAuto()
    {
        var decrease = Math.Clamp(GetActualStatusValue(Stat.DecreaseMpIncrement), 0f, 1f);
        ChangeMp((int)(GetActualStatusValue(Stat.MpIncrement) * (1f - decrease)));
    }

    public void PostCastSkill() => ChangeMp((int)GetActualStatusValue(Stat.IncreaseMpUseSkill));

    public void IncreaseFullMp() => ChangeMp((int)MaxMp);

    public void ChangeMpFull() => ChangeMp((int)GetActualStatusValue(Stat.MaxMp));

    public void ResetMp()
    {
        Mp = 0f;
        OnChangeMpCurrent();
    }

    /// <summary>The MP a unit starts a round with; they may exceed the maximum.</summary>
    public void SetStartProperties()
    {
        var start = GetActualStatusValue(Stat.StartMp);
        if (start <= 0f) return;
        Mp += start;
        OnChangeMpCurrent();
    }

    public bool IsMpFull() => Mp >= MaxMp;
}
