/*
 * Fills the result of a promotion or recruitment and then plays a short sequence for the new star.
 * `characterId` and `grade` must be set before Refresh, which shows the hero, the stars and the
 * stats of the grade before and the grade reached. AwaitStar then hides the newest star and
 * schedules DropStar. When the star has finished, its callback swells the figure and plays the
 * visual effect.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Presents a hero's new grade, with the stats before and after. Also opens for a newly recruited hero, whose grade is 1.</summary>
public sealed class UICharacterUpgradeResultWindow : UILobbyWindowBase
{
    private const float StarScale = 0.7f;

    /// <summary>Seconds until the new star drops. The window's opening animation has ended by then.</summary>
    private const float SecondsToStar = 0.35f;

    public UISpineLoader spineLoader = null!;
    public Image thumbnailImage = null!;
    public Label titleText = null!;
    public Label nameText = null!;
    public SceneObject leftStarGrid = null!;
    public SceneObject rightStarGrid = null!;
    public SceneObject statusGrid = null!;
    public Label abilityText = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    /// <summary>The tween that makes the figure swell when the new star has landed.</summary>
    public ScaleTween swell = null!;

    [SetByCode]
    public int characterId;

    /// <summary>The grade that the hero has just reached.</summary>
    [SetByCode]
    public int grade;

    private readonly List<UICharacterStarSlot> leftStarSlots = [];
    private readonly List<UICharacterStarSlot> rightStarSlots = [];
    private readonly List<UICharacterUpgradeResultStatSlot> statusSlots = [];
    private VisualEffect? visualEffect;

    /// <summary>
    /// Created without playing, because the effect has to wait until the star has finished its
    /// drop.
    /// </summary>
    protected override void OnCreate() => visualEffect = CreateVisualEffect(effectName, effectPivot, isPlay: false);

    public override void Refresh()
    {
        base.Refresh();
        if (dataStore.GetCharacterData(characterId) is not { } hero) return;
        spineLoader.LoadSpine(hero.SpineName, "idle");
        spineLoader.EnableSpine(true);
        thumbnailImage.Sprite = CodeHelper.GetSprite("UI_Thumbnail", hero.Thumbnail);
        titleText.Text = GetText(grade == 1 ? "ContractResult" : "PromotionResult");
        nameText.Text = GetText(hero.NameKey);
        // For grade 4, the left grid gets 3 stars and the right grid 4. For a new hero of grade 1,
        // the left count is 0.
        UIHelper.UpdateCharacterStarSlot(leftStarSlots, grade - 1, leftStarGrid, StarScale);
        UIHelper.UpdateCharacterStarSlot(rightStarSlots, grade, rightStarGrid, StarScale);
        RefreshStats();
        abilityText.Text = dataStore.GetCharacterGradeAbility(characterId, grade) is { } ability
            ? UIHelper.AutoSetValuesGradeSkillDesc(GetText(ability.DescTextKey), ability, dataStore)
            : GetText("NoOpenGradeAbilityDesc");
        // Needs the right-hand slots, so it can only run after they have been updated for this
        // grade.
        AwaitStar();
    }

    /// <summary>
    /// Hides the star of the new grade and schedules its drop. If no slot has that grade, nothing
    /// is scheduled and the rest of the window stays as it is.
    /// </summary>
    private void AwaitStar()
    {
        if (rightStarSlots.Find(slot => slot.grade == grade) is not { } star) return;
        star.Object.IsActive = false;
        // Assigned instead of added, so that a repeated refresh doesn't make the swelling and the
        // effect start twice.
        star.onFinished = () =>
        {
            swell.Play();
            visualEffect?.Play();
        };
        // Refresh may run again before the delay is over. Without this, the earlier call would
        // remain and the star would drop twice.
        CancelCalls(nameof(DropStar));
        CallLater(nameof(DropStar), SecondsToStar);
    }

    /// <summary>
    /// Searches with the same condition as AwaitStar, which schedules this call only after it has
    /// found the star; the `!` relies on that.
    /// </summary>
    private void DropStar() => rightStarSlots.Find(slot => slot.grade == grade)!.Drop();

    private void RefreshStats()
    {
        if (statusSlots.Count == 0) CreateStatusSlots();
        var (before, now) = (StatsAt(grade - 1), StatsAt(grade));
        // A stat that the earlier grade doesn't have counts as 0 before. A stat missing from the
        // new totals isn't updated.
        foreach (var slot in statusSlots)
            if (now.TryGetValue(slot.statusType, out var value)) slot.Show(before.GetValueOrDefault(slot.statusType), value);
    }

    /// <summary>Returns the hero's stats at a grade, calculated in the same way as in the hero's own window.</summary>
    private OrderedDictionary<CharacterStatusType, float> StatsAt(int grade) => CodeHelper.GetOwnHeroStatus(
        characterId, dataStore.GetServerCharacter(characterId)?.level ?? 1, grade, ClientLocalDataStore.Instance.LastSelectedPresetId)
        .GetTotalStatusInfo();

    /// <summary>
    /// Runs only while the list is empty. Type, icon and name don't depend on the hero, so later
    /// refreshes change only the values.
    /// </summary>
    private void CreateStatusSlots()
    {
        foreach (var type in CodeHelper.GetBaseStatusType())
        {
            if (UIHelper.CreateSlot(nameof(UICharacterUpgradeResultStatSlot), statusSlots, statusGrid) is not { } slot) continue;
            slot.statusType = type;
            slot.statusIcon.Sprite = CodeHelper.GetSprite("UI_Common", type.GetIconName());
            slot.statusTypeText.Text = GetText(type.ToString());
        }
    }
}
