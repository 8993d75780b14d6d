using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Plays a dialogue line by line. Players get a reward the first time they read an episode of a hero's story.</summary>
public sealed class UIStoryDialogWindow : UICommonWindowBase
{
    private static readonly Color silent = Color.Parse("#5C5C5CFF");

    public Image bgImage = null!;
    public Image illustrateImageLeft = null!;
    public Image illustrateImageRight = null!;
    public Label characterNameText = null!;
    public Label dialogText = null!;
    public TypewriterTextEffect typewriterEffect = null!;

    /// <summary>The hero whose story is told, or 0 for a dialogue without a reward. <see cref="grade"/> tells which episode it is.</summary>
    [SetByCode]
    public int characterId;

    [SetByCode]
    public int grade;

    [SetByCode]
    public int dialogId;

    /// <summary>Raised once, when the last line has been read.</summary>
    [SetByCode]
    public Action? onFinishDialog;

    private int currentOrder;

    public override void OpenWindow()
    {
        currentOrder = 1;
        illustrateImageLeft.Alpha = illustrateImageRight.Alpha = 0;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (commonDataStore.GetCharacterStoryDialogs(dialogId).Find(row => row.Order == currentOrder) is { } line) ShowLine(line);
        else Finish();
    }

    /// <summary>Advances the dialogue, like a click. The window can't simply close, because a battle may wait for the end of the dialogue.</summary>
    public override void OnBackKey() => OnClick_Dialog();

    /// <summary>Shows the whole line. If the line is already complete, continues with the next line.</summary>
    public void OnClick_Dialog()
    {
        if (typewriterEffect.Complete()) return;
        currentOrder++;
        Refresh();
    }

    private void ShowLine(ClientCharacterStoryDialog line)
    {
        var isTold = line.ESpeakerType == DialogSpeakerType.Commentary;
        var isRight = line.ESpeakerType == DialogSpeakerType.Right;
        var leftName = ShowSpeaker(illustrateImageLeft, isTold ? 0 : line.LeftCharacterId, isSpeaking: !isRight);
        var rightName = ShowSpeaker(illustrateImageRight, isTold ? 0 : line.RightCharacterId, isSpeaking: isRight);
        characterNameText.Text = isRight ? rightName : leftName;
        characterNameText.Align = isRight ? Align.Right : Align.Left;
        characterNameText.Object.IsActive = !isTold;

        bgImage.Object.IsActive = line.IsShowBG == 1;
        if (line.IsShowBG == 1) bgImage.Sprite = CodeHelper.GetSprite(line.AtlasName, line.BgName);
        typewriterEffect.StartTyping(GetText(line.TextKey));
    }

    /// <summary>Shows a hero's portrait on one side of the dialogue, and returns the hero's name.</summary>
    /// <param name="speakerId">The hero's id, or 0 if there is no hero on that side.</param>
    private string ShowSpeaker(Image portrait, int speakerId, bool isSpeaking)
    {
        if (commonDataStore.GetCharacterData(speakerId) is not { } speaker)
        {
            Light(portrait, portrait.Color.WithAlpha(0));
            return "";
        }

        var picture = CodeHelper.GetSprite(speaker.IllustrateAtlas, speaker.IllustrateName);
        if (portrait.Sprite != picture) (portrait.Sprite, portrait.Alpha) = (picture, 0);
        Light(portrait, isSpeaking ? Color.White : silent);
        return GetText(speaker.NameKey);
    }

    /// <summary>Fades the portrait from its current colour to a new one, or fades it in if it is still invisible.</summary>
    private static void Light(Image portrait, Color light)
    {
        var tween = portrait.GetComponent<ColorTween>()!;
        (tween.From, tween.To) = (portrait.Alpha > 0 ? portrait.Color : light.WithAlpha(0), light);
        tween.Play();
    }

    private void Finish()
    {
        var onFinished = onFinishDialog;
        onFinishDialog = null;
        onFinished?.Invoke();
        if (commonDataStore.GetCharacterStoryReward(characterId, grade) == null && commonDataStore.GetCharacterStoryInfos(characterId).Count > 0)
            iUICommonEventHandler?.OnReward_CharacterStory(characterId, grade);
        BackWindow();
    }
}
