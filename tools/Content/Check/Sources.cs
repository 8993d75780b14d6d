using System.Text.RegularExpressions;
using Karvex.Tools.Content.Atlases;

namespace Karvex.Tools.Content.Check;

/// <summary>Finds the names of texts, sprites, sounds and other content in the game's code and templates.</summary>
internal sealed partial class Sources
{
    private readonly HashSet<string> words = [];
    private readonly HashSet<string> beginnings = [];

    public Sources()
    {
        Read("src/Game", ["*.cs"]);
        Read("src/LocalServer", ["*.cs"]);
        Read("content/Assets", ["*.prefab", "*.scene", "*.xml"]);
    }

    /// <summary>The text keys in the code, which must all exist. Keys in templates are checked together with the templates.</summary>
    public List<(string Path, int Line, string Key)> Texts { get; } = [];

    /// <summary>The names of sprites, sounds, effects and projectiles in code and templates. Excludes names that are composed at run time.</summary>
    public List<(string Path, int Line, string Name)> Assets { get; } = [];

    /// <summary>The kinds of quests whose progress the server can measure, either by counting events or from the player's state.</summary>
    public HashSet<string> QuestKinds { get; } = [];

    /// <summary>Whether code or a template contains the name, or the parts from which the code could compose it.</summary>
    /// <remarks>The parts are either a prefix of the name that ends with "_", or two parts that together form the name.</remarks>
    public bool Mention(string name) =>
        words.Contains(name) || Enumerable.Range(1, name.Length - 1).Any(end =>
            name[end - 1] == '_' ? words.Contains(name[..end]) : beginnings.Contains(name[..end]) && words.Contains(name[end..]));

    private void Read(string folder, string[] patterns)
    {
        foreach (var path in patterns.SelectMany(pattern => Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories))
            .Where(path => !InputSet.Normalise(path).Contains("/obj/")))
            foreach (var (line, index) in File.ReadLines(path).Select((line, index) => (line, index)))
            {
                foreach (Match match in Name().Matches(line)) words.Add(match.Groups[1].Value);
                foreach (Match match in Beginning().Matches(line)) beginnings.Add(match.Value);
                foreach (Match match in SpriteInList().Matches(line)) words.Add(match.Groups[1].Value);
                if (EnumMember().Match(line) is { Success: true } member) words.Add(member.Groups[1].Value);
                foreach (Match match in TextInCode().Matches(line)) Texts.Add((path, index + 1, match.Value));
                foreach (Match match in AssetName().Matches(line)) Assets.Add((path, index + 1, match.Groups[1].Value));
                foreach (Match match in AssetInTemplate().Matches(line)) Assets.Add((path, index + 1, match.Groups[1].Value));
                foreach (Match match in Skin().Matches(line)) words.Add(match.Groups[1].Value + "_");
                foreach (Match match in FigureInCode().Matches(line))
                {
                    words.Add(match.Groups[1].Value + "_");
                    Assets.Add((path, index + 1, match.Groups[1].Value + "_front_SkeletonData"));
                }

                if (QuestKind().Match(line) is { Success: true } quest) QuestKinds.Add(quest.Groups[1].Value);
                foreach (Match match in TemplateOfClass().Matches(line)) Assets.Add((path, index + 1, match.Groups[1].Value));
            }
    }

    [GeneratedRegex(@"([A-Za-z0-9_~\-]+)(?:\.\w+)?(?:""|\{)")]
    private static partial Regex Name();

    /// <summary>Matches the beginning of a name that the code completes, such as "icon_" in $"icon_{id}".</summary>
    [GeneratedRegex(@"(?<=\$"")\w+(?=\{)|(?<="")\w+(?="" \+)")]
    private static partial Regex Beginning();

    [GeneratedRegex(@"\b[A-Z]\w+/(\w+)[,;]")]
    private static partial Regex SpriteInList();

    /// <summary>Matches the definitions of enum members. Texts and pictures that are named after an enum member count as used.</summary>
    [GeneratedRegex(@"^\s+(\w+) = \d+,")]
    private static partial Regex EnumMember();

    [GeneratedRegex(@"""((?:common_icons?|lobby_icon|lobby_btn|icon|Effect|Projectile|CharacterSpineAtlas)_\w+|[\w ]+\.wav|Assets/[\w/]+\w)(?:\.(?:json|scene))?""")]
    private static partial Regex AssetName();

    [GeneratedRegex(@"\w*(?:BGM|bgm|[Ss]ound|[Ee]ffect|[Pp]rojectile)Name=""([^""]+)""")]
    private static partial Regex AssetInTemplate();

    /// <summary>Matches the common prefix of a control's sprites. The names end in the state of the control, such as "_pressed".</summary>
    [GeneratedRegex(@"\b[Ss]kin=""\w+/(\w+)""")]
    private static partial Regex Skin();

    [GeneratedRegex(@"""((?:hero|pet|skin|monster|boss|cake)_(?:camp_)?\d+)""")]
    private static partial Regex FigureInCode();

    /// <summary>Matches the class names of list cells. The template of a list cell has the same name as its class.</summary>
    [GeneratedRegex(@"\bnameof\((UI\w+)\)")]
    private static partial Regex TemplateOfClass();

    /// <summary>Matches the kinds of quests whose progress is counted by the server or returned by QuestFacts.GetProgress.</summary>
    [GeneratedRegex(@"(?:\bQuests\.Count\(|^\s+(?=\S+ =>))QuestEventType\.(\w+)")]
    private static partial Regex QuestKind();

    /// <summary>Matches text keys: arguments of methods such as GetText or Toast, the titles of mails, and strings that end in "Desc".</summary>
    [GeneratedRegex(@"(?<=\b(?:GetText|GetLabelled|Text|Format|Toast|Confirm)\("")[A-Za-z0-9_~]+(?=""[,)])|(?<="")(?:Mail_\w+|[A-Z]\w*Desc)(?="")")]
    private static partial Regex TextInCode();
}
