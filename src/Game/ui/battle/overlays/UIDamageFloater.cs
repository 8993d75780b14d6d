using Engine;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A number that floats up from whoever was hit or healed.</summary>
public sealed class UIDamageFloater : Component
{
    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => throw new NotImplementedException();

    public void Play(int changeValue, SceneObject target, DamageFloatType damageFloatType) => throw new NotImplementedException();

    public void OnFinish() => throw new NotImplementedException();
}
