using System.Numerics;
using Engine;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>Shows trails of light that fly to a hero that has been bought or merged.</summary>
public sealed partial class BattleMain
{
    private const string FlyEffect = "Effect_UI_Merging_Trail";
    private const float FlyDuration = 0.3f;

    /// <summary>The height of the trails above the feet of the units, in canvas units.</summary>
    private const float FlyHeight = 50;

    private static readonly Curve FlyCurve = new(true, (0, 0), (0.5f, 0.25f), (1, 1));

    /// <summary>
    /// Calls <paramref name="arrive"/> to show the unit. A unit that was just bought is only shown when the trail of light from the shop
    /// arrives.
    /// </summary>
    private void ArriveFromSaleSlot(BattlePlayer unit, Vector3 place, Action arrive)
    {
        if (!purchasedPlayers.Remove(unit.Id, out var saleSlot))
        {
            arrive();
            return;
        }

        unit.SetVisible(false);
        CreateFlyEffect(saleSlot, place, uiCamera, out var duration);
        StartRoutine(ExecuteAfterDelay(duration, () =>
        {
            if (unit.IsValid()) arrive();
        }));
    }

    private static IEnumerator<Wait> ExecuteAfterDelay(float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }

    /// <param name="startCam">
    /// The camera that renders the start position. The end position is always rendered by the board's camera.
    /// </param>
    private bool CreateFlyEffect(Vector3 startPos, Vector3 endPos, Camera startCam, out float duration)
    {
        duration = FlyDuration;
        if (WaitingWindow?.Object is not { Rect: { } rect } parent) return false;
        var effect = VisualEffectFactory.Instance.CreateEffect(FlyEffect, parent, isPlay: false, isUIEffect: false);
        if (effect?.GetComponent<UIFlyEffect>() is not { } fly) return false;
        fly.Init(Local(startCam, startPos), Local(characterCamera, endPos), true, FlyCurve);
        duration = fly.duration;
        return true;

        Vector2 Local(Camera camera, Vector3 place) =>
            CodeHelper.ConvertWorldUIToLocal(CodeHelper.WorldToUIPosition(camera, uiCamera, place), rect, uiCamera) + new Vector2(0, FlyHeight);
    }
}
