using Brenmoor.System;
using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Objects that all scenes of the wheel of fortune demo share.</summary>
public sealed class Residents : MBSingleton<Residents>
{
    /// <summary>The icons of the coins. The index is the item id - 1.</summary>
    public List<Sprite> smallItemIcons = [], largeItemIcons = [];

    public Template? rewardPrefab;

    protected override void OnCreate()
    {
        if (!CheckInstance()) return;
        Object.KeepAcrossScenes();
        if (Model.User.Manager.Instance == null) Model.User.Manager.Create();
    }
}
