/*
 * Offers `DeepCopy.Of` as an extension method outside any namespace, so callers need no using.
 */
using Karvex.Misc;

public static class CloneExtensions
{
    public static T DeepClone<T>(this T obj) => DeepCopy.Of(obj);
}
