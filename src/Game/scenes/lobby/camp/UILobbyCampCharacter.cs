using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A hero at the camp fire.</summary>
[Needs(typeof(UISpineLoader))]
public sealed class UILobbyCampCharacter : Component
{
    private const string Template = "Assets/Prefabs/Lobby/" + nameof(UILobbyCampCharacter) + ContentKeys.Template;

    private UISpineLoader spineLoader = null!;

    public static UILobbyCampCharacter? Create(SceneObject parent) => ResourceLoader.CreatePrefab<UILobbyCampCharacter>(Template, parent);

    protected override void OnCreate() => spineLoader = GetComponent<UISpineLoader>()!;

    public void Load(int characterId) => spineLoader.LoadCharacterSpine(characterId);

    /// <summary>For figures that belong to no player.</summary>
    public void LoadDirectBySpineName(string spineName, AnimDirection animDirection)
    {
        spineLoader.animDirection = animDirection;
        spineLoader.LoadSpine(spineName, "idle");
    }

    /// <summary>Counts from the next figure on.</summary>
    public void SetAnimDirection(AnimDirection animDirection) => spineLoader.animDirection = animDirection;

    public void SetSortOrder(int sortOrder) => spineLoader.SetSortingOrder(sortOrder);
}
