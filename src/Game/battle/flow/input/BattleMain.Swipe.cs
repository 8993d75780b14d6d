using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>A swipe slides the view between the battle and the waiting room.</summary>
public sealed partial class BattleMain
{
    /// <summary>Share of the way from which on the view goes to the other end when the finger lets go.</summary>
    private const float EnoughToTurn = 0.2f;

    /// <summary>A finger holds the view. Whatever ends that lets the view go on to one of its ends.</summary>
    private bool isSwiping;

    /// <summary>Of the screen's width; positive towards the right of the board.</summary>
    private float dragOffset;

    /// <summary>Share of the way to the waiting room in which the bench fades in.</summary>
    private const float BenchFade = 0.3f;

    private bool isCharacterTweenOpened;

    /// <summary>The rounds of the battle ground follow each other without a waiting room.</summary>
    private bool CanSwipe => phase.State == BattleMainState.Start && !isTutorialProgress && !SceneType.IsFixedCamera()
        && !battleData.IsTooLateToPrepare;

    /// <summary>What a swipe does, for whoever does not know of it.</summary>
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

    /// <summary>A window may have opened meanwhile, the round may have ended, or a second finger has come.</summary>
    private void EndLostSwipe()
    {
        if (isSwiping && (!CanSwipe || World.Service<Input>().Touches.Length != 1 || windowController.IsOpenedWindow())) EndSwipe();
    }

    private void EndSwipe()
    {
        if (!isSwiping) return;
        isSwiping = false;
        // A tap may have sent the view elsewhere, by the button that it pressed.
        if (dragOffset == 0) return;
        var hasTurned = isCharacterTweenOpened ? dragOffset > EnoughToTurn : dragOffset < -EnoughToTurn;
        Show(isCharacterTweenOpened != hasTurned);
        // A hand that has pulled the view all the way leaves none to go, and so no notice of the arrival.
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

    /// <summary>
    /// In battle the board stands in the middle, and half a bench would stand at
    /// the window's edge. Some modes have no use for one.
    /// </summary>
    private void FadeBench()
    {
        var alpha = battleUI.IsBenchCut || SceneType.IsFixedCamera() ? Math.Min(characterCameraTween.Point / BenchFade, 1) : 1;
        if (alpha == battleUI.bench.Alpha) return;
        battleUI.bench.Alpha = alpha;
        Board.FadeWaitPlayers(alpha);
    }
}
