using Brenmoor.Roulette.Common;
using Brenmoor.Roulette.Model;
using Brenmoor.Roulette.System;
using Brenmoor.Roulette.System.Internal;
using Brenmoor.System;
using Brenmoor.Util;
using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Runs the rounds of the game: the player taps, the prize is chosen, the wheel spins, and the reward is shown.</summary>
public sealed class Manager : MBSingleton<Manager>
{
    public enum State { Init, Idle, Logic, Spin, Reward, End, Dead }

    public Wheel wheel = null!;

    /// <summary>The objects that the coins fly to when the player collects them. The index is the item id - 1.</summary>
    public List<SceneObject> coinTargets = [];

    internal Logic logic = new LogicMoc();
    private Logic.Result? result;

    public State state { get; private set; }

    public static Model.Master.Wedge[] MasterWedges => Model.Master.Manager.Instance?.wedges.entries ?? [];

    public static int ToWedgeIndex(int id) => id - 1;

    public static Sprite? SIcon(ItemId itemId) => Residents.Instance?.smallItemIcons.ElementAtOrDefault((int)itemId - 1);

    protected override void OnCreate()
    {
        if (!CheckInstance()) return;
        var wedges = MasterWedges;
        for (var i = 0; i < wedges.Length; i++) wheel.AddWedge(i, SIcon(wedges[i].itemId), wedges[i].count);
    }

    protected override void OnEnabled()
    {
        wheel.onSpinTick += OnSpinTick;
        wheel.onSpinLastTick += OnSpinLastTick;
        wheel.onSpinFinished += OnSpinFinished;
    }

    protected override void OnDisabled()
    {
        wheel.onSpinTick -= OnSpinTick;
        wheel.onSpinLastTick -= OnSpinLastTick;
        wheel.onSpinFinished -= OnSpinFinished;
    }

    protected override void OnStart() => SimpleFader.Instance?.FadeIn(0.5f, 2, () =>
    {
        AudioPlayer.PlayMusic(MusicId.Game);
        AudioPlayer.ToDefaultSnapshot();
        state = State.Idle;
    });

    public void OnClickedSpin()
    {
        if (state != State.Idle)
        {
            AudioPlayer.PlaySfx(SfxId.Buzz);
            return;
        }

        state = State.Logic;
        StartRoutine(Request());
        AudioPlayer.PlaySfx(SfxId.OK);
    }

    private IEnumerator<Wait> Request()
    {
        var task = Ask();
        yield return Wait.For(task);
        // The player already has the coins, but the counters must not show them until the player collects the reward.
        ItemDisplayBase.Stop();
        result = task.IsCompletedSuccessfully ? task.Result : null;
        if (result == null)
        {
            GiveUp(task);
            yield break;
        }

        wheel.Spin(ToWedgeIndex(result.Id));
        state = State.Spin;
    }

    /// <summary>Asks for the prize. Because this method is async, an exception before the first await also ends up in the task.</summary>
    private async Task<Logic.Result?> Ask() => await logic.Request();

    private void GiveUp(Task task)
    {
        ItemDisplayBase.Resume();
        state = State.Idle;
        MyLogger.Log.Warning($"The prize logic gave no result{(task.Exception is { } fault ? $": {fault.InnerException!.Message}" : ".")}");
    }

    private static void OnSpinTick() => AudioPlayer.PlaySfx(SfxId.WheelSpinTick);

    private static void OnSpinLastTick() => AudioPlayer.PlaySfx(SfxId.WheelSpinReward);

    private void OnSpinFinished()
    {
        if (state != State.Spin || result is not { } won) return;
        result = null;
        state = State.Reward;
        if (RewardDisplay.Create() is not { } display)
        {
            OnRewardDisplayClosed();
            return;
        }

        display.AddItem(won.ItemId, won.Count, coinTargets[(int)won.ItemId - 1].Position);
        display.AddOnCloseAction(OnRewardDisplayClosed);
    }

    private void OnRewardDisplayClosed()
    {
        state = State.Idle;
        ItemDisplayBase.Resume();
    }
}
