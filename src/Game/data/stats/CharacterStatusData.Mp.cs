using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>The unit's MP (mana). The maximum is the base value of the stat, without buffs.</summary>
public partial class CharacterStatusData
{
    /// <summary>Changes the MP, but not below 0 or above the maximum. Returns the actual change.</summary>
    public float ChangeMp(int changeValue)
    {
        if (!IsUseMana) return 0f;
        var old = Mp;
        Mp = Math.Max(0f, Math.Min(old + changeValue, MaxMp));
        OnChangeMpCurrent();
        return Mp - old;
    }

    public void OnChangeMpCurrent() => onChangeMp?.Invoke(Rate(Mp, MaxMp));

    /// <summary>Adds the MP that the unit gains with a normal attack.</summary>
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

    /// <summary>Adds the MP that the unit gets at the start of a round. The sum can exceed the maximum.</summary>
    public void SetStartProperties()
    {
        var start = GetActualStatusValue(Stat.StartMp);
        if (start <= 0f) return;
        Mp += start;
        OnChangeMpCurrent();
    }

    public bool IsMpFull() => Mp >= MaxMp;
}
