/*
 * Checks that a field area merges its cells by status effect, so that a unit crossing cells with
 * the same effect enters and leaves only once. The test builds three cells in a row, moves a small
 * box collider across them and compares the contacts logged by ContactLog.
 */
using Engine;
using Karvex.Battle;

namespace Karvex.Tests.Battle;

public class StatusEffectFieldTests
{
    private readonly BattleStage stage = new();

    [Fact]
    public void Adjacent_cells_that_cause_the_same_status_effect_act_as_one_area()
    {
        stage.AddEffect("Fields", """
            <StatusEffectFieldArea>
              <Object position="0 0"><BattleStatusEffectField statusEffectId="7"/></Object>
              <Object position="0.5 0"><BattleStatusEffectField statusEffectId="8"/></Object>
              <Object position="1 0"><BattleStatusEffectField statusEffectId="7"/></Object>
            </StatusEffectFieldArea>
            """);
        var area = stage.World.Service<Templates>().Create("Assets/Prefabs/Battle/VisualEffect/Fields.prefab")!;
        Assert.Equal(["StatusEffectFieldArea Composite_7", "StatusEffectFieldArea Composite_8"], area.Children.Select(child => child.Name));

        var walker = new SceneObject("walker") { LocalPosition = new(-2, 0, 0) };
        var log = walker.AddComponent<ContactLog>();
        walker.AddComponent<BoxCollider>(box => (box.Size, box.Reports) = (new(0.2f), true));
        // Moves in steps of 0.25, half the distance between cells, and steps the world each time
        // so that contacts are reported along the way.
        for (var x = -2f; x < 3; x += 0.25f)
        {
            walker.LocalPosition = new(x, 0, 0);
            stage.World.Step(0);
        }

        // The two cells with effect 7 enclose the one with effect 8, so 7 is entered first and
        // left last. Separate cells would log 7 twice.
        Assert.Equal(["+7", "+8", "-8", "-7"], log.Lines);
    }

    private sealed class ContactLog : Component, IContactListener
    {
        public List<string> Lines { get; } = [];

        public void OnContactEnter(Collider other) => Lines.Add("+" + other.GetComponent<BattleStatusEffectField>()!.statusEffectId);

        public void OnContactLeave(Collider other) => Lines.Add("-" + other.GetComponent<BattleStatusEffectField>()!.statusEffectId);
    }
}
