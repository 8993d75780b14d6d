using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the offline mode and dispatched heroes. Both earn rewards while the player is away.</summary>
public sealed partial class ServerDataStore
{
    /// <param name="state">An OfflineModeState.</param>
    /// <param name="startTime">Unix time in ms.</param>
    public void ChangeOfflineMode(int state, long startTime)
    {
        ChangeOfflineMode(state);
        account.offlineModeStartTime = startTime;
    }

    public void ChangeOfflineMode(int state) => account.offlineModeState = state;

    public ServerDispatch? GetDispatch() => dispatch;

    public void SetDispatch(ServerDispatch? dispatch) => this.dispatch = dispatch;

    public List<ServerDispatchCharacter> GetDispatchCharacters() => dispatchCharacters;

    public ServerDispatchCharacter? GetDispatchCharacterPosition(int position) =>
        dispatchCharacters.Find(one => one.position == position);

    public void SetDispatchCharacter(List<ServerDispatchCharacter> characters) => dispatchCharacters = characters;

    public void ChangeDispatchCharacter(ServerDispatchCharacter? character) =>
        dispatchCharacters.Upsert(character, static one => one.position);
}
