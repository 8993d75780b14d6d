using Engine;
using Karvex.Data.Client;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

/// <summary>The texts and icons of dice lines, which are random bonuses to a hero's stats.</summary>
internal static class DiceTexts
{
    public static string StatusOf(ClientCharacterDiceStatus row)
    {
        var isPercent = row.EStatusType.IsUsePercentage() || row.EChangeStatusType == ChangeStatusType.Percent;
        return $"{GetText(row.StatusType)} + {(isPercent ? $"{row.StatusValue * 100:0.##}%" : row.StatusValue.ToString())}";
    }

    public static Sprite? IconOf(CharacterDiceGrade grade) =>
        CodeHelper.GetSprite("UI_Common", $"common_icon_dice_grade_{grade.ToString().ToLowerInvariant()}");
}
