using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Karvex.Misc;

/// <summary>Texts that people type and read.</summary>
public static partial class CodeHelper
{
    private const string NonceAlphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    /// <summary>1234567 as "1,234,567".</summary>
    public static string GetCommaDigit(long number) => number.ToString("#,##0", CultureInfo.InvariantCulture);

    /// <summary>What something costs, in red for who has too little. What the player holds is shown apart, at the top of the window.</summary>
    public static string GetPriceText(long price, long held) => held < price ? $"<#eb8d8bff>{GetCommaDigit(price)}</color>" : GetCommaDigit(price);

    /// <summary>For where room is scarce: 499,978,000 is "499.9M". Never more than there is.</summary>
    public static string GetShortDigit(long number) => number < 10_000_000
        ? GetCommaDigit(number)
        : (number / 100_000 / 10m).ToString("#,##0.#", CultureInfo.InvariantCulture) + "M";

    /// <summary>Without zero-width spaces, which make a name look empty or like another one.</summary>
    public static string TrimZWSP(string target) => target.Replace("\u200B", "");

    /// <summary>The longest start that fits; an ASCII character counts 1, any other UTF-16 unit 2.</summary>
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

    /// <summary>For a part of an address; a space becomes "%20".</summary>
    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    /// <summary>An unguessable text for a sign-in.</summary>
    public static string GenerateRandomString(int length)
    {
        if (length <= 0) throw new ArgumentException("Expected nonce to have positive length");
        return RandomNumberGenerator.GetString(NonceAlphabet, length);
    }

    public static string GenerateSHA256NonceFromRawNonce(string rawNonce) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawNonce)));
}
