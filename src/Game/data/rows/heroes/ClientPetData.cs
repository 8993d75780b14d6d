namespace Karvex.Data.Client;

/// <summary>The data of a pet at a certain grade. Each grade has its own table row.</summary>
public sealed class ClientPetData : StatusChangeRow
{
    public int Id { get; set; }
    public int Grade { get; set; }
    public string SpineName { get; set; } = "";
    public string NameKey { get; set; } = "";
    public int SkillId { get; set; }

    public float SpineSize { get; set; }
    public string IllustrateName { get; set; } = "";
    public string IllustrateAtlas { get; set; } = "";
    public string PortraitImg { get; set; } = "";
    public int SkillLevel { get; set; }

    /// <summary>The pet's attack power relative to the highest attack power in its team. More than 1 at high grades.</summary>
    public float MaxPlayerStatusValueRate { get; set; }
}
