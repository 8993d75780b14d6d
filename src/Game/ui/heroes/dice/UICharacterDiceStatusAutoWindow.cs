using Karvex.Data.Client;

namespace Karvex.UI.Window;

public sealed class UICharacterDiceStatusAutoWindow : UILobbyWindowBase
{
    public int characterId;
    public CharacterDiceGrade selectedGrade;
    public Dictionary<CharacterStatusType, bool> gradeEnableInfos = [];
}
