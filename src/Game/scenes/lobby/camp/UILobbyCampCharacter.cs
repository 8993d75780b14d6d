using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A hero at the lobby's campfire or on the title screen.</summary>
[Needs(typeof(UISpineLoader))]
public sealed class UILobbyCampCharacter : Component
{
    private const string Template = "Assets/Prefabs/Lobby/" + nameof(UILobbyCampCharacter) + ContentKeys.Template;

    private UISpineLoader spineLoader = null!;

    /// <summary>Creates a hidden hero for each <see cref="UILobbyCampCharacterSpawn"/>, sorted from back to front.</summary>
    public static List<UILobbyCampCharacter> CreateAll(SceneObject parent)
    {
        var heroes = new List<UILobbyCampCharacter>();
        foreach (var place in parent.GetComponentsInChildren<UILobbyCampCharacterSpawn>(includeHidden: true))
        {
            if (ResourceLoader.CreatePrefab<UILobbyCampCharacter>(Template, parent) is not { } hero) return heroes;
            hero.Object.IsActive = false;
            // Use local positions, because the canvas may not have a size yet.
            hero.Object.LocalPosition = place.Object.LocalPosition;
            hero.SetAnimDirection(place.animDirection);
            heroes.Add(hero);
        }

        heroes.Sort((a, b) => b.Object.LocalPosition.Y.CompareTo(a.Object.LocalPosition.Y));
        DrawLowerOnesInFront(parent);
        return heroes;
    }

    protected override void OnCreate() => spineLoader = GetComponent<UISpineLoader>()!;

    public void Load(int characterId) => spineLoader.LoadCharacterSpine(characterId);

    /// <summary>Shows the skeleton (animated figure) with this name, even if it doesn't belong to a hero of the player.</summary>
    public void LoadDirectBySpineName(string spineName, AnimDirection animDirection)
    {
        spineLoader.animDirection = animDirection;
        spineLoader.LoadSpine(spineName, "idle");
    }

    /// <summary>Sets the direction that the hero faces. Only affects skeletons that are loaded from now on.</summary>
    public void SetAnimDirection(AnimDirection animDirection) => spineLoader.animDirection = animDirection;

    public void SetSortOrder(int sortOrder) => spineLoader.SetSortingOrder(sortOrder);

    /// <summary>Draws lower objects in front of higher ones. In the lobby, this includes the fire, which stands among the heroes.</summary>
    private static void DrawLowerOnesInFront(SceneObject parent)
    {
        var fromTheBack = parent.Children.OrderByDescending(child => child.LocalPosition.Y).ToList();
        for (var i = 0; i < fromTheBack.Count; i++) fromTheBack[i].SiblingIndex = i;
    }
}
