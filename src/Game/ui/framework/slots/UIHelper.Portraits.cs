using Engine.UI;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Shows a profile portrait. Does nothing if the portrait doesn't exist.</summary>
    public static void SetPortrait(Image image, int portraitId, IUICommonDataStore dataStore)
    {
        if (dataStore.GetProfilePortraitData(portraitId) is { } row) image.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", row.IconName);
    }
}
