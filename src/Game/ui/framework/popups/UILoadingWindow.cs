using Engine.UI;

namespace Karvex.UI.Window;

public sealed class UILoadingWindow : UIWindowBase
{
    public Image progressImage = null!;

    /// <summary>From 0 to 1.</summary>
    public void SetProgress(float progress) => progressImage.FillAmount = progress;
}
