/*
 * SetSlot stores the platform with its callback and derives the icon and text from it; a click
 * hands the same platform back, so the window needs no handler per slot.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows one way to sign in.</summary>
public sealed class UISelectPlatformSlot : Widget
{
    private const string Atlas = "UI_Lobby";

    public Image platformImage = null!;
    public Label nameText = null!;

    [SetByCode]
    public Action<PlatformType>? onClickBtn;

    [SetByCode]
    public PlatformType PlatformType { get; private set; }

    public void SetSlot(PlatformType platformType, Action<PlatformType> onClick)
    {
        (PlatformType, onClickBtn) = (platformType, onClick);
        // The icon name must exist in this atlas.
        platformImage.Sprite = CodeHelper.GetSprite(Atlas, platformType.IconName());
        nameText.Text = platformType.LoginText();
    }

    public void OnClick_Btn() => onClickBtn?.Invoke(PlatformType);
}
