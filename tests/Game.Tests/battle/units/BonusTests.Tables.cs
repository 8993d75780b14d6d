/*
 * Goes through the bonus tables row by row and checks that a hero gets what the row states. For
 * each row, a method passes to Check a label, an action that grants the bonus, and the expected
 * stat changes, status effects and skills. Most actions write to the shared Store, while synergies
 * and items go to the hero and wheel prizes to the board. Bonuses that aren't stats, such as
 * starting gold or free refreshes, are asserted directly.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Tests.Battle;

/// <summary>The tables with bonuses: how a hero receives the bonus of each table row, and which effect the row states.</summary>
public sealed partial class BonusTests
{
    /// <summary>
    /// Builds the expected change for tables that keep one stat in their own columns. Other rows
    /// return a whole list themselves.
    /// </summary>
    private static ChangeStatusInfo Change(Stat stat, ChangeStatusType kind, float value) =>
        new() { statType = stat, changeStatusType = kind, statValue = value };

    private void Masteries()
    {
        foreach (var row in Enum.GetValues<MasteryCategory>().SelectMany(Tables.GetMasteryCategoryAll))
        {
            // The hero is ignored, because masteries belong to the player's store. The parameter
            // only gives the action the form that Check takes.
            void Learn(BattlePlayer _) => Store.SetMastery([new() { presetId = 1, did = row.Id, level = row.MaxLevel }]);
            if (row.EEffectType != MasteryEffectType.IncreaseStartBattleGold)
            {
                Check($"mastery {row.Id}", Learn, [Change(row.EStatusType, row.EChangeStatusType, row.GetCurrentMasteryStatusValue(row.MaxLevel))]);
                continue;
            }

            Learn(heroes[Warrior]);
            // Starting gold is no stat of a hero, so the value from the store is compared with the
            // end of the text. The space before it keeps 50 from matching a text that ends in 150.
            Assert.EndsWith($" {Store.GetMasteryEffectValue(row.EEffectType)}", CodeHelper.GetMasteryStatusText(row, row.MaxLevel));
        }
    }

    /// <summary>
    /// Checks all artifacts in the second round, with one strong hero, many active synergies and no unit beside the hero, because some artifacts work
    /// only under these conditions.
    /// </summary>
    private void Artifacts()
    {
        var run = new BattleData();
        run.ForceSetStageRound(2);
        run.BattleCharacters.Add(new() { uid = heroes[Warrior].Id, place = BattleCharacterPlace.BattleGround, groundPositionIndex = 0 });
        Board.SetBattleData(run);
        heroes[1].SetGrade(3);
        foreach (var row in Tables.GetArtifactAll().Where(static row => row.Grade is 1 or 10))
        {
            // An artifact gives one bonus when owned and another when worn. The formation entry
            // holds only the id, so the grade comes from the owned artifact.
            void Own(BattlePlayer _) => Store.SetArtifact([new() { did = row.Id, grade = row.Grade }]);
            void Wear(BattlePlayer _) => Store.SetBattleFormationArtifact([new() { presetId = 1, did = row.Id }]);
            Check($"artifact {row.Id}+{row.Grade}", Own, row.GetHaveChangeStatusInfos());
            if (row.EArtifactEffectType is not (ArtifactEffectType.FreeRefreshChance or ArtifactEffectType.Scarecrow))
            {
                // Own runs as the preparation, so the expected values are only those that wearing
                // adds.
                Check($"worn artifact {row.Id}+{row.Grade}", Wear, WhenWorn(row), row.StatusEffectIdList, row.SkillIdList, before: Own);
                continue;
            }

            // These two types change no stat that Check could compare, so the artifact only has to
            // be found among the worn ones.
            Wear(heroes[Warrior]);
            Assert.NotNull(Loadout.Own.FindArtifact(row.EArtifactEffectType));
            // The chance is measured over many throws and may be off by a quarter of its value:
            // for 20 percent, results from 15 to 25 pass.
            if (row.EArtifactEffectType == ArtifactEffectType.FreeRefreshChance)
                Assert.Equal(row.EffectValue, Enumerable.Range(0, Throws).Count(static _ => Store.DiceFreeBattleCharacterShop()) * 100f / Throws, 0.25f * row.EffectValue);
        }

        // The heroes are shared by all checks, so the grade goes back to 1 for those that follow.
        heroes[1].SetGrade(1);
    }

    /// <summary>
    /// Three effect types are worked out here from EffectValue. For the others, the row lists its
    /// changes itself.
    /// </summary>
    private static List<ChangeStatusInfo> WhenWorn(ClientArtifactData row)
    {
        // The value counts once for each active synergy of the blue team: with a value of 2 and
        // five active synergies, both attack powers rise by 10 percent.
        var united = row.EffectValue * Board.GetBattleSynergies(TeamType.Blue).Count(static synergy => synergy.ActivatedCount > 0);
        return row.EArtifactEffectType switch
        {
            ArtifactEffectType.IncreaseAttackSpeedStage => [Change(Stat.AttackSpeed, ChangeStatusType.Percent, row.EffectValue)],
            ArtifactEffectType.BattleGradeDamageIncrease => [Change(Stat.DamageIncrease, ChangeStatusType.Value, row.EffectValue)],
            ArtifactEffectType.SynergyCountPowerUp =>
                [Change(Stat.PhysicalAttackPower, ChangeStatusType.Percent, united), Change(Stat.MagicalAttackPower, ChangeStatusType.Percent, united)],
            _ => row.GetChangeStatusInfos(),
        };
    }

    private void Guardians()
    {
        // The first and the last tested grade stand for those between them.
        foreach (var row in Tables.GetPetData().Where(static row => row.Grade is 1 or 20))
            Check($"guardian {row.Id}+{row.Grade}", _ => Store.SetPets([new() { did = row.Id, grade = row.Grade }]), row.GetChangeStatusInfos());
    }

    private void Gear()
    {
        // An exclusive weapon is checked on the hero it belongs to, unlike the runes and dice
        // below, which go to the warrior.
        foreach (var row in Skirmish.Heroes.SelectMany(Tables.GetExclusiveWeapon))
            Check($"weapon {row.CharacterId}+{row.Level}",
                _ => Store.SetExclusiveWeapons([new() { characterId = row.CharacterId, enhanceLevel = row.Level }]),
                [Change(row.EStatusType, row.EChangeStatusType, row.StatusValue)], hero: row.CharacterId);
        // Rows are fetched by id, so all ids up to 999 are tried, and OfType drops the null
        // results of those without a row.
        foreach (var row in Enumerable.Range(1, 999).Select(Tables.GetExclusiveWeaponRune).OfType<ClientExclusiveWeaponRune>())
            Check($"rune {row.Id}", _ =>
            {
                // The rune must be in the inventory before it is placed. The placement refers to
                // it by uid, so both entries use 1.
                Store.SetInventoryRune([new() { uid = 1, runeDid = row.Id, statusValue = row.ValueMax }]);
                Store.SetCharacterWeaponRune([new() { characterId = Warrior, positionId = 1, runeUid = 1 }]);
            }, [Change(row.ECharacterStatusType, row.EChangeStatusType, row.ValueMax)]);
        foreach (var row in Tables.GetCharacterDiceStatusData())
            Check($"dice {row.Id}", _ => Store.SetCharacterDiceStatus([new() { characterDid = Warrior, statusId = row.Id }]),
                [Change(row.EStatusType, row.EChangeStatusType, row.StatusValue)]);
    }

    private void Jewels()
    {
        foreach (var row in Enumerable.Range(1, 999).Select(Tables.GetAccessoryData).OfType<ClientAccessoryData>())
            Check($"jewel {row.Id}", _ => PutOn(row.Id, row.MaxStatusValue), [Change(row.ECharacterStatusType, row.EChangeStatusType, row.MaxStatusValue)]);
        foreach (var row in Tables.GetAccessoryOptionData())
        {
            // A line grants either a skill or a stat change, and the other expectation stays
            // empty.
            var isSkill = row.EApplyType == AccessoryEffectType.Skill;
            Check($"line {row.Id} of a jewel", _ =>
            {
                // The line needs a jewel to sit on. Id 0 and value 0 keep a bonus of the jewel
                // itself out of the result.
                PutOn(0, 0);
                Store.SetAccessoryOptions([new() { uid = 1, order = 1, optionId = row.Id, optionValue = row.ValueMax }]);
            }, isSkill ? [] : [Change(row.ECharacterStatusType, row.EChangeStatusType, row.ValueMax)], skills: isSkill ? [row.SkillId] : []);
        }

        // Adds the jewel to the inventory and then to the first place of the warrior. Both entries
        // share uid 1, which the option lines also refer to.
        static void PutOn(int jewel, float value)
        {
            Store.SetInventoryAccessories([new() { uid = 1, did = jewel, statusValue = value }]);
            Store.SetCharacterAccessory([new() { characterId = Warrior, positionId = 1, uid = 1 }]);
        }
    }

    private void Synergies()
    {
        foreach (var row in Tables.GetBattleSynergyAll())
        {
            // If a row targets more than the units of its synergy type and fills its additional
            // columns, those replace the normal ones in the expectation, even for a hero who has
            // the synergy.
            var hasMore = row.ETargetType != SynergyTargetType.SynergyType && row.MoreStatusTypeList.Count + row.MoreStatusEffectIdList.Count > 0;
            // A synergy against all enemies is activated for the red team, so that the tested hero
            // is one of those enemies.
            var side = row.ETargetType == SynergyTargetType.AllEnemy ? TeamType.Red : TeamType.Blue;
            Check($"synergy {row.Type} {row.NeedCount}", hero => Wake(hero, row, side), hasMore ? row.GetMoreChangeStatusInfos() : row.GetChangeStatusInfos(),
                hasMore ? row.MoreStatusEffectIdList : row.StatusEffectIdList, row.SkillIdList, Carrier(row.GetSynergyType()));
        }
    }

    private void Cards()
    {
        foreach (var row in Enumerable.Range(1, 99).Select(Tables.GetAlchemistDungeonBuffData).OfType<ClientAlchemistDungeonBuff>())
        {
            var carrier = Carrier(row.ESynergyType);
            // The preparation sets the dungeon scene and wakes the synergy of the card, so the
            // expected changes are those that the card adds.
            Check($"card {row.Id}", _ => Store.SetAlchemistDungeonBuff([new() { buffId = row.Id }]), row.GetChangeStatusInfos(), hero: carrier, before: hero =>
            {
                Board.SetSceneType(SceneType.AlchemistDungeon);
                Wake(hero, Tables.GetBattleSynergyAll().First(synergy => synergy.GetSynergyType() == row.ESynergyType), TeamType.Blue);
            });
            // These values strengthen status effects and aren't stat changes, so they are read
            // from the hero after Check has applied the card.
            foreach (var info in row.GetEnhanceSynergyStatusEffectInfos())
                Assert.Equal(info.enhanceValue, heroes[carrier].GetEnhanceStatusEffectValue(info.statusEffectId));
        }
    }

    /// <summary>
    /// Returns the first hero with the synergy, and throws if no hero has it.
    /// </summary>
    private int Carrier(SynergyType type) => heroes.First(hero => hero.Value.ContainSynergy(type)).Key;

    /// <summary>
    /// Activates a synergy directly on the hero, without placing the number of units that it would
    /// need on the board.
    /// </summary>
    private static void Wake(BattlePlayer hero, ClientBattleSynergy row, TeamType side)
    {
        hero.SetSynergyPriority(row.GetSynergyType(), 0);
        hero.AddSynergyCreateInfo(new() { data = row, teamType = side });
    }

    private void Items()
    {
        // Only equipment is worn. It goes to the first recommended character, so each such row
        // must name at least one.
        foreach (var row in Tables.GetBattleItems().Where(static row => row.EItemType == BattleItemType.Equipment))
            Check($"item {row.Id}", hero => hero.EquipItems([new BattleItem(row)]), row.GetChangeStatusInfos(), row.StatusEffectIdList, row.SkillIdList,
                row.RecommendCharacterIdList[0]);
    }

    private void Wheel()
    {
        foreach (var row in Tables.GetBattleRouletteData().Where(static row => row.EItemType == BattleRouletteItemType.CharacterStatus))
        {
            // The same object is granted and expected, so the check shows that the prize reaches
            // the hero unchanged.
            var prize = Change(row.EStatusType, row.EChangeStatusType, row.StatusValue);
            Check($"wheel {row.EStatusType}", _ => Board.AddRouletteChangeStatus(prize), [prize]);
        }
    }
}
