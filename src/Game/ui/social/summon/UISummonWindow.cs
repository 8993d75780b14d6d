using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UISummonWindow : UILobbyWindowBase
{
    public CommonDrawType selectedDrawType;
    public int selectedPickupId;
    public int selectedPickupDid;
    public bool isProgressDirecting;

    public void PlaySummonResultEffect(bool special) => throw new NotImplementedException();

    public void FinishDirecting() => throw new NotImplementedException();

    public void ChangeTab(CommonDrawType drawType) => throw new NotImplementedException();
}
