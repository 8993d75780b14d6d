using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The button for one or several summons, each of which costs a ticket.</summary>
public sealed class UICommonDrawBtn : Widget
{
    public Label nameText = null!;
    public Label costText = null!;

    /// <summary>The badge that shows the discount for buying all missing tickets at once.</summary>
    public SceneObject saleObj = null!;
    public Label saleText = null!;

    /// <summary>The icon of the ticket.</summary>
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
