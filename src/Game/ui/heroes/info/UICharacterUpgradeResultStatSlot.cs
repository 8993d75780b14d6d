using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

/// <summary>A stat before and after a promotion.</summary>
public sealed class UICharacterUpgradeResultStatSlot : Widget
{
    public Image statusIcon = null!;
    public Label statusTypeText = null!;
    public Label prevStatusValueText = null!;
    public Label statusValueText = null!;

    [SetByCode]
    public CharacterStatusType statusType;
}
