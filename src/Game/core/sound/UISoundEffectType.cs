namespace Karvex.Misc;

/// <summary>The sounds of buttons and windows. Templates use these names.</summary>
public enum UISoundEffectType
{
    None = 0,
    Button_Normal = 1,
    Window_Normal = 2,
    Button_Enhance = 3,
    Button_Reroll = 4,
    Button_Expansion = 5,
    Button_LevelUp = 6,
    Button_BattleStart = 7,
    Button_Dice = 8,
    Button_Lock = 9,
    Roulette_Start = 10,
    Roulette_End = 11,
}
