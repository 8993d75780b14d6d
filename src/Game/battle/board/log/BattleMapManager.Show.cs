using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public void CreateDamageFloaterPool(SceneObject parent, Camera uiCamera, Camera characterCamera) => throw new NotImplementedException();

    public void ShowDamageFloater(SceneObject target, int changeValue, DamageFloatType floatType) => throw new NotImplementedException();

    public void PlayFxSound(AudioSource? source, string? soundName) => throw new NotImplementedException();
}
