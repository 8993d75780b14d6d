using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;
using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Texts, masked words and the game-info file.</summary>
public sealed partial class ClientDataStore
{
    private const string GameInfoKey = "Assets/Data/GameInfo.json";

    private readonly List<string> prohibitedWordStrs = [];
    private Table<ClientProhibitedWord> prohibitedWords = new();
    private Table<ClientTextData> texts = new();
    private ClientGameInfo? gameInfo;

    /// <summary>The words that chat masks, of all languages.</summary>
    public List<string> GetProhibitedWords() => prohibitedWordStrs;

    public string GetGameServerIpAddress() => Info.GameServer;

    public string GetChatServerIpAddress() => Info.ChatServer;

    private ClientGameInfo Info => gameInfo
        ?? throw new InvalidOperationException($"{GameInfoKey} has not been read.");

    public void LoadText()
    {
        texts = TextAssetLoad<ClientTextData>("TextData.csv");
    }

    /// <summary>Without a file the store keeps what it has.</summary>
    private void LoadGameInfo()
    {
        if (loadText(GameInfoKey) is not { Text: var text }) return;
        var info = GeneralJson.Read<ClientGameInfo?>(text) ?? throw new JsonException($"{GameInfoKey} holds no object.");
        Log.Info("Preload gameInfo : " + GuestIdValue().Replace(text, "***"));
        gameInfo = info;
    }

    /// <summary>Refills the one list; an empty word would match everywhere.</summary>
    private void RefillProhibitedWords()
    {
        prohibitedWordStrs.Clear();
        foreach (var row in prohibitedWords.Rows)
            if (row.Word.Length > 0) prohibitedWordStrs.Add(row.Word);
    }

    /// <summary>The guest id is an account's only secret.</summary>
    [GeneratedRegex("""(?<="guestId"\s*:\s*")(?:[^"\\]|\\.)+""", RegexOptions.IgnoreCase)]
    private static partial Regex GuestIdValue();
}
