/*
 * Level values for ClientStatusEffectData.ChangeLevelData, where 0 keeps the existing value.
 */
namespace Karvex.Data.Client;

public sealed class ClientStatusEffectLevelData
{
    public int Id { get; set; }
    public int Level { get; set; }
    public float EffectValue { get; set; }
    public float Duration { get; set; }
}
