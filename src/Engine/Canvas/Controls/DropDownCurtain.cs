/*
 * Lends a drop-down's list to a temporary object that covers the outermost ancestor with a
 * rectangle, so that clicks beside the list land on the curtain. Open creates this object and
 * fills the list with one copy of the template item per option. Close removes the copies and hands
 * the list back, ready for the next opening.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Covers the whole canvas while a drop-down list is open, and closes the list when the player clicks outside it.</summary>
internal sealed class DropDownCurtain : Widget, IPointerClick
{
    private DropDown owner = null!;
    private RectNode list = null!;
    private SceneObject home = null!;

    public static DropDownCurtain Open(DropDown owner)
    {
        var top = owner.Object;
        while (top.Parent?.Rect != null) top = top.Parent;
        var curtain = new SceneObject("drop-down curtain", top) { Layer = owner.Object.Layer };
        curtain.AddComponent<RectNode>().Stretch(Vector2.Zero, Vector2.One);
        curtain.AddComponent<TouchArea>();
        var made = curtain.AddComponent<DropDownCurtain>(it => (it.owner, it.list, it.home) = (owner, owner.List!, owner.List!.Object.Parent!));
        made.Fill();
        return made;
    }

    /// <summary>
    /// Goes through the owner, because DropDown.Close also drops its reference to the curtain and
    /// clears CanvasInput.OpenDropDown.
    /// </summary>
    public void OnPointerClick(PointerEvent pointer) => owner.Close();

    public void Close()
    {
        foreach (var item in list.Object.GetComponentsInChildren<DropDownItem>(includeHidden: true))
            if (item != owner.Item) item.Object.Destroy();
        list.Object.IsActive = false;
        // The list is still a child of the curtain here, so it must go home before the curtain is
        // destroyed.
        list.Object.SetParent(home);
        Object.Destroy();
    }

    private void Fill()
    {
        var pattern = owner.Item!;
        for (var i = 0; i < owner.Options.Count; i++)
        {
            var item = pattern.Object.Clone(pattern.Object.Parent).GetComponent<DropDownItem>()!;
            (item.Owner, item.Index) = (owner, i);
            item.Object.IsActive = true;
            item.Show(owner.Options[i], i == owner.Index);
        }

        list.Object.IsActive = true;
        list.Width = owner.Rect.Width;
        list.Height = Math.Min(owner.MostHeight, owner.Options.Count * pattern.Rect.Height + owner.ListFrame);
        PutBeside();
        list.Object.SetParent(Object);
    }

    /// <summary>Places the list below the control, or above it if there is no room below.</summary>
    private void PutBeside()
    {
        // The room under the control, in the curtain's coordinates. If the curtain's bottom is at
        // -540 and the control's at -200, 340 is left: a list of 332 opens below, one of 480
        // above.
        var below = Object.ToLocal(ToPoint(owner.Object, owner.Rect.Min)).Y - Rect.Min.Y;
        var fits = below >= list.Height;
        list.Pivot = new(0.5f, fits ? 1 : 0);
        list.SetAnchors(new(0.5f, fits ? 0 : 1), new(0.5f, fits ? 0 : 1));
        list.AnchoredPosition = Vector2.Zero;
    }

    private static Vector2 ToPoint(SceneObject node, Vector2 local) => Vector2.Transform(local, node.ToWorld);
}
