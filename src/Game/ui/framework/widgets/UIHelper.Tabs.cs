using Engine.UI;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Once for a window: one tab for each type, named by the text that has the type's name as its key.</summary>
    /// <param name="group">Lies on the object that holds the tabs.</param>
    /// <param name="getName">For types whose text has another key.</param>
    public static void CreateTabs<TTab, TType>(List<TTab> tabs, ToggleGroup group, IEnumerable<TType> types, Action<TType, bool> onValueChanged,
        Func<TType, string>? getName = null)
        where TTab : UITypeTab<TType> where TType : struct, Enum
    {
        if (tabs.Count > 0) return;
        foreach (var type in types)
        {
            if (CreateSlot(typeof(TTab).Name, tabs, group.Object) is not { } tab) continue;
            (tab.tabType, tab.onValueChanged) = (type, onValueChanged);
            tab.nameText.Text = getName?.Invoke(type) ?? GetText(type.ToString());
            tab.toggle.Group = group;
        }
    }

    /// <summary>Shows which one is chosen, without telling anybody.</summary>
    public static void ShowChosenTab<TTab, TType>(List<TTab> tabs, TType chosen) where TTab : UITypeTab<TType> where TType : struct, Enum
    {
        foreach (var tab in tabs) tab.toggle.SetSilently(EqualityComparer<TType>.Default.Equals(tab.tabType, chosen));
    }
}
