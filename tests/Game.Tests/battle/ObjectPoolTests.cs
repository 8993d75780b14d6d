/*
 * Checks how the battle object pool lends, takes back and forgets objects, using a prefab that the
 * constructor registers with the stage. Each test borrows through GetPoolObject, then returns,
 * flags or destroys the object, and borrows again or counts what is left to see what the pool
 * kept. The pool is a singleton, while xUnit builds a new stage for each test.
 */
using Engine;
using Karvex.Battle;
using Quillon.Battle;

namespace Karvex.Tests.Battle;

public class ObjectPoolTests
{
    private const string Key = "Assets/Prefabs/Battle/VisualEffect/Puff.prefab";
    private readonly BattleStage stage = new();
    private readonly BattleObjectPool pool = BattleObjectPool.Instance;

    public ObjectPoolTests() => stage.AddEffect("Puff", "<PoolObject/>");

    [Fact]
    public void An_object_returned_to_the_object_pool_twice_is_reused_only_once()
    {
        var first = pool.GetPoolObject(Key, active: false)!;
        Assert.True(first.IsActive);
        var part = first.GetComponent<PoolObject>()!;
        part.ReturnObject();
        part.ReturnObject();
        Assert.True(part.IsReturnedPool);
        Assert.False(first.IsActive);
        Assert.Same(stage.PoolParent, first.Parent);

        // The first borrow takes the returned object, so the second must yield a different one. If
        // the repeated return had queued the object twice, both borrows would give the same
        // instance.
        Assert.Same(first, pool.GetPoolObject(Key, active: true));
        Assert.False(part.IsReturnedPool);
        Assert.NotSame(first, pool.GetPoolObject(Key, active: true));
    }

    [Fact]
    public void Returning_all_objects_to_the_pool_skips_objects_that_must_never_be_returned()
    {
        var lent = Enumerable.Range(0, 3).Select(_ => pool.GetPoolObject(Key, active: true)!).ToList();
        // One object is exempt from returning and one is destroyed while lent, so only lent[2] can
        // go back and be reused.
        lent[0].GetComponent<PoolObject>()!.IsNoReturnObject = true;
        lent[1].Destroy();
        pool.ReturnAllObject();
        Assert.Equal([true, false], [lent[0].IsActive, lent[2].IsActive]);
        Assert.Same(lent[2], pool.GetPoolObject(Key, active: true));
    }

    [Fact]
    public void The_object_pool_forgets_objects_that_were_destroyed_with_their_scene()
    {
        var (lent, free) = (pool.GetPoolObject(Key, active: true)!, pool.GetPoolObject(Key, active: true)!);
        free.GetComponent<PoolObject>()!.ReturnObject();
        lent.Destroy();
        free.Destroy();
        stage.World.Step(0);
        Assert.Equal((0, 0), (pool.LentCount, pool.FreeCount));
    }

    [Fact]
    public void An_object_that_the_pool_cannot_keep_is_destroyed_when_it_is_returned()
    {
        var own = pool.GetPoolObject(Key, active: true)!.GetComponent<PoolObject>()!;
        own.isUsePool = false;
        own.ReturnObject();
        Assert.False(own.Object.Exists());

        var stranger = new SceneObject("stranger").AddComponent<PoolObject>();
        stranger.ReturnObject();
        Assert.False(stranger.Object.Exists());

        // This prefab has no PoolObject, so the pool yields null for it, as for an unknown key.
        // The last assertion shows that neither attempt leaves an object under the parent.
        stage.AddEffect("Plain", "<Object/>");
        Assert.Null(pool.GetPoolObject(Key.Replace("Puff", "Plain"), active: true));
        Assert.Null(pool.GetPoolObject("no such key", active: true));
        stage.World.Step(0);
        Assert.Empty(stage.PoolParent.Children);
    }

    [Fact]
    public void The_object_pool_never_hands_out_a_destroyed_object()
    {
        pool.AddEffectResource(Key, stage.World.Service<Templates>().Load(Key)!);
        Assert.Equal(3, stage.PoolParent.Children.Count);
        var first = stage.PoolParent.Children[0];
        // The destroyed object was waiting to be lent, so the pool has to pass over it.
        first.Destroy();
        Assert.NotSame(first, pool.GetPoolObject(Key, active: false));
    }
}
