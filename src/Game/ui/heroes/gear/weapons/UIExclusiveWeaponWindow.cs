namespace Karvex.UI.Window;

public sealed class UIExclusiveWeaponWindow : UILobbyWindowBase
{
    public int selectedCharacterId;

    public void SetEquipPositionId(int positionId) => throw new NotImplementedException();

    public void ShowEnhanceEffect(bool isEnhanceSuccess) => throw new NotImplementedException();
}
