namespace Karvex.Data.Client;

/// <summary>Shields, oldest first; the newest takes damage first.</summary>
public partial class CharacterStatusData
{
    private List<ShieldInfo> shieldInfos = [];

    /// <summary>Drops spent shields and sums the rest.</summary>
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

    /// <summary>Tells whether a shield was hit. A shield weaker than its hit stays below 0 until the next total.</summary>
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
