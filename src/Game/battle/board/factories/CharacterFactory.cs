using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Creates the units of a battle.</summary>
public sealed partial class CharacterFactory : Singleton<CharacterFactory>
{
    private const string UnitKey = "Assets/Prefabs/Battle/BattlePlayer" + ContentKeys.Template;

    private CharacterFactory() { }

    /// <summary>Creates a unit, or returns null if the character is unknown.</summary>
    public BattlePlayer? CreateCharacter(CharacterCreateInfo info)
    {
        if (ClientDataStore.Instance.GetCharacterData(info.characterId) is not { } row) return null;
        var unit = MakeUnit(info.parent, CodeHelper.GetCharacterSkinSpine(info.characterId), info.teamType);
        SetRow(unit, row, info);
        // Place the unit in the centre of its cell, or at the exact position if this is outside the board.
        var place = BattleMapManager.Instance.GetMyNode(info.spawnPosition)?.Position ?? info.spawnPosition;
        PutAt(unit, place, info.scale);
        unit.Id = info.uid != 0 ? info.uid : BattleIdIssuer.Instance.IssueId(BattleIDCategory.Character);
        unit.ChangeState(info.state);
        unit.Init(info);
        unit.onDied += info.onDied;
        AddHPBar(unit, row, info);
        unit.SetSynergy(row.SynergyList);
        foreach (var item in info.dropItems) unit.AddDropItemId(item.Id);
        unit.ResetStatus(isResetSkill: true);
        return unit;
    }

    /// <summary>Creates a pet. Pets stand outside the board and have no battle id, AI or HP bar.</summary>
    public BattlePlayer CreatePet(PetCreateInfo info)
    {
        var row = ClientDataStore.Instance.GetPetData(info.did, info.grade)
            ?? throw new ArgumentException($"There is no pet {info.did} of grade {info.grade}.", nameof(info));
        var pet = MakeUnit(info.parent, info.spineName, info.teamType);
        pet.SetSpineLayerName(SortingLayer.Character);
        pet.SetOpenSkill([row.SkillId], row.SkillLevel);
        pet.DId = info.did;
        pet.SetSpineSize(row.SpineSize);
        PutAt(pet, info.spawnPosition, info.scale);
        pet.PetCreateInfo = info;
        // Battles hide the pet itself, but the player should hear its skill. All pets share one source, because a total war creates new pets for
        // each squad.
        if (info.parent is { } place) pet.SetAttackAudioSource(place.GetComponent<AudioSource>() ?? place.AddComponent<AudioSource>());
        pet.ResetPetStatus();
        return pet;
    }

    private static BattlePlayer MakeUnit(SceneObject? parent, string spineName, TeamType teamType)
    {
        var unit = ResourceLoader.Instantiate(UnitKey, parent)?.GetComponent<BattlePlayer>()
            ?? throw new InvalidOperationException($"There is no unit in {UnitKey}.");
        unit.TeamType = teamType;
        unit.SetSkeletonAnimation(ResourceLoader.LoadCharacterAllSkeleton(spineName, unit.Object));
        unit.ChangeAnim(-Vector3.UnitY, "idle");
        return unit;
    }

    private static void SetRow(BattlePlayer unit, ClientCharacterData row, CharacterCreateInfo info)
    {
        unit.CharacterData = row;
        unit.SetSpineSize(info.spineSizeRate * row.SpineSize);
        unit.IsArtifactScarecrow = info.isArtifactScarecrow;
        unit.ArtifactScarecrowHpRate = info.artifactScarecrowHpRate;
        unit.SetEternalChangeStatusInfo(info.eternalChangeStatusInfos);
        unit.IsSummonedCharacter = info.isSummonedCharacter;
    }

    private static void PutAt(BattlePlayer unit, Vector3 place, float scale)
    {
        unit.Object.Position = place;
        unit.Object.LocalPosition = unit.Object.LocalPosition with { Z = 0 };
        unit.Object.LocalScale = new(scale);
    }
}
