using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows a hero in the squad editor's list, which includes heroes that the player doesn't own.</summary>
public sealed class UICharacterInventorySlot : UISquadCandidateSlot
{
    public UISpineLoader spineLoader = null!;
    public Label levelText = null!;
    public Label noHaveText = null!;
    public Image expProgressImg = null!;
    public Label expProgressText = null!;
    public List<Image> synergyIcons = [];

    /// <summary>The marker on a hero who can't join this squad, because one of the hero's synergies isn't allowed.</summary>
    public Image prohibitImage = null!;

    public Button engageBtn = null!;

    /// <summary>The button that recruits the hero. Visible if the player doesn't own the hero yet, but has enough of the hero's cards.</summary>
    public Button contractBtn = null!;
    public Label contractPriceText = null!;

    [SetByCode]
    public int characterId;

    /// <summary>The hero's grade, or 0 if the player doesn't own the hero.</summary>
    [SetByCode]
    public int grade;

    /// <summary>Raised when the cell is clicked. Arguments: its position in the world, and the hero's id.</summary>
    [SetByCode]
    public Action<Vector3, int>? onClickSlot;

    [SetByCode]
    public Action<int>? onClickInfoBtn;

    [SetByCode]
    public Action<int>? onClickEngageBtn;

    [SetByCode]
    public Action<int>? onClickReleaseBtn;

    [SetByCode]
    public Action<int>? onClickContractBtn;

    public override Button JoinButton => engageBtn;

    protected override void OnCreate()
    {
        base.OnCreate();
        prohibitImage.Enabled = false;
    }

    /// <param name="character">
    /// The player's record of the hero, or null if there is none. At grade 0, the player has cards of the hero, but not the hero.
    /// </param>
    /// <param name="characterExp">The cards that each grade needs.</param>
    public void SetCharacter(ServerCharacterData? character, ClientCharacterData characterData,
        List<ClientCharacterPromotion> characterExp, List<ClientBattleSynergy> synergyList)
    {
        characterId = characterData.Id;
        grade = character?.grade ?? 0;
        LoadSpine(characterId);
        spineLoader.SetGrayScale(!IsCharacterEnabled());
        nameText.Text = GetText(characterData.NameKey);
        levelText.Object.IsActive = IsCharacterEnabled();
        levelText.Text = string.Format(GetText("LevelPrefix"), character?.level ?? 1);
        ShowAlarm();
        ShowSynergies(synergyList);
        ShowCards(character ?? new(), characterExp);
        starGrid.IsActive = character != null;
        if (character != null) UIHelper.UpdateCharacterStarSlot(starSlots, grade, starGrid, 0.9f);
    }

    public bool IsCharacterEnabled() => grade > 0;

    public void LoadSpine(int characterId)
    {
        spineLoader.LoadCharacterSpine(characterId);
        spineLoader.EnableSpine(true);
    }

    public void OnClick_Slot() => onClickSlot?.Invoke(Object.Position, characterId);

    public void OnClick_Info() => onClickInfoBtn?.Invoke(characterId);

    public void OnClick_Engage() => onClickEngageBtn?.Invoke(characterId);

    public void OnClick_Release() => onClickReleaseBtn?.Invoke(characterId);

    public void OnClick_Contract() => onClickContractBtn?.Invoke(characterId);

    /// <summary>Shows an arrow if the hero can be promoted, or a dot if one of the hero's stories has a reward.</summary>
    private void ShowAlarm()
    {
        var canGrow = CodeHelper.CanCharacterPromotion(characterId, out _);
        alarmImage.Enabled = canGrow || CodeHelper.CheckCharacterStoryReward(characterId);
        alarmImage.SetAlarm(canGrow);
    }

    private void ShowSynergies(List<ClientBattleSynergy> synergies)
    {
        var icons = synergies.OrderBy(row => row.GetSynergyType()).Select(row => row.ResourceIcon).ToList();
        for (var i = 0; i < synergyIcons.Count; i++)
        {
            synergyIcons[i].Object.IsActive = i < icons.Count;
            if (i < icons.Count) synergyIcons[i].Sprite = CodeHelper.GetSprite("UI_Synergy", icons[i]);
        }
    }

    private void ShowCards(ServerCharacterData character, List<ClientCharacterPromotion> grades)
    {
        UIHelper.ShowCardProgress(expProgressText, expProgressImg, character.card, grades.Find(row => row.Level == grade + 1)?.Exp);
        var price = grade == 0 ? new Prices(ClientDataStore.Instance).Promotion(character) : null;
        var canJoin = price?.MissingCards(character.card) == 0;
        contractBtn.Object.IsActive = canJoin;
        if (canJoin) contractPriceText.Text = CodeHelper.GetPriceText(price!.Gold, ServerDataStore.Instance.account.gold);
        noHaveText.Object.IsActive = notOwned.IsActive = !IsCharacterEnabled();
        noHaveText.Text = GetText(canJoin ? "BeforeContract" : "BeforeSummon");
    }
}
