using System.Numerics;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions in windows that exist in every scene.</summary>
public abstract partial class GameMain
{
    public virtual void BackWindow(UIWindowBase window) => windowController.CloseWindow(window);

    public void PlaySound(UISoundEffectType soundEffectType) => soundPlayer.PlayUISoundEffect(uiAudioEffectSource, soundEffectType);

    public void OnShowToastMessage(string desc) => windowController.OpenToastMessage(desc);

    public void OnSetNickNameSummit(string name)
    {
        Server.CreateAccount(State.platformLink.platformId, (PlatformType)State.platformLink.platformType, name);
        // If a response was lost, an earlier attempt may already have created the account, so request it as well.
        if (Server.HasLostResponses) Server.GetAccount();
    }

    public void OnClick_SceneDropSlot(Vector3 pos, RewardItemTooltipInfo tooltipInfo) =>
        windowController.OpenWindowType<UIRewardItemTooltip>(window => window.SetVariable(pos, tooltipInfo));

    public void OnClick_ConfirmBuyProductId(int productId, int buyCount) => Server.BuyShopProduct(productId, buyCount);

    public void OnReward_CharacterStory(int characterId, int grade) => Server.RewardCharacterStory(characterId, grade);

    /// <summary>Runs a developer command. Only battles support this.</summary>
    public virtual void SendCheat(string cheatType, List<string> args) { }

    public void OnChanged_OptionSoundVolume(SoundVolumeType volumeType, float value)
    {
        if (volumeType == SoundVolumeType.Effect)
        {
            Device.EffectVolume = value;
            if (uiAudioEffectSource != null) uiAudioEffectSource.Volume = value;
            // Let the player hear the new volume, but not in every frame while the slider moves.
            if (uiAudioEffectSource is { IsPlaying: false }) PlaySound(UISoundEffectType.Button_Normal);
        }
        else if (volumeType == SoundVolumeType.Background)
        {
            Device.BgmVolume = value;
            if (uiAudioBGMSource != null) uiAudioBGMSource.Volume = value;
        }
    }

    public void OnChanged_OptionSkillEffect(bool enabled) => Device.SkillEffectVisible = enabled;
}
