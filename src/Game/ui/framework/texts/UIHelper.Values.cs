using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

/// <summary>Formats the random stat bonuses of runes and accessories with their possible range. Also limits the length of text fields.</summary>
public static partial class UIHelper
{
    public static string GetRuneValueText(ServerInventoryRune rune, ClientExclusiveWeaponRune runeData)
    {
        var (stat, change) = (runeData.ECharacterStatusType, runeData.EChangeStatusType);
        return WithRange(CodeHelper.GetStatusText(stat, change, rune.statusValue, ""), stat, change, runeData.ValueMin, runeData.ValueMax);
    }

    public static string GetAccessoryValueText(ServerInventoryAccessory accessory, ClientAccessoryData accessoryData)
    {
        var (stat, change) = (accessoryData.ECharacterStatusType, accessoryData.EChangeStatusType);
        return WithRange(CodeHelper.GetStatusText(stat, change, accessory.statusValue, ""), stat, change,
            accessoryData.MinStatusValue, accessoryData.MaxStatusValue);
    }

    public static string GetAccessoryOptionValueText(ServerAccessoryOption option, ClientAccessoryOption optionData)
    {
        var (stat, change) = (optionData.ECharacterStatusType, optionData.EChangeStatusType);
        var value = optionData.EApplyType switch
        {
            AccessoryEffectType.Skill => string.Format(GetText(ClientDataStore.Instance.GetSkillData(optionData.SkillId)?.DescKey),
                change == ChangeStatusType.Percent ? option.optionValue * 100 : option.optionValue),
            AccessoryEffectType.StatusType => CodeHelper.GetStatusText(stat, change, option.optionValue, ""),
            _ => "",
        };
        return WithRange(value, stat, change, optionData.ValueMin, optionData.ValueMax);
    }

    /// <summary>Returns the texts of all options of an accessory, each on a new line.</summary>
    /// <param name="color">The colour tag, such as &lt;#FFFFFF&gt;. Repeated after each line, because each line changes the colour.</param>
    public static string GetAccessoryOptionDescText(IUICommonDataStore dataStore, ulong uid, string color) =>
        color + string.Concat(
            from option in dataStore.GetAccessoryOptions(uid)
            let optionData = dataStore.GetAccessoryOptionData(option.optionId)
            where optionData != null
            select "\n" + GetAccessoryOptionValueText(option, optionData) + color);

    /// <summary>Keeps the field's text within its character limit. Each non-ASCII character counts as two.</summary>
    /// <param name="tell">Called with a message for the player when characters have been removed.</param>
    public static void TrimStringWithLengthOfByte(TextField inputField, Action<string> tell)
    {
        inputField.LeftSignsOut += () => tell(GetText("InputNotLegible"));
        inputField.OnValueChanged.Add(text =>
        {
            var fitting = CodeHelper.TrimStringWithLengthOfByte(text, inputField.CharacterLimit);
            if (fitting.Length == text.Length) return;
            inputField.Text = fitting;
            tell(string.Format(GetText("InputTooLong"), inputField.CharacterLimit, inputField.CharacterLimit / 2));
        });
    }

    /// <summary>Appends the possible range to a value. Non-breaking spaces keep the range on one line.</summary>
    private static string WithRange(string value, CharacterStatusType stat, ChangeStatusType change, float least, float most) =>
        $"{value} [{CodeHelper.GetStatusValueText(stat, change, least, "")}\u00A0~\u00A0{CodeHelper.GetStatusValueText(stat, change, most, "")}]";
}
