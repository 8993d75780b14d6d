using System.Numerics;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The tooltip of a status effect field, which is an area of the board that affects the units in it.</summary>
public sealed partial class UIBattleFieldStatusTooltip : UIBattleWindowBase
{
    private const float SlotSize = 40;

    public RectNode pivot = null!;
    public RectNode frameRect = null!;
    public Label descText = null!;
    public TooltipAnchorType anchorType = TooltipAnchorType.BottomLeft;

    public void SetStatusInfo(Vector3 position, ClientStatusEffectData effectData)
    {
        // An effect that changes a stat has the same name as the stat. In this case, use the stat's text.
        var what = Enum.TryParse<CharacterStatusType>(effectData.GetEffectType().ToString(), out var stat)
            ? CodeHelper.GetStatusText(stat, effectData.EChangeStatusType, effectData.EffectValue, "")
            : GetText(effectData.DescKey);
        descText.Text = string.Format(GetText("BattleFieldEffectDesc"), what);
        CodeHelper.PlaceTooltip(pivot, frameRect, position, uiCamera, anchorType, SlotSize);
    }

    public void OnClick_Blocker() => BackWindow();
}
