namespace Mobbi.UI;

/// <summary>
/// Carousel of panels that scrolls by dragging or flicking. Only the centre panel is interactive; tapping a neighbouring panel scrolls to
/// it.
/// </summary>
public class FlickNavigation : Component, IPointerDown, IDrag, IPointerUp
{
    // Minimum speed of a flick when the pointer is released, in canvas units per second.
    const float MinFlickSpeed = 200;

    // Minimum speed at which the carousel scrolls after a flick, in canvas units per second.
    const float MinFlickScrollSpeed = 1000;

    const float TapSpeed = 2000;
    const float ArrowSpeed = 1500;
    const float DefaultSpeed = 100;

    // Duration of the movement in which the nearest panel snaps to the centre, in seconds.
    const float SettleDuration = .5f;

    /// <summary>Viewport of the carousel.</summary>
    public UiRect wraperRect = null!;

    public List<UiRect> panels = [];

    /// <summary>Visible fraction of the panels next to the centre panel on narrow screens, from 0 to 1.</summary>
    public float peekAmountMin = .2f;

    /// <summary>Visible fraction of the panels next to the centre panel on wide screens, from 0 to 1.</summary>
    public float peekAmountMax = .6f;

    /// <summary>Minimum length of a flick, in canvas units. A shorter movement counts as a tap.</summary>
    public float minFlickDistance = 20;

    public SceneObject? breadCrumbsPanel;

    /// <summary>Prefab of a dot in the page indicator. One is created per panel. Requires a <see cref="UiToggle"/>.</summary>
    public SceneObject? breadCrumbPrefab;

    public UiButton? leftArrow;
    public UiButton? rightArrow;

    public SceneObject? uiBackGround;

    /// <summary>Index of the panel that is in the centre at the start.</summary>
    public int initTargetPos;

    /// <summary>Reference canvas height for which the panels were designed, in canvas units.</summary>
    public float defaultCanvasHeight = 1536;

    /// <summary>How strongly the panels scale with the canvas height, from 0 (constant size) to 1 (proportional).</summary>
    public float matchCanvasScale = 1;

    readonly SwipeVelocity swipeVelocity = new();
    readonly BreadCrumbs breadCrumbs = new();

    // The touch that currently controls the carousel, or null.
    FlickMenuTouch? touch;
    Coroutine? scrolling;

    // Factor that converts pixels to canvas units.
    float canvasScale = 1;

    PanelRow? panelRow;
    int currentTargetPos;
    int lastIndex = -1;

    /// <summary>Raised when another panel becomes the one nearest to the centre. The argument is its index.</summary>
    public event Action<int>? onFocusChange;

    /// <summary>Raised when the carousel has stopped scrolling. The argument is the index of the centre panel.</summary>
    public event Action<int>? onPanelsSettle;

    PanelRow Row => panelRow ??= new(panels);

    FlickMenuArrows Arrows => new(leftArrow, rightArrow, panels.Count);

    protected override void OnStarted()
    {
        FitPanelsToScreen();
        if (breadCrumbPrefab is not null && breadCrumbsPanel is not null)
            breadCrumbs.Add(panels.Count, breadCrumbPrefab, breadCrumbsPanel, BreadCrumbClicked);
        currentTargetPos = initTargetPos;
        SetFocus(initTargetPos);
        Arrows.Connect(SideNavClicked);
    }

    void FitPanelsToScreen()
    {
        float scale = 1;
        if (GetCanvas() is { ReferenceSize: { } reference })
        {
            canvasScale = reference.Y / Screen.Size.Y;
            scale = matchCanvasScale * (reference.Y / defaultCanvasHeight - 1) + 1;
        }
        PeekAmount peekAmount = new(peekAmountMin, peekAmountMax);
        Row.FitTo(wraperRect, scale, peekAmount.ForScreen(Screen.Size));
    }

    public UiRoot? GetCanvas() => Object.GetInParents<UiRoot>();

    protected override void OnEnabled() => touch = null;

    protected override void OnUpdate()
    {
        int nearest = Row.NearestIndex;
        if (nearest == lastIndex) return;
        lastIndex = nearest;
        breadCrumbs.Select(nearest);
        // Arrows that are no longer available are hidden when the carousel has stopped.
        Arrows.EnableAvailable(nearest);
        onFocusChange?.Invoke(nearest);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touch is not null) return;
        bool isCovered = Pointers.FindHits(pointer.Position) is [var hit, ..] && hit.Object != Object;
        if (isCovered) return;
        scrolling?.Stop();
        swipeVelocity.Begin(this, GetCanvasX(pointer));
        var panel = GetCentrePanelAt(pointer.Position);
        touch = new(pointer, Row.FirstPanelX, panel);
        panel?.BoxFingerDown(pointer.Position);
    }

    // Returns the panel in the centre of the carousel if it contains the given screen position, otherwise null.
    FlickMenuPanel? GetCentrePanelAt(Vector2 position)
    {
        var centrePanel = panels[Row.NearestIndex];
        return centrePanel.Contains(position) ? centrePanel.Object.Get<FlickMenuPanel>() : null;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (touch is null || !touch.IsBy(pointer)) return;
        swipeVelocity.Follow(GetCanvasX(pointer));
        touch.Follow(pointer, canvasScale, minFlickDistance);
        Row.DragTo(touch.FirstPanelX);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (touch is not { } endedTouch || !endedTouch.IsBy(pointer)) return;
        touch = null;
        float speed = swipeVelocity.End(GetCanvasX(pointer));
        if (endedTouch.IsDrag) Release(speed);
        else Tap(pointer.Position);
        endedTouch.End(pointer);
    }

    // Scrolls to the next panel after a fast drag, or to the nearest one after a slow drag.
    void Release(float speed)
    {
        if (MathF.Abs(speed) < MinFlickSpeed) Settle();
        else if (speed > 0) FlickRight(speed);
        else FlickLeft(speed);
    }

    // Returns the x coordinate of a pointer in canvas units.
    float GetCanvasX(PointerEvent pointer) => pointer.Position.X * canvasScale;

    public void Tap(Vector2 position)
    {
        int tapped = panels.FindIndex(panel => panel.Contains(position));
        int nearest = Row.NearestIndex;
        bool isNeighbour = tapped >= 0 && tapped != nearest;
        if (isNeighbour)
        {
            ScrollBy(Math.Sign(tapped - nearest), TapSpeed);
            return;
        }
        if (tapped == nearest) panels[tapped].Object.Get<FlickMenuPanel>()?.BoxTapped(position);
        Settle();
    }

    public void Settle() => ScrollBy(panelCount: 0, speed: 0);

    public void FlickRight(float speed) => ScrollBy(-1, MathF.Max(speed, MinFlickScrollSpeed));

    public void FlickLeft(float speed) => ScrollBy(1, MathF.Min(speed, -MinFlickScrollSpeed));

    public void BreadCrumbClicked(int bcIndex) => ScrollBy(bcIndex - Row.NearestIndex, TapSpeed);

    /// <summary>Scrolls the carousel to the next or previous panel.</summary>
    /// <param name="dir">1 for the next panel, -1 for the previous one.</param>
    public void SideNavClicked(int dir)
    {
        Row.ShowPanel(currentTargetPos);
        ScrollBy(dir, ArrowSpeed);
    }

    void ScrollBy(int panelCount, float speed) => Restart(ref scrolling, MoveBoxes(panelCount, speed));

    /// <summary>Coroutine that scrolls the carousel by a number of panels. 0 snaps to the nearest panel.</summary>
    /// <param name="speed">Speed in canvas units per second, or 0 for the default speed. Ignored when snapping to the nearest
    /// panel.</param>
    public IEnumerator<Wait> MoveBoxes(int shiftValue, float speed)
    {
        int targetIndex = Row.GetIndexAfterShift(shiftValue);
        currentTargetPos = targetIndex;
        float startX = Row.FirstPanelX;
        float endX = Row.GetFirstPanelX(targetIndex);
        float duration = shiftValue == 0 ? SettleDuration : GetScrollDuration(endX - startX, speed);
        yield return Over(duration, t => Row.FirstPanelX = Blend.Lerp(startX, endX, Ease.OutQuad.Evaluate(t)));
        ReportSettled(targetIndex);
    }

    static float GetScrollDuration(float distance, float speed) => MathF.Abs(distance / (speed == 0 ? DefaultSpeed : speed));

    void ReportSettled(int index)
    {
        Arrows.ShowOnlyAvailable(index);
        onPanelsSettle?.Invoke(index);
    }

    public void SetFocus(int i)
    {
        if (panels.Count == 0) return;
        int index = Row.ClampIndex(i);
        Row.ShowPanel(index);
        ReportSettled(index);
    }

    /// <summary>Returns the UI object in front of the carousel at a screen position in pixels, or null if there is none.</summary>
    public SceneObject? PointerOverUIObject(Vector2 position)
    {
        if (Pointers.FindHits(position) is not [var hit, ..]) return null;
        bool isPartOfMenu = hit.Object == uiBackGround || IsChildOfBox(hit.Object.Transform);
        return isPartOfMenu ? null : hit.Object;
    }

    public bool IsChildOfBox(Transform transform) =>
        panels.Exists(panel => panel.Transform == transform || transform.IsDescendantOf(panel.Transform));
}
