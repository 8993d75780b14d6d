using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>The base class of slots that show a buff card of the alchemist's dungeon. Each card strengthens one synergy.</summary>
public abstract class UIAlchemistBuffFace : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;

    /// <summary>Shows the card, or leaves the slot as it is if the card is unknown.</summary>
    public void SetFace(int buffId, IUICommonDataStore dataStore)
    {
        if (dataStore.GetAlchemistDungeonBuffData().Find(one => one.Id == buffId) is not { } row) return;
        nameText.Text = GetText(row.NameText);
        descText.Text = GetText(row.DescText);
        if (dataStore.GetBattleSynergyData().Find(one => one.GetSynergyType() == row.ESynergyType) is { } synergy)
            itemIcon.Sprite = CodeHelper.GetSprite("UI_Synergy", synergy.ResourceIcon);
    }
}
