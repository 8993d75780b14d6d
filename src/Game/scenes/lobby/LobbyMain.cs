using Karvex.Global;
using Karvex.Server.Protocol;
using Karvex.UI;

namespace Karvex.Scenes;

/// <summary>The lobby's controller: what players ask for becomes a refusal, a window, a battle or one request to the server.</summary>
public sealed partial class LobbyMain : GameMain, IServerLobbyResponseObserver
{
    /// <summary>How long a summon is played before its result is shown, in seconds.</summary>
    public float summonDirectingTime = 1.5f;

    private readonly IUICommonDataStore dataStore = new UICommonDataStore();

    /// <summary>Which shop the next answer fills.</summary>
    private ShopWindowType shopWindowType = ShopWindowType.Normal;

    protected override void OnCreate() => commonObject = CommonObject.FindOrCreate();

    /// <summary>Makes the windows for the account that the store now holds.</summary>
    partial void InitWindows();
}
