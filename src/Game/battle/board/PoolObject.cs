using Engine;
using Karvex.Battle;

namespace Quillon.Battle;

/// <summary>Base class of battle objects that are reused instead of destroyed. See <see cref="BattleObjectPool"/>.</summary>
public class PoolObject : Component
{
    /// <summary>Whether <see cref="ReturnObject"/> returns the object to the pool instead of destroying it.</summary>
    public bool isUsePool = true;

    private string resourcePath = "";
    private bool isNoReturnObject;
    private bool isReturnedPool;
    private double cachingTime;
    private bool isChangedScale;

    /// <summary>The key of the template that the object was created from.</summary>
    public string ResourcePath { get => resourcePath; set => resourcePath = value; }

    /// <summary>Whether the object never returns to the pool, for example because it belongs to a window.</summary>
    public bool IsNoReturnObject { get => isNoReturnObject; set => isNoReturnObject = value; }

    public bool IsReturnedPool { get => isReturnedPool; set => isReturnedPool = value; }

    /// <summary>The game time at which the object was created or last taken from the pool, in seconds.</summary>
    public double CachingTime { get => cachingTime; set => cachingTime = value; }

    /// <summary>Whether the object already has the battle's scale. It keeps this scale when it is reused.</summary>
    public bool IsChangedScale { get => isChangedScale; set => isChangedScale = value; }

    /// <summary>The number of times that the object has been taken from the pool. See <see cref="Lent{T}"/>.</summary>
    public int Lending { get; private set; }

    /// <summary>Whether the object hasn't been returned to the pool since <see cref="Lending"/> had this value.</summary>
    public bool IsStillLent(int lending) => !IsDestroyed && !isReturnedPool && Lending == lending;

    /// <summary>Called each time the object is taken from the pool.</summary>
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

    /// <summary>Removes the object from the pool, because a reference there would keep the whole scene in memory.</summary>
    protected override void OnDestroy() => BattleObjectPool.Instance.Forget(this);
}
