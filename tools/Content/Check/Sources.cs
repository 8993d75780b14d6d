using System.Text.RegularExpressions;
using Karvex.Tools.Content.Atlases;

namespace Karvex.Tools.Content.Check;

/// <summary>Names written out in the game's code and in the templates.</summary>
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

    /// <summary>Keys that code asks for as texts; they must exist. Those of templates are checked with them.</summary>
    public List<(string Path, int Line, string Key)> Texts { get; } = [];

    /// <summary>
    /// Sprites, sounds, effects and projectiles that are asked for; they must
    /// exist, too. Names that code composes are not among them.
    /// </summary>
    public List<(string Path, int Line, string Name)> Assets { get; } = [];

    /// <summary>Kinds of quests that the server counts, or that a shared rule reads out of the player's state.</summary>
    public HashSet<string> QuestKinds { get; } = [];

    /// <summary>
    /// Whether the name stands somewhere, or can be put together by code: from a beginning up to a "_" and whatever follows, or from any
    /// other beginning and a word that stands somewhere, too. What it is used for is not known.
    /// </summary>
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
                foreach (Match match in TextInCode().Matches(line)) Texts.Add((path, index + 1, match.Groups[1].Value));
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

    /// <summary>What code puts something behind.</summary>
    [GeneratedRegex(@"(?<=\$"")\w+(?=\{)|(?<="")\w+(?="" \+)")]
    private static partial Regex Beginning();

    [GeneratedRegex(@"\b[A-Z]\w+/(\w+)[,;]")]
    private static partial Regex SpriteInList();

    /// <summary>Many have a text or a picture of their own name.</summary>
    [GeneratedRegex(@"^\s+(\w+) = \d+,")]
    private static partial Regex EnumMember();

    [GeneratedRegex(@"""((?:common_icons?|lobby_icon|lobby_btn|icon|Effect|Projectile|CharacterSpineAtlas)_\w+|[\w ]+\.wav|Assets/[\w/]+\w)(?:\.(?:json|scene))?""")]
    private static partial Regex AssetName();

    [GeneratedRegex(@"\w*(?:BGM|bgm|[Ss]ound|[Ee]ffect|[Pp]rojectile)Name=""([^""]+)""")]
    private static partial Regex AssetInTemplate();

    /// <summary>Stands for the sprites of all states of a control.</summary>
    [GeneratedRegex(@"\b[Ss]kin=""\w+/(\w+)""")]
    private static partial Regex Skin();

    [GeneratedRegex(@"""((?:hero|pet|skin|monster|boss|cake)_(?:camp_)?\d+)""")]
    private static partial Regex FigureInCode();

    /// <summary>Cells lie in templates of their class's name.</summary>
    [GeneratedRegex(@"\bnameof\((UI\w+)\)")]
    private static partial Regex TemplateOfClass();

    /// <summary>Counted by the server, or a line of QuestFacts.</summary>
    [GeneratedRegex(@"(?:\bQuests\.Count\(|^\s+(?=\S+ =>))QuestEventType\.(\w+)")]
    private static partial Regex QuestKind();

    [GeneratedRegex(@"\bGetText\(""([A-Za-z0-9_~]+)""\)")]
    private static partial Regex TextInCode();
}
