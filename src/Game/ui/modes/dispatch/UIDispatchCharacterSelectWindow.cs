using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose a hero to dispatch. A dispatched hero travels and earns rewards. The strongest heroes come first.</summary>
public sealed class UIDispatchCharacterSelectWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    /// <summary>The index of the slot that the chosen hero will occupy.</summary>
    [SetByCode]
    public int position;

    private readonly List<UIDispatchCharacterSelectSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var heroes = dataStore.GetServerCharacters().Where(hero => hero.IsOpen())
            .OrderByDescending(hero => hero.grade).ThenByDescending(hero => hero.level).ThenBy(hero => hero.characterId).ToList();
        CreateSlots(heroes.Count);
        var placed = dataStore.GetDispatchCharacters();
        UIHelper.ShowSlots(slots, heroes, (slot, hero) => slot.SetCharacter(hero,
            dataStore.GetCharacterData(hero.characterId)?.Thumbnail ?? "", placed.Exists(one => one.characterId == hero.characterId)));
        AddTutorialFocus();
    }

    private void CreateSlots(int count)
    {
        var isFirstTime = slots.Count == 0;
        UIHelper.CreateSlot(nameof(UIDispatchCharacterSelectSlot), slots, grid, 1, count);
        foreach (var slot in slots) slot.onClick ??= characterId => eventHandler.OnClick_SelectDispatchCharacter(position, characterId);
        if (isFirstTime && count > 0)
            slots[0].Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_DispatchSelectCharacter);
    }
}
