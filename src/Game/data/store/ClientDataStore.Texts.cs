using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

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

    /// <summary>
    /// The guest account of the game-info file. It is the same for every copy of the game, so only a development
    /// build that was started for it takes it; otherwise nobody is signed in unasked.
    /// </summary>
    public string GetGuestId() => IsSharedGuestUsed ? Info.GuestId : "";

    public string GetGameServerIpAddress() => Info.GameServer;

    public string GetChatServerIpAddress() => Info.ChatServer;

#if DEBUG
    /// <summary>A start option of development builds.</summary>
    public bool IsSharedGuestUsed { get; set; }
#else
    private static bool IsSharedGuestUsed => false;
#endif

    private ClientGameInfo Info => gameInfo
        ?? throw new InvalidOperationException($"{GameInfoKey} has not been read.");

    /// <summary>Texts for the first screens, from the copy that comes with the program.</summary>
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
