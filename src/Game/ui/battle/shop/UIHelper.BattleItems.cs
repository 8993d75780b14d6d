/*
 * Writes an item's icon, name and description into the given widgets, so that both shops and the
 * item tooltip show an item in the same way.
 */
using Engine.UI;
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static void ShowBattleItem(ClientBattleItem item, IUICommonDataStore dataStore, Image icon, Label nameText, Label descText)
    {
        icon.Sprite = CodeHelper.GetSprite("UI_BattleItem", item.ResourceIcon);
        nameText.Text = GetText(item.NameKey);
        descText.Text = AutoSetValuesBattleItemDesc(GetText(item.DescKey), item, dataStore);
    }
}
