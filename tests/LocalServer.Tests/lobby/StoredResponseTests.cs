/*
 * Drives the lobby through its click handlers and checks that the client's store, patched from one
 * response after another, matches what the server sends for the same data. Most tests prepare the
 * account on the server, enter the lobby, run a list of actions with DoAll, each next to the path
 * of its request, and then call AgreesWhen. AgreesWhen reloads the data and compares it with the
 * earlier state. The order of actions matters, since later ones build on earlier ones, and each
 * reload replaces the patched state it has checked.
 */
using Engine;
using Karvex.UI;

namespace Karvex.LocalServer.Tests;

/// <summary>The state that the lobby assembles from responses must equal the state that the server sends when it is asked again.</summary>
public sealed class StoredResponseTests : LobbyVisit
{
    private const int Hero = 1;

    /// <summary><see cref="LobbyVisit"/> checks by itself whether all parts of each response are stored.</summary>
    [Fact]
    public void Opening_any_lobby_window_stores_all_data_from_the_server_response()
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1);
        LearnAll();
        EnterAtRest();
        foreach (var way in LobbyScreens.All)
        {
            // Each way is written to start from the lobby without open windows, so what the
            // previous way opened is closed first.
            Windows.CloseAllWindow();
            foreach (var action in way) Do(action);
        }
    }

    [Fact]
    public void The_client_has_the_same_data_as_the_server_after_friend_actions()
    {
        var (marion, wren, owl, stranger, unanswered) = (Meet("Marion"), Meet("Wren"), Meet("Owl"), Meet("Stranger"), Meet("Rook"));
        // Marion is a friend from the start. Of the three received requests, Wren's will be
        // accepted and Owl's refused, while the third stays unanswered, so the list compared below
        // is not simply empty.
        Server.Change(1, player => (player.Contacts.friends, player.Contacts.received) = ([new() { id = marion }], [wren, owl, unanswered]));
        Enter();
        DoAll(
            ("/lobby/community/getFriendList", it => it.OnClick_FriendTab(FriendDisplayCategory.FriendList)),
            ("/lobby/community/getReceivedFriendRequestList", it => it.OnClick_FriendTab(FriendDisplayCategory.ReceivedFriendRequests)),
            ("/lobby/community/acceptFriendRequest", it => it.OnClick_AcceptFriend(wren)),
            ("/lobby/community/refuseFriendRequest", it => it.OnClick_RefuseFriend(owl)));
        // This comparison comes before the next actions, because it must see the list exactly as
        // accepting and refusing have left it.
        AgreesWhen(it => it.OnClick_FriendTab(FriendDisplayCategory.ReceivedFriendRequests), static () => Store.receivedFriendRequestList);
        // Wren can be deleted only because the request was accepted above. The request to Stranger
        // stays open and the one to Owl is cancelled, so the list of sent requests has to keep one
        // entry and lose the other.
        DoAll(
            ("/lobby/community/getFriendList", it => it.OnClick_FriendTab(FriendDisplayCategory.FriendList)),
            ("/lobby/community/sendFriendshipPoint", it => it.OnClick_SendFriendshipPoint(marion, false)),
            ("/lobby/community/deleteFriend", it => it.OnClick_DeleteFriend(wren)),
            ("/lobby/community/requestFriend", it => it.OnClick_RequestFriend("Stranger", stranger)),
            ("/lobby/community/requestFriend", it => it.OnClick_RequestFriend("Owl", owl)),
            ("/lobby/community/cancelFriendRequest", it => it.OnClick_CancelRequestFriend("Owl", owl)));
        AgreesWhen(it => it.OnClick_FriendTab(FriendDisplayCategory.FriendRequests), static () => Store.friendRequestList);
        // One reload of the friend tab covers both lists, so they are compared together in one
        // array.
        AgreesWhen(it => it.OnClick_FriendTab(FriendDisplayCategory.FriendList), static () => (object[])[Store.friendList, Store.meInOthersList]);
    }

    [Fact]
    public void The_client_has_the_same_data_as_the_server_after_guild_actions()
    {
        // With this join type, the peers below become applicants who wait for an answer. They have
        // to ask before the type is changed to immediate joining further down.
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", (int)GuildJoinType.GuildJoin_Accept, "1@1"));
        var applicants = new[] { "Marion", "Wren", "Owl" }.Select(name => new Peer(Server.Address, name)).ToList();
        foreach (var one in applicants) one.Ask<JoinGuildResponse>("/guild/joinGuild", new JoinGuildRequest { guildId = Store.account.guildId });
        var (marion, wren, owl) = (applicants[0].Id, applicants[1].Id, applicants[2].Id);
        Now += TimeSpan.FromDays(1);
        LearnAll();
        Enter();
        DoAll(
            ("/guild/getGuild", it => it.OnClick_GuildBtn()),
            ("/guild/attendGuild", it => it.OnClick_GuildAttendanceBtn()),
            ("/guild/ConfigGuild", it => it.OnClick_ConfigGuild("Come in", (int)GuildJoinType.GuildJoin_Immediately, "")));
        // Of each member only the id, contribution and attendance time are compared here, next to
        // the whole guild. The complete member entries are compared after the member actions
        // below.
        AgreesWhen(it => it.OnClick_GuildBtn(), static () =>
            (object[])[Store.guild!, .. Store.guildMembers.Select(static one => $"{one.memberId} {one.contribution} {one.attendanceTime}")]);
        // Marion and Wren are accepted before they are appointed or banished, because both actions
        // need a member. Owl is refused, so the comparison covers applications that ended either
        // way.
        DoAll(
            ("/guild/getGuildMember", it => it.OnClick_GuildMemberBtn()),
            ("/guild/acceptApplication", it => it.OnAccept_GuildApplication(marion, true)),
            ("/guild/acceptApplication", it => it.OnAccept_GuildApplication(wren, true)),
            ("/guild/acceptApplication", it => it.OnAccept_GuildApplication(owl, false)),
            ("/guild/banishGuildMember", it => it.OnClick_GuildMemberBanishBtn((ulong)wren)),
            ("/guild/appointGuildPosition", it => it.OnClick_GuildMemberAppointPositionBtn((ulong)marion, GuildPositionType.Guild_Aide)),
            ("/guild/appointGuildPosition", it => it.OnClick_GuildMemberAppointPositionBtn((ulong)marion, GuildPositionType.Guild_Leader)));
        AgreesWhen(it => it.OnClick_GuildMemberBtn(), static () => (object[])[Store.guildMembers, Store.guildApplications]);
    }

    [Fact]
    public void The_client_has_the_same_data_as_the_server_after_claiming_quest_and_season_pass_rewards()
    {
        // Takes the first achievement for reaching an account level. The table must contain one,
        // as Find would otherwise return null and reading its Id would throw.
        var achievement = ClientDataStore.Instance.GetAchievement().Find(static row => row.EEventType == QuestEventType.ReachAccountLevel)!.Id;
        for (var i = 0; i < 20; i++) Get<LevelUpCharacterResponse>(it => it.LevelUpCharacter(Hero));
        for (var i = 0; i < 3; i++) Get<DiceCharacterStatusResponse>(it => it.DiceCharacterStatus(Hero));
        // The daily quests are requested before the change below, because ForEach raises only
        // entries that already exist and would do nothing on an empty list.
        Get<GetPeriodicDailyQuestResponse>(it => it.GetPeriodicDailyQuest());
        Server.Change(1, static player =>
        {
            // Adds far more points and progress than play has brought, so that the claims below
            // have something to give.
            player.Tasks.passRewards.ForEach(static one => one.questPoint += 100_000);
            player.Tasks.periodicQuests.ForEach(static one => one.progressCount += 1000);
        });
        Enter();
        DoAll(
            ("/quest/getSeasonPass", it => it.OnClick_OpenSeasonPassWindow()),
            ("/quest/rewardSeasonPassQuest", it => it.OnClick_SeasonPassQuestReward(SeasonPassType.Season, 0, true)),
            ("/quest/rewardSeasonPassStep", it => it.OnClick_SeasonPassStepReward(SeasonPassType.Season, 0, false, true)),
            ("/quest/rewardSeasonPassGold", it => it.OnClick_RewardSeasonPassGold(SeasonPassType.Season)),
            ("/quest/getPeriodicQuest", it => it.OnClick_PeriodicDailyQuest()),
            ("/quest/rewardPeriodicDailyQuest", it => it.OnClick_RewardPeriodicDailyQuest(0, true, 1)),
            ("/quest/getQuest", it => it.OnClick_QuestBtn()),
            ("/quest/rewardAchievement", it => it.OnClick_AchievementReward(achievement)),
            ("/quest/rewardQuest", it => it.OnClick_ReceiveAllQuestBtn(QuestType.Daily)));
        // Each window reloads only its own data, so there is one comparison per window, made after
        // all claims are done.
        AgreesWhen(it => it.OnClick_OpenSeasonPassWindow(), static () => (object[])[Store.seasonPassQuests, Store.seasonPassRewards]);
        AgreesWhen(it => it.OnClick_PeriodicDailyQuest(), static () => Store.periodicQuests);
        AgreesWhen(it => it.OnClick_QuestBtn(), static () => (object[])[Store.quests, Store.achievements]);
    }

    [Fact]
    public void The_client_has_the_same_data_as_the_server_after_summons_and_dispatches()
    {
        var pickups = Get<GetDrawInfoResponse>(it => it.GetDrawInfo()).pickupRotation.FindAll(static one => one.drawType == (int)CommonDrawType.Character);
        // Takes the first regular and the first custom character pickup. Both kinds must be in the
        // rotation, because Find returns null for a missing one and reading its id would throw.
        var (featured, custom) = (pickups.Find(static one => !one.isCustom)!.id, pickups.Find(static one => one.isCustom)!.id);
        // The chosen character has to be both drawable and allowed as a custom pickup, since it is
        // set as the custom summon below.
        var choice = ClientDataStore.Instance.GetCharacterDataAll().Find(static row => row is { Drawable: 1, IsCustomPickup: 1 })!.Id;
        Server.Change(1, player =>
        {
            // The 200 recorded summons belong to the same pickup whose mileage reward is claimed
            // below.
            player.Trade.summonCounts = [new() { pickupId = featured, summonCount = 200 }];
            player.Modes.dispatchCharacters = [new() { characterId = Hero }];
        });
        // The clock moves after the dispatch is set up and before the player signs in, so the
        // dispatch is already hours old when its reward is claimed.
        Now += TimeSpan.FromHours(9);
        Client.SignIn("rich");
        Enter();
        DoAll(
            ("/lobby/draw/get", it => it.OnClick_SummonWindowBtn()),
            ("/lobby/draw/rewardSummonMileage", it => it.OnClick_RewardSummonMileageBtn(CommonDrawType.Character, featured)),
            ("/lobby/draw/character", it => it.OnClick_CharacterSummonBtn(CommonDrawType.Character, DrawCountType.Count10, featured)),
            ("/lobby/draw/setCustomSummonCharacter", it => it.OnClick_SetCustomSummonCharacter(CommonDrawType.Character, custom, choice)));
        // Compares while the custom character is still set. The next action list clears it, and
        // the last comparison of this test checks the same two lists again, so both setting and
        // clearing are covered.
        AgreesWhen(it => it.OnClick_SummonWindowBtn(), static () => (object[])[Store.summonCounts, Store.customSummons]);
        DoAll(
            ("/lobby/draw/initCustomSummonCharacter", it => it.OnClick_InitCustomSummonCharacter(CommonDrawType.Character, custom)),
            ("/lobby/getAccountTitle", it => it.OnClick_AccountTitleInfoBtn()),
            ("/lobby/rewardAccountTitle", it => it.OnClick_AccountTitleRewardBtn(6)),
            ("/lobby/setAccountTitle", it => it.OnClick_AccountTitleSettingBtn(6)),
            ("/lobby/changeProfilePortrait", it => it.OnClick_ProfilePortraitConfirm(2)),
            ("/lobby/dispatch/get", it => it.OnClick_DispatchWindow()),
            ("/lobby/dispatch/reward", it => it.OnClick_DispatchReward()),
            ("/lobby/dispatch/rewardBox", it => it.OnClick_OpenDispatchRewardBox()),
            ("/lobby/dispatch/upgrade", it => it.OnClick_UpgradeDispatch()));
        AgreesWhen(it => it.OnClick_DispatchWindow(), static () => Store.dispatch);
        AgreesWhen(it => it.OnClick_SummonWindowBtn(), static () => (object[])[Store.summonCounts, Store.customSummons]);
    }

    [Fact]
    public void The_client_has_the_same_data_as_the_server_after_collection_rewards_and_purchases()
    {
        const int Reader = 5, GoldForPoints = 1702;
        // The first reward row supplies the needed value that is sent with the claim below, so the
        // test follows the table instead of repeating a number.
        var page = ClientDataStore.Instance.GetCollectionReward(CollectionCategory.Character, CollectionType.Promotion)[0];
        Server.Change(1, static player =>
        {
            // These entries supply what the actions below refer to: an artifact to lock, a skin
            // for the hero to wear and a mail to claim. Only mail 1 has a reward and is claimed;
            // mail 2 stays untouched, so the compared mails are in different states.
            player.Roster.artifacts = [new() { did = 1, grade = 1 }, new() { did = 2, grade = 1 }];
            player.Roster.skins = [new() { characterId = Hero, skinId = 2 }];
            player.Trade.mails = [new() { id = 1, permanent = true, rewardType = (int)RewardType.Gold, rewardCount = 10 }, new() { id = 2, permanent = true }];
        });
        Client.SignIn("rich");
        Enter();
        DoAll(
            ("/artifact/toggleLock", it => it.OnClick_ArtifactLockBtn(1)),
            ("/artifact/equipFormationArtifact", it => it.OnClick_ArtifactEquipBtn(1, 2)),
            ("/artifact/resetArtifactDraw", it => it.OnClick_ResetArtifactConfirmBtn()),
            ("/character/equipSkin", it => it.OnClick_EquipCharacterSkin(Hero, 2)),
            ("/character/rewardStory", it => it.OnReward_CharacterStory(Reader, 1)),
            ("/lobby/collection/get", it => it.OnClick_OpenCollectionBook()),
            ("/lobby/collection/reward",
                it => it.OnClick_CollectionRewardBtn(Hero, CollectionCategory.Character, CollectionType.Promotion, page.NeedValue)),
            ("/shop/buyProduct", it => it.OnClick_ConfirmBuyProductId(GoldForPoints, 1)),
            ("/shop/getShop", it => it.OnClick_ShopBtn()),
            ("/shop/getShopOutbreakProduct", it => it.OnClick_ShopOutbreakListBtn()),
            ("/lobby/getMails", it => it.OnClick_MailBtn()),
            ("/lobby/rewardMail", it => it.OnClick_MailRewardBtn([1])));
        AgreesWhen(it => it.OnClick_MailBtn(), static () => Store.mails);
        AgreesWhen(it => it.OnClick_ShopBtn(), static () => Store.shopBuyCounts);
    }

    /// <summary>
    /// Creates a peer with this name on the server and keeps only its id, converted to the unsigned
    /// type that the friend lists use.
    /// </summary>
    private ulong Meet(string name) => (ulong)new Peer(Server.Address, name).Id;

    /// <summary>
    /// Compares the patched state with a fresh one. The action must reload everything that held
    /// reads, otherwise the same data is compared with itself and the check proves nothing. Pass
    /// held as a function that reads the store anew, because it is called once before and once
    /// after the reload.
    /// </summary>
    private void AgreesWhen(Action<IUILobbyEventHandler> asked, Func<object?> held)
    {
        // The state is written out as text before the reload, because the reload may change the
        // same objects in place. If the store still listed a refused request that the server no
        // longer sends, the two texts would differ.
        var patched = RecordJson.Write(held()!);
        Do(asked);
        Assert.Equal(RecordJson.Write(held()!), patched);
    }
}
