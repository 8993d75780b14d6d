using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows the chosen statistic of one unit.</summary>
public sealed class UIBattleStatisticsCharacterSlot : Widget
{
    public Image iconImage = null!;
    public Label nameText = null!;
    public Label damageText = null!;
    public Image gaugeImage = null!;
    public Image gradeImage = null!;

    /// <summary>The id of the unit in this battle, not the id of the hero.</summary>
    [SetByCode]
    public int characterId;

    protected override void OnCreate() => gaugeImage.FillAmount = 0;

    /// <param name="share">The amount as a fraction of the largest amount of any of the player's units, from 0 to 1.</param>
    public void Show(BattleCharacterData unit, ClientCharacterData? row, int amount, float share)
    {
        characterId = unit.uid;
        iconImage.Sprite = CodeHelper.GetSprite("UI_Thumbnail", row?.Thumbnail ?? "");
        nameText.Text = GetText(row?.NameKey);
        damageText.Text = CodeHelper.GetCommaDigit(amount);
        gaugeImage.FillAmount = share;
        gradeImage.Sprite = CodeHelper.GetBattleGradeImageName(unit.Grade);
    }
}
