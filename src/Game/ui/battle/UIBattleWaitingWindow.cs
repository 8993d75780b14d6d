/*
 * Declares the part of the preparation board that code outside the class can reach: its buttons,
 * its tween, the world positions of its cells and the calls that the battle's controller makes on
 * it. The two position lists are kept in cell order, so a cell's index is also the index of its
 * position. Both list fields are readonly, which fixes the list objects but not their contents, so
 * code that holds the window can still fill or clear them.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>The preparation board. What the battle's controller does with it; its own work is in the other files of the class.</summary>
public sealed partial class UIBattleWaitingWindow : UIBattleWindowBase
{
    /// <summary>
    /// This reference and the scene references below start as null in spite of their types, and
    /// nothing here assigns them. They must be set before the first use, or reading a member of one
    /// throws a NullReferenceException.
    /// </summary>
    public OpenCloseTween windowTween = null!;
    public Button shopBtn = null!;
    public Button normalShopBtn = null!;
    public Button rouletteBtn = null!;
    public Button setFormationBtn = null!;
    public Button totalWarAFormationBtn = null!;
    public Button totalWarBFormationBtn = null!;
    public SceneObject briefObj = null!;

    /// <summary>The world positions of the cells, in cell order.</summary>
    public readonly List<Vector3> battleGroundSlotPos = [], battleWaitingSlotPos = [];

    public void SetBattleGroundPos(Vector3 point) => throw new NotImplementedException();
    public void SetWaitingGroundPos(Vector3 point) => throw new NotImplementedException();
    public void ShowBattleStartBtn(bool isFirst) => throw new NotImplementedException();
    public void ShowBattleStartBtns(bool enabled) => throw new NotImplementedException();
    public void SetEnableSpecialBtn(bool enabled) => throw new NotImplementedException();
    public void SetGroundSlotCharacterId(int groundIndex, int characterId) => throw new NotImplementedException();
    public void SetSaleLock(bool isLock) => throw new NotImplementedException();
    public void ReadyBattle() => throw new NotImplementedException();
    public void StartBattle() => throw new NotImplementedException();
    public void EnableBattleStartDirecting(bool enabled) => throw new NotImplementedException();

    /// <param name="duration">Seconds.</param>
    public void CountdownPetSkill(float duration) => throw new NotImplementedException();
    public void PlaySellEffect() => throw new NotImplementedException();
    public void LoadPet(int petId, Vector3 position) => throw new NotImplementedException();
    public void SetSynergyPos(Vector3 pos) => throw new NotImplementedException();

    /// <param name="time">The point of the panel's way, from 0 to 1.</param>
    public void MouseDrag(float time) => throw new NotImplementedException();
    public void PlayAnimCurrentCounter() => throw new NotImplementedException();
    public void SetTweenEndPosition() => throw new NotImplementedException();
    public void SetTweenStartPosition() => throw new NotImplementedException();
}
