namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Returns a deep copy. Use this before changing a table row or record that other code still uses.</summary>
    public static T CloneJson<T>(T source) => DeepCopy.Of(source);

    public static T DeepCloneJson<T>(T obj) => DeepCopy.Of(obj);
}
