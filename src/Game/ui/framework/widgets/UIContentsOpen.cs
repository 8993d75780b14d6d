using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>Shows a lock on a button or toggle whose content is still locked. A tap there tells the player how to unlock the content.</summary>
public sealed class UIContentsOpen : Widget
{
    public ContentsOpenType contentsOpenType;
    public Button? targetBtn;

    /// <summary>A toggle that is disabled while the content is locked, or null.</summary>
    public Toggle? toggle;
    public Image? lockImage;
    public Label? descText;
    public bool isShowLock = true;
    public bool isShowDesc;

    [SetByCode]
    public Action<ContentsOpenType>? onClickLockBtn;

    public void SetOpen(bool isOpen, string desc)
    {
        if (targetBtn != null)
        {
            if (isOpen) targetBtn.OnClick.Unlock();
            else targetBtn.OnClick.Lock(OnClick_LockBtn);
            targetBtn.SetGrayScale(!isOpen);
        }

        if (toggle != null) toggle.IsInteractable = isOpen;
        if (lockImage != null) lockImage.Object.IsActive = isShowLock;
        ShowDesc(isShowDesc ? desc : "");
        Object.IsActive = !isOpen;
    }

    public void OnClick_LockBtn() => onClickLockBtn?.Invoke(contentsOpenType);

    private void ShowDesc(string desc)
    {
        if (descText == null) return;
        descText.Text = desc;
        descText.Object.IsActive = desc.Length > 0;
    }
}
