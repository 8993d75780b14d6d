using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public abstract class UILobbyWindowBase : UIWindowBase
{
    /// <summary>The help page that the window's help button opens.</summary>
    public ContentsHelpType contentsHelpType;

    /// <summary>The goods bar's position in the title bar. If null, the bar is in the corner of the screen.</summary>
    public SceneObject? goodsPivot;

    protected IUICommonDataStore dataStore = null!;
    protected IUILobbyEventHandler eventHandler = null!;

    private UILobbyGoodsDisplay? goodsDisplay;

    /// <summary>Whether the title bar shows the player's entrance points. If so, the window is refreshed when they change.</summary>
    public bool ShowsEntrancePoints { get; private set; }

    public void SetDataStore(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler) =>
        (this.dataStore, this.eventHandler) = (dataStore, eventHandler);

    public override void Refresh()
    {
        RefreshContentsAlarm();
        InitContentsOpen();
    }

    /// <summary>Requests the window's data again. Called when the data is out of date, for example because a new day has begun.</summary>
    public virtual void ReloadData() { }

    public override void RefreshContentsAlarm()
    {
        foreach (var alarm in contentsAlarms)
            if (alarm.alarmImage != null) alarm.alarmImage.Enabled = dataStore.CheckContentsAlarm(alarm.alarmType);
    }

    /// <summary>Shows a lock on each button whose content the player hasn't unlocked yet.</summary>
    public void InitContentsOpen()
    {
        foreach (var content in Object.GetComponentsInChildren<UIContentsOpen>(includeHidden: true))
        {
            content.onClickLockBtn = type => ShowLockReason(content, type);
            var desc = TextManagerExtension.GetText(nameof(ContentsOpenType.WillBeUpdated));
            var isOpen = content.contentsOpenType != ContentsOpenType.WillBeUpdated
                && dataStore.CheckContentsOpen(content.contentsOpenType, out desc);
            content.SetOpen(isOpen, desc);
        }
    }

    public override void PlaySound(UISoundEffectType soundEffectType) => eventHandler.PlaySound(soundEffectType);

    public override void BackWindow() => eventHandler.BackWindow(this);

    /// <summary>Lets tutorials point at the window's controls. Later calls do nothing.</summary>
    public void AddTutorialFocus() => AddTutorialFocus(eventHandler);

    public void OnClick_ContentsHelpType() => eventHandler.OnClick_ContentsHelpBtn(contentsHelpType);

    /// <summary>Shows the goods bar with the given goods.</summary>
    protected void ShowGoodsDisplay(List<UILobbyGoodsDisplayInfo> goods)
    {
        ShowsEntrancePoints = goods.Exists(static one => one is { displayType: UILobbyGoodsDisplayType.Goods, goodsType: GoodsType.EntrancePoint });
        goodsDisplay ??= UIHelper.CreateGoodsDisplay(goodsPivot ?? Object);
        goodsDisplay?.Show(eventHandler, goods, dataStore.GetAccount());
    }

    /// <inheritdoc cref="UIExtensions.SetRefusal(Button, IUICommonEventHandler, string, int)"/>
    protected void SetRefusal(Button button, string refusal, int number = 0) => button.SetRefusal(eventHandler, refusal, number);

    private void ShowLockReason(UIContentsOpen content, ContentsOpenType type)
    {
        if (type != ContentsOpenType.None) eventHandler.OnClick_ContentsOpenLock(type);
        else eventHandler.OnShowToastMessage(content.descText?.Text ?? "");
    }
}
