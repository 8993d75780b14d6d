namespace Engine;

/// <summary>Whether what was stored is at hand, the worst last.</summary>
public enum FileCondition
{
    /// <summary>Also when nothing was ever stored.</summary>
    Readable,
    Broken,

    /// <summary>At the moment. Another program may hold the file, or it belongs to another user.</summary>
    Locked,
}
