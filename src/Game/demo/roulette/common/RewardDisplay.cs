using System.Numerics;
using Brenmoor.Roulette.Model;
using Brenmoor.Roulette.System;
using Engine;
using Engine.UI;

namespace Brenmoor.Roulette.Common;

/// <summary>Shows what the player has won, in front of everything else. A tap anywhere collects it.</summary>
public sealed class RewardDisplay : Component
{
    /// <summary>The parent of the item boxes.</summary>
    public SceneObject content = null!;

    public Canvas canvas = null!;
    public Template? itemBoxPrefab;
    private Action? onClose;

    public static RewardDisplay? Create()
    {
        if (Residents.Instance is not { } residents) return null;
        var display = residents.rewardPrefab?.Create(null, residents.World).GetComponent<RewardDisplay>();
        AudioPlayer.PlaySfx(SfxId.Prize);
        return display;
    }

    /// <summary>Fits the canvas to the camera's view before the first frame, so that it never appears in the wrong place.</summary>
    protected override void OnCreate()
    {
        canvas.Camera = Camera.FindMain(World);
        canvas.Fit();
    }

    /// <param name="anchor">The point to which the item flies when it is collected.</param>
    public void AddItem(ItemId itemId, int count, Vector3 anchor) =>
        itemBoxPrefab?.Create(content, World).GetComponent<ItemBox>()?.Init(itemId, count, anchor);

    public void AddOnCloseAction(Action action) => onClose += action;

    public void OnClicked()
    {
        if (IsDestroyed) return;
        onClose?.Invoke();
        ItemDisplayBase.Resume();
        foreach (var box in content.GetComponentsInChildren<ItemBox>()) box.Burst();
        Object.Destroy();
        AudioPlayer.PlaySfx(SfxId.Click);
    }
}
