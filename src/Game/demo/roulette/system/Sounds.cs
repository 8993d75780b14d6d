/*
 * Numbers sounds and music by their index in AudioPlayer's clip lists: OK is 0, Click is 1, and
 * None, as -1, finds no clip.
 */
namespace Brenmoor.Roulette;

public enum SfxId { None = -1, OK, Click, Buzz, GameStart, WheelSpinTick, WheelSpinReward, Prize, PopCoin, StoreCoin, Terminate }

public enum MusicId { None = -1, Title, Game, Terminate }
