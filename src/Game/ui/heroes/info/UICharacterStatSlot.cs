/*
 * Holds the controls of one stat; UICharacterInfoWindow sets the type once and rewrites the value
 * at each refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI.Slot;

public sealed class UICharacterStatSlot : Widget
{
    public Image statusIcon = null!;
    public Label statusTypeText = null!;
    public Label statusValueText = null!;

    [SetByCode]
    public CharacterStatusType statusType;
}
