using Engine;

namespace Karvex.UI.Window;

/// <summary>Catches all touches while a request is under way; only a slow answer shows that something is loading.</summary>
public sealed class UIServerBlockerWindow : UIWindowBase
{
    /// <summary>Seconds until the player is told.</summary>
    public float serverLoadingTime = 1;

    public SceneObject serverLoading = null!;

    public void Show(bool isActive)
    {
        // An earlier request must not show its sign over a later one.
        CancelCalls(nameof(ShowServerLoading));
        serverLoading.IsActive = false;
        Object.IsActive = isActive;
        if (isActive) CallLater(nameof(ShowServerLoading), serverLoadingTime);
    }

    /// <summary>Nobody can close it.</summary>
    public override void BackWindow() { }

    private void ShowServerLoading() => serverLoading.IsActive = true;
}
