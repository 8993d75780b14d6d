using System.Numerics;
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles taps that open tooltips.</summary>
public sealed partial class BattleMain
{
    private readonly List<Collider> tapped = [];

    /// <summary>The unit that was under the pointer when it was pressed. During a fight, the unit may run away before the release.</summary>
    private BattlePlayer? pressedUnit;

    public void OnClick_GroundCharacterSlot(int index)
    {
        if (battleData.FindSeenOnGround(index) is { } hero && Board.GetPlayer(hero.uid) is { } unit) ShowStatus(unit);
    }

    public void OnClick_BattleCharacterSlot(int index, Vector3 pos)
    {
        if (battleData.FindSeenOnBench(index) is { } hero)
            windowController.ShowBattleStatusInfo(Board.GetWaitPlayer(hero.uid), battleData.GetBattleSynergies(TeamType.Blue), pos);
    }

    public void OnClick_InventoryItemSlot(int uid, Vector3 pos)
    {
        windowController.OpenWindowType<UIBattleItemTooltipWindow>(tooltip => tooltip.itemUid = uid)?.SetTooltipPosition(pos);
    }

    public void OnClick_SynergyIcon(SynergyType synergyType, Vector3 pos)
    {
        windowController.OpenWindowType<UIBattleSynergyInfoWindow>(window =>
        {
            window.synergyType = synergyType;
            window.battleSynergies = battleData.GetBattleSynergies(TeamType.Blue);
            window.anchorType = TooltipAnchorType.BottomLeft;
        })?.SetTooltipPosition(pos);
    }

    /// <summary>Shows information about the tapped unit, or about the tapped status effect field if no unit covers it.</summary>
    private void OnSingleInputUp(Vector3 inputPosition)
    {
        var point = characterCamera.ScreenToWorld(inputPosition);
        var unit = pressedUnit.IsValid() ? pressedUnit : FindTapped<BattlePlayer>(point, "Character");
        if (unit != null) ShowStatus(unit);
        else if (FindTapped<BattleStatusEffectField>(point, "StatusEffectField") is { } field) ShowField(field, point);
    }

    private T? FindTapped<T>(Vector3 point, string layer) where T : class
    {
        tapped.Clear();
        World.Service<ContactSystem>().OverlapPoint(new(point.X, point.Y), 1 << Layers.ByName(layer), tapped);
        foreach (var collider in tapped)
            if (collider.GetComponent<T>() is { } found) return found;
        return null;
    }

    private void ShowStatus(BattlePlayer unit) =>
        windowController.ShowBattleStatusInfo(unit, battleData.GetBattleSynergies(unit.TeamType), OverBoard(unit.GetPosition()));

    private void ShowField(BattleStatusEffectField field, Vector3 point)
    {
        if (Data.GetStatusEffectData(field.statusEffectId) is not { } row) return;
        windowController.OpenWindowType<UIBattleFieldStatusTooltip>(tooltip => tooltip.SetStatusInfo(OverBoard(point), row));
    }

    /// <summary>Converts a position on the board to the coordinates of the windows that are drawn above the board.</summary>
    private Vector3 OverBoard(Vector3 position) => CodeHelper.WorldToUIPosition(characterCamera, overUICamera, position);
}
