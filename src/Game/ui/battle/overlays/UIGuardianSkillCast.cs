using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The banner or the pet's picture that is shown when the player makes their pet cast its skill.</summary>
public sealed class UIGuardianSkillCast : Component
{
    /// <summary>Seconds of game time until the banner fades out.</summary>
    private const float VisibleDuration = 1.5f;

    /// <summary>Seconds of unscaled time until the fading banner is hidden. The fade itself is a little shorter.</summary>
    private const float FadeDuration = 0.25f;

    public RectNode skillCastObj = null!;
    public Image portraitImage = null!;
    public Label skillNameText = null!;
    public Label casterNameText = null!;
    public PositionTween slideTween = null!;
    public AlphaTween fadeTween = null!;
    public ParticleSystem? effectLightning;
    public ParticleSystem? effectGrow;

    /// <summary>The position outside the screen from which the banner slides in.</summary>
    private Vector2 originalAnchorPos;

    protected override void OnCreate()
    {
        originalAnchorPos = skillCastObj.AnchoredPosition;
        Show(false);
    }

    public void ShowGuardianSkillCast(int guardianId)
    {
        fadeTween.Enabled = false;
        fadeTween.PutToStart();
        Fill(guardianId);
        Show(true);
        (slideTween.From, slideTween.To) = (new Vector3(originalAnchorPos, 0), new Vector3(0, originalAnchorPos.Y, 0));
        slideTween.Play();
        effectLightning?.Play();
        effectGrow?.Play();
        StopRoutines();
        StartRoutine(Disappear());
    }

    private IEnumerator<Wait> Disappear()
    {
        yield return Wait.Seconds(VisibleDuration);
        fadeTween.Play();
        yield return Wait.RealSeconds(FadeDuration);
        Show(false);
    }

    private void Fill(int guardianId)
    {
        if (BattleMapManager.Instance.GetPetSkills(TeamType.Blue) is not [var skill, ..]) return;
        skillNameText.Text = TextManagerExtension.GetText(skill.SkillData.NameKey);
        if (ClientDataStore.Instance.GetPetData(guardianId) is not { } row) return;
        casterNameText.Text = TextManagerExtension.GetText(row.NameKey);
        portraitImage.Sprite = CodeHelper.GetSprite(row.IllustrateAtlas, row.IllustrateName);
    }

    private void Show(bool isShown)
    {
        skillCastObj.Object.IsActive = isShown;
        if (effectLightning != null) effectLightning.Object.IsActive = isShown;
        if (effectGrow != null) effectGrow.Object.IsActive = isShown;
    }
}
