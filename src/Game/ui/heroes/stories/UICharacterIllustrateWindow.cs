/*
 * Draws a hero's page from characterId, which has to be set before the window refreshes. Refresh
 * puts the portrait and name in place, then fills one row for each introduction topic and one for
 * each story episode, reusing the two slot lists between refreshes. The number of episodes also
 * decides how tall the introduction's rows are. A click on an episode goes from its slot to the
 * event handler, with the hero's id and the grade.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the introduction of a hero, and the episodes of the hero's story.</summary>
public sealed class UICharacterIllustrateWindow : UILobbyWindowBase
{
    public Image illustrateImage = null!;
    public Label nameText = null!;
    public Label descText = null!;

    /// <summary>The parent of the introduction's lines.</summary>
    public SceneObject grid = null!;
    public SceneObject storyInfoGrid = null!;

    [SetByCode]
    public int characterId;

    private const float RowHeight = 54;

    /// <summary>The row height for heroes without episodes, whose introduction fills the whole page.</summary>
    private const float TallRowHeight = 116;

    private const float TextSize = 29, LargeTextSize = 40;

    private readonly List<UICharacterIntroSlot> introSlots = [];
    private readonly List<UICharacterStoryInfoSlot> characterStoryInfoSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var look = UIHelper.GetCharacterSkinInfo(characterId, dataStore);
        illustrateImage.Sprite = CodeHelper.GetSprite(look.illustrateAtlas, look.illustrateName);
        // Without data for the hero, both labels keep their earlier text, while the portrait and
        // both lists are still refreshed.
        if (dataStore.GetCharacterData(characterId) is { } hero)
        {
            nameText.Text = GetText(hero.NameKey);
            descText.Text = GetText(hero.DescKey);
        }

        RefreshIntroduction();
        RefreshStories();
    }

    private void RefreshIntroduction()
    {
        var topics = Enum.GetValues<CharacterIntroType>();
        UIHelper.CreateSlot(nameof(UICharacterIntroSlot), introSlots, grid, 1, topics.Length);
        // A hero with at least one episode gets rows 54 high with text of size 29, and a hero with
        // none gets 116 and 40.
        var (height, textSize) = dataStore.GetCharacterStoryInfos(characterId).Count > 0 ? (RowHeight, TextSize) : (TallRowHeight, LargeTextSize);
        UIHelper.ShowSlots(introSlots, topics, (slot, topic) =>
        {
            slot.Rect.Height = height;
            slot.descText.FontSize = textSize;
            slot.nameText.Text = GetText(topic.ToString());
            // The topic is printed as its enum name, so hero 16 and Hobby give
            // "Character16_Hobby". Renaming an enum member therefore breaks the lookup of its
            // texts.
            slot.descText.Text = GetText($"Character{characterId}_{topic}");
        });
    }

    private void RefreshStories()
    {
        var stories = dataStore.GetCharacterStoryInfos(characterId);
        UIHelper.CreateSlot(nameof(UICharacterStoryInfoSlot), characterStoryInfoSlots, storyInfoGrid, 1, stories.Count);
        UIHelper.ShowSlots(characterStoryInfoSlots, stories, ShowStory);
    }

    private void ShowStory(UICharacterStoryInfoSlot slot, ClientCharacterStoryInfo story)
    {
        (slot.characterId, slot.grade) = (story.CharacterId, story.Grade);
        slot.nameText.Text = string.Format(GetText("Story_Info_Title"), story.Grade);
        slot.rewardImage.Sprite = UIHelper.GetSpriteReward(story.ERewardType, story.RewardId, dataStore);
        slot.costText.Text = $"+{CodeHelper.GetCommaDigit(story.RewardCount)}"; // This label shows the reward, not a price.
        // A stored reward record for this hero and grade means that the reward was claimed, and
        // null means that it was not.
        slot.checkImage.Enabled = dataStore.GetCharacterStoryReward(story.CharacterId, story.Grade) != null;
        slot.alarmImage.Enabled = CodeHelper.CheckCharacterStoryReward(story.CharacterId, story.Grade);
        // A hero of grade 3 opens the episodes of grades 1 to 3. If the store has no server record
        // of the hero, the pattern fails and every episode stays disabled.
        slot.btn.SetEnable(dataStore.GetServerCharacter(story.CharacterId) is { } hero && hero.grade >= story.Grade);
        slot.onClickBtn = eventHandler.OnClick_CharacterStoryInfoBtn;
        CodeHelper.PrepareStory(story.DialogId);
    }
}
