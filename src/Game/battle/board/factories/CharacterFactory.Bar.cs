/*
 * Creates a unit's HP bar from a template, sets it up and subscribes it to the unit's changes. The
 * bar must be following the unit and have its cameras and final parent before its position is
 * forced.
 */
using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Global;

public sealed partial class CharacterFactory
{
    private const string BarKey = "Assets/Prefabs/UI/UIPlayerHPBar" + ContentKeys.Template;

    private static void AddHPBar(BattlePlayer unit, ClientCharacterData row, CharacterCreateInfo info)
    {
        // Without an instance or its UIPlayerHPBar component, the unit simply gets no bar and no
        // handlers.
        if (PrefabFontHelper.Instance.CreateSlotInstance(BarKey, info.parent)?.GetComponent<UIPlayerHPBar>() is not { } bar) return;
        bar.Object.IsActive = true;
        bar.Object.LocalScale = new(row.HpBarRate);
        bar.EnableBossLevel(row.IsGuildRaidBoss == 1);
        bar.Init(unit.TeamType);
        // The lambda lets the bar read IsWaitPlayer whenever it needs it, not just its value at
        // creation.
        bar.SetFollow(unit.hpBarPos, unit.browPos, () => unit.IsWaitPlayer);
        bar.SetCamera(info.uiCamera, info.characterCamera);
        bar.Object.SetParent(info.uiParent, keepWorld: false);
        // Make the bar the first sibling, so that damage numbers are drawn above it.
        bar.Object.SiblingIndex = 0;
        bar.ForceUpdatePosition();
        unit.onChangeHp += bar.ChangeHP;
        unit.onChangeShield += bar.ChangeShield;
        unit.onChangeMp += bar.ChangeMP;
        // Assigned with =, so it replaces earlier handlers, unlike the += subscriptions above.
        unit.onChangedBossStep = bar.ChangeBossStep;
        unit.SetHPBar(bar);
        bar.SetItemIcon(info.dropItems.ConvertAll(static item => item.ResourceIcon));
    }
}
