using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>An endless strip of pictures. It begins with a copy of the last picture and ends with a copy of the first one.</summary>
public sealed class LoopingBannerSlider : Component
{
    private const float GlideSeconds = 0.3f;

    /// <summary>Seconds without movement after which a drag counts as ended.</summary>
    private const float DragRestSeconds = 0.2f;

    public Scroll scrollRect = null!;
    public SceneObject content = null!;
    public List<Sprite> bannerImages = [];

    /// <summary>Seconds until the next picture.</summary>
    public float autoSlideInterval = 4;

    private bool snapInProgress;
    private float itemWidth;
    private Routine? autoSlide;

    /// <summary>The index of the current picture in the strip. Index 0 is the copy of the last picture, with which the strip begins.</summary>
    public int CurrentIndex { get; private set; } = 1;

    protected override void OnStart()
    {
        if (bannerImages.Count == 0) return;
        var banners = new List<UILobbyBannerSlot>();
        UIHelper.CreateSlot(nameof(UILobbyBannerSlot), banners, content, 1, bannerImages.Count + 2);
        UIHelper.ShowSlots(banners, [bannerImages[^1], .. bannerImages, bannerImages[0]], (slot, picture) => slot.image.Sprite = picture);
        itemWidth = banners[0].Rect.Width;
        content.Rebuild();
        scrollRect.HorizontalPosition = PositionOf(CurrentIndex);
        scrollRect.OnValueChanged.Add(_ => OnMoved());
        autoSlide = StartRoutine(AutoSlide());
    }

    /// <summary>Restarts the strip, because any timer, animation or drag was interrupted when the component was hidden.</summary>
    protected override void OnEnabled()
    {
        if (itemWidth == 0) return; // There is nothing to restart before OnStart has run.
        CancelCalls(nameof(OnDragEnded));
        OnDragEnded();
    }

    public void OnDragEnded()
    {
        CurrentIndex = (int)MathF.Round(scrollRect.HorizontalPosition * scrollRect.Room.X / itemWidth);
        StartRoutine(Glide());
    }

    private float PositionOf(int index) => itemWidth * index / scrollRect.Room.X;

    private void OnMoved()
    {
        if (snapInProgress) return;
        autoSlide?.Stop();
        CancelCalls(nameof(OnDragEnded));
        CallLater(nameof(OnDragEnded), DragRestSeconds);
    }

    private IEnumerator<Wait> AutoSlide()
    {
        yield return Wait.Seconds(autoSlideInterval);
        CurrentIndex++;
        StartRoutine(Glide());
    }

    private IEnumerator<Wait> Glide()
    {
        snapInProgress = true;
        var (start, target) = (scrollRect.HorizontalPosition, PositionOf(CurrentIndex));
        for (var elapsed = 0f; elapsed < GlideSeconds; elapsed += World.Clock.Delta)
        {
            scrollRect.HorizontalPosition = float.Lerp(start, target, elapsed / GlideSeconds);
            yield return Wait.Frame;
        }

        LeaveCopy();
        scrollRect.HorizontalPosition = PositionOf(CurrentIndex);
        snapInProgress = false;
        autoSlide = StartRoutine(AutoSlide());
    }

    /// <summary>If the current picture is a copy, selects the original picture instead. The player doesn't notice the jump to it.</summary>
    private void LeaveCopy()
    {
        if (CurrentIndex <= 0) CurrentIndex = bannerImages.Count;
        else if (CurrentIndex > bannerImages.Count) CurrentIndex = 1;
    }
}
