using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>The state of one player. Use it only within <c>Realm.Run</c> or <c>Realm.RunAlone</c>.</summary>
internal sealed class Player
{
    private readonly Vault vault;
    private readonly Chapter[] chapters;
    private readonly Chapter<Identity> identity;
    private readonly Chapter<Profile> profile;
    private readonly Chapter<Roster> roster;
    private readonly Chapter<Pack> pack;
    private readonly Chapter<Gear> gear;
    private readonly Chapter<Squads> squads;
    private readonly Chapter<Formations> formations;
    private readonly Chapter<Progress> progress;
    private readonly Chapter<OpenBattle> battle;
    private readonly Chapter<Reported> reported;
    private readonly Chapter<Tasks> tasks;
    private readonly Chapter<Trade> trade;
    private readonly Chapter<Modes> modes;
    private readonly Chapter<Contacts> contacts;
    private readonly Chapter<Opinions> opinions;

    public Player(int id, Vault vault)
    {
        (Id, this.vault) = (id, vault);
        chapters =
        [
            identity = Make<Identity>(), profile = Make<Profile>(), roster = Make<Roster>(), pack = Make<Pack>(), gear = Make<Gear>(),
            squads = Make<Squads>(), formations = Make<Formations>(), progress = Make<Progress>(), battle = Make<OpenBattle>(),
            reported = Make<Reported>(), tasks = Make<Tasks>(), trade = Make<Trade>(), modes = Make<Modes>(),
            contacts = Make<Contacts>(), opinions = Make<Opinions>(),
        ];
        SavedResponses = new SavedResponses(id, name => vault.Read(id, name));
    }

    public int Id { get; }
    public Identity Identity => identity.Content;
    public Profile Profile => profile.Content;
    public Roster Roster => roster.Content;
    public Pack Pack => pack.Content;
    public Gear Gear => gear.Content;
    public Squads Squads => squads.Content;
    public Formations Formations => formations.Content;
    public Progress Progress => progress.Content;
    public OpenBattle Battle => battle.Content;
    public Reported Reported => reported.Content;
    public Tasks Tasks => tasks.Content;
    public Trade Trade => trade.Content;
    public Modes Modes => modes.Content;
    public Contacts Contacts => contacts.Content;
    public Opinions Opinions => opinions.Content;

    public SavedResponses SavedResponses { get; }

    public ServerAccount Account => Profile.account;

    /// <summary>Whether the player has created an account. Signing in alone doesn't create one.</summary>
    public bool HasAccount => Identity.nickName.Length > 0;

    /// <summary>
    /// Whether the account is being deleted. Its id isn't used again afterwards, because other players' data may still refer to it.
    /// </summary>
    public bool IsErased { get; private set; }

    public void Erase() => IsErased = true;

    public PlayerCard MakeCard() => PlayerCard.Of(Id, profile.Seen, modes.Seen, formations.Seen);

    public IEnumerable<Row> FindChanges() =>
        IsErased
            ? chapters.Select(chapter => new Row(Id, chapter.Name, chapter == identity ? Json.Write(new Identity()) : null))
                .Concat(SavedResponses.Names.Select(name => new Row(Id, name, null)))
            : chapters.Select(chapter => chapter.FindChange(Id)).OfType<Row>();

    /// <summary>Reverts all changes that the vault hasn't accepted yet.</summary>
    public void Undo()
    {
        IsErased = false;
        foreach (var chapter in chapters) chapter.Undo();
    }

    /// <summary>
    /// Unloads everything that hasn't been used since the previous call. Call this only if all changes from before the previous call are on disk.
    /// </summary>
    public void UnloadUnused()
    {
        foreach (var chapter in chapters) chapter.UnloadUnused();
        SavedResponses.UnloadUnused();
    }

    private Chapter<T> Make<T>() where T : class, new() => new(typeof(T).Name, name => vault.Read(Id, name));
}
