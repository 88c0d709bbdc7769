namespace Toybox;

/// <summary>Finds the UI elements at a screen position.</summary>
sealed class UiHitTester : IHitTester
{
    // Distance between consecutively drawn elements in a hit test, so that the topmost element counts as the nearest.
    const float DistanceStep = 1e-4f;

    public static readonly UiHitTester Instance = new();

    UiRoot root = null!;
    Vector2 pixel;
    List<PointerHit> hits = null!;

    // Number of rectangles that have been visited so far, in drawing order.
    int drawIndex;

    // Sorting order of the current pass. There is one pass for each order, as in rendering.
    int pass;
    int? nextPass;

    public void FindHits(Vector2 position, List<PointerHit> into)
    {
        pixel = position;
        hits = into;
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            root = Ui.Roots[i];
            drawIndex = 0;
            if (!root.IsOnScreen || IsBesideScene(root.SlidePixels)) continue;
            nextPass = UiOrder.MinOrder;
            while (nextPass is { } order)
            {
                pass = order;
                nextPass = null;
                Visit(root.Rect, blocksTouches: true, order: 0);
            }
        }
        // Clears the reference, which would otherwise keep the scene in memory.
        root = null!;
    }

    // Whether the screen position is outside a scene that is sliding across the screen.
    bool IsBesideScene(float shift) => shift > 0 && pixel.X < shift || shift < 0 && pixel.X >= Screen.Width + shift;

    void Visit(UiRect rect, bool blocksTouches, int order)
    {
        bool isWithinMask = true;
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsActiveAndEnabled) continue;
            if (component is UiGroup group) blocksTouches = (blocksTouches || group.IgnoresParentGroups) && group.BlocksTouches;
            else if (component is UiMask mask) isWithinMask = rect.PixelToLocal(pixel) is { } point && mask.IsOpenAt(rect.Area, point);
            else if (component is UiOrder ownOrder) order = ownOrder.SortingOrder;
        }
        nextPass = UiOrder.FindNextPass(nextPass, pass, order);
        if (order == pass)
        {
            drawIndex++;
            if (blocksTouches) TestGraphic(rect);
        }
        if (!isWithinMask) return;
        foreach (var child in rect.Transform.ChildList)
        {
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Visit(childRect, blocksTouches, order);
        }
    }

    // Tests the first graphic of the rectangle that receives touches.
    void TestGraphic(UiRect rect)
    {
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not UiGraphic { ReceivesTouches: true, IsActiveAndEnabled: true } graphic) continue;
            TestGraphic(rect, graphic);
            return;
        }
    }

    void TestGraphic(UiRect rect, UiGraphic graphic)
    {
        var camera = root.Camera.AliveOrNull();
        if (rect.PixelToLocal(pixel, camera) is not { } position || !rect.Area.Expanded(graphic.TouchMargin).Contains(position)) return;
        var point = rect.Transform.PointToWorld(new(position, 0));
        if (camera is null)
        {
            hits.Add(new(graphic, point, Pointers.TopLayer + root.SortingOrder, -drawIndex, IsSolid: true));
            return;
        }
        float distance = Vector3.Distance(camera.Transform.Position, point) - drawIndex * DistanceStep;
        hits.Add(new(graphic, point, camera.Depth, distance, IsSolid: true));
    }
}
