using Engine;

namespace Karvex.UI.Window;

/// <summary>The preparation screen, where the player buys and places heroes before a fight. The battle's controller carries out these actions.</summary>
public sealed partial class UIBattleWaitingWindow : UIBattleWindowBase
{
    /// <summary>The horizontal offset of the panel on very wide screens. It moves the panel from the right edge towards the middle.</summary>
    private const float OffsetOnWideScreen = -190;

    /// <summary>The tween that opens and closes the panel. The panel contains the heroes for sale, the items and the buttons.</summary>
    public OpenCloseTween windowTween = null!;
    public SceneObject uiArea = null!;

    /// <summary>The horizontal offsets of the panel and of the start button on screens that aren't very wide.</summary>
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

    /// <summary>Positions the panel according to the aspect ratio of the screen. Called again when the aspect ratio changes.</summary>
    public void PlacePanel()
    {
        var panel = IsSpecialScreenRate ? OffsetOnWideScreen : usualOffset.Panel;
        uiArea.Rect!.AnchoredPosition = uiArea.Rect.AnchoredPosition with { X = panel };
        // Move the start button with the panel, so that it looks like the panel's own start button.
        var button = usualOffset.Button + panel - usualOffset.Panel;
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
