using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>What a synergy gives, and who counts for it.</summary>
public sealed partial class UIBattleSynergyInfoWindow : UICommonWindowBase
{
    [SetByCode]
    public SynergyType synergyType;

    [SetByCode]
    public List<BattleSynergy> battleSynergies = [];

    [SetByCode]
    public TooltipAnchorType anchorType;
}
