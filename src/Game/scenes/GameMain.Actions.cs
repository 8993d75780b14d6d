using System.Numerics;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>What players ask for in windows that every scene has.</summary>
public abstract partial class GameMain
{
    public virtual void BackWindow(UIWindowBase window) => windowController.CloseWindow(window);

    /// <summary>One touch makes one sound: a lesson hands it on to a control, whose own sound the lesson's click must not cut.</summary>
    public void PlaySound(UISoundEffectType soundEffectType)
    {
        if (soundEffectType == UISoundEffectType.Button_Normal && soundedInFrame == World.Clock.Frame) return;
        soundedInFrame = World.Clock.Frame;
        soundPlayer.PlayUISoundEffect(uiAudioEffectSource, soundEffectType);
    }

    public void OnShowToastMessage(string desc) => windowController.OpenToastMessage(desc);

    public void OnSetNickNameSummit(string name)
    {
        Server.CreateAccount(State.platformLink.platformId, (PlatformType)State.platformLink.platformType, name);
        // Perhaps the account has been made, under the name that the player chose first.
        if (Server.HasLostAnswers) Server.GetAccount();
    }

    public void OnClick_SceneDropSlot(Vector3 pos, RewardItemTooltipInfo tooltipInfo) =>
        windowController.OpenWindowType<UIRewardItemTooltip>(window => window.SetVariable(pos, tooltipInfo));

    public void OnClick_ConfirmBuyProductId(int productId, int buyCount) => Server.BuyShopProduct(productId, buyCount);

    public void OnReward_CharacterStory(int characterId, int grade) => Server.RewardCharacterStory(characterId, grade);

    /// <summary>For those who build the game, and only in a battle.</summary>
    public virtual void SendCheat(string cheatType, List<string> args) { }

    public void OnChanged_OptionSoundVolume(SoundVolumeType volumeType, float value)
    {
        if (volumeType == SoundVolumeType.Effect)
        {
            Device.EffectVolume = value;
            if (uiAudioEffectSource != null) uiAudioEffectSource.Volume = value;
        }
        else if (volumeType == SoundVolumeType.Background)
        {
            Device.BgmVolume = value;
            if (uiAudioBGMSource != null) uiAudioBGMSource.Volume = value;
        }
    }

    public void OnChanged_OptionSkillEffect(bool enabled) => Device.SkillEffectVisible = enabled;
}
