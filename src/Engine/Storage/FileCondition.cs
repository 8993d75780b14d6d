namespace Engine;

/// <summary>The condition of a file. The values must stay sorted from the best to the worst, because they are compared.</summary>
public enum FileCondition
{
    /// <summary>The file can be read, or it doesn't exist.</summary>
    Readable,
    Broken,

    /// <summary>The file can't be read now, for example because another program has locked it or it belongs to another user.</summary>
    Locked,
}
