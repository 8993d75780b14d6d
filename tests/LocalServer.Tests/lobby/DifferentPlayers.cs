/*
 * Brings an account to a chosen stage of progress and offers the basic moves for walking through
 * its lobby. Become edits the player on the server and sends requests as the client, then signs in
 * so that the client starts from the changed account. After that, HearAll clears what the lobby
 * shows by itself, and Press works on the window that Front finds.
 */
using Engine;
using Engine.UI;
using Karvex.LocalServer.Players;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Lobby visits by players with different progress.</summary>
public abstract class DifferentPlayers : LobbyVisit
{
    public enum Means
    {
        FirstDay,
        WeeksOld,
        Rich,
    }

    /// <summary>
    /// Counts up across all presses, so each filled-in name differs: Wren1, Wren2 and so on.
    /// </summary>
    private int names;

    /// <summary>Client and server share one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    protected UIWindowBase Front => Windows.Top is { isBaseWindow: false } window ? window : Find<UILobbyMainWindow>()!;

    protected void Become(Means means)
    {
        if (means == Means.FirstDay) Client.Begin("new", "Wren");
        // Read after Begin, so that on the first day it is the id of the new account.
        var id = (int)Store.account.id;
        Server.Change(id, player =>
        {
            player.Progress.tutorials = [.. ClientDataStore.Instance.GetTutorials().Select(row => new ServerTutorialProgress { tutorialId = row.Id })];
            if (means == Means.WeeksOld) Impoverish(player);
        });
        if (means != Means.FirstDay) Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        // Has to follow the creation of the guild, because Prepare looks up the player's
        // membership in it.
        if (means == Means.Rich) Prepare(id);
        Client.SignIn(means == Means.FirstDay ? "new" : "rich");
    }

    /// <summary>Waits for everything that the lobby shows by itself, and closes it.</summary>
    protected void HearAll()
    {
        // Closing windows may make room for the next one, hence several rounds of waiting and
        // closing.
        for (var i = 0; i < 12; i++)
        {
            for (var step = 0; step < 10; step++) Rest();
            Windows.CloseAllWindow();
        }
    }

    /// <summary>
    /// Presses a control if a finger could reach it. Fills in the names that the window asks for first. Returns the requests like
    /// <see cref="LobbyVisit.Do"/>, or null if the control is covered.
    /// </summary>
    protected List<string>? Press(Control control)
    {
        control.Object.GetComponentInParents<Scroll>()?.Reveal(control.Rect);
        World.Step(0);
        // A hit on a child such as a label counts, since the nearest control above it is compared.
        if (World.Service<CanvasInput>().ObjectAt(Hand.MiddleOf(control))?.GetComponentInParents<Control>() != control) return null;
        foreach (var field in Front.Object.GetComponentsInChildren<TextField>())
            if (field is { IsInteractable: true, Text: "" }) field.Text = $"Wren{++names}";
        return Do(_ => control.Submit());
    }

    /// <summary>Leaves the player nine heroes, access to all modes, and hardly any gold or items.</summary>
    private static void Impoverish(Player player)
    {
        player.Roster.characters.RemoveRange(9, player.Roster.characters.Count - 9);
        // Clears places whose hero has just been removed, so that no squad refers to a missing
        // one.
        player.Squads.members.FindAll(place => !player.Roster.characters.Exists(hero => hero.characterId == place.characterId))
            .ForEach(static place => place.characterId = 0);
        player.Roster.characters.ForEach(static hero => (hero.level, hero.grade, hero.card) = (12, 2, 1));
        player.Pack.items.ForEach(static item => item.stackCount = 1);
        (player.Account.gold, player.Account.gem, player.Account.entrancePoint) = (500, 3000, 3);
    }

    private void Prepare(int id)
    {
        var barred = Get<GetTrialDungeonResponse>(it => it.GetTrialDungeon()).trialInfos[0].limitedSynergies
            .Split('@').Select(Enum.Parse<SynergyType>).ToList();
        Server.Change(id, player =>
        {
            // Makes the membership look a day older than it is.
            Server.Realm.Guilds.Find(player.Account.guildId)!.Member(id)!.regTime -= (long)TimeSpan.FromDays(1).TotalMilliseconds;
            var heroes = player.Roster.characters;
            var lent = heroes.FindAll(hero => !TrialLoans.IsBarred(ClientDataStore.Instance, hero.characterId, barred));
            // Gives each preset a block of eight heroes, repeating after three: preset 12, place 3
            // takes index 2 * 8 + 3 - 1 = 18, and a preset ending in 3 starts at 0 again. Both
            // lists therefore need 24 heroes.
            foreach (var place in player.Squads.members)
                place.characterId = (place.presetId == Presets.Trial ? lent : heroes)[(place.presetId % 10 * 8 + place.formationId - 1) % 24].characterId;
        });
        Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        foreach (var mode in new[]
        {
            SavedFormationBattleMode.InfiniteTower, SavedFormationBattleMode.GoldDungeon, SavedFormationBattleMode.GuildRaid1,
        })
            Get<SetPvPFormationResponse>(it => it.SaveBattleFormation(mode, Formation(), 1));
        Get<SetPvPFormationResponse>(it => it.SetPvPFormation(SavedFormationBattleMode.PvP_Normal, PvPType.Normal, Formation(), 1));
    }

    /// <summary>
    /// Puts the first eight heroes that the client knows on cells 0 to 7, so the client must be
    /// signed in.
    /// </summary>
    private static List<ServerSavedFormationCharacter> Formation() => [.. Store.characters.Take(8).Select(
        static (hero, cell) => new ServerSavedFormationCharacter { characterId = hero.characterId, battleGrade = 3, positionIndex = cell, phase = 1 })];
}
