using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

public abstract class UILobbyWindowBase : UIWindowBase
{
    /// <summary>The page that the window's help button opens.</summary>
    public ContentsHelpType contentsHelpType;

    /// <summary>The title bar's place for goods; whole screens show them in their corner.</summary>
    public SceneObject? goodsPivot;

    protected IUICommonDataStore dataStore = null!;
    protected IUILobbyEventHandler eventHandler = null!;

    private UILobbyGoodsDisplay? goodsDisplay;

    /// <summary>In its title bar: its buttons depend on them, too.</summary>
    public bool ShowsEntrancePoints { get; private set; }

    public void SetDataStore(IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler) =>
        (this.dataStore, this.eventHandler) = (dataStore, eventHandler);

    public override void Refresh()
    {
        RefreshContentsAlarm();
        InitContentsOpen();
    }

    /// <summary>A day or a week of the server has begun: for windows that show what begins anew with it.</summary>
    public virtual void AskAnew() { }

    public override void RefreshContentsAlarm()
    {
        foreach (var alarm in contentsAlarms)
            if (alarm.alarmImage != null) alarm.alarmImage.Enabled = dataStore.CheckContentsAlarm(alarm.alarmType);
    }

    /// <summary>Locks what the player has not reached yet.</summary>
    public void InitContentsOpen()
    {
        foreach (var content in Object.GetComponentsInChildren<UIContentsOpen>(includeHidden: true))
        {
            content.onClickLockBtn = type => TellWhyLocked(content, type);
            var desc = TextManagerExtension.GetText(nameof(ContentsOpenType.WillBeUpdated));
            var isOpen = content.contentsOpenType != ContentsOpenType.WillBeUpdated
                && dataStore.CheckContentsOpen(content.contentsOpenType, out desc);
            content.SetOpen(isOpen, desc);
        }
    }

    public override void PlaySound(UISoundEffectType soundEffectType) => eventHandler.PlaySound(soundEffectType);

    public override void BackWindow() => eventHandler.BackWindow(this);

    /// <summary>Once: later calls do nothing.</summary>
    public void AddTutorialFocus() => AddTutorialFocus(eventHandler);

    public void OnClick_ContentsHelpType() => eventHandler.OnClick_ContentsHelpBtn(contentsHelpType);

    /// <summary>The player's goods that matter in this window.</summary>
    protected void ShowGoodsDisplay(List<UILobbyGoodsDisplayInfo> goods)
    {
        ShowsEntrancePoints = goods.Exists(static one => one is { displayType: UILobbyGoodsDisplayType.Goods, goodsType: GoodsType.EntrancePoint });
        goodsDisplay ??= UIHelper.CreateGoodsDisplay(goodsPivot ?? Object);
        goodsDisplay?.Show(eventHandler, goods, dataStore.GetAccount());
    }

    /// <inheritdoc cref="UIExtensions.SetRefusal"/>
    protected void SetRefusal(Button button, string refusal, int number = 0) => button.SetRefusal(eventHandler, refusal, number);

    private void TellWhyLocked(UIContentsOpen content, ContentsOpenType type)
    {
        if (type != ContentsOpenType.None) eventHandler.OnClick_ContentsOpenLock(type);
        else eventHandler.OnShowToastMessage(content.descText?.Text ?? "");
    }
}
