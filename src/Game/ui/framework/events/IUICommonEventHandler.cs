using System.Numerics;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>The player's actions in the windows that the login scene, the lobby and battles share.</summary>
public interface IUICommonEventHandler
{
    void OnSetNickNameSummit(string name);
    void OnShowToastMessage(string desc);
    void OnClick_SceneDropSlot(Vector3 pos, RewardItemTooltipInfo tooltipInfo);
    void BackWindow(UIWindowBase window);
    void SendCheat(string cheatType, List<string> args);
    void FinishTutorial(int tutorialId, int group, bool isSkip);
    void PlaySound(UISoundEffectType soundEffectType);
    void OnChanged_OptionSoundVolume(SoundVolumeType volumeType, float value);
    void OnChanged_OptionSkillEffect(bool enabled);

    /// <summary>Sends a chat message. Returns false if the chat or, for a guild message, the guild's chat room isn't connected.</summary>
    bool OnSend_NormalChatMsg(ChatTabType tabType, string msg);

    void OnClick_ChatUserPortraitImg(ServerChatMessage chatMessage);
    void OnClick_RequestFriend(string nickname, ulong friendId);
    void OnClick_BlockChatUser(ulong userId);
    void OnClick_ChatSettingBtn();
    void OnClick_ReleaseChatBlockUser(ulong blockId);
    void OnClick_GetOtherAccountInfo(ulong otherId);
    void AddTutorialFocus(UIWindowBase window);
    void OnEnd_ChangeTimeScaleTutorial();
    void OnClick_TutorialSkipBtn(int tutorialId, int group);
    void OnFocusUpgradableCharacters();
    void OnReward_CharacterStory(int characterId, int grade);
    void OnClick_ConfirmBuyProductId(int productId, int buyCount);
}
