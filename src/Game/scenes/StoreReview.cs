/*
 * Runs the store's review prompt as a routine. `Open` checks a saved flag, sets it and starts the
 * routine on a temporary object, because a static method has no component of its own to run it.
 * The routine requests the review flow, launches it only if the request succeeded, and then
 * removes the object.
 */
using Engine;

namespace Karvex.Global;

/// <summary>Asks players once on each machine to rate the game.</summary>
public sealed class StoreReview : Component
{
    private const string Key = "StoreReview";
    private const string ObjectName = "Store Review";

    public static bool IsAlreadyReview
    {
        get => Store.GetInt(Key) == 1;
        private set
        {
            // Only the value 1 counts as asked. The flush follows at once, so the flag doesn't
            // wait for a later save.
            Store.Set(Key, value ? 1 : 0);
            Store.Flush();
        }
    }

    private static KeyValueStore Store => World.Current.Service<KeyValueStore>();

    public static void Open()
    {
        if (IsAlreadyReview)
        {
            Log.Info("A review was asked for earlier.");
            return;
        }

        // Save this flag before the prompt appears, so that players who close the prompt aren't asked again.
        IsAlreadyReview = true;
        var review = new SceneObject(ObjectName).AddComponent<StoreReview>();
        review.StartRoutine(review.Ask());
    }

    private IEnumerator<Wait> Ask()
    {
        var service = World.Service<StoreReviewService>();
        var request = service.RequestFlow();
        yield return Wait.For(request);
        if (request.Result != ReviewError.None) Log.Error($"requestFlowOperation {request.Result}");
        else
        {
            var launch = service.LaunchFlow();
            yield return Wait.For(launch);
            if (launch.Result != ReviewError.None) Log.Error($"launchFlowOperation: {launch.Result}");
            else Log.Info("Open Review Popup");
        }

        // Reached after a success and after either error, so the temporary object doesn't remain
        // in the scene.
        Object.Destroy();
    }
}
