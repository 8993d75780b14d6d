namespace Karvex.Data.Client;

/// <summary>One line of a dialogue. All rows with the same <see cref="DialogId"/> belong to the same dialogue.</summary>
public sealed class ClientCharacterStoryDialog
{
    public int DialogId { get; set; }
    public int Order { get; set; }
    public int LeftCharacterId { get; set; }
    public int RightCharacterId { get; set; }

    public string SpeakerType { get; set { field = value; ESpeakerType = Cell.Enum<DialogSpeakerType>(value); } } = "";
    public DialogSpeakerType ESpeakerType { get; private set; }

    public string TextKey { get; set; } = "";
    public string AtlasName { get; set; } = "";
    public string BgName { get; set; } = "";

    /// <summary>1 if the background is shown.</summary>
    public int IsShowBG { get; set; }
}
