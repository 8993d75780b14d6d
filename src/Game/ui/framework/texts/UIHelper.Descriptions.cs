using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>Replaces tokens in descriptions, such as &lt;$status_effect_value_1&gt;, with numbers. Each type of row has its own tokens.</summary>
public static partial class UIHelper
{
    /// <param name="characterData">The unit that has the skill, or null if it is unknown.</param>
    public static string AutoSetValuesSkillDesc(
        ClientCharacterData? characterData, string skillDesc, ClientSkillData skillData, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(skillDesc, new SkillOfUnit(skillData, characterData), dataStore, SkillWords.All);

    public static string AutoSetValuesGradeSkillDesc(string skillDesc, ClientCharacterGradeAbility abilityData, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(skillDesc, abilityData, dataStore, GradeAbilityWords.All);

    public static string AutoSetValuesGradeArtifactDesc(string desc, ClientArtifactData artifactData, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(desc, artifactData, dataStore, ArtifactWords.All);

    public static string AutoSetValuesGradePetSkillDesc(string skillDesc, ClientPetData petData, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(skillDesc, petData, dataStore, PetWords.All);

    public static string AutoSetValuesBattleItemDesc(string desc, ClientBattleItem battleItem, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(desc, battleItem, dataStore, BattleItemWords.All);

    public static string AutoSetValuesSynergyDesc(string desc, ClientBattleSynergy synergy, IUICommonDataStore dataStore) =>
        DescriptionFiller.Fill(desc, synergy, dataStore, SynergyWords.All);

    /// <summary>Replaces a token with one of the four values of a status effect.</summary>
    public static string GetAutoReplaceSkillDesc(ClientStatusEffectData statusEffectData, string token, string desc, int valueSlot) =>
        desc.Replace(token, DescriptionValue.EffectValue(statusEffectData, valueSlot));
}
