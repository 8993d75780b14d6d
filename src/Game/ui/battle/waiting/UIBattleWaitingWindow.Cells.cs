using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Manages the invisible cells over the bench and the board, which receive clicks and drags.</summary>
public sealed partial class UIBattleWaitingWindow
{
    public SceneObject waitingSlotGrid = null!;
    public SceneObject battleGroundCharacterParent = null!;

    /// <summary>The parent of <see cref="waitingSlotGrid"/>, which contains the bench cells.</summary>
    public SceneObject waitingGroundCharacterParent = null!;

    /// <summary>The world positions of the cells on the board and on the bench, in the order of their indices.</summary>
    public readonly List<Vector3> battleGroundSlotPos = [], battleWaitingSlotPos = [];

    private readonly List<UIBattleWaitingCharacterSlot> battleWaitingSlots = [];
    private readonly List<UIBattleGroundCharacterSlot> battleGroundSlots = [];

    public void SetBattleGroundPos(Vector3 point) => Lay(battleGroundCharacterParent, point, battleGroundSlots, battleGroundSlotPos);

    public void SetWaitingGroundPos(Vector3 point) => Lay(waitingGroundCharacterParent, point, battleWaitingSlots, battleWaitingSlotPos);

    public void SetGroundSlotCharacterId(int groundIndex, int characterId) =>
        battleGroundSlots.Find(slot => slot.index == groundIndex)?.characterId = characterId;

    private static void Lay<T>(SceneObject parent, Vector3 point, List<T> slots, List<Vector3> places) where T : Component
    {
        parent.Position = point;
        places.Clear();
        foreach (var slot in slots) places.Add(slot.Object.Position);
    }

    private void RefreshCells()
    {
        if (battleWaitingSlots.Count == 0) CreateWaitingSlots();
        if (battleGroundSlots.Count == 0) CreateGroundSlots();
        foreach (var slot in battleWaitingSlots) slot.Reset();
        foreach (var slot in battleGroundSlots) slot.Init();
        foreach (var hero in battleDataStore.GetBattleCharacters())
        {
            var (id, isWaiting) = (hero.characterData.characterId, hero.place == BattleCharacterPlace.WaitingRoom);
            if (isWaiting) battleWaitingSlots.Find(slot => slot.index == hero.waitingPositionIndex)?.characterId = id;
            else SetGroundSlotCharacterId(hero.groundPositionIndex, id);
        }
    }

    private void CreateWaitingSlots()
    {
        UIHelper.CreateSlot(nameof(UIBattleWaitingCharacterSlot), battleWaitingSlots, waitingSlotGrid, 1, GameFixedConfig.WAIT_ROOM_CAPACITY);
        for (var i = 0; i < battleWaitingSlots.Count; i++)
        {
            var slot = battleWaitingSlots[i];
            slot.index = i;
            slot.Object.Name += i;
            HookDrag(slot);
        }
    }

    /// <summary>Creates the cells over the board, row by row from the bottom, because the board counts its cells in this order.</summary>
    private void CreateGroundSlots()
    {
        UIHelper.CreateSlot(
            nameof(UIBattleGroundCharacterSlot), battleGroundSlots, battleGroundCharacterParent, 1, GameFixedConfig.BATTLE_ROOM_CAPACITY);
        for (var i = 0; i < battleGroundSlots.Count; i++)
        {
            var slot = battleGroundSlots[i];
            slot.index = i;
            slot.Object.Name += i;
            slot.Rect.AnchoredPosition = new Vector2(i % BattleData.GroundColumns, i / BattleData.GroundColumns) * slot.Rect.Size;
            HookDrag(slot);
        }
    }
}
