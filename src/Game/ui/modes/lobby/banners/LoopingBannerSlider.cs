using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>A strip of pictures that goes round for ever: before the first lies a copy of the last, behind the last one of the first.</summary>
public sealed class LoopingBannerSlider : Component
{
    private const float GlideSeconds = 0.3f;

    /// <summary>A drag has ended when nothing has moved for so long.</summary>
    private const float DragRestSeconds = 0.2f;

    public Scroll scrollRect = null!;
    public SceneObject content = null!;
    public List<Sprite> bannerImages = [];

    /// <summary>Seconds.</summary>
    public float autoSlideInterval = 4;

    private bool snapInProgress;
    private float itemWidth;
    private Routine? autoSlide;

    /// <summary>In the strip, copies included: 1 is the first picture.</summary>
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

    /// <summary>Hiding has ended what was under way: the wait for the next picture, a glide or a drag.</summary>
    protected override void OnEnabled()
    {
        if (itemWidth == 0) return; // It has not begun yet.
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

    /// <summary>From a copy to its original, which nobody sees.</summary>
    private void LeaveCopy()
    {
        if (CurrentIndex <= 0) CurrentIndex = bannerImages.Count;
        else if (CurrentIndex > bannerImages.Count) CurrentIndex = 1;
    }
}
