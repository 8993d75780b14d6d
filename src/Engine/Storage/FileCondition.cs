namespace Engine;

/// <summary>Whether stored data can be read. The worst condition comes last.</summary>
public enum FileCondition
{
    /// <summary>The data can be read, or nothing was ever stored.</summary>
    Readable,
    Broken,

    /// <summary>The data can't be read at the moment. Another program may hold the file, or it may belong to another user.</summary>
    Locked,
}
