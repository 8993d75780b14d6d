namespace Karvex.Data.Client;

/// <summary>The unit's shields. The newest shield takes damage first.</summary>
public partial class CharacterStatusData
{
    /// <summary>The shields, oldest first.</summary>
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

    /// <summary>Lets the shields absorb damage. Returns whether a shield was hit.</summary>
    private bool AbsorbByShields(ref float damage)
    {
        var isHit = false;
        for (var i = shieldInfos.Count - 1; i >= 0 && !(isHit && damage <= 0f); i--)
        {
            var shield = shieldInfos[i];
            if (shield.shieldHp <= 0f) continue;
            isHit = true;
            var before = shield.shieldHp;
            // The value can fall below 0. GetTotalNormalShieldHp removes such shields later.
            shield.shieldHp -= damage;
            damage = Math.Max(0f, damage - before);
        }
        return isHit;
    }
}
