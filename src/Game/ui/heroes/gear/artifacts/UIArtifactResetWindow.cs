using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Gives all artifacts back for another try. Each one that the player has locked stays, for a price.</summary>
public sealed class UIArtifactResetWindow : UILobbyWindowBase
{
    public Button confirmBtn = null!;
    public Label costText = null!;

    public override void Refresh()
    {
        base.Refresh();
        var artifacts = dataStore.GetServerArtifacts();
        var locked = artifacts.Count(artifact => artifact.isLock);
        var price = dataStore.Prices.KeptArtifacts(locked);
        costText.Text = CodeHelper.GetPriceText(price, dataStore.GetAccount().gem);
        confirmBtn.SetEnable(dataStore.GetAccount().gem >= price && locked < artifacts.Count);
    }

    public void OnClick_Confirm() => eventHandler.OnClick_ResetArtifactConfirmBtn();
}
