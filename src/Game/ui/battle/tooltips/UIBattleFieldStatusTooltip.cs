using System.Numerics;
using Karvex.Data.Client;

namespace Karvex.UI.Window;

/// <summary>What a field of the board does to who stands in it.</summary>
public sealed partial class UIBattleFieldStatusTooltip : UIBattleWindowBase
{
    public void SetStatusInfo(Vector3 position, ClientStatusEffectData effectData) => throw new NotImplementedException();
}
