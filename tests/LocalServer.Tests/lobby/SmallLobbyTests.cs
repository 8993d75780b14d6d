/*
 * Follows each way in LobbyScreens.All, once per system language, and fails on the labels that
 * SmallTexts reports in the window where the way ends. The account is prepared first, then
 * SmallTexts.Begin sets the language, and only then is the lobby entered.
 */
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

public sealed class SmallLobbyTests : LobbyVisit
{
    public static TheoryData<SystemLanguage> Languages => [.. Enum.GetValues<SystemLanguage>()];

    [Theory]
    [MemberData(nameof(Languages))]
    public void All_lobby_windows_are_legible_on_small_screens_in_every_language(SystemLanguage language)
    {
        Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1);
        // These buff cards have the longest texts.
        Server.Change(1, static player => player.Modes.alchemistBuffs = [new() { buffId = 2 }, new() { order = 1, buffId = 5 }]);
        LearnAll();
        SmallTexts.Begin(World, language);
        EnterAtRest();
        LobbyScreens.All.SelectMany(Look).Distinct().MustBeNone();
    }

    private List<string> Look(Action<IUILobbyEventHandler>[] way)
    {
        Windows.CloseAllWindow();
        foreach (var action in way) Do(action);
        Rest();
        // If nothing or only a base window is on top, the main lobby window is examined instead.
        var window = Windows.Top is { isBaseWindow: false } top ? top : Find<UILobbyMainWindow>()!;
        return [.. SmallTexts.Among(window.Object.GetComponentsInChildren<Label>())];
    }
}
