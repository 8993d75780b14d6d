/*
 * Gates a unit's fight: skills update only in Play, and Death makes IsValid false.
 */
namespace Karvex.Battle;

public enum PlayerState
{
    Ready = 0,
    Play = 1,
    Stop = 2,
    Death = 3,
}
