using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Formats numbers for display, cleans up text entered by players, and creates random strings for signing in.</summary>
public static partial class CodeHelper
{
    private const string NonceAlphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    /// <summary>Returns 1234567 as "1,234,567".</summary>
    public static string GetCommaDigit(long number) => number.ToString("#,##0", CultureInfo.InvariantCulture);

    /// <summary>Returns a price as text, in red if the player can't afford it.</summary>
    public static string GetPriceText(long price, long held) => held < price ? $"<#eb8d8bff>{GetCommaDigit(price)}</color>" : GetCommaDigit(price);

    /// <summary>Returns a short form of a number for places with little room, such as "499.9M" for 499,978,000. Always rounds down.</summary>
    public static string GetShortDigit(long number)
    {
        if (number < 10_000_000) return GetCommaDigit(number);
        // Korean and Chinese count in ten thousands and hundred millions, so they have two signs.
        var (unit, sign) = TextManagerExtension.GetText("LargeNumberSigns").Split('@') switch
        {
            [var tenThousands, _] when number < 100_000_000 => (10_000, tenThousands),
            [_, var hundredMillions] => (100_000_000, hundredMillions),
            var signs => (1_000_000, signs[0]),
        };
        var count = number / unit;
        return (count < 1000 ? number / (unit / 10) / 10m : count).ToString("#,##0.#", CultureInfo.InvariantCulture) + sign;
    }

    /// <summary>Removes zero-width spaces, which make a name look empty or identical to another one.</summary>
    public static string TrimZWSP(string target) => target.Replace("\u200B", "");

    /// <summary>
    /// Returns the longest prefix that fits into <paramref name="iByteLength"/>. An ASCII character counts as 1, any other UTF-16 code unit as
    /// 2.
    /// </summary>
    public static string TrimStringWithLengthOfByte(string sVal, int iByteLength)
    {
        var end = 0;
        for (var used = 0; end < sVal.Length; end++)
        {
            used += char.IsAscii(sVal[end]) ? 1 : 2;
            if (used > iByteLength) break;
        }

        if (end > 0 && end < sVal.Length && char.IsHighSurrogate(sVal[end - 1])) end--;
        return sVal[..end];
    }

    /// <summary>Escapes a part of a URL. A space becomes "%20".</summary>
    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>Returns a cryptographically secure random string for signing in.</summary>
    public static string GenerateRandomString(int length)
    {
        if (length <= 0) throw new ArgumentException("Expected nonce to have positive length");
        return RandomNumberGenerator.GetString(NonceAlphabet, length);
    }

    public static string GenerateSHA256NonceFromRawNonce(string rawNonce) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawNonce)));
}
