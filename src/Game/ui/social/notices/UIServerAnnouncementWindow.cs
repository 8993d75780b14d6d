using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the operator's announcements: all titles, and the text of the selected announcement.</summary>
public sealed class UIServerAnnouncementWindow : UILobbyWindowBase
{
    public ToggleGroup titleGrid = null!;
    public Scroll scroll = null!;

    /// <summary>The pictures above the announcements. Each announcement shows one picture, and the pictures repeat after the last one.</summary>
    public List<Image> pictures = [];
    public Label headingText = null!;

    /// <summary>The announcement's text. The label's height depends on the text.</summary>
    public Label noticeText = null!;

    private readonly List<UIServerAnnouncementWindowTab> categoryTabs = [];
    private int noticeIndex = 1;

    private List<ServerNoticeData> Notices => dataStore.GetServerNotices();

    public override void OpenWindow()
    {
        // Fall back to the first announcement, because the announcement that was read last may have been removed.
        var shown = Notices.Find(notice => notice.firstShow == 1) ?? Notices.Find(notice => notice.index == noticeIndex) ?? Notices.FirstOrDefault();
        if (shown != null) noticeIndex = shown.index;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        while (categoryTabs.Count < Notices.Count
            && UIHelper.CreateSlot(nameof(UIServerAnnouncementWindowTab), categoryTabs, titleGrid.Object) is { } tab)
            (tab.toggle.Group, tab.onValueChanged) = (titleGrid, OnValueChangeCategoryTab);
        UIHelper.ShowSlots(categoryTabs, Notices, ShowTab);
        RefreshNoticeDesc(noticeIndex);
    }

    private void OnValueChangeCategoryTab(int index, bool isOn)
    {
        if (!isOn) return;
        noticeIndex = index;
        RefreshNoticeDesc(index);
    }

    private void ShowTab(UIServerAnnouncementWindowTab tab, ServerNoticeData notice)
    {
        tab.positionIndex = notice.index;
        tab.nameText.Text = BreakLines(notice.GetTitle());
        tab.toggle.SetSilently(notice.index == noticeIndex);
    }

    private void RefreshNoticeDesc(int index)
    {
        if (Notices.Find(notice => notice.index == index) is not { } notice) return;
        foreach (var picture in pictures) picture.Object.IsActive = picture == pictures[Notices.IndexOf(notice) % pictures.Count];
        headingText.Text = BreakLines(notice.GetTitle()).Replace('\n', ' ');
        noticeText.Text = BreakLines(notice.GetContent());
        scroll.VerticalPosition = 1;
    }

    /// <summary>Replaces each "\n" with a line break, because line breaks in announcements are written as these two characters.</summary>
    private static string BreakLines(string text) => text.Replace("\\n", "\n");
}
