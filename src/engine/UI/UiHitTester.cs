namespace Toybox;

/// <summary>Finds the UI elements at a screen position.</summary>
sealed class UiHitTester : IHitTester
{
    // Distance between consecutively drawn elements in a hit test, so that the topmost element counts as the nearest.
    const float DistanceStep = 1e-4f;

    public static readonly UiHitTester Instance = new();

    /// <summary>Hit test of one user interface.</summary>
    struct HitSearch(UiRoot root, Vector2 pixel, List<PointerHit> hits)
    {
        public readonly UiRoot Root = root;
        public readonly Vector2 Pixel = pixel;
        public readonly List<PointerHit> Hits = hits;

        /// <summary>Number of rectangles that have been visited so far, in drawing order.</summary>
        public int DrawIndex;

        /// <summary>Sorting order of the current pass. There is one pass for each order, as in rendering.</summary>
        public int Pass;

        public int? NextPass = UiOrder.MinOrder;
    }

    /// <summary>Properties of a rectangle at the tested position, which its children inherit.</summary>
    /// <param name="IsWithinMask">False if a mask of the rectangle hides its children there.</param>
    readonly record struct Layer(bool IsWithinMask, bool BlocksTouches, int Order);

    public void FindHits(Vector2 position, List<PointerHit> into)
    {
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (!root.IsOnScreen || IsBesideScene(position, root.SlidePixels)) continue;
            var search = new HitSearch(root, position, into);
            while (search.NextPass is { } order)
            {
                search.Pass = order;
                search.NextPass = null;
                Visit(ref search, root.Rect, blocksTouches: true, order: 0);
            }
        }
    }

    // Whether the screen position is outside a scene that is sliding across the screen.
    static bool IsBesideScene(Vector2 pixel, float shift) => shift > 0 && pixel.X < shift || shift < 0 && pixel.X >= Screen.Width + shift;

    static void Visit(ref HitSearch search, UiRect rect, bool blocksTouches, int order)
    {
        var layer = ReadLayer(rect, search.Pixel, blocksTouches, order);
        search.NextPass = UiOrder.FindNextPass(search.NextPass, search.Pass, layer.Order);
        if (layer.Order == search.Pass)
        {
            search.DrawIndex++;
            if (layer.BlocksTouches) TestGraphic(search, rect);
        }
        if (!layer.IsWithinMask) return;
        foreach (var child in rect.Transform.ChildList)
        {
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect)
                Visit(ref search, childRect, layer.BlocksTouches, layer.Order);
        }
    }

    // Combines the group, mask and sorting order of a rectangle with the values of its parent.
    static Layer ReadLayer(UiRect rect, Vector2 pixel, bool blocksTouches, int order)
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
        return new(isWithinMask, blocksTouches, order);
    }

    // Tests the first graphic of the rectangle that receives touches.
    static void TestGraphic(in HitSearch search, UiRect rect)
    {
        var components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not UiGraphic { ReceivesTouches: true, IsActiveAndEnabled: true } graphic) continue;
            TestGraphic(search, rect, graphic);
            return;
        }
    }

    static void TestGraphic(in HitSearch search, UiRect rect, UiGraphic graphic)
    {
        var camera = search.Root.Camera.AliveOrNull();
        if (rect.PixelToLocal(search.Pixel, camera) is not { } position) return;
        if (!rect.Area.Expanded(graphic.TouchMargin).Contains(position)) return;
        var point = rect.Transform.PointToWorld(new(position, 0));
        if (camera is null)
        {
            search.Hits.Add(new(graphic, point, Pointers.TopLayer + search.Root.SortingOrder, -search.DrawIndex, IsSolid: true));
            return;
        }
        float distance = Vector3.Distance(camera.Transform.Position, point) - search.DrawIndex * DistanceStep;
        search.Hits.Add(new(graphic, point, camera.Depth, distance, IsSolid: true));
    }
}
