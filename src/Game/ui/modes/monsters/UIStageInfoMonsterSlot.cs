/*
 * Finds the spine loader among its children, hidden ones included, when it is created, and loads
 * and scales a character's figure through it.
 */
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows an animated figure of an enemy.</summary>
public sealed class UIStageInfoMonsterSlot : Widget
{
    private UISpineLoader spineLoader = null!;

    protected override void OnCreate() => spineLoader = Object.GetComponentsInChildren<UISpineLoader>(includeHidden: true)[0];

    public void SetSlot(int characterId) => spineLoader.LoadCharacterSpine(characterId);

    public void SetScale(float scale) => spineLoader.Object.LocalScale = new(scale);
}
