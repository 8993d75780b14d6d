using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a stage with the player's progress.</summary>
public sealed class UIChapterSelectSlot : Widget
{
    private const int StarsInRow = 3;

    public Label nameText = null!;
    public Image stageIconImg = null!;
    public Image alarmImage = null!;
    public SceneObject starGrid = null!;
    public Image clearImage = null!;

    /// <summary>The marker on the stage that the player should play next.</summary>
    public SceneObject nextBattleIcon = null!;
    public UIContentsOpen contentsOpen = null!;

    [SetByCode]
    public int sceneId;

    [SetByCode]
    public Action<int>? onClick;

    private readonly List<UICharacterStarSlot> starSlots = [];

    public void SetScene(ClientBattleScene scene)
    {
        sceneId = scene.Id;
        nameText.Text = GetText(scene.NameKey);
        stageIconImg.Sprite = CodeHelper.GetSprite("LobbyImageBtn", scene.IconName);
    }

    /// <summary>Shows one star for each mission. The stars of completed missions are filled.</summary>
    public void ShowStars(int filled, int all)
    {
        starGrid.IsActive = true;
        UIHelper.UpdateStarSlot(starSlots, filled, starGrid, 1, all, StarsInRow);
    }

    public void OnClick_Slot() => onClick?.Invoke(sceneId);
}
