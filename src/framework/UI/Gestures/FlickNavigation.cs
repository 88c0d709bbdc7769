namespace Mobbi.UI;

/// <summary>
/// A row of panels that a finger drags and flicks from one to the next. The one in the middle gets touches; a touch on another fetches
/// that one. Panels are placed from the first.
/// </summary>
public class FlickNavigation : Component, IPointerDown, IDrag, IPointerUp
{
    // Speeds in units of the canvas a second: a finger that is slower has not flicked.
    const float SlowestFlick = 200;

    // However slow the flick was, the row glides at least so fast.
    const float SlowestGlide = 1000;

    // How fast it glides after a tap on a panel, or on an arrow.
    const float TapSpeed = 2000, ArrowSpeed = 1500;

    // Seconds in which the nearest panel comes to the middle.
    const float SettleSeconds = .5f;

    /// <summary>What is seen of the row.</summary>
    public UiRect wraperRect = null!;

    public List<UiRect> panels = [];

    /// <summary>The share of its width by which a neighbour shows, on narrow and on wide screens.</summary>
    public float peekAmountMin = .2f, peekAmountMax = .6f;

    /// <summary>A finger that has moved less has tapped.</summary>
    public float minFlickDistance = 20;

    public SceneObject? breadCrumbsPanel;

    /// <summary>Has a <see cref="UiToggle"/>.</summary>
    public SceneObject? breadCrumbPrefab;

    public UiButton? leftArrow, rightArrow;

    public SceneObject? uiBackGround;

    /// <summary>The panel that is shown first.</summary>
    public int initTargetPos;

    /// <summary>The height of the canvas that the panels were made for.</summary>
    public float defaultCanvasHeight = 1536;

    /// <summary>How far they grow with a higher one: 0 is not at all, 1 as much as that.</summary>
    public float matchCanvasScale = 1;

    readonly SwipeVelocity flick = new();
    readonly List<UiToggle> breadCrumbs = [];
    Coroutine? glide;
    float canvasScale = 1, spacing = 1, fingerTravelled, initFirstBoxCanvasPos;
    int lastIndex = -1, currentTargetPos, draggingID = -1;
    bool dragging, tapCancelled;
    Vector2 initInputPos;
    UiRect? draggedBox;

    /// <summary>Another panel is nearest to the middle.</summary>
    public event Action<int>? onFocusChange;

    /// <summary>The row has come to rest on a panel.</summary>
    public event Action<int>? onPanelsSettle;

    float FirstX
    {
        get => panels[0].AnchoredPosition.X;
        set
        {
            var first = panels[0].AnchoredPosition with { X = value };
            for (int i = 0; i < panels.Count; i++) panels[i].AnchoredPosition = first + new Vector2(spacing * i, 0);
        }
    }

    float FloatPointingAt => -FirstX / spacing;

    int Nearest => Clamp(MathF.Round(FloatPointingAt));

    public UiRoot? GetCanvas() => Object.GetAbove<UiRoot>();

    public void OnPointerDown(PointerEvent finger)
    {
        if (dragging || Pointers.HitsAt(finger.Position) is [var hit, ..] && hit.Object != Object) return;
        dragging = true;
        draggingID = finger.Id;
        glide?.Stop();
        initInputPos = finger.Position;
        initFirstBoxCanvasPos = FirstX;
        fingerTravelled = 0;
        tapCancelled = false;
        flick.Begin(this, finger.Position.X * canvasScale);
        draggedBox = panels[Nearest] is var middle && middle.Contains(finger.Position) ? middle : null;
        draggedBox?.Object.Get<FlickMenuPanel>()?.BoxFingerDown(finger.Position);
    }

    public void OnDrag(PointerEvent finger)
    {
        if (!dragging || finger.Id != draggingID) return;
        flick.Follow(finger.Position.X * canvasScale);
        var way = (finger.Position - initInputPos) * canvasScale;
        fingerTravelled = MathF.Max(fingerTravelled, way.Length());
        if (!tapCancelled && fingerTravelled > minFlickDistance && draggedBox is not null)
        {
            draggedBox.Object.Get<FlickMenuPanel>()?.BoxFingerUp(finger.Position);
            tapCancelled = true;
        }
        float x = initFirstBoxCanvasPos + way.X, last = -spacing * (panels.Count - 1);
        // Beyond its ends the row follows half as far.
        FirstX = x < last ? (x + last) / 2 : x > 0 ? x / 2 : x;
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (!dragging || finger.Id != draggingID) return;
        float speed = flick.End(finger.Position.X * canvasScale);
        if (fingerTravelled < minFlickDistance) Tap(finger.Position);
        else if (MathF.Abs(speed) < SlowestFlick) Settle();
        else if (speed > 0) FlickRight(speed);
        else FlickLeft(speed);
        draggedBox?.Object.Get<FlickMenuPanel>()?.BoxFingerUp(finger.Position);
        LetGo();
    }

    public void SetFocus(int i)
    {
        if (panels.Count == 0) return;
        i = Clamp(i);
        FirstX = -spacing * i;
        Rest(i);
    }

    public void BreadCrumbClicked(int bcIndex) => GlideBy(bcIndex - Nearest, TapSpeed);

    /// <param name="dir">-1 or 1.</param>
    public void SideNavClicked(int dir)
    {
        FirstX = -spacing * currentTargetPos;
        GlideBy(dir, ArrowSpeed);
    }

    public void Tap(Vector2 position)
    {
        int tapped = panels.FindIndex(panel => panel.Contains(position)), nearest = Nearest;
        if (tapped >= 0 && tapped != nearest)
        {
            GlideBy(Math.Sign(tapped - nearest), TapSpeed);
            return;
        }
        if (tapped >= 0) panels[tapped].Object.Get<FlickMenuPanel>()?.BoxTapped(position);
        Settle();
    }

    public void Settle() => GlideBy(0, 0);

    public void FlickRight(float speed) => GlideBy(-1, MathF.Max(speed, SlowestGlide));

    public void FlickLeft(float speed) => GlideBy(1, MathF.Min(speed, -SlowestGlide));

    /// <summary>Glides so many panels on; 0 brings the nearest one to the middle.</summary>
    public IEnumerator<Wait> MoveBoxes(int shiftValue, float speed)
    {
        int target = currentTargetPos = Clamp(shiftValue switch
        {
            1 => MathF.Floor(FloatPointingAt + 1),
            -1 => MathF.Ceiling(FloatPointingAt - 1),
            _ => MathF.Round(FloatPointingAt + shiftValue),
        });
        float start = FirstX, end = -spacing * target;
        float duration = shiftValue == 0 ? SettleSeconds : MathF.Abs((end - start) / (speed == 0 ? 100 : speed));
        yield return Over(duration, share => FirstX = Blend.Lerp(start, end, Ease.OutQuad.At(share)));
        Rest(target);
    }

    /// <summary>What lies over the row at a pixel; not the panels themselves.</summary>
    public SceneObject? PointerOverUIObject(Vector2 position) =>
        Pointers.HitsAt(position) is [var hit, ..] && hit.Object != uiBackGround && !IsChildOfBox(hit.Object.Transform) ? hit.Object : null;

    public bool IsChildOfBox(Transform transform) =>
        panels.Exists(panel => panel.Transform == transform || transform.IsDescendantOf(panel.Transform));

    protected override void OnStarted()
    {
        float scale = 1;
        if (GetCanvas() is { ReferenceSize: { } reference })
        {
            canvasScale = reference.Y / Screen.Size.Y;
            scale = matchCanvasScale * (reference.Y / defaultCanvasHeight - 1) + 1;
        }
        foreach (var panel in panels) panel.Transform.LocalScale = new(scale);
        float width = scale * panels[0].Width, wide = Math.Clamp((Screen.Size.X / Screen.Size.Y - 1.33f) / .67f, 0, 1);
        spacing = (wraperRect.Width + width) * .5f - (peekAmountMin + (peekAmountMax - peekAmountMin) * wide) * width;
        AddBreadCrumbs();
        currentTargetPos = initTargetPos;
        SetFocus(initTargetPos);
        Wire(leftArrow, -1);
        Wire(rightArrow, 1);

        void Wire(UiButton? arrow, int way)
        {
            if (arrow is null) return;
            arrow.ClearClicked();
            arrow.Clicked += () => SideNavClicked(way);
        }
    }

    protected override void OnEnabled() => LetGo();

    protected override void OnUpdate()
    {
        int nearest = Nearest;
        if (nearest == lastIndex) return;
        lastIndex = nearest;
        if (nearest < breadCrumbs.Count) breadCrumbs[nearest].IsOn = true;
        Answer(leftArrow, nearest != 0);
        Answer(rightArrow, nearest != panels.Count - 1);
        onFocusChange?.Invoke(nearest);

        static void Answer(UiButton? arrow, bool canMove)
        {
            if (arrow is null) return;
            if (canMove) arrow.Object.IsActive = true;
            arrow.IsInteractable = canMove;
        }
    }

    void LetGo()
    {
        dragging = false;
        draggingID = -1;
    }

    void GlideBy(int shift, float speed) => Restart(ref glide, MoveBoxes(shift, speed));

    void Rest(int on)
    {
        if (leftArrow is not null) leftArrow.Object.IsActive = on != 0;
        if (rightArrow is not null) rightArrow.Object.IsActive = on != panels.Count - 1;
        onPanelsSettle?.Invoke(on);
    }

    void AddBreadCrumbs()
    {
        if (breadCrumbPrefab is null || breadCrumbsPanel is null) return;
        var group = breadCrumbsPanel.GetOrAdd<UiToggleGroup>();
        for (int i = 0; i < panels.Count; i++)
        {
            int index = i;
            var crumb = breadCrumbPrefab.Copy(breadCrumbsPanel.Transform, isActive: true);
            var toggle = crumb.Require<UiToggle>();
            toggle.Group = group;
            crumb.Add<ClickRelay>(relay => relay.Clicked = () => BreadCrumbClicked(index));
            breadCrumbs.Add(toggle);
        }
    }

    int Clamp(float index) => (int)Math.Clamp(index, 0, panels.Count - 1);

    sealed class ClickRelay : Component, IPointerClick
    {
        public Action? Clicked;

        public void OnPointerClick(PointerEvent finger) => Clicked?.Invoke();
    }
}
