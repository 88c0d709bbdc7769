namespace Toybox;

/// <summary>Finds the UI elements at a screen position.</summary>
sealed class UiHitTester : IHitTester
{
    public static readonly UiHitTester Instance = new();

    public void FindHits(Vector2 position, List<PointerHit> into)
    {
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.IsOnScreen && !IsBesideScene(position, root.SlidePixels)) new HitSearch(root, position, into).Run();
        }
    }

    // Whether the screen position is outside a scene that is sliding across the screen.
    static bool IsBesideScene(Vector2 pixel, float shift) => shift > 0 && pixel.X < shift || shift < 0 && pixel.X >= Screen.Width + shift;

    /// <summary>Hit test of a single canvas. Visits the UI elements in drawing order.</summary>
    struct HitSearch(UiRoot root, Vector2 pixel, List<PointerHit> hits)
    {
        // Difference in distance between consecutively drawn elements, which makes the topmost element the nearest one.
        const float DistanceStep = 1e-4f;

        readonly Camera? camera = root.Camera.AliveOrNull();

        // Number of UI elements visited so far.
        int drawIndex;

        // Sorting order of the elements that are currently tested. Like rendering, the test has one pass for each sorting order.
        int currentPass;
        int? nextPass = UiOrder.MinOrder;

        public void Run()
        {
            while (nextPass is { } order)
            {
                currentPass = order;
                nextPass = null;
                Visit(root.Rect, new(IsWithinMask: true, BlocksTouches: true, Order: 0));
            }
        }

        void Visit(UiRect rect, Layer parent)
        {
            var layer = ReadLayer(rect, parent);
            nextPass = UiOrder.FindNextPass(nextPass, currentPass, layer.Order);
            if (layer.Order == currentPass)
            {
                drawIndex++;
                if (layer.BlocksTouches) Test(rect);
            }
            if (!layer.IsWithinMask) return;
            foreach (var child in rect.Transform.ChildList)
                if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Visit(childRect, layer);
        }

        // Combines the group, mask and sorting order of a rectangle with the values of its parent.
        readonly Layer ReadLayer(UiRect rect, Layer parent)
        {
            var layer = parent;
            var components = rect.Object.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (!components[i].IsActiveAndEnabled) continue;
                switch (components[i])
                {
                    case UiGroup group:
                        layer.BlocksTouches = (layer.BlocksTouches || group.IgnoresParentGroups) && group.BlocksTouches;
                        break;
                    case UiMask mask:
                        layer.IsWithinMask = rect.PixelToLocal(pixel) is { } point && mask.IsOpenAt(rect.Area, point);
                        break;
                    case UiOrder order:
                        layer.Order = order.SortingOrder;
                        break;
                }
            }
            return layer;
        }

        // Adds a hit if the position is on a graphic that receives touches.
        readonly void Test(UiRect rect)
        {
            if (FindTouchable(rect) is not { } graphic || rect.PixelToLocal(pixel, camera) is not { } position) return;
            if (!rect.Area.Expanded(graphic.TouchMargin).Contains(position)) return;
            var point = rect.Transform.PointToWorld(new(position, 0));
            hits.Add(camera is null
                ? new(graphic, point, Pointers.TopLayer + root.SortingOrder, -drawIndex, IsSolid: true)
                : new(graphic, point, camera.Depth, DistanceTo(point, camera), IsSolid: true));
        }

        readonly float DistanceTo(Vector3 point, Camera camera) =>
            Vector3.Distance(camera.Transform.Position, point) - drawIndex * DistanceStep;

        static UiGraphic? FindTouchable(UiRect rect)
        {
            var components = rect.Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is UiGraphic { ReceivesTouches: true, IsActiveAndEnabled: true } graphic) return graphic;
            return null;
        }
    }

    /// <summary>Properties of a rectangle at the tested position, which its children inherit.</summary>
    /// <param name="IsWithinMask">False if a mask of the rectangle hides its children there.</param>
    record struct Layer(bool IsWithinMask, bool BlocksTouches, int Order);
}
