/*
 * Builds display texts for stat changes and masteries from translated names and formatted values.
 * GetMasteryStatusText chooses the format by effect type and passes plain stat bonuses to
 * GetStatusText, which adds the sign and leaves the coloured amount to GetStatusValueText.
 */
using System.Globalization;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Formats stat changes as rich text.</summary>
public static partial class CodeHelper
{
    private const string StatColor = "00AE99";

    /// <summary>Returns the stat's name and the coloured amount. An empty colour means the default one.</summary>
    public static string GetStatusText(CharacterStatusType statusType, ChangeStatusType changeStatusType, float value, string hexColor) =>
        TextManagerExtension.GetText(statusType.ToString()) + (value > 0 ? " +" : " ")
        + GetStatusValueText(statusType, changeStatusType, value, hexColor);

    /// <summary>
    /// Expects hexColor without the leading #, which is added here. The colour tag is left open.
    /// </summary>
    public static string GetStatusValueText(CharacterStatusType statusType, ChangeStatusType changeStatusType, float value, string hexColor) =>
        $"<#{(hexColor.Length == 0 ? StatColor : hexColor)}>{statusType.GetValueText(changeStatusType, value)}";

    public static string GetMasteryStatusText(ClientMasteryData masteryData, int level)
    {
        var name = TextManagerExtension.GetText(masteryData.EEffectType.ToString());
        var value = masteryData.GetCurrentMasteryValue(level);
        // None means that the mastery changes a character stat, so it uses the stat's own name and
        // value. Gold for clearing a stage is a fraction: 0.126 becomes 12.6 and shows as 13%,
        // where the cast alone would give 12.
        return masteryData.EEffectType switch
        {
            MasteryEffectType.IncreaseStageClearGold => $"{name} + {(int)MathF.Round(value * 100)}%",
            MasteryEffectType.IncreaseStartBattleGold => $"{name} + {value.ToString(CultureInfo.InvariantCulture)}",
            MasteryEffectType.None => GetStatusText(
                masteryData.EStatusType, masteryData.EChangeStatusType, masteryData.GetCurrentMasteryStatusValue(level), ""),
            _ => "",
        };
    }
}
