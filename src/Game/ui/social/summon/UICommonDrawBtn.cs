using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Draws as many times as it says, for as many tickets.</summary>
public sealed class UICommonDrawBtn : Widget
{
    public Label nameText = null!;
    public Label costText = null!;

    /// <summary>The missing tickets are cheaper together: so much in gems.</summary>
    public SceneObject saleObj = null!;
    public Label saleText = null!;

    /// <summary>The ticket.</summary>
    public Image iconImage = null!;
    public Button btn = null!;

    [SetByCode]
    public CharacterDrawType characterDrawType;

    [SetByCode]
    public DrawCountType countType = DrawCountType.Count1;

    [SetByCode]
    public Action<CharacterDrawType, DrawCountType>? onClickDrawBtn;

    public void OnClick_DrawBtn() => onClickDrawBtn?.Invoke(characterDrawType, countType);
}
