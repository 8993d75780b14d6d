using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A notice that shows which skill a unit is casting. It slides in from the side and fades out.</summary>
public sealed class UISkillCastSlot : Widget
{
    public Image portraitImage = null!;
    public Label skillNameText = null!;
    public Label casterNameText = null!;

    /// <summary>The part that moves up and down with the stack of notices. It contains <see cref="slideRoot"/>.</summary>
    public RectNode yRoot = null!;
    public RectNode slideRoot = null!;

    public PositionTween slideTween = null!;
    public AlphaTween fadeTween = null!;

    /// <param name="skillName">The translated name, not its text key.</param>
    public void SetSlot(int characterId, string skillName)
    {
        skillNameText.Text = skillName;
        if (ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return;
        portraitImage.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", row.PortraitImg);
        casterNameText.Text = TextManagerExtension.GetText(row.NameKey);
    }

    public void SetYImmediate(float targetY) => yRoot.AnchoredPosition = new(yRoot.AnchoredPosition.X, targetY);

    public void PlaySlideIn(float startX, float targetX)
    {
        var y = slideRoot.AnchoredPosition.Y;
        (slideTween.From, slideTween.To) = (new Vector3(startX, y, 0), new Vector3(targetX, y, 0));
        slideTween.Play();
    }

    public void PlayFadeOut() => fadeTween.Play();

    public void KillImmediate() => Object.Destroy();
}
