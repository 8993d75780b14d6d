using System.Numerics;
using Engine;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>Trails from where a hero was bought or used up to where it has gone.</summary>
public sealed partial class BattleMain
{
    private const string FlyEffect = "Effect_UI_Merging_Trail";
    private const float FlyDuration = 0.3f;

    /// <summary>Canvas units above the feet of the figures.</summary>
    private const float FlyHeight = 50;

    private static readonly Curve FlyCurve = new(true, (0, 0), (0.5f, 0.25f), (1, 1));

    /// <summary>A unit just bought shows up when its trail arrives, any other one at once.</summary>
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

    /// <param name="startCam">Sees the start; the end lies on the board.</param>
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
