using Engine;
using Karvex.Global;

namespace Karvex.Scenes;

/// <summary>The first scene: the logo, then the sign-in.</summary>
public sealed class TitleMain : Component
{
    private const float LogoTime = 2;

    public OpenCloseTween logoTween = null!;
    public SceneObject loadingWindow = null!;

    protected override void OnCreate()
    {
        loadingWindow.IsActive = false;
        logoTween.Open();
        CallLater(nameof(LoadLoginScene), LogoTime);
    }

    private void LoadLoginScene()
    {
        loadingWindow.IsActive = true;
        World.Scenes.Load(CommonObject.LoginScene);
    }
}
