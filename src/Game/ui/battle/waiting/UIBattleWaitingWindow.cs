using Engine;

namespace Karvex.UI.Window;

/// <summary>
/// The preparation board: what is shown between rounds and around a fight. It draws the run and reports what the player does; the
/// battle's controller decides. Each part of the board has its own file of the class.
/// </summary>
public sealed partial class UIBattleWaitingWindow : UIBattleWindowBase
{
    /// <summary>On very wide screens the panel moves out of the way of the board.</summary>
    private const float OffsetOnWideScreen = -190;

    /// <summary>Slides the panel with sale list, items and buttons.</summary>
    public OpenCloseTween windowTween = null!;
    public SceneObject uiArea = null!;

    /// <summary>Of panel and start button on all other screens.</summary>
    private (float Panel, float Button) usualOffset;

    protected override void OnCreate()
    {
        usualOffset = (uiArea.Rect!.AnchoredPosition.X, startBattleBtn.Rect.AnchoredPosition.X);
        dragItemSlot.Object.IsActive = false;
        EnableSellArea(false, 0);
        battleStart.IsActive = false;
        startBattleBtn.Object.IsActive = false;
        artifactInfo.IsActive = false;
    }

    protected override void OnStart() => sellEffect = CreateVisualEffect(sellEffectName, sellEffectParent, isPlay: false);

    public override void OpenWindow()
    {
        base.OpenWindow();
        PlacePanel();
    }

    /// <summary>Again when the screen has got another shape.</summary>
    public void PlacePanel()
    {
        // Both start buttons stay in one place, or there would be two of them to see.
        var (panel, button) = IsSpecialScreenRate ? (OffsetOnWideScreen, OffsetOnWideScreen) : usualOffset;
        uiArea.Rect!.AnchoredPosition = uiArea.Rect.AnchoredPosition with { X = panel };
        startBattleBtn.Rect.AnchoredPosition = startBattleBtn.Rect.AnchoredPosition with { X = button };
    }

    public override void Refresh()
    {
        base.Refresh();
        RefreshSale();
        RefreshCells();
        RefreshItems();
        RefreshSynergies();
        RefreshBrief();
        RefreshArtifacts();
        RefreshRun();
        RefreshSceneTexts();
        characterSellArea.Object.IsActive = false;
        RefreshPrices();
        RefreshPetSkills();
        RefreshRouletteBuffs();
    }
}
