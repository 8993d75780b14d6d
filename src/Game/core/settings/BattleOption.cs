/*
 * Reads and writes the battle frame type through one keyed setting.
 */
namespace Karvex.Global;

public enum BattleFrameType
{
    /// <summary>
    /// Also the value of default(BattleFrameType), whereas the setting is created with Frame60.
    /// </summary>
    Frame30 = 0,
    Frame60 = 1,
}

public sealed class BattleOption
{
    private readonly Setting<BattleFrameType> frameType = Setting.Choice(PlayerPrefabsName.BattleFrameType, BattleFrameType.Frame60);

    public BattleFrameType FrameType
    {
        get => frameType.Value;
        set => frameType.Value = value;
    }
}
