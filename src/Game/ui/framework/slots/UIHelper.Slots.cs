using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.UI.Window;

namespace Karvex.Misc;

/// <summary>Helper methods for lists of slots. Unused slots are hidden, not removed.</summary>
public static partial class UIHelper
{
    /// <summary>Creates a slot from its template.</summary>
    /// <returns>Null if the template is missing or has no such component.</returns>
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
        parent.GetComponentInParents<UIWindowBase>()?.AddSoundsToNewCells();
        return slot;
    }

    /// <summary>Creates slots until the list has <paramref name="count"/> of them.</summary>
    public static void CreateSlot<T>(string prefabName, List<T> slots, SceneObject parent, float scale, int count) where T : Component
    {
        while (slots.Count < count && CreateSlot(prefabName, slots, parent, scale) != null) { }
    }

    /// <summary>Fills one slot for each row and hides the rest.</summary>
    public static void ShowSlots<TSlot, TRow>(List<TSlot> slots, IReadOnlyList<TRow> rows, Action<TSlot, TRow> fill) where TSlot : Component
    {
        var haveMovedUp = rows.Count < slots.Count && slots[rows.Count].Object.IsActive;
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < rows.Count;
            if (i < rows.Count) fill(slots[i], rows[i]);
        }

        if (!haveMovedUp) return;
        // Ignore the second click of a double click, because it could hit a row that has moved up.
        foreach (var slot in slots)
            foreach (var control in slot.Object.GetComponentsInChildren<Control>()) control.ChangeMeaning();
    }

    /// <summary>Returns the template key of a slot. The template is in the slot folder or in its parent folder.</summary>
    public static string FindTemplateKey(string prefabName)
    {
        var slotKey = SlotFolder + prefabName + ContentKeys.Template;
        return World.Current.Service<ContentSystem>().Index.TryFind(slotKey, out _) ? slotKey : UIFolder + prefabName + ContentKeys.Template;
    }
}
