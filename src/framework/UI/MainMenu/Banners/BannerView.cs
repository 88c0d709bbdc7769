using Mobbi.Analytics;
using BannerData = Mobbi.UI.BannerController.BannerData;

namespace Mobbi.UI;

/// <summary>
/// Banners in a ring, one in the middle of the view. They go on by themselves, and a finger can push them. Whoever lets go between two gets
/// the nearest, or with a flick the next.
/// </summary>
public class BannerView : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    // Seconds in which the next banner comes.
    const float ScrollTime = .5f;

    // Banners a second: a finger that lets go at a higher speed has flicked.
    const float Flick = .6f;

    /// <summary>A sleeping banner that all others are copied from.</summary>
    public BannerCell template = null!;

    readonly List<BannerCell> cells = [];
    float position, speed;
    Tweener? scrolling;
    PointerEvent? holder;

    // The moment at which the next banner comes by itself. Fingers and new intervals move it, also while the view is switched off.
    double nextScroll;

    public event Action<BannerData>? Tapped;

    /// <summary>The next banner comes by itself: it sets off, and has arrived.</summary>
    public event Action? AutoScrollBegin, AutoScrollComplete;

    public Vector2 CellSize { get; set; } = new(800, 400);

    /// <summary>In seconds.</summary>
    public float AutoScrollInterval { get; set; } = 8;

    UiRect Rect => Object.GetOrAdd<UiRect>();

    public void Setup(IReadOnlyList<BannerData> data)
    {
        CleanUp();
        foreach (var entry in data)
        {
            var cell = template.Object.Copy(Transform, isActive: true).Require<BannerCell>();
            cell.Object.Require<UiRect>().Size = CellSize;
            cell.Refresh(entry);
            cells.Add(cell);
        }
        Place();
        Rest();
    }

    public void CleanUp()
    {
        foreach (var cell in cells)
            if (cell.IsAlive) cell.Object.Destroy();
        cells.Clear();
    }

    public void Tap(BannerData data) => Tapped?.Invoke(data);

    public void HandleBeginDrag(PointerEvent finger) =>
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_banner_scroll);

    public void OnPointerDown(PointerEvent finger) => Rest();

    public void OnDragBegin(PointerEvent finger)
    {
        if (holder is { IsDown: true }) return;
        holder = finger;
        finger.CanClick = false;
        speed = 0;
        scrolling?.Kill();
        HandleBeginDrag(finger);
    }

    public void OnDrag(PointerEvent finger)
    {
        if (finger != holder || Rect.Root is not { } root) return;
        float way = -finger.Delta.X / root.ScaleFactor / CellSize.X;
        speed = float.Lerp(speed, way / Time.Step, .3f);
        MoveTo(position + way);
    }

    public void OnDragEnd(PointerEvent finger)
    {
        if (finger != holder) return;
        holder = null;
        float target = MathF.Abs(speed) > Flick ? (speed > 0 ? MathF.Ceiling(position) : MathF.Floor(position)) : MathF.Round(position);
        ScrollTo(target);
    }

    protected override void OnUpdate()
    {
        if (holder is not null || cells.Count < 2 || Time.Now < nextScroll) return;
        double began = Time.Now;
        AutoScrollBegin?.Invoke();
        ScrollTo(MathF.Round(position) + 1).WhenDone(() =>
        {
            // The interval may have been changed meanwhile.
            nextScroll = began + AutoScrollInterval;
            AutoScrollComplete?.Invoke();
        });
    }

    void Rest() => nextScroll = Time.Now + AutoScrollInterval;

    Tweener ScrollTo(float target)
    {
        Rest();
        scrolling?.Kill();
        return scrolling = Tweening.Value(this, position, target, ScrollTime, MoveTo).Eased(Ease.InOutQuad);
    }

    void MoveTo(float to)
    {
        position = to;
        Place();
    }

    void Place()
    {
        int count = cells.Count;
        for (int i = 0; i < count; i++)
        {
            // Around the ring, whichever way is shorter.
            float offset = (i - position + count / 2f).Wrapped(count) - count / 2f;
            cells[i].Object.Require<UiRect>().AnchoredPosition = new(offset * CellSize.X, 0);
            cells[i].OnPositionUpdated(.5f + offset / 2);
        }
    }
}
