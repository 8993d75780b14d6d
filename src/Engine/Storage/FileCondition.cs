namespace Engine;

/// <summary>Whether a file can be read. The values are sorted from the best to the worst condition.</summary>
public enum FileCondition
{
    /// <summary>The file can be read, or it has never existed.</summary>
    Readable,
    Broken,

    /// <summary>The file can't be read now, for example because another program has locked it or it belongs to another user.</summary>
    Locked,
}
