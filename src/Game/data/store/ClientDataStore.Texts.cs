using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Loads the texts, the prohibited words and the game-info file.</summary>
public sealed partial class ClientDataStore
{
    private const string GameInfoKey = "Assets/Data/GameInfo.json";

    private readonly List<string> prohibitedWordStrs = [];
    private Table<ClientProhibitedWord> prohibitedWords = new();
    private Table<ClientTextData> texts = new();
    private ClientGameInfo? gameInfo;

    /// <summary>Returns the prohibited words of all languages.</summary>
    public List<string> GetProhibitedWords() => prohibitedWordStrs;

    /// <summary>
    /// Returns the guest account of the game-info file, or an empty string. Only used in development, because all copies of the game share it.
    /// </summary>
    public string GetGuestId() => IsSharedGuestUsed ? Info.GuestId : "";

    public string GetGameServerIpAddress() => Info.GameServer;

    public string GetChatServerIpAddress() => Info.ChatServer;

#if DEBUG
    /// <summary>Whether the game signs in with the shared guest account. Only development builds can turn this on.</summary>
    public bool IsSharedGuestUsed { get; set; }
#else
    private static bool IsSharedGuestUsed => false;
#endif

    private ClientGameInfo Info => gameInfo
        ?? throw new InvalidOperationException($"{GameInfoKey} has not been read.");

    /// <summary>Loads the texts for the first windows from the table that ships with the program.</summary>
    public void PreloadText()
    {
        var asset = Content.LoadResource<TextAsset>("Data/TextData")
            ?? throw new FileNotFoundException("The program lacks its text table Data/TextData.");
        TextManager.Instance.SetText(CSVParser.Read<ClientTextData>(asset, "|"));
    }

    private void LoadText()
    {
        texts = TextAssetLoad<ClientTextData>("TextData.csv");
        useTexts?.Invoke(texts.Rows);
    }

    /// <summary>Loads the game-info file. Without a file, the previous values are kept.</summary>
    private void LoadGameInfo()
    {
        if (loadText(GameInfoKey) is not { Text: var text }) return;
        var info = GeneralJson.Read<ClientGameInfo?>(text) ?? throw new JsonException($"{GameInfoKey} holds no object.");
        Log.Info("Preload gameInfo : " + GuestIdValue().Replace(text, "***"));
        gameInfo = info;
    }

    /// <summary>
    /// Refills the list of prohibited words. An empty word is skipped, because it would match everywhere.
    /// </summary>
    private void RefillProhibitedWords()
    {
        prohibitedWordStrs.Clear();
        foreach (var row in prohibitedWords.Rows)
            if (row.Word.Length > 0) prohibitedWordStrs.Add(row.Word);
    }

    /// <summary>Matches the guest id, which must not be logged because it is the account's only secret.</summary>
    [GeneratedRegex("""(?<="guestId"\s*:\s*")(?:[^"\\]|\\.)+""", RegexOptions.IgnoreCase)]
    private static partial Regex GuestIdValue();
}
