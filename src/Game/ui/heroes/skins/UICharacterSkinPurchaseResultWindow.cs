/*
 * Shows the picture and name of the skin chosen by characterId and skinId, and plays an effect
 * with them. OnCreate prepares the effect without playing it, and Refresh starts it once the
 * skin's row is found.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Presents the hero skin that the player has just bought.</summary>
public sealed class UICharacterSkinPurchaseResultWindow : UILobbyWindowBase
{
    public Image skinImage = null!;
    public Label nameText = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    [SetByCode]
    public int characterId;

    [SetByCode]
    public int skinId;

    private VisualEffect? visualEffect;

    protected override void OnCreate() => visualEffect = CreateVisualEffect(effectName, effectPivot, isPlay: false);

    public override void Refresh()
    {
        base.Refresh();
        // If the hero has no skin with this id, the name and picture stay unchanged and the effect
        // isn't played.
        if (dataStore.GetCharacterSkinData(characterId).Find(row => row.Id == skinId) is not { } skin) return;
        nameText.Text = GetText(skin.NameKey);
        skinImage.Sprite = CodeHelper.GetSprite(skin.IllustrateAtlas, skin.IllustrateName);
        visualEffect?.Play();
    }

    public void OnClick_Confirm() => BackWindow();
}
