using Engine;
using Karvex.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    private const string CommonAtlas = "UI_Common";
    private const string BattleAtlas = "UI_Battle";

    /// <summary>Returns a sprite, or null if the atlas or the sprite is missing.</summary>
    public static Sprite? GetSprite(string atlasName, string spriteName) =>
        World.Current.Service<ContentSystem>().FindSprite(atlasName, spriteName);

    /// <summary>Returns the icon of the currency or item that the player pays with.</summary>
    public static Sprite? GetSpriteShopPaymentMethod(ShopPaymentMethodType paymentMethod, int paymentId) =>
        GetSprite(CommonAtlas, paymentMethod == ShopPaymentMethodType.Item
            ? ClientDataStore.Instance.GetItemData(paymentId)?.IconName ?? ""
            : paymentMethod.GetIconName());

    /// <summary>Returns the badge of a unit's battle grade, from 1 to 5.</summary>
    public static Sprite? GetBattleGradeImageName(int grade) =>
        grade is >= 1 and <= 5 ? GetSprite(BattleAtlas, $"battle_hpbar_grade_0{grade}") : null;

    /// <summary>Returns the sprite name of a board part for a background, such as "battle_ui_floor_Snow" for "BG_Battle_Snow".</summary>
    public static string GetBoardSpriteName(string part, string bgName) => bgName.Replace("BG_Battle", part);
}
