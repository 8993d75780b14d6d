using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The canvases of a battle, the board and the pictures behind it.</summary>
public sealed class BattleUI : Component
{
    /// <summary>World units per unit of the battle canvas on a screen of 1920 x 1080.</summary>
    private const float referenceResolutionScale = 1 / 108f;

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
        foreach (var canvas in new[] { boardCanvas, battleCanvas, uiCanvas, overUICanvas })
        {
            if (canvas.GetComponent<CanvasScaler>() is { } scaler) CodeHelper.ChangeCanvasScaleLongWidth(scaler);
            canvas.Fit();
        }
    }

    /// <summary>Lays all canvases over their views at once, for what follows their places.</summary>
    public void FitCanvases()
    {
        boardCanvas.Fit();
        battleCanvas.Fit();
        uiCanvas.Fit();
        overUICanvas.Fit();
    }

    /// <summary>How much larger than on the reference screen everything in the battle is.</summary>
    public float GetScaleRate() => battleCanvas.Object.LocalScale.X / referenceResolutionScale;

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
}
