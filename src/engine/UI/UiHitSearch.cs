namespace Toybox;

/// <summary>Hit test of a single user interface: finds the UI elements at a screen position, in drawing order.</summary>
struct UiHitSearch(UiRoot root, Vector2 pixel, List<PointerHit> hits)
{
    // Difference in distance between consecutively drawn elements, which makes the topmost element the nearest one.
    const float DistanceStep = 1e-4f;

    readonly Camera? camera = root.Camera.AliveOrNull();

    // Number of UI elements visited so far.
    int drawIndex;

    // Whether the topmost hit so far is a loose piece that is opaque at the position.
    bool isOpaquePieceBelow;

    // Like rendering, the test has one pass for each sorting order.
    UiPasses passes = new();

    /// <summary>Adds all touched graphics to the list of hits.</summary>
    public void Run()
    {
        while (passes.TryBegin()) Visit(root.Rect, new(IsWithinMask: true, BlocksTouches: true, Order: 0));
    }

    void Visit(UiRect rect, UiTouchLayer parent)
    {
        var layer = parent.ForChild(rect, pixel);
        passes.Schedule(layer.Order);
        if (layer.Order == passes.Order)
        {
            drawIndex++;
            if (layer.BlocksTouches) Test(rect);
        }
        if (!layer.IsWithinMask) return;
        foreach (var child in rect.Transform.ChildList)
            if (child.Object.IsActive && child.Object.Get<UiRect>() is { } childRect) Visit(childRect, layer);
    }

    // Adds a hit if the position is on a graphic that receives touches.
    void Test(UiRect rect)
    {
        if (FindTouchable(rect) is not { } graphic || rect.PixelToLocal(pixel, camera) is not { } position) return;
        if (!rect.Area.Expanded(graphic.TouchMargin).Contains(position)) return;
        bool isOpaquePiece = graphic.IsLoosePiece && graphic.IsOpaqueAt(position);
        bool isGapAbovePiece = graphic.IsLoosePiece && !isOpaquePiece && isOpaquePieceBelow;
        if (isGapAbovePiece) return;
        isOpaquePieceBelow = isOpaquePiece;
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
