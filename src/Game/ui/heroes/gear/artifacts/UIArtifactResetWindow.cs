using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The window for turning all artifacts back into materials. Locked artifacts are kept, but each of them costs gems.</summary>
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
