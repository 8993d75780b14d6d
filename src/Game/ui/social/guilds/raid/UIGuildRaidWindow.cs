/*
 * Draws the boss that was chosen last, and sends the player's actions on it to the event handler.
 * Refresh copies the boss id from the data store to bossId, then calls ShowBoss, ShowScene and
 * ShowOwnRecord in turn. The button handlers that need a boss send bossId, so they act on the boss
 * of the latest Refresh. SceneOf and RefusalOf are static and take the data store as an argument,
 * because the boss selection window calls them too.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows a boss of the guild raid, and the squad with which the player will fight the boss.</summary>
public sealed class UIGuildRaidWindow : UISquadWindowBase
{
    private const float RewardScale = 0.7f;

    public Label nameText = null!;
    public UISpineLoader spineLoader = null!;
    public Image backgroundImage = null!;
    public SceneObject skillGrid = null!;
    public SceneObject buffGrid = null!;
    public Label buffText = null!;
    public SceneObject rewardPivot = null!;
    public Label totalScoreText = null!;
    public Label myScoreText = null!;
    public Label entranceCountText = null!;
    public Label setFormationCountText = null!;
    public Button startBtn = null!;
    public Button setFormationBtn = null!;

    private readonly List<UILobbySynergySlot> synergySlots = [];
    private readonly List<UISkillInfoSlot> skillInfoSlots = [];
    private readonly List<UIRewardInfoSlot> rewardInfoSlots = [];
    /// <summary>
    /// Stays 0 until the first Refresh.
    /// </summary>
    private int bossId;

    /// <summary>
    /// Asks the data store for the boss id instead of using bossId, because base.Refresh runs
    /// before that field is updated. Without a scene, the mode is the enum's default value.
    /// </summary>
    protected override PresetBattleMode SquadMode => SceneOf(dataStore, dataStore.GetLastGuildRaidBossId())?.EPresetBattleMode ?? default;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.Normal;

    public override void ReloadData() => eventHandler.OnClick_SelectRaidBossSlot(dataStore.GetLastGuildRaidBossId());

    public override void Refresh()
    {
        base.Refresh();
        bossId = dataStore.GetLastGuildRaidBossId();
        // Without the boss or its scene, the rest of the window keeps what it showed before.
        if (dataStore.GetGuildRaidData(bossId) is not { } boss || SceneOf(dataStore, bossId) is not { } scene) return;
        ShowBoss(boss);
        ShowScene(scene);
        totalScoreText.Text = string.Format(GetText("GuildRaidTotalScore"), CodeHelper.GetCommaDigit(dataStore.GetGuildRaid(bossId)?.damage ?? 0));
        // Without a record, the own score, both counts and the state of both buttons stay as they
        // were.
        if (dataStore.GetGuildMemberRaid(bossId) is { } record) ShowOwnRecord(record);
    }

    /// <summary>
    /// SubId is compared with the boss id only in scenes of the guild raid type. The result is null
    /// when no scene matches.
    /// </summary>
    public static ClientBattleScene? SceneOf(IUICommonDataStore dataStore, int bossId) =>
        dataStore.GetBattleScene().Find(scene => scene.ESceneType == SceneType.GuildRaidBoss && scene.SubId == bossId);

    /// <summary>Returns the text key that explains why the player can't fight the boss now, or an empty string.</summary>
    public static string RefusalOf(IUICommonDataStore dataStore, int bossId)
    {
        // The first reason found wins: the member's right to take part, then the contest, then the
        // entrances left. Without member data, this check is skipped. The names of the error codes
        // serve as text keys, so renaming a code also changes the key.
        if (dataStore.GetMyGuildMember() is { } own && !GuildRights.TakesPart(own, CodeHelper.UtcNow))
            return nameof(ServerErrorCode.CANT_STARTED_TODAY_REG_TIME);
        if (RefusalOfContest is { Length: > 0 } closed) return closed;
        // One entrance left gives an empty string, while 0 left or no record at all gives the
        // error code.
        return dataStore.GetGuildMemberRaid(bossId) is { entranceCount: > 0 } ? "" : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
    }

    private void ShowBoss(ClientGuildRaid boss)
    {
        nameText.Text = GetText(boss.NameKey);
        var reward = UIHelper.GetUIRewardInfo(boss.ERewardType, boss.RewardId, boss.RewardCount, dataStore);
        UIHelper.ShowRewards([reward], rewardInfoSlots, rewardPivot, RewardScale, eventHandler);
        // The name and the reward are already set here, so a boss without character data lacks
        // just its animation and skills.
        if (dataStore.GetCharacterData(boss.CharacterId) is not { } figure) return;
        spineLoader.LoadSpine(figure.SpineName, "idle");
        UIHelper.SetLobbySkillSlots(figure.GetOpenSkillIds(), skillInfoSlots, skillGrid, dataStore, eventHandler.OnClick_SkillIcon);
    }

    private void ShowScene(ClientBattleScene scene)
    {
        backgroundImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", scene.UIBgName);
        UIHelper.ShowSynergyBuffs(scene, synergySlots, buffGrid, dataStore, eventHandler);
        buffText.Text = UIHelper.GetSynergyBuffText(scene);
    }

    private void ShowOwnRecord(ServerGuildMemberRaid record)
    {
        myScoreText.Text = string.Format(GetText("GuildRaidMyScore"), CodeHelper.GetCommaDigit(record.damage));
        entranceCountText.Text = $"{record.entranceCount}/{record.entranceCountMax}";
        // Relies on bossId, which Refresh sets before it calls this method.
        SetRefusal(startBtn, RefusalOf(dataStore, bossId));
        setFormationCountText.Text = $"{record.setFormationCount} / {dataStore.GetGameConfigInt("MaxGuildRaidSetFormationCount")}";
        // setFormationCount holds the changes that are left, not those made: 2 allows another
        // change, 0 refuses it.
        SetRefusal(setFormationBtn, record.setFormationCount > 0 ? "" : "NoFormationChangeLeft");
        ShowWay(startBtn, setFormationBtn);
    }

    public void OnClick_StartBtn() => eventHandler.OnClick_StartGuildRaid(bossId);

    public void OnClick_Practice() => eventHandler.OnClick_GuildRaidPracticeBtn(bossId);

    public override void OnClick_SetFormation() => eventHandler.OnClick_SetGuildRaid1FormationBtn(bossId);

    public void OnClick_RewardInfo() => eventHandler.OnClick_GuildRaidInfoBtn();
}
