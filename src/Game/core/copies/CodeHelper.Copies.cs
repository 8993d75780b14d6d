namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>A copy that shares nothing with the source, for rows and records that are about to be changed.</summary>
    public static T CloneJson<T>(T source) => DeepCopy.Of(source);

    public static T DeepCloneJson<T>(T obj) => DeepCopy.Of(obj);
}
