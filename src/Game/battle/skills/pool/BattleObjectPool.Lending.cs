using Engine;
using Quillon.Battle;

namespace Karvex.Battle;

public sealed partial class BattleObjectPool
{
    /// <summary>Returns a free object from the pool, or a new one if none is free.</summary>
    /// <param name="active">Whether the object is active while its properties are reset. It is always active afterwards.</param>
    /// <returns>Null if the template is missing or its object can't be pooled.</returns>
    public SceneObject? GetPoolObject(string key, bool active)
    {
        var free = FreeCopies(key);
        free.RemoveAll(static one => !one.Exists());
        if (free.Count == 0) AddPool(key);
        if (free.Count == 0) return null;
        var lent = free[0];
        free.RemoveAt(0);
        if (lent.GetComponent<PoolObject>() is not { } poolObject) return null;
        poolObject.CachingTime = lent.World.Clock.Time;
        lent.IsActive = active;
        poolObject.ResetProperties();
        if (!outsideObjects.Contains(poolObject)) outsideObjects.Add(poolObject);
        lent.IsActive = true;
        return lent;
    }

    /// <summary>Returns an object to the pool. If its template is unknown, the object is destroyed.</summary>
    public void ReturnObject(PoolObject? poolObject)
    {
        if (!poolObject.Exists())
        {
            ForgetDestroyed();
            return;
        }

        if (!pool.ContainsKey(poolObject.ResourcePath))
        {
            poolObject.Object.Destroy();
            return;
        }

        ReturnPoolObject(poolObject);
        outsideObjects.Remove(poolObject);
    }

    public void ReturnPoolObject(PoolObject poolObject)
    {
        if (poolObject.IsNoReturnObject) return;
        foreach (var component in poolObject.Object.Components) component.CancelAllCalls();
        poolObject.Object.IsActive = false;
        poolObject.Object.SetParent(parent.OrNone());
        poolObject.IsReturnedPool = true;
        var free = FreeCopies(poolObject.ResourcePath);
        if (!free.Contains(poolObject.Object)) free.Add(poolObject.Object);
    }

    /// <summary>Returns borrowed objects to the pool at the end of a round.</summary>
    public void ReturnAllObject()
    {
        ForgetDestroyed();
        // Returning an object to the pool can also return other objects, so the list may change during each call.
        while (outsideObjects.Count > 0)
        {
            var last = outsideObjects[^1];
            outsideObjects.RemoveAt(outsideObjects.Count - 1);
            if (last.Exists()) ReturnPoolObject(last);
        }
    }

    /// <summary>Returns all projectiles to the pool, but not the effects.</summary>
    public void ReturnAllProjectiles()
    {
        ForgetDestroyed();
        for (var i = outsideObjects.Count - 1; i >= 0; i--)
        {
            if (i >= outsideObjects.Count || outsideObjects[i] is not Projectiles.Projectile projectile) continue;
            outsideObjects.RemoveAt(i);
            ReturnPoolObject(projectile);
        }
    }

    /// <summary>Removes a destroyed object from the pool.</summary>
    public void Forget(PoolObject gone)
    {
        outsideObjects.Remove(gone);
        if (pool.TryGetValue(gone.ResourcePath, out var free)) free.Remove(gone.Object);
    }

    private void ForgetDestroyed() => outsideObjects.RemoveAll(static one => !one.Exists());
}
