namespace Karvex.Data.Client;

/// <summary>The unit's shields, oldest first. The newest one takes damage first.</summary>
public partial class CharacterStatusData
{
    private List<ShieldInfo> shieldInfos = [];

    /// <summary>Removes used-up shields and returns the total of the remaining ones.</summary>
    public float GetTotalNormalShieldHp()
    {
        shieldInfos.RemoveAll(static shield => shield.shieldHp <= 0f);
        var total = 0f;
        foreach (var shield in shieldInfos) total += shield.shieldHp;
        return total;
    }

    public void AddShield(int ownerSkillId, float shieldHp)
    {
        DropShields(ownerSkillId);
        shieldInfos.Add(new ShieldInfo { skillId = ownerSkillId, shieldHp = shieldHp });
        ReportShields();
    }

    public void RemoveShield(int ownerSkillId)
    {
        DropShields(ownerSkillId);
        ReportShields();
    }

    public void RemoveAllShields()
    {
        shieldInfos.Clear();
        ReportShields();
    }

    private void DropShields(int ownerSkillId) => shieldInfos.RemoveAll(shield => shield.skillId == ownerSkillId);

    private void ReportShields()
    {
        var shields = GetTotalNormalShieldHp();
        onChangedHpShield?.Invoke(RateOfMaxHp(Hp + shields), RateOfMaxHp(shields));
    }

    /// <summary>
    /// Lets the shields absorb damage. Returns whether a shield was hit. A shield that is weaker than the hit is left with a value below 0 until
    /// <see cref="GetTotalNormalShieldHp"/> removes it.
    /// </summary>
    private bool AbsorbByShields(ref float damage)
    {
        var isHit = false;
        for (var i = shieldInfos.Count - 1; i >= 0 && !(isHit && damage <= 0f); i--)
        {
            var shield = shieldInfos[i];
            if (shield.shieldHp <= 0f) continue;
            isHit = true;
            var before = shield.shieldHp;
            shield.shieldHp -= damage;
            damage = Math.Max(0f, damage - before);
        }
        return isHit;
    }
}
