using Mobbi.Analytics;
using BannerData = Mobbi.UI.BannerController.BannerData;

namespace Mobbi.UI;

/// <summary>
/// Endless carousel of banners that scrolls automatically or by dragging. It snaps to the nearest banner after a drag, and to the next one
/// after a flick.
/// </summary>
public class BannerView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    const float ScrollSeconds = .5f;

    /// <summary>Inactive template that is copied for each banner.</summary>
    public BannerCell template = null!;

    readonly List<BannerCell> cells = [];

    // Index of the banner in the centre. Has a fractional part while the centre is between two banners.
    float scrollPosition;
    BannerFlick flick;
    Tweener? scrollTween;
    PointerEvent? dragPointer;

    // Banner in the centre at the start of the drag, or null while the carousel was scrolling.
    BannerCell? draggedBanner;

    // Time at which the carousel next scrolls automatically, in seconds of game time. Not delayed while the view is disabled.
    double nextScrollTime;

    public event Action<BannerData>? Tapped;

    /// <summary>Raised when an automatic scroll starts or ends.</summary>
    public event Action? AutoScrollBegin, AutoScrollComplete;

    public Vector2 CellSize { get; set; } = new(800, 400);

    /// <summary>Delay between <see cref="ShowBanners"/> and the first automatic scroll, in seconds.</summary>
    public float FirstScrollDelay { get; set; } = 1;

    /// <summary>Interval between automatic scrolls, in seconds.</summary>
    public float AutoScrollInterval { get; set; } = 8;

    UiRect Rect => Object.GetOrAdd<UiRect>();

    public void ShowBanners(IReadOnlyList<BannerData> data)
    {
        RemoveBanners();
        foreach (var entry in data)
        {
            var cell = template.Object.Copy(Transform, isActive: true).Require<BannerCell>();
            cell.Object.Require<UiRect>().Size = CellSize;
            cell.Refresh(entry);
            cells.Add(cell);
        }
        UpdatePositions();
        nextScrollTime = Time.Now + FirstScrollDelay;
    }

    protected override void OnUpdate()
    {
        if (dragPointer is not null || cells.Count < 2 || Time.Now < nextScrollTime) return;
        AutoScrollBegin?.Invoke();
        ScrollTo(MathF.Round(scrollPosition) + 1).WhenDone(() => AutoScrollComplete?.Invoke());
    }

    public void OnPointerDown(PointerEvent pointer) => RestartAutoScroll();

    public void OnDragBegin(PointerEvent pointer)
    {
        if (dragPointer is { IsDown: true }) return;
        dragPointer = pointer;
        draggedBanner = cells.Find(static cell => cell.IsInCentre);
        pointer.CanClick = false;
        flick = default;
        scrollTween?.Kill();
        HandleBeginDrag(pointer);
    }

    public void HandleBeginDrag(PointerEvent pointer) =>
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_banner_scroll);

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != dragPointer || Rect.Root is not { } root) return;
        float movement = -pointer.Delta.X / root.ScaleFactor / CellSize.X;
        flick.Add(movement);
        MoveTo(scrollPosition + movement);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer != dragPointer) return;
        dragPointer = null;
        if (pointer.MayBeTap && !pointer.IsHorizontalFlick()) draggedBanner?.Tap();
        ScrollTo(flick.GetTargetPosition(scrollPosition));
    }

    void RestartAutoScroll() => nextScrollTime = Time.Now + AutoScrollInterval;

    Tweener ScrollTo(float target)
    {
        RestartAutoScroll();
        scrollTween?.Kill();
        scrollTween = Tweening.FromTo(this, scrollPosition, target, ScrollSeconds, MoveTo).WithEase(Ease.InOutQuad);
        return scrollTween;
    }

    void MoveTo(float newPosition)
    {
        scrollPosition = newPosition;
        UpdatePositions();
    }

    void UpdatePositions()
    {
        for (int i = 0; i < cells.Count; i++) PlaceCell(cells[i], GetOffsetFromCentre(i));
    }

    void PlaceCell(BannerCell cell, float offset)
    {
        cell.Object.Require<UiRect>().AnchoredPosition = new(offset * CellSize.X, 0);
        cell.OnPositionUpdated(BannerCell.CentrePosition + offset / 2);
    }

    // Returns the distance of a banner from the centre as a number of banners, in the shorter direction around the loop.
    float GetOffsetFromCentre(int index)
    {
        float halfLoop = cells.Count / 2f;
        return (index - scrollPosition + halfLoop).Wrapped(cells.Count) - halfLoop;
    }

    public void RaiseTapped(BannerData data) => Tapped?.Invoke(data);

    public void RemoveBanners()
    {
        foreach (var cell in cells)
            if (cell.IsAlive) cell.Object.Destroy();
        cells.Clear();
    }
}
