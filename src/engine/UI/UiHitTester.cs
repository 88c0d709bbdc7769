namespace Toybox;

/// <summary>Tells which parts of user interfaces lie under a finger.</summary>
sealed class UiHitTester : IHitTester
{
    // Tells neighbours in the drawing order apart, in units of distance.
    const float Step = 1e-4f;

    public static readonly UiHitTester All = new();

    UiRoot root = null!;
    Vector2 pixel;
    int drawn;
    int round;
    int? next;
    List<PointerHit> hits = null!;

    public void FindHits(Vector2 position, List<PointerHit> into)
    {
        pixel = position;
        hits = into;
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            root = Ui.Roots[i];
            drawn = 0;
            if (!root.IsOnScreen || root.Shift > 0 && pixel.X < root.Shift || root.Shift < 0
                && pixel.X >= Screen.Width + root.Shift) continue;
            for (next = UiOrder.MinOrder; next is { } order;)
            {
                round = order;
                next = null;
                Visit(root.Rect, blocks: true, order: 0);
            }
        }
        // Until the next touch it would hold on to its scene, and to all that one knows.
        root = null!;
    }

    // Counts on in the order of drawing: what comes later is on top.
    void Visit(UiRect rect, bool blocks, int order)
    {
        bool isOpen = true;
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsActiveAndEnabled) continue;
            if (component is UiGroup group) blocks = (blocks || group.IgnoresParentGroups) && group.BlocksTouches;
            else if (component is UiMask mask) isOpen = rect.ToLocal(pixel) is { } point && mask.IsOpenAt(rect.Area, point);
            else if (component is UiOrder own) order = own.SortingOrder;
        }
        bool isDue = UiOrder.IsDue(order, round, ref next);
        if (isDue) drawn++;
        for (int i = 0; isDue && i < components.Count; i++)
            if (components[i] is UiGraphic { ReceivesTouches: true, IsActiveAndEnabled: true } graphic && blocks)
            {
                TestGraphic(rect, graphic);
                break;
            }
        if (!isOpen) return;
        foreach (var child in rect.Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } below) Visit(below, blocks, order);
    }

    void TestGraphic(UiRect rect, UiGraphic graphic)
    {
        var camera = root.Camera.OrNull();
        if (rect.ToLocal(pixel, camera) is not { } position || !rect.Area.Grown(graphic.TouchMargin).Contains(position)) return;
        var point = rect.Transform.PointToWorld(new(position, 0));
        hits.Add(camera is null
            ? new(graphic, point, Pointers.TopLayer + root.SortingOrder, -drawn, IsSolid: true)
            : new(graphic, point, camera.Depth, Vector3.Distance(camera.Transform.Position, point) - drawn * Step, IsSolid: true));
    }
}
