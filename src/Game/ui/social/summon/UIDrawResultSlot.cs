using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>A drawn card. It is face down until the window turns it over.</summary>
public class UIDrawResultSlot : Widget
{
    private const string Idle = "idle";

    /// <summary>The back of the card, shown until the card is turned over.</summary>
    public SceneObject back = null!;

    /// <summary>The tween that turns the back of the card until only its edge is visible. Then <see cref="turn"/> shows the face.</summary>
    public ScaleTween backTurn = null!;

    /// <summary>The face of the card.</summary>
    public SceneObject inner = null!;
    public ScaleTween turn = null!;

    /// <summary>The decoration on the face. Visible if a summon gave the highest possible number of cards.</summary>
    public SceneObject specialObj = null!;
    public UISpineLoader spineLoader = null!;
    public SceneObject effectParent = null!;

    /// <summary>The effect that every card plays when it is turned over.</summary>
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

    /// <summary>Creates the effects in advance, because this takes a moment.</summary>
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

    /// <summary>Puts the card face down.</summary>
    public void Cover()
    {
        back.IsActive = true;
        backTurn.Enabled = false;
        backTurn.PutToStart();
        inner.IsActive = false;
        EnableSpine(false);
    }

    /// <param name="faceShown">Called when the face becomes visible. By then, the next card may already be turning.</param>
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
