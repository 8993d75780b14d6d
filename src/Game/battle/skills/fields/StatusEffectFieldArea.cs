using Engine;

namespace Karvex.Battle;

/// <summary>Combines fields with the same status effect, so that units keep the effect when they cross from one to the next.</summary>
public sealed class StatusEffectFieldArea : Component
{
    private const string FieldName = "StatusEffectField";

    protected override void OnCreate()
    {
        foreach (var group in Object.GetComponentsInChildren<BattleStatusEffectField>().GroupBy(field => field.statusEffectId))
            Join(group.Key, group);
    }

    private void Join(int statusEffectId, IEnumerable<BattleStatusEffectField> fields)
    {
        var name = "StatusEffectFieldArea Composite_" + statusEffectId;
        var whole = new SceneObject(name, Object) { Layer = Layers.ByName(FieldName), Tag = FieldName };
        foreach (var field in fields)
        {
            field.Object.SetParent(whole);
            if (field.GetComponent<BoxCollider>() is { } box) box.IsPartOfComposite = true;
        }

        whole.AddComponent<CompositeCollider>();
        whole.AddComponent<BattleStatusEffectField>(field => field.statusEffectId = statusEffectId);
    }
}
