namespace Karvex.Battle;

public enum BattleState
{
    /// <summary>Before a round. Units can be moved between bench and board.</summary>
    Ready = 0,
    Battle = 1,

    /// <summary>The player's side (Blue) has won the round.</summary>
    Clear = 2,
    GameOver = 3,
}
