using Engine.UI;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Creates a tab for each type, unless there are tabs already.</summary>
    /// <param name="group">The toggle group, which must be on the parent of the tabs.</param>
    /// <param name="getName">Returns the title of a tab. If null, the name of the type is the title's text key.</param>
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

    /// <summary>Selects a tab without raising its event.</summary>
    public static void ShowChosenTab<TTab, TType>(List<TTab> tabs, TType chosen) where TTab : UITypeTab<TType> where TType : struct, Enum
    {
        foreach (var tab in tabs) tab.toggle.SetSilently(EqualityComparer<TType>.Default.Equals(tab.tabType, chosen));
    }
}
