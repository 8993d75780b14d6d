/*
 * Shows damage numbers and plays effect sounds during battle. CreateDamageFloaterPool has to run
 * before ShowDamageFloater, which takes a floater from the shared pool and starts it on the
 * target. If the pool yields none, the number is silently skipped. Sounds go straight to the sound
 * player and don't depend on the pool.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    private const string DamageFloaterKey = "Assets/Prefabs/UI/UIDamageFloater" + ContentKeys.Template;

    private readonly ReuseResourcePool<UIDamageFloater> damageFloaterPool = new();
    private readonly SoundPlayer soundPlayer = new();

    /// <summary>Creates all damage numbers in advance. If all of them are in use, the oldest one is reused.</summary>
    public void CreateDamageFloaterPool(SceneObject parent, Camera? uiCamera, Camera? characterCamera)
    {
        for (var i = 0; i < GameFixedConfig.MAX_DAMAGE_FLOATER_POOL_COUNT; i++)
        {
            // A failed load ends the loop, so the pool keeps only the floaters added before it.
            if (ResourceLoader.CreatePrefab<UIDamageFloater>(DamageFloaterKey, parent) is not { } floater) return;
            floater.Object.IsActive = false;
            floater.Object.Name = "Position" + i;
            floater.SetCamera(uiCamera, characterCamera);
            damageFloaterPool.AddPool(floater);
        }
    }

    public void ShowDamageFloater(SceneObject target, int changeValue, DamageFloatType damageFloatType) =>
        damageFloaterPool.GetElement()?.Play(changeValue, target, damageFloatType, damageFloaterPool.GetPool());

    public void PlayFxSound(AudioSource? source, string? soundName) => soundPlayer.PlayFxSound(source, soundName);
}
