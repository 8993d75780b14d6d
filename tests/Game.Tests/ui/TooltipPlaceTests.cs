/*
 * Shows the reward, skill and synergy tooltips next to an imagined icon at a grid of positions,
 * and records where they leave the canvas, cover the icon or cut off their text. SetUp builds the
 * camera and canvas for one language and screen size, Make creates a window on that canvas, and
 * Check moves the window and measures it through BoxOf in canvas units. SetUp must run first,
 * since the other steps need its canvas or the tables it loads. Problems collect in the shared
 * faults list, which is asserted once at the end.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

/// <summary>Checks the tooltips of all reward types, skills and synergies, at many positions on the screen and in every language.</summary>
public sealed class TooltipPlaceTests : IDisposable
{
    /// <summary>The tested positions on the screen. The centre is 0, and the edges are 1 away.</summary>
    private static readonly Vector2[] Places =
        [.. from x in new[] { -1, -0.5f, 0, 0.5f, 1 } from y in new[] { -1, -0.5f, 0, 0.5f, 1 } select new Vector2(x, y)];

    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });
    private readonly List<string> faults = [];
    private readonly UICommonDataStore data = new();
    private Canvas canvas = null!;

    /// <summary>
    /// Languages come from OptionDataLanguage.All, so one added there is tested without a change
    /// here. The two sizes are a wide 16:9 screen and a narrower 4:3 screen.
    /// </summary>
    public static TheoryData<SystemLanguage, int, int> Screens()
    {
        TheoryData<SystemLanguage, int, int> screens = [];
        foreach (var language in OptionDataLanguage.All)
        {
            screens.Add((SystemLanguage)language.LanguageType, 1280, 720);
            screens.Add((SystemLanguage)language.LanguageType, 1024, 768);
        }

        return screens;
    }

    public void Dispose()
    {
        // The helper is reached through a static Instance, so its object could outlast this test.
        // The step then gives the world a frame to process the destruction.
        PrefabFontHelper.Instance.Object.Destroy();
        world.Step(0);
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Tooltips_stay_on_the_screen_without_covering_their_icon_or_cutting_off_text(SystemLanguage language, int width, int height)
    {
        SetUp(language, width, height);
        var reward = Make<UIRewardItemTooltip>();
        foreach (var info in Rewards())
        {
            Check($"{info.rewardType} {info.rewardId} {info.uid}", 140, reward.frameRect, reward.descText, place => reward.SetVariable(place, info));
            // This runs after Check, when SetVariable has filled the window, so a missing icon is
            // recorded once per reward and not once per position.
            if (reward.iconImage.Sprite == null) faults.Add($"{info.rewardType} {info.rewardId} has no icon");
        }

        var skill = Make<UISkillTooltipWindow>();
        foreach (var id in data.GetCharacterDataAll().SelectMany(hero => hero.GetOpenSkillIds()).Distinct())
            Check($"skill {id}", 112, skill.frame, skill.descText, place =>
            {
                // Refresh takes no argument, so the ID must be in the field before the call.
                skill.skillId = id;
                skill.Refresh();
                skill.SetTooltipPosition(place);
            });

        var synergy = Make<UIBattleSynergyInfoWindow>();
        foreach (var type in data.GetBattleSynergyData().Select(row => row.GetSynergyType()).Distinct())
            Check($"synergy {type}", 56, synergy.frame, synergy.descText, place =>
            {
                synergy.synergyType = type;
                synergy.Refresh();
                synergy.SetTooltipPosition(place);
            });
        faults.MustBeNone();
    }

    private void SetUp(SystemLanguage language, int width, int height)
    {
        ClientLocalDataStore.Instance.SystemLanguage = language;
        world.Service<Screen>().Resize(width, height);
        ClientDataStore.Instance.Load(world.Service<ContentSystem>().Load<TextAsset>);
        GameTemplates.Connect(world);
        var camera = new SceneObject("camera", world: world).AddComponent<Camera>();
        canvas = new SceneObject("canvas", world: world).AddComponent<Canvas>(it => it.Camera = camera);
        canvas.Object.AddComponent<CanvasScaler>(it => it.Mode = ScaleMode.Expand);
        // One frame lets the scaler and canvas settle before Make and Check read the canvas size.
        world.Step(0);
    }

    private T Make<T>() where T : UICommonWindowBase
    {
        var window = world.Service<Templates>().Create(UIWindowController.KeyOf(typeof(T).Name), canvas.Object)!.GetComponent<T>()!;
        window.SetDataStore(null!, data, canvas.Camera, canvas.Rect.Size);
        var isReady = false;
        PrefabFontHelper.Instance.StartRoutine(PrefabFontHelper.Instance.ApplyLocalizedFontToInstance(window.Object, _ => isReady = true));
        // The font is applied by a routine that needs frames to run. Text measured before it ends
        // would have the size of another font, so the loop waits for the callback, but for 20
        // frames at most.
        for (var i = 0; i < 20 && !isReady; i++) world.Step(0);
        return window;
    }

    /// <summary>
    /// Returns a reward of each type, an unknown rune of each grade, all items, and all accessories with as many lines as possible.
    /// </summary>
    private IEnumerable<RewardItemTooltipInfo> Rewards()
    {
        var (runes, jewels) = (ClientDataStore.Instance.GetExclusiveWeaponRune(), ClientDataStore.Instance.GetAccessoryData());
        // Runes and accessories use the ID of their first row, and the other types use 1.
        foreach (var type in Enum.GetValues<RewardType>().Where(type => type != RewardType.None))
            yield return new()
            {
                rewardType = type,
                rewardId = type switch { RewardType.ExclusiveWeaponRune => runes[0].Id, RewardType.Accessory => jewels[0].Id, _ => 1 },
            };
        foreach (var grade in Enum.GetValues<RuneGrade>().Where(grade => grade.GetDropIconName() != ""))
            yield return new() { rewardType = RewardType.ExclusiveWeaponRune, runeGrade = grade };
        // IDs 1 to 40 are tried, and OfType drops those without a row.
        foreach (var item in Enumerable.Range(1, 40).Select(ClientDataStore.Instance.GetItemData).OfType<ClientItemData>())
            yield return new() { rewardType = RewardType.Item, rewardId = item.Id, isFirstReward = true };
        foreach (var row in jewels)
        {
            // The row ID also serves as the unique ID that ties the accessory to its options. Both
            // are stored before the reward is returned, so the tooltip can find them. With an
            // OptionCount of 3, the last three option rows get the orders 0, 1 and 2 and their
            // highest values.
            var uid = (ulong)row.Id;
            ServerDataStore.Instance.inventoryAccessories.Add(new() { uid = uid, did = row.Id, statusValue = row.MaxStatusValue });
            ServerDataStore.Instance.accessoryOptions.AddRange(ClientDataStore.Instance.GetAccessoryOptionData().TakeLast(row.OptionCount)
                .Select((option, order) =>
                    new ServerAccessoryOption { uid = uid, order = order, optionId = option.Id, optionValue = option.ValueMax }));
            yield return new() { rewardType = RewardType.Accessory, rewardId = row.Id, uid = uid };
        }
    }

    private void Check(string what, float slot, RectNode frame, Label text, Action<Vector3> show)
    {
        // Keeps the whole icon on the canvas with 10 units to spare. On a canvas of 1280 by 720, a
        // slot of 140 gives (560, 280), so the icon ends at 630 of 640.
        var corner = (canvas.Rect.Size - new Vector2(slot + 20)) / 2;
        foreach (var place in Places)
        {
            var middle = place * corner;
            show(new(Vector2.Transform(middle, canvas.Object.ToWorld), 0));
            var (min, max) = BoxOf(frame);
            if (min.X < canvas.Rect.Min.X - 1 || min.Y < canvas.Rect.Min.Y - 1 || max.X > canvas.Rect.Max.X + 1 || max.Y > canvas.Rect.Max.Y + 1)
                faults.Add($"{what} at {place} leaves the screen: {min} {max}");
            // Two boxes overlap if they overlap on both axes. The comparisons are strict, so a
            // tooltip may touch its icon.
            if (min.X < middle.X + slot / 2 && max.X > middle.X - slot / 2 && min.Y < middle.Y + slot / 2 && max.Y > middle.Y - slot / 2)
                faults.Add($"{what} at {place} covers its icon: {min} {max}");
        }

        // The content does not depend on the position, so the text is measured once, at the last
        // place. It must fit its own box and end at least 10 units above the bottom of the frame.
        if (text.PreferredHeight > text.Rect.Height + 1 || BoxOf(text.Rect).Min.Y < BoxOf(frame).Min.Y + 10)
            faults.Add($"{what} runs out of its frame");
    }

    private (Vector2 Min, Vector2 Max) BoxOf(RectNode rect)
    {
        // Corners 0 and 2 lie diagonally opposite, so they give the minimum and maximum as long as
        // the rectangle is not rotated.
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return (canvas.Object.ToLocal(new(corners[0].X, corners[0].Y)), canvas.Object.ToLocal(new(corners[2].X, corners[2].Y)));
    }
}
