using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles swipes that move the view between the battle and the preparation screen.</summary>
public sealed partial class BattleMain
{
    /// <summary>The fraction of the screen width that the player must swipe to switch to the other view.</summary>
    private const float MinSwipe = 0.2f;

    /// <summary>Whether the player is dragging the view. When the drag ends, the view must move to one of its end positions.</summary>
    private bool isSwiping;

    /// <summary>How far the player has swiped to the left, as a fraction of the screen width.</summary>
    private float dragOffset;

    /// <summary>The fraction of the camera's path to the preparation screen after which the bench is fully visible.</summary>
    private const float BenchFade = 0.3f;

    private bool isCharacterTweenOpened;

    /// <summary>The position of the press, or null once the pointer has moved too far for a tap.</summary>
    private Vector3? tappedAt;

    /// <summary>Whether the player can swipe between the battle and the preparation screen.</summary>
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
        (dragOffset, tappedAt) = (0, pos);
        pressedUnit = FindTapped<BattlePlayer>(characterCamera.ScreenToWorld(pos), "Character");
        isCharacterTweenOpened = characterCameraTween.IsOpen;
        isSwiping = CanSwipe;
    }

    private void OnMouseDrag(Vector3 dragPosition, Vector3 offset)
    {
        if (tappedAt is { } start && !World.Service<CanvasInput>().IsTap(new(start.X, start.Y), new(dragPosition.X, dragPosition.Y))) tappedAt = null;
        if (!isSwiping) return;
        dragOffset += offset.X;
        var point = Math.Clamp((isCharacterTweenOpened ? 1 : 0) - dragOffset, 0, 1);
        characterCameraTween.JumpTo(point);
        WaitingWindow?.MouseDrag(point);
    }

    private void OnInputDragUp(Vector3 pos)
    {
        EndSwipe();
        if (tappedAt is { } start && !World.Service<CanvasInput>().IsOverCanvas()) OnSingleInputUp(start);
    }

    /// <summary>Ends a swipe if a window has opened, the round has ended, or a second finger touches the screen.</summary>
    private void EndLostSwipe()
    {
        if (isSwiping && (!CanSwipe || World.Service<Input>().Touches.Length != 1 || windowController.IsOpenedWindow())) EndSwipe();
    }

    private void EndSwipe()
    {
        if (!isSwiping) return;
        isSwiping = false;
        // Don't move the view after a mere tap, because the tapped button may already be moving it.
        if (dragOffset == 0) return;
        var hasTurned = isCharacterTweenOpened ? dragOffset > MinSwipe : dragOffset < -MinSwipe;
        Show(isCharacterTweenOpened != hasTurned);
        // Update the slots here if the swipe has already moved the camera all the way, because the camera then doesn't report its arrival.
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

    /// <summary>Lights up the button that opens the panel while the player keeps the panel closed to see the whole board.</summary>
    private void LightToggleButton()
    {
        if (WaitingWindow is not { } window) return;
        window.toggleWaitingGlow.IsActive = !characterCameraTween.IsOpen && CanSwipe && Board.IsReady()
            && !windowController.IsOpenedWindow<UIBattleStateWindow>();
    }

    /// <summary>Hides the bench in the battle view if the window's edge would cut it off, or if the mode doesn't use it.</summary>
    private void FadeBench()
    {
        var alpha = battleUI.IsBenchCut || SceneType.IsFixedCamera() ? Math.Min(characterCameraTween.Point / BenchFade, 1) : 1;
        if (alpha == battleUI.bench.Alpha) return;
        battleUI.bench.Alpha = alpha;
        Board.FadeWaitPlayers(alpha);
    }
}
