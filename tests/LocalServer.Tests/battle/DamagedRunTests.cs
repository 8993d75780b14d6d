/*
 * Damages the saved text of a battle run in many ways and enters the battle scene with each. The
 * game must start a new run and show a message instead of failing or going on with the damaged
 * one. Each case starts from the same intact text, so damages don't add up.
 */
using System.Text.RegularExpressions;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// The message window is shown because the test reads its text.
/// </summary>
public sealed class DamagedRunTests() : BattleTests(nameof(UICommonMessageWindow))
{
    /// <summary>The parts of the saved text that are replaced, as regular expressions, and their replacements.</summary>
    private static readonly (string Part, string Damage)[] damages =
    [
        ("^.*$", "{}"), ("^.*$", "null"), ("^.*$", "[]"), ("^.*$", "\0\0\0\0"), (".{300}$", ""),
        ("\"currentRound\":1", "\"currentRound\":0"), ("\"currentRound\":1", "\"currentRound\":21"), ("\"currentRound\":1", "\"currentRound\":1e99"),
        ("\"gameLifeCount\":\\d+", "\"gameLifeCount\":0"), ("\"squadCapacity\":\\d+", "\"squadCapacity\":999"),
        ("\"battleGold\":\\d+", "\"battleGold\":2147483647"), ("\"rouletteCount\":\\d+", "\"rouletteCount\":-1"),
        ("\"saleCharacters\":.*?,\"battleCharacters\"", "\"saleCharacters\":null,\"battleCharacters\""),
        ("\"battleCharacters\":\\[", "\"battleCharacters\":[null,"), ("\"items\":\\[\\]", "\"items\":null"),
        ("\"waitingPositionIndex\":-1", "\"place\":0,\"waitingPositionIndex\":99"),
        ("\"groundPositionIndex\":\\d+", "\"groundPositionIndex\":99"), ("\"groundPositionIndex\":16", "\"groundPositionIndex\":12"),
        ("\"Grade\":\\d+", "\"Grade\":77"),
        ("(\"battleCharacters\":\\[\\{\"uid\":\\d+,)\"characterData\":\\{.*?\\}", "$1\"characterData\":null"),
        ("(\"battleCharacters\":.*?\"characterId\":)\\d+", "${1}123456"),
        ("\"eternalChangeStatusInfos\":\\[\\]", "\"eternalChangeStatusInfos\":null"),
        ("\"characterBuyInfos\":\\{.*?\\}", "\"characterBuyInfos\":null"), ("\"battleRoulettes\":\\[.*?\\]", "\"battleRoulettes\":[null]"),
    ];

    [Fact]
    public void A_corrupt_saved_battle_run_is_replaced_by_a_new_one()
    {
        EnterStage(1);
        Battle.OnClick_BuyAllCharacter();
        var device = ClientLocalDataStore.Instance;
        var whole = device.GetBattleDataStr();
        // The three heroes tell the runs apart later: a new run has none, while its round is 1
        // just like that of the saved one.
        Assert.Equal(3, Run.battleCharacters.Count);
        foreach (var (part, damage) in damages)
        {
            // Only the first match is replaced, and a dot also matches line breaks. In
            // replacements, ${1} separates the group number from digits that follow it.
            var damaged = new Regex(part, RegexOptions.Singleline).Replace(whole, damage, 1);
            // Fails if a pattern no longer fits the saved format, since an undamaged run would
            // test nothing.
            Assert.True(damaged != whole, $"{part} is not in {whole}");
            // The battle in memory must go before the damaged text is stored and the scene loaded,
            // so that the game depends on the text. Enter is used because EnterStage would first
            // ask the server for a new stage battle.
            ForgetBattle();
            device.SaveBattleData(damaged);
            device.IsStartedSaveBattle = true;
            Enter("BattleStage_01");
            Assert.True((Run.currentRound, Run.battleCharacters.Count) == (1, 0), $"went on with {damage}");
            var message = Find<UICommonMessageWindow>()!;
            Assert.Equal((true, TextManagerExtension.GetText("DamagedSavedBattleDesc")), (message.IsOpened, message.messageText.Text));
        }
    }
}
