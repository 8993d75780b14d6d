using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Swipes that move the view between the battle and the preparation screen.</summary>
public sealed partial class BattleMain
{
    /// <summary>The fraction of the screen width that the player must swipe to switch to the other view.</summary>
    private const float MinSwipe = 0.2f;

    /// <summary>
    /// Whether the player is dragging the view. When the drag ends, for whatever reason, the view must move on to one of its two end positions.
    /// </summary>
    private bool isSwiping;

    /// <summary>
    /// The distance that the swipe has moved the view, as a fraction of the screen width. Positive if the view has moved to the right.
    /// </summary>
    private float dragOffset;

    /// <summary>The part of the way to the preparation screen that the camera must cover before the bench is fully visible, as a fraction.</summary>
    private const float BenchFade = 0.3f;

    private bool isCharacterTweenOpened;

    /// <summary>
    /// Whether the player can move the view. In the battleground, this is only possible before the first fight, because players can't return to the
    /// preparation screen after it.
    /// </summary>
    private bool CanSwipe => phase.State == BattleMainState.Start && !isTutorialProgress && !SceneType.IsFixedCamera()
        && !battleData.IsTooLateToPrepare;

    /// <summary>Switches between the two views like a swipe, for players who don't know that they can swipe.</summary>
    public void OnClick_ToggleWaitingBtn()
    {
        if (CanSwipe) Show(!characterCameraTween.IsOpen);
        else if (battleData.IsTooLateToPrepare) Toast("OnlyBeforeFirstRound");
    }

    private void OnMouseDragStart(Vector3 pos)
    {
        dragOffset = 0;
        isCharacterTweenOpened = characterCameraTween.IsOpen;
        isSwiping = CanSwipe;
    }

    private void OnMouseDrag(Vector3 dragPosition, Vector3 offset)
    {
        if (!isSwiping) return;
        dragOffset += offset.X;
        var point = Math.Clamp((isCharacterTweenOpened ? 1 : 0) - dragOffset, 0, 1);
        characterCameraTween.JumpTo(point);
        WaitingWindow?.MouseDrag(point);
    }

    private void OnInputDragUp(Vector3 pos) => EndSwipe();

    /// <summary>Ends a swipe if a window has opened in the meantime, the round has ended, or a second finger touches the screen.</summary>
    private void EndLostSwipe()
    {
        if (isSwiping && (!CanSwipe || World.Service<Input>().Touches.Length != 1 || windowController.IsOpenedWindow())) EndSwipe();
    }

    private void EndSwipe()
    {
        if (!isSwiping) return;
        isSwiping = false;
        // Without any movement, this was a tap. Don't move the view, because the button that was tapped may have moved it.
        if (dragOffset == 0) return;
        var hasTurned = isCharacterTweenOpened ? dragOffset > MinSwipe : dragOffset < -MinSwipe;
        Show(isCharacterTweenOpened != hasTurned);
        // If the swipe has already moved the view to its end, update the slots here, because the camera doesn't report its arrival.
        if (characterCameraTween.Point is 0 or 1) UpdateBattleWaitingWindowGroundSlotPos();
    }

    private void Show(bool isWaitingRoom)
    {
        if (isWaitingRoom)
        {
            characterCameraTween.Open();
            WaitingWindow?.windowTween.Open();
        }
        else
        {
            characterCameraTween.Close();
            WaitingWindow?.windowTween.Close();
        }
    }

    /// <summary>Hides the bench during a battle if the edge of the window would cut it in half, and in modes that don't use it.</summary>
    private void FadeBench()
    {
        var alpha = battleUI.IsBenchCut || SceneType.IsFixedCamera() ? Math.Min(characterCameraTween.Point / BenchFade, 1) : 1;
        if (alpha == battleUI.bench.Alpha) return;
        battleUI.bench.Alpha = alpha;
        Board.FadeWaitPlayers(alpha);
    }
}
