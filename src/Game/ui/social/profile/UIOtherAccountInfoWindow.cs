/*
 * Draws the profile that the data store holds for another player. Refresh sets the portrait, name
 * and level, sorts the heroes, and lets ShowHero fill a slot for each.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows another player's profile, with all heroes, the best first.</summary>
public sealed class UIOtherAccountInfoWindow : UICommonWindowBase
{
    private const float StarScale = 0.6f;

    public Image portraitImg = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public SceneObject characterGrid = null!;

    private readonly List<UIOtherAccountInfoSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var other = commonDataStore.GetOtherAccountInfo();
        UIHelper.SetPortrait(portraitImg, other.profilePortraitId, commonDataStore);
        nameText.Text = other.nickname;
        levelText.Text = string.Format(GetText("LevelPrefix"), commonDataStore.GetAccountLevelByExp(other.exp));
        // The grade decides first and the level breaks ties: grade 5 at level 10 comes before
        // grade 4 at level 90.
        var heroes = other.characters.OrderByDescending(hero => hero.grade).ThenByDescending(hero => hero.level).ToList();
        UIHelper.CreateSlot(nameof(UIOtherAccountInfoSlot), slots, characterGrid, 1, heroes.Count);
        UIHelper.ShowSlots(slots, heroes, ShowHero);
    }

    private void ShowHero(UIOtherAccountInfoSlot slot, ServerCharacterData hero)
    {
        // The star slots belong to the hero's slot, so each hero has its own list.
        UIHelper.UpdateCharacterStarSlot(slot.starSlots, hero.grade, slot.starGrid, StarScale);
        slot.levelText.Text = string.Format(GetText("LevelPrefix"), hero.level);
        // A hero without character data still shows its stars and level.
        if (commonDataStore.GetCharacterData(hero.characterId) is { } figure) slot.spineLoader.LoadSpine(figure.SpineName, "idle");
    }
}
