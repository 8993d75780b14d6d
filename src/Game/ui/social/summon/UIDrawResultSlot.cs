using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>A drawn card. It lies face down until it is its turn.</summary>
public class UIDrawResultSlot : Widget
{
    private const string Idle = "idle";

    /// <summary>Shown until it is turned over.</summary>
    public SceneObject back = null!;

    /// <summary>Until only the edge is seen; the face goes on from there.</summary>
    public ScaleTween backTurn = null!;

    /// <summary>The face.</summary>
    public SceneObject inner = null!;
    public ScaleTween turn = null!;

    /// <summary>Only rare cards show it on their face.</summary>
    public SceneObject specialObj = null!;
    public UISpineLoader spineLoader = null!;
    public SceneObject effectParent = null!;

    /// <summary>Every card plays this effect.</summary>
    public string effectName = "";
    public string specialEffectName = "";
    public string normalEffectName = "";

    [SetByCode]
    public bool isSpecial;

    private VisualEffect? visualEffect;
    private VisualEffect? specialEffect;
    private VisualEffect? normalEffect;
    private Action? faceShown;

    public bool IsFaceUp => inner.IsActive;

    protected override void OnCreate()
    {
        backTurn.Finished = ShowFace;
        LoadEffect();
    }

    /// <summary>Before they are needed, since making them takes a moment.</summary>
    public void LoadEffect()
    {
        visualEffect ??= CreateEffect(effectName);
        specialEffect ??= CreateEffect(specialEffectName);
        normalEffect ??= CreateEffect(normalEffectName);
    }

    public void PlayEffect()
    {
        visualEffect?.Play();
        specialEffect?.Object.IsActive = isSpecial;
        normalEffect?.Object.IsActive = !isSpecial;
        (isSpecial ? specialEffect : normalEffect)?.Play();
    }

    public void SetIsSpecial(bool isSpecial) => this.isSpecial = isSpecial;

    public void LoadSpine(int characterId)
    {
        spineLoader.LoadCharacterSpine(characterId);
        EnableSpine(true);
    }

    public void LoadSpine(string spineName)
    {
        spineLoader.LoadSpine(spineName, Idle);
        EnableSpine(true);
    }

    public void EnableSpine(bool enabled) => spineLoader.EnableSpine(enabled);

    /// <summary>Face down.</summary>
    public void Cover()
    {
        back.IsActive = true;
        backTurn.Enabled = false;
        backTurn.PutToStart();
        inner.IsActive = false;
        EnableSpine(false);
    }

    /// <param name="faceShown">The face comes later than the next card begins to turn.</param>
    public void TurnOver(Action faceShown)
    {
        this.faceShown = faceShown;
        backTurn.Play();
    }

    private void ShowFace()
    {
        back.IsActive = false;
        inner.IsActive = true;
        turn.Play();
        specialObj.IsActive = isSpecial;
        PlayEffect();
        EnableSpine(true);
        faceShown?.Invoke();
    }

    private VisualEffect? CreateEffect(string name) =>
        VisualEffectFactory.Instance.CreateEffect(name, effectParent, isPlay: false, isUIEffect: true);
}
