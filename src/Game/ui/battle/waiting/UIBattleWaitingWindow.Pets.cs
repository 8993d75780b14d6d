/*
 * Keeps one list of pet skill slots per team and fills both from battleDataStore. RefreshPetSkills
 * is the full update: it passes each team's skills to SetPetSkill, which has CreatePetSkill add
 * missing slots and ShowPetSkill fill them, and in duels it then disables the slots. Clicks on a
 * slot go to iuiBattleEventHandler.
 */
using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the skills of both teams' pets. The player can cast the skills of their own pet, except in duels.</summary>
public sealed partial class UIBattleWaitingWindow
{
    public UISpineLoader petSpineLoader = null!;
    public SceneObject petSkillSlotGrid = null!;
    public SceneObject redTeamPetSkillSlotGrid = null!;

    private readonly List<UIBattlePetSkillSlot> petSkillSlots = [], redTeamPetSkillSlots = [];

    public void LoadPet(int petId, Vector3 position)
    {
        // An id without pet data loads nothing, so the loader keeps what it had.
        if (commonDataStore.GetPetData(petId) is { } pet) petSpineLoader.LoadSpine(pet.SpineName, "idle");
    }

    /// <param name="duration">The length of the countdown, in seconds of game time.</param>
    public void CountdownPetSkill(float duration)
    {
        foreach (var slot in petSkillSlots.Concat(redTeamPetSkillSlots)) slot.StartCountdown(duration);
    }

    public void SetPetSkill(List<Skill> skills, TeamType teamType)
    {
        // The red team gets no placeholder: without skills its slots are neither created nor
        // changed. The blue team continues with at least one slot, which shows the text for a
        // missing pet.
        if (teamType == TeamType.Red && skills.Count == 0) return;
        CreatePetSkill(Math.Max(1, skills.Count), teamType);
        var slots = PetSkillSlotsOf(teamType);
        UIHelper.ShowSlots(slots, skills, (slot, skill) => ShowPetSkill(slot, skill, teamType));
        // The list can still be empty here, because CreatePetSkill creates nothing for a team
        // other than Blue or Red.
        if (skills.Count > 0 || slots.Count == 0) return;
        slots[0].Object.IsActive = true;
        ShowPet(slots[0], false);
    }

    public void CreatePetSkill(int count, TeamType teamType)
    {
        if (teamType is not (TeamType.Blue or TeamType.Red)) return;
        var slots = PetSkillSlotsOf(teamType);
        // Marks where the new slots begin, so that existing ones aren't hooked again. If the list
        // grows from 1 to 3, Skip(1) covers the two new slots and slots[1] gets the tutorial
        // focus.
        var before = slots.Count;
        UIHelper.CreateSlot(nameof(UIBattlePetSkillSlot), slots, teamType == TeamType.Red ? redTeamPetSkillSlotGrid : petSkillSlotGrid, 1, count);
        foreach (var slot in slots.Skip(before)) slot.onClickSlot = iuiBattleEventHandler.OnClick_PetSkillSlot;
        if (slots.Count > before) AddFocus(slots[before].btn.Object, TutorialFocusTargetType.Battle_PetSkillBtn);
        AddTutorialFocus();
    }

    private void RefreshPetSkills()
    {
        var skills = battleDataStore.GetPetSkills(TeamType.Blue);
        petSpineLoader.EnableSpine(skills.Count > 0); // There may be no pet, for example in the second squad of a total war.
        SetPetSkill(skills, TeamType.Blue);
        SetPetSkill(battleDataStore.GetPetSkills(TeamType.Red), TeamType.Red);
        // Only the height is copied from the player's grid; X and Z stay as they are.
        redTeamPetSkillSlotGrid.Position = redTeamPetSkillSlotGrid.Position with { Y = petSkillSlotGrid.Position.Y };
        if (!battleDataStore.GetCurrentSceneType().IsPvPBattle()) return;
        // Disable the slots last, because filling them in SetPetSkill makes the count visible
        // again through ShowPet.
        foreach (var slot in petSkillSlots.Concat(redTeamPetSkillSlots)) Disable(slot);
    }

    /// <summary>Disables the slot in duels, because pets cast their skills by themselves there.</summary>
    private static void Disable(UIBattlePetSkillSlot slot)
    {
        slot.countText.Object.Parent!.IsActive = false;
        slot.disableImage.IsActive = true;
        slot.durationText.Object.IsActive = false;
        slot.isSkillEnabled = false;
    }

    private void ShowPetSkill(UIBattlePetSkillSlot slot, Skill skill, TeamType teamType)
    {
        // Must come before the check for a single round, because it switches on the count that the
        // check may hide.
        ShowPet(slot, true);
        // Hide the remaining uses if there is only one round, because a pet can cast its skill only once per round.
        if (HasOneRound) slot.countText.Object.Parent!.IsActive = false;
        // Set skill and petId before slot.Refresh, which is given no arguments. The lookup of the
        // description below also reads petId.
        slot.skill = skill;
        slot.petId = skill.Owner.DId;
        slot.icon.Sprite = slot.skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", skill.SkillData.IconName);
        slot.durationText.Object.IsActive = false;
        slot.Refresh();
        if (teamType == TeamType.Red) slot.SetRedTeamDescPosition();
        slot.skillNameText.Text = GetText(skill.SkillData.NameKey);
        // A skill whose owner has no PetCreateInfo is described at grade 1. If there is no data
        // for the pet and grade, the slot keeps its previous description.
        if (commonDataStore.GetPetData(slot.petId, skill.Owner.PetCreateInfo?.grade ?? 1) is { } pet)
            slot.skillDescText.Text = UIHelper.AutoSetValuesGradePetSkillDesc(GetText(skill.SkillData.DescKey), pet, commonDataStore);
    }

    /// <summary>
    /// False if the scene isn't found, so the remaining uses then stay visible.
    /// </summary>
    private bool HasOneRound => commonDataStore.GetBattleScene(battleDataStore.GetBattleSceneId()) is { } scene
        && CodeHelper.GetMaxRoundCount(scene, commonDataStore.GetSelectedWorldDifficulty()) == 1;

    private static void ShowPet(UIBattlePetSkillSlot slot, bool isThere)
    {
        // Switches the label's parent, so that everything else under that parent appears and
        // disappears with the number.
        slot.countText.Object.Parent!.IsActive = isThere;
        slot.noPetDesc.IsActive = !isThere;
        slot.icon.Object.IsActive = isThere;
    }

    /// <summary>
    /// Every team other than Red gets the player's list, so callers that must reject other teams
    /// have to check first, as CreatePetSkill does.
    /// </summary>
    private List<UIBattlePetSkillSlot> PetSkillSlotsOf(TeamType teamType) => teamType == TeamType.Red ? redTeamPetSkillSlots : petSkillSlots;
}
