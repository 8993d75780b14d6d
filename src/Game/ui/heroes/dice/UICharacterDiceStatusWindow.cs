using Karvex.Data.Client;

namespace Karvex.UI.Window;

public sealed class UICharacterDiceStatusWindow : UILobbyWindowBase
{
    public int selectedCharacterId;
    public bool isAutoDice;

    public void SetAutoDice(bool isAutoDice) => throw new NotImplementedException();

    public void SetAutoDiceInfo(CharacterDiceGrade grade, Dictionary<CharacterStatusType, bool> gradeEnableInfos) => throw new NotImplementedException();

    public void PlayDiceEffect() => throw new NotImplementedException();
}
