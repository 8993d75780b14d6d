using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The canvases of a battle, the board and the pictures behind it.</summary>
public sealed class BattleUI : Component
{
    /// <summary>World units per unit of the battle canvas: a cell is one.</summary>
    private const float referenceResolutionScale = 1 / 108f;

    /// <summary>Of a battle canvas that the pictures behind the board fill in their own size.</summary>
    private const float referenceHeight = 1080;

    /// <summary>The preparation board's.</summary>
    public Canvas uiCanvas = null!;

    /// <summary>For what belongs to the figures: bars, numbers, marks.</summary>
    public Canvas battleCanvas = null!;

    /// <summary>For all other windows.</summary>
    public Canvas overUICanvas = null!;

    /// <summary>The board lies below the figures, but is as large as what lies above them.</summary>
    public Canvas boardCanvas = null!;

    public OpenCloseTween mapTween = null!;

    /// <summary>To the left of the board; only very wide windows show it in battle too.</summary>
    public CanvasGroup bench = null!;

    /// <summary>The right end of what the camera shows in the waiting room; a little lower than in battle, to make room for the panel.</summary>
    public SceneObject moveCameraRight = null!;

    public SceneObject battleUIParent = null!;

    /// <summary>The player's own cells, between rounds.</summary>
    public SceneObject mapGrid = null!;

    /// <summary>The lines between all cells, which the player can switch off.</summary>
    public SceneObject mapAllGrid = null!;

    public SceneObject synergyPos = null!;

    /// <summary>All pictures behind the board.</summary>
    public SceneObject landscape = null!;
    public SpriteRenderer bgSprite = null!;
    public SpriteRenderer bgSubSprite = null!;

    /// <summary>Go on where the pictures end, in very wide windows.</summary>
    public List<SpriteRenderer> bgReflections = null!, bgSubReflections = null!;
    public SceneObject petSpawnPos = null!;

    [SetByCode]
    public Action? onClickOptionBtn;

    public void SetCamera(Camera uiCamera, Camera battleUICamera, Camera overUICamera)
    {
        (uiCanvas.Camera, battleCanvas.Camera, overUICanvas.Camera) = (uiCamera, battleUICamera, overUICamera);
        boardCanvas.Camera = battleUICamera;
        FitView();
    }

    /// <summary>
    /// Shows as much around the board as the window has room for. The board itself has the same size in the world for windows of every shape: how
    /// fast somebody walks and how far a spell reaches is told in the same units, and no window may decide a fight.
    /// </summary>
    public void FitView()
    {
        FitCanvases();
        battleCanvas.Camera!.OrthographicSize = referenceResolutionScale * battleCanvas.Rect.Height / 2;
        FitCanvases();
        landscape.LocalScale = new(battleCanvas.Rect.Height / referenceHeight);
    }

    /// <summary>How much larger than on the reference screen everything in the battle is: 1 while the view fits. In whole thousandths, so that
    /// equal sizes are equal numbers.</summary>
    public float GetScaleRate() => MathF.Round(battleCanvas.Object.LocalScale.X / referenceResolutionScale, 3);

    public void SetBG(string bgName, string bgSubName)
    {
        bgSprite.Sprite = CodeHelper.GetSprite(bgName, bgName);
        bgSubSprite.Sprite = CodeHelper.GetSprite(bgName, bgSubName);
        foreach (var side in bgReflections) side.Sprite = bgSprite.Sprite;
        foreach (var side in bgSubReflections) side.Sprite = bgSubSprite.Sprite;
    }

    /// <summary>In battle the window ends within the bench.</summary>
    public bool IsBenchCut => boardCanvas.Rect.Width / 2 < -bench.Object.Rect!.AnchoredPosition.X + bench.Object.Rect.Width / 2;

    public void OnClick_OptionBtn() => onClickOptionBtn?.Invoke();

    public void Toggle_WaitingWindow() => mapTween.Toggle();

    /// <summary>At once, for what follows their places.</summary>
    private void FitCanvases()
    {
        foreach (var canvas in (ReadOnlySpan<Canvas>)[boardCanvas, battleCanvas, uiCanvas, overUICanvas])
        {
            if (canvas.GetComponent<CanvasScaler>() is { } scaler)
            {
                scaler.Match = 0; // It may have been a very wide screen before.
                CodeHelper.ChangeCanvasScaleLongWidth(scaler);
            }

            canvas.Fit();
        }
    }
}
