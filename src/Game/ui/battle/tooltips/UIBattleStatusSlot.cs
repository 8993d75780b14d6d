using System.Globalization;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a stat of a unit, and how much items, roulette prizes and status effects have changed it.</summary>
public sealed class UIBattleStatusSlot : Widget
{
    private const string Gain = "<#3d9f95>", Loss = "<#9f3d3d>";

    public Image statusIcon = null!;
    public Label statusTypeText = null!;
    public Label statusValueText = null!;

    [SetByCode]
    public CharacterStatusType statusType;

    /// <param name="before">The value without items, roulette prizes and status effects, but with the bonus for the battle grade.</param>
    public void Show(float value, float before)
    {
        statusTypeText.Text = GetText(statusType.ToString());
        statusValueText.Text = statusType.GetValueText(ChangeStatusType.Value, value) + GetChangeText(value - before);
    }

    private string GetChangeText(float change)
    {
        if (change == 0) return "";
        var isRate = statusType is CharacterStatusType.CriticalRate or CharacterStatusType.CriticalDamageRate;
        // Round gains down to hundredths. The inner rounding is needed, because 1.15f - 1 is a little less than 0.15.
        var shown = isRate ? change * 100 : change > 0 ? MathF.Floor(MathF.Round(change * 100, 2)) / 100 : change;
        var text = shown.ToString("+0.##;-0.##;+0", CultureInfo.InvariantCulture) + (isRate ? "%" : "");
        return $" {(change > 0 ? Gain : Loss)}({text})</color>";
    }
}
