using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The canvases, the board and the background pictures of a battle.</summary>
public sealed class BattleUI : Component
{
    /// <summary>The size of a canvas unit in world units. A board cell is 1 world unit or 108 canvas units wide.</summary>
    private const float referenceResolutionScale = 1 / 108f;

    /// <summary>The height of the battle canvas at which the background pictures are shown at scale 1.</summary>
    private const float referenceHeight = 1080;

    /// <summary>The atlas that contains the board's sprites.</summary>
    public const string BoardAtlas = "UI_Battle";

    /// <summary>The prefixes of the board's sprites. Each landscape has its own version of these sprites.</summary>
    public static readonly string[] BoardParts = ["battle_ui_cell_light", "battle_ui_cell_dark", "battle_ui_floor"];

    /// <summary>The canvas of the preparation screen.</summary>
    public Canvas uiCanvas = null!;

    /// <summary>The canvas for everything that is attached to units, such as HP bars and damage numbers.</summary>
    public Canvas battleCanvas = null!;

    /// <summary>The canvas for all windows except the preparation screen.</summary>
    public Canvas overUICanvas = null!;

    /// <summary>The canvas of the board, drawn below the units. It has the same scale as the battle canvas.</summary>
    public Canvas boardCanvas = null!;

    public OpenCloseTween mapTween = null!;

    /// <summary>The bench, to the left of the board. Hidden during some fights, for example if the window is too narrow for it.</summary>
    public CanvasGroup bench = null!;

    /// <summary>
    /// Marks the middle of the view's right edge while the preparation screen is open, slightly below the board's centre to leave room for the panel.
    /// </summary>
    public SceneObject moveCameraRight = null!;

    public SceneObject battleUIParent = null!;

    /// <summary>The plain floor below the cells.</summary>
    public Image floor = null!;

    /// <summary>The cells on which the player can place units. Hidden when a fight starts.</summary>
    public SceneObject mapGrid = null!;

    /// <summary>The grid of all cells. The player can hide it in the settings.</summary>
    public SceneObject mapAllGrid = null!;

    /// <summary>The darkness behind the units after a victory. It covers the board and the landscape, so that the winners stand out.</summary>
    public SceneObject dusk = null!;

    public SceneObject synergyPos = null!;

    /// <summary>The parent of all background pictures.</summary>
    public SceneObject landscape = null!;
    public SpriteRenderer bgSprite = null!;
    public SpriteRenderer bgSubSprite = null!;

    /// <summary>Copies of the background pictures, shown to their left and right if the window is very wide.</summary>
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

    /// <summary>Fits the view to the window's aspect ratio. Keeps the board's size in world units, because speeds and ranges depend on it.</summary>
    public void FitView()
    {
        FitCanvases();
        battleCanvas.Camera!.OrthographicSize = referenceResolutionScale * battleCanvas.Rect.Height / 2;
        FitCanvases();
        landscape.LocalScale = new(battleCanvas.Rect.Height / referenceHeight);
    }

    /// <summary>Returns the scale of battle objects (1 after <see cref="FitView"/>), rounded so that equal scales compare as equal.</summary>
    public float GetScaleRate() => MathF.Round(battleCanvas.Object.LocalScale.X / referenceResolutionScale, 3);

    public void SetBG(string bgName, string bgSubName)
    {
        bgSprite.Sprite = CodeHelper.GetSprite(bgName, bgName);
        bgSubSprite.Sprite = CodeHelper.GetSprite(bgName, bgSubName);
        foreach (var side in bgReflections) side.Sprite = bgSprite.Sprite;
        foreach (var side in bgSubReflections) side.Sprite = bgSubSprite.Sprite;
        foreach (var image in mapAllGrid.GetComponentsInChildren<Image>(includeHidden: true).Append(floor))
            if (Array.Find(BoardParts, part => image.Sprite?.Name.StartsWith(part) == true) is { } part)
                image.Sprite = CodeHelper.GetSprite(BoardAtlas, CodeHelper.GetBoardSpriteName(part, bgName));
    }

    /// <summary>Whether the window is too narrow to show the whole bench during a fight.</summary>
    public bool IsBenchCut => boardCanvas.Rect.Width / 2 < -bench.Object.Rect!.AnchoredPosition.X + bench.Object.Rect.Width / 2;

    public void OnClick_OptionBtn() => onClickOptionBtn?.Invoke();

    public void Toggle_WaitingWindow() => mapTween.Toggle();

    /// <summary>Fits the canvases immediately instead of at the end of the frame, because the caller reads their sizes next.</summary>
    private void FitCanvases()
    {
        foreach (var canvas in (ReadOnlySpan<Canvas>)[boardCanvas, battleCanvas, uiCanvas, overUICanvas])
        {
            if (canvas.GetComponent<CanvasScaler>() is { } scaler)
            {
                scaler.Match = 0; // Undo the setting for very wide screens.
                CodeHelper.ChangeCanvasScaleLongWidth(scaler);
            }

            canvas.Fit();
        }
    }
}
