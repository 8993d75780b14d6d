/*
 * Shows the old and new value of one stat and highlights the new one if it differs. The owner must
 * set statusType before Show, because the type determines how the values are written.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

/// <summary>Shows a stat before and after a promotion.</summary>
public sealed class UICharacterUpgradeResultStatSlot : Widget
{
    public Image statusIcon = null!;
    public Label statusTypeText = null!;
    public Label prevStatusValueText = null!;
    public Label statusValueText = null!;

    [SetByCode]
    public CharacterStatusType statusType;

    /// <summary>The colour of changed values, taken from the template.</summary>
    private Color gainColor;

    /// <summary>
    /// Must be read before the first Show, which overwrites the label's colour.
    /// </summary>
    protected override void OnCreate() => gainColor = statusValueText.Color;

    public void Show(float before, float now)
    {
        prevStatusValueText.Text = statusType.GetValueText(ChangeStatusType.Value, before);
        statusValueText.Text = statusType.GetValueText(ChangeStatusType.Value, now);
        // Compares the texts and not the numbers, so a change too small to be visible isn't
        // highlighted.
        statusValueText.Color = statusValueText.Text == prevStatusValueText.Text ? prevStatusValueText.Color : gainColor;
    }
}
