/*
 * Shows a dispatch place in one of three states: locked, open but empty, or occupied. SetLock
 * chooses between the first two and hides any hero; SetCharacter then turns an open place into an
 * occupied one. The window calls them in this order on each refresh, because SetCharacter doesn't
 * touch the lock image or the button.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>A slot for a dispatched hero, who travels and earns rewards.</summary>
public sealed class UIDispatchCharacterSlot : Widget
{
    private const float StarScale = 0.65f;
    private const float LockedAlpha = 0.4f;

    public UISpineLoader spineLoader = null!;
    public Image plusImage = null!;
    public Image lockImage = null!;
    public SceneObject starGrid = null!;
    public Button btn = null!;

    /// <summary>The parent of <see cref="levelText"/>.</summary>
    public SceneObject levelObj = null!;
    public Label levelText = null!;
    public Image alarmImage = null!;

    /// <summary>The index of the slot, starting at 0.</summary>
    [SetByCode]
    public int position;

    [SetByCode]
    public Action<int>? onClickSlot;

    private readonly List<UICharacterStarSlot> starSlots = [];

    protected override void OnCreate() => btn.OnClick.Add(() => onClickSlot?.Invoke(position));

    public void SetLock(bool isLock)
    {
        lockImage.Object.IsActive = isLock;
        plusImage.Object.IsActive = !isLock;
        ShowHero(false);
        // An open place starts with its alarm on, as a hint that a hero can be added. SetCharacter
        // turns it off.
        alarmImage.Object.IsActive = !isLock;
        btn.IsInteractable = !isLock;
        // A button without a target graphic is skipped.
        btn.TargetGraphic?.Alpha = isLock ? LockedAlpha : 1;
    }

    /// <param name="hero">The player's record of the hero, or null if there is none.</param>
    public void SetCharacter(int characterId, ServerCharacterData? hero)
    {
        plusImage.Object.IsActive = alarmImage.Object.IsActive = false;
        spineLoader.LoadCharacterSpine(characterId);
        ShowHero(true);
        // Without a record, the hero still appears, with grade 0 and level 0.
        UpdateStar(hero?.grade ?? 0);
        levelText.Text = string.Format(GetText("LevelPrefix"), hero?.level ?? 0);
    }

    public void UpdateStar(int grade) => UIHelper.UpdateCharacterStarSlot(starSlots, grade, starGrid, StarScale);

    /// <summary>
    /// Switches the figure, stars and level together, so an empty place shows no remains of a
    /// former hero.
    /// </summary>
    private void ShowHero(bool isShown)
    {
        spineLoader.EnableSpine(isShown);
        starGrid.IsActive = levelObj.IsActive = isShown;
    }
}
