using Engine;
using Karvex.Battle;

namespace Quillon.Battle;

/// <summary>Base of battle objects that are used again instead of being destroyed. It knows its template and whether it lies
/// in the <see cref="BattleObjectPool"/>.</summary>
public class PoolObject : Component
{
    /// <summary>Off destroys the object instead of returning it.</summary>
    public bool isUsePool = true;

    private string resourcePath = "";
    private bool isNoReturnObject;
    private bool isReturnedPool;
    private double cachingTime;
    private bool isChangedScale;

    /// <summary>The key of the template that it was made from.</summary>
    public string ResourcePath { get => resourcePath; set => resourcePath = value; }

    /// <summary>Effects of screens stay with their screen: the pool never takes them back.</summary>
    public bool IsNoReturnObject { get => isNoReturnObject; set => isNoReturnObject = value; }

    public bool IsReturnedPool { get => isReturnedPool; set => isReturnedPool = value; }

    /// <summary>Game time at which it was made or last handed out.</summary>
    public double CachingTime { get => cachingTime; set => cachingTime = value; }

    /// <summary>The battle's scale rate is applied once; later uses keep it.</summary>
    public bool IsChangedScale { get => isChangedScale; set => isChangedScale = value; }

    /// <summary>Counts how often the pool has handed the object out: see <see cref="Lent{T}"/>.</summary>
    public int Lending { get; private set; }

    /// <summary>Whether it is still out, and for the same user.</summary>
    public bool IsStillLent(int lending) => !IsDestroyed && !isReturnedPool && Lending == lending;

    /// <summary>Runs each time the pool hands the object out.</summary>
    public virtual void ResetProperties()
    {
        isReturnedPool = false;
        Lending++;
    }

    public void ReturnObject()
    {
        if (isUsePool) BattleObjectPool.Instance.ReturnObject(this);
        else Object.Destroy();
    }

    /// <summary>A list that still held it would keep its whole scene.</summary>
    protected override void OnDestroy() => BattleObjectPool.Instance.Forget(this);
}
