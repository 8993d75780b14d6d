using System.Numerics;
using Engine;
using Engine.UI;

namespace Karvex.Misc;

/// <summary>Lists of slots belong to their windows. They only grow: a refresh shows as many as it needs and hides the rest.</summary>
public static partial class UIHelper
{
    /// <summary>Makes one slot, from the slot folder or else the folder above it. Nothing without such a template.</summary>
    public static T? CreateSlot<T>(string prefabName, List<T>? slots, SceneObject parent, float scale = 1) where T : Component
    {
        var made = PrefabFontHelper.Instance.CreateSlotInstance(FindTemplateKey(prefabName), parent);
        if (made?.GetComponent<T>() is not { } slot)
        {
            made?.Destroy();
            return null;
        }

        made.IsActive = true;
        made.LocalScale = new(scale);
        if (made.Rect is { } rect) rect.AnchoredPosition = Vector2.Zero;
        slots?.Add(slot);
        return slot;
    }

    /// <summary>Grows the list to the count.</summary>
    public static void CreateSlot<T>(string prefabName, List<T> slots, SceneObject parent, float scale, int count) where T : Component
    {
        while (slots.Count < count && CreateSlot(prefabName, slots, parent, scale) != null) { }
    }

    /// <summary>Shows as many slots as there are rows, each filled with its own.</summary>
    public static void ShowSlots<TSlot, TRow>(List<TSlot> slots, IReadOnlyList<TRow> rows, Action<TSlot, TRow> fill) where TSlot : Component
    {
        var haveMovedUp = rows.Count < slots.Count && slots[rows.Count].Object.IsActive;
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < rows.Count;
            if (i < rows.Count) fill(slots[i], rows[i]);
        }

        if (!haveMovedUp) return;
        foreach (var slot in slots)
            foreach (var control in slot.Object.GetComponentsInChildren<Control>()) control.ChangeMeaning();
    }

    /// <summary>Of a slot, in the slot folder or else the folder above it.</summary>
    public static string FindTemplateKey(string prefabName)
    {
        var slotKey = SlotFolder + prefabName + ContentKeys.Template;
        return World.Current.Service<ContentSystem>().Index.TryFind(slotKey, out _) ? slotKey : UIFolder + prefabName + ContentKeys.Template;
    }
}
