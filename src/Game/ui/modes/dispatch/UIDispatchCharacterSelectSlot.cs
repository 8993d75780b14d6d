/*
 * Copies a hero's record into the images and labels, and reports the hero's id when the slot is
 * clicked.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero whom the player can dispatch to earn rewards.</summary>
public sealed class UIDispatchCharacterSelectSlot : Widget
{
    private const float StarScale = 0.65f;

    public Image thumbnailImage = null!;

    /// <summary>The marker on a hero who is already dispatched.</summary>
    public Image checkImage = null!;
    public SceneObject starGrid = null!;
    public Label levelText = null!;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public Action<int>? onClick;

    /// <summary>
    /// Kept between calls, so the star slots can be reused when another hero is shown.
    /// </summary>
    private readonly List<UICharacterStarSlot> starSlots = [];

    /// <summary>
    /// Can be called repeatedly: it overwrites all that the slot shows, including the marker, so
    /// nothing of the former hero remains.
    /// </summary>
    public void SetCharacter(ServerCharacterData hero, string thumbnail, bool isPlaced)
    {
        characterId = hero.characterId;
        thumbnailImage.Sprite = CodeHelper.GetSprite("UI_Thumbnail", thumbnail);
        checkImage.Object.IsActive = isPlaced;
        UIHelper.UpdateCharacterStarSlot(starSlots, hero.grade, starGrid, StarScale);
        levelText.Text = string.Format(GetText("LevelPrefix"), hero.level);
    }

    /// <summary>
    /// Sends the current id, so the callback can stay the same when the slot gets another hero.
    /// </summary>
    public void OnClick_Slot() => onClick?.Invoke(characterId);
}
