/*
 * Maps lobby enums to icon names, texts and yes/no rules. Icon names come from fixed lists that
 * return an empty string for unlisted values, while text keys are a prefix plus the enum member's
 * name. A new member therefore needs a new icon line, and a text under the matching key. Guild
 * rights all derive from the rank alone.
 */
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static class PlatformTypeExt
{
    public static string IconName(this PlatformType type) => type switch
    {
        PlatformType.GUEST => "icon_guest",
        PlatformType.GOOGLE => "icon_google",
        PlatformType.APPLE => "icon_apple",
        _ => "",
    };

    /// <summary>
    /// `GUEST` looks up "LoginGUEST", with the capitals of the enum member.
    /// </summary>
    public static string LoginText(this PlatformType type) => GetText("Login" + type);
}

public static class TermOfUseTypeExt
{
    /// <summary>Whether players must accept these terms before they can play. Only documents are required, not permissions.</summary>
    public static bool IsRequired(this TermOfUseType type) => type is TermOfUseType.TermOfUse or TermOfUseType.PrivatePolicy;
}

public static class MainSubMenuTypeExt
{
    public static string IconName(this MainSubMenuType type) => type switch
    {
        MainSubMenuType.CollectBook => "lobby_icon_topmenu_collectbook",
        MainSubMenuType.Friend => "lobby_icon_topmenu_friend",
        MainSubMenuType.Community => "lobby_icon_topmenu_community",
        MainSubMenuType.Attendance => "lobby_icon_topmenu_attendance",
        MainSubMenuType.Notice => "lobby_icon_topmenu_notice",
        MainSubMenuType.SeasonPass => "lobby_icon_topmenu_pass",
        _ => "",
    };
}

public static class SoundVolume
{
    /// <summary>
    /// The full name is needed, because inside this class a plain `GetText` means this extension
    /// method and hides the imported one.
    /// </summary>
    public static string GetText(this SoundVolumeType type) => Karvex.Global.TextManagerExtension.GetText("SoundVolume" + type);
}

/// <summary>The rights of guild members, depending on their rank.</summary>
public static class GuildPositionTypeExt
{
    public static bool CanBanish(this GuildPositionType type) => type.IsLeading();

    public static bool CanAppoint(this GuildPositionType type) => type.IsLeading();

    /// <summary>
    /// Stricter than the other rights: an aide can banish and appoint, but not configure.
    /// </summary>
    public static bool CanConfig(this GuildPositionType type) => type is GuildPositionType.Guild_Leader;

    private static bool IsLeading(this GuildPositionType type) =>
        type is GuildPositionType.Guild_Leader or GuildPositionType.Guild_Aide;
}
