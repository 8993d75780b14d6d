/*
 * Supplies the skeleton that the skeleton tests share, as JSON text and as the data read from it.
 * Many expected numbers in those tests come from this text, so changing a position, a key time or
 * the order of bones and slots changes their results.
 */
namespace Engine.Tests.Skeletons;

/// <summary>A skeleton with an arm and a hand, and with the animations "turn", "eased" and "strike".</summary>
internal static class SkeletonFixture
{
    /// <summary>
    /// At rest the hand is at (1, 2) + (1, 0) = (2, 2), and the point "mark" 0.5 further along, at
    /// (2.5, 2). The rotation keys of "strike" don't move the arm; the last one makes the animation
    /// 1 s long.
    /// </summary>
    public const string Json = """
        {
          "bones": [
            { "name": "root" },
            { "name": "arm", "parent": "root", "x": 1, "y": 2 },
            { "name": "hand", "parent": "arm", "x": 1 }
          ],
          "slots": [
            { "name": "hand", "bone": "hand", "attachment": "fist" },
            { "name": "mark", "bone": "hand", "attachment": "mark", "color": "FFFFFF80" }
          ],
          "skins": [
            { "name": "default", "attachments": {
              "hand": { "fist": { "width": 1, "height": 1 }, "palm": { "width": 2, "height": 1 } },
              "mark": { "mark": { "type": "point", "x": 0.5 } } } },
            { "name": "red", "attachments": { "hand": { "fist": { "path": "red_fist", "width": 1, "height": 1 } } } }
          ],
          "events": { "hit": {}, "back": {} },
          "animations": {
            "turn": { "bones": { "arm": { "rotate": [ {}, { "time": 1, "value": 90 } ] } } },
            "eased": { "bones": { "arm": { "translate": [
              { "curve": [ 0.9, 0, 1, 0.1, 0, 5, 1, 5 ] }, { "time": 1, "x": 1, "y": 5, "curve": "stepped" }, { "time": 2, "x": 3 } ] } } },
            "strike": {
              "bones": { "arm": { "rotate": [ {}, { "time": 1 } ] } },
              "slots": { "hand": { "attachment": [ { "time": 0.5, "name": "palm" } ] } },
              "drawOrder": [ { "time": 0.5, "offsets": [ { "slot": "mark", "offset": -1 } ] } ],
              "events": [ { "time": 0.4, "name": "hit" }, { "time": 0.8, "name": "back" } ]
            }
          }
        }
        """;

    /// <summary>
    /// Read once and used by several test classes, so a test must not change it.
    /// </summary>
    public static SkeletonData Data { get; } = SkeletonReader.Read("arm", Json);
}
