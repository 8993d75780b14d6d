using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>The button for a battle mode. For modes that reset regularly, it also shows the time until the next reset.</summary>
public sealed class UIBattleModeSlot : Widget, IStep
{
    public Label nameLabel = null!;
    public Label descText = null!;
    public Image backgroundImage = null!;
    public Image alarmImage = null!;
    public UIContentsOpen contentsOpen = null!;

    [SetByCode]
    public Action<BattleMode>? onClick_Btn;

    [SetByCode]
    public BattleMode battleMode;

    private long shownSecond;

    public void SetMode(BattleMode mode)
    {
        battleMode = mode;
        nameLabel.Text = GetText(mode.ToString());
        descText.Text = mode.GetDescText();
        backgroundImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", mode.GetImageName());
        contentsOpen.contentsOpenType = mode switch
        {
            BattleMode.DailyDungeon => ContentsOpenType.DailyDungeon,
            BattleMode.InfiniteTower => ContentsOpenType.InfiniteTower,
            BattleMode.Trial => ContentsOpenType.TrialDungeon,
            BattleMode.BattleGround => ContentsOpenType.BattleGround,
            BattleMode.AlchemistDungeon => ContentsOpenType.AlchemistDungeon,
            _ => contentsOpen.contentsOpenType,
        };
    }

    public void OnClick_Slot() => onClick_Btn?.Invoke(battleMode);

    public void Step()
    {
        if (battleMode is BattleMode.Stage or BattleMode.InfiniteTower) return;
        var now = CodeHelper.GetServerTime();
        if (now.Ticks / TimeSpan.TicksPerSecond == shownSecond) return;
        shownSecond = now.Ticks / TimeSpan.TicksPerSecond;
        descText.Text = GetRemainText(battleMode, now);
    }

    /// <summary>Returns the time until the mode resets: at midnight (server time) for daily dungeons, on Sunday at 23:00 for all others.</summary>
    public static string GetRemainText(BattleMode mode, DateTime serverTime)
    {
        var end = mode == BattleMode.DailyDungeon ? CodeHelper.GetDailyServerInitTime() : CodeHelper.GetServerBattleModeAdjustTime();
        if (end >= serverTime) return string.Format(GetText("RemainTimeToInit"), UIHelper.GetCommonRemainTime(end - serverTime));
        // The other modes are being prepared from Sunday at 23:00 until midnight.
        return GetText(mode == BattleMode.BattleGround ? "SettleInProgress" : "InitInProgress");
    }
}
