using System.Numerics;
using Karvex.Battle;

namespace Karvex.UI.Window;

public sealed class UIBattleStatusTooltip : UIBattleWindowBase
{
    public void SetStatusInfo(BattlePlayer player, List<BattleSynergy> synergies, Vector3 position) => throw new NotImplementedException();
}
