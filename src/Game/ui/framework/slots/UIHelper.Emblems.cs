/*
 * Puts a guild emblem on two images, one for its pattern and one for its background. The two ids
 * come from a dictionary or from a string, which can also be taken from a ServerGuild. Either way
 * SetEmblemPart finds the table row for each id and sets the sprite.
 */
using Engine.UI;
using Karvex.Server.Data;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>Helper methods for guild emblems, which consist of a pattern and a background.</summary>
public static partial class UIHelper
{
    public static void SetEmblemImage(
        Dictionary<GuildEmblemImageType, int> emblemInfos, IUICommonDataStore dataStore, Image patternImage, Image bgImage)
    {
        // A part that is absent from the dictionary gets id 1.
        SetEmblemPart(GuildEmblemImageType.Pattern, emblemInfos.GetValueOrDefault(GuildEmblemImageType.Pattern, 1), dataStore, patternImage);
        SetEmblemPart(GuildEmblemImageType.Background, emblemInfos.GetValueOrDefault(GuildEmblemImageType.Background, 1), dataStore, bgImage);
    }

    /// <param name="emblemInfo">The ids of the pattern and the background, such as "3@7". Other formats are ignored.</param>
    public static void SetGuildEmblemImage(string emblemInfo, IUICommonDataStore dataStore, Image patternImage, Image bgImage)
    {
        // The pattern accepts exactly two numbers. A list of one or three leaves both images as
        // they are.
        if (CodeHelper.SplitStringToListInt(emblemInfo, '@') is not [var pattern, var background]) return;
        SetEmblemPart(GuildEmblemImageType.Pattern, pattern, dataStore, patternImage);
        SetEmblemPart(GuildEmblemImageType.Background, background, dataStore, bgImage);
    }

    public static void SetEmblemImageByStr(ServerGuild guild, IUICommonDataStore dataStore, Image patternImage, Image bgImage) =>
        SetGuildEmblemImage(guild.emblemInfo, dataStore, patternImage, bgImage);

    private static void SetEmblemPart(GuildEmblemImageType type, int id, IUICommonDataStore dataStore, Image image)
    {
        // The type is compared as well as the id, so pattern 3 and background 3 are different
        // rows. Without a match, the image keeps its sprite.
        if (dataStore.GetEmblemData().Find(row => row.EImageType == type && row.Id == id) is { } row)
            image.Sprite = CodeHelper.GetSprite("UI_GuildEmblem", row.ResourceName);
    }
}
