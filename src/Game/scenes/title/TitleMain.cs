using Engine;
using Karvex.Global;

namespace Karvex.Scenes;

/// <summary>The controller of the first scene, which shows the logo and then loads the login scene.</summary>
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
