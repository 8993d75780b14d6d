using Engine;

namespace Karvex.UI.Window;

/// <summary>Blocks all touches while a request is pending. A loading indicator appears only if the response is slow.</summary>
public sealed class UIServerBlockerWindow : UIWindowBase
{
    /// <summary>Seconds of game time until the loading indicator appears.</summary>
    public float serverLoadingTime = 1;

    public SceneObject serverLoading = null!;

    public void Show(bool isActive)
    {
        // Cancel the timer of an earlier request, so that the loading indicator doesn't appear too early for this request.
        CancelCalls(nameof(ShowServerLoading));
        serverLoading.IsActive = false;
        Object.IsActive = isActive;
        if (isActive) CallLater(nameof(ShowServerLoading), serverLoadingTime);
    }

    /// <summary>Does nothing, because the player can't close this window.</summary>
    public override void BackWindow() { }

    private void ShowServerLoading() => serverLoading.IsActive = true;
}
