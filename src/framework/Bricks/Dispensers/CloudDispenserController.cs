namespace Mobbi.UI;

/// <summary>
/// A cloud full of things at the edge of a sub-scene. It tells a drag that scrolls its strip from one that pulls something out, and comes
/// and goes with the child.
/// </summary>
public class CloudDispenserController : Component
{
    public enum DragOutDir
    {
        Left = 0,
        Right = 1,
        Up = 2,
        Down = 3,
    }

    const float RevealTime = 1.05f;
    const float HideTime = .65f;

    /// <summary>How far it dips on its way, in its own units.</summary>
    const float DipHeight = 135;

    /// <summary>An <see cref="IActiveSceneCheck"/>; without one the child is always here.</summary>
    public Component? sceneCheckObject;

    /// <summary>An <see cref="ITimeOutController"/>, if somebody counts how long nothing has been touched.</summary>
    public Component? timeoutControllerObject;

    public List<CloudDispenserUIElement> UIElements = [];

    /// <summary>What slides in and out.</summary>
    public UiRect cloudDispenserGroup = null!;

    /// <summary>None if all slots are in view; those then have to listen for drags themselves.</summary>
    public MultiEventMultiTouchScrollRect? scrollRect;

    public UiRoot canvasScaler = null!;

    /// <summary>The distance at which it is clear what a drag is, in units of the user interface's reference size.</summary>
    public float dragTreshold = 50;

    /// <summary>How deep in the picture things come out.</summary>
    public float zSpawnPlane = 4.5f;

    /// <summary>The way out of the cloud, across the way in which it scrolls.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    /// <summary>Where the cloud is, seen from its anchors.⧉2</summary>
    public Vector2 hiddenPosition = new(0, 380);
    public Vector2 revealPosition;

    protected IActiveSceneCheck? sceneCheck;
    protected ITimeOutController? timeoutController;
    protected Coroutine? transition;

    readonly MenuDrag drag = new();
    CloudDispenserUIElement? selectedElement;

    public Plane SpawnPlane => DragPlane.Through(new(0, 0, zSpawnPlane));

    protected bool IsInPlay => sceneCheck.OrNull()?.IsActiveScene != false;

    public static Vector2 GetDragDirection(DragOutDir direction) => MenuDrag.DirectionOf((DragOutController.DragOutDir)direction);

    /// <summary>The child has arrived.</summary>
    public virtual void HandleTransitionComplete()
    {
        ResetTimeout();
        HandleTransition(hiddenPosition, revealPosition, RevealTime);
    }

    /// <summary>The child leaves.</summary>
    public virtual void HandleTransitionAway()
    {
        CancelTimeout();
        HandleTransition(revealPosition, hiddenPosition, HideTime);
    }

    public virtual void CancelTimeout() => timeoutController.OrNull()?.CancelTimeout();

    public virtual void ResetTimeout() => timeoutController.OrNull()?.ResetTimeout();

    /// <summary>Nothing has been touched for a while.</summary>
    public virtual void HandleTimeout()
    {
        if (!IsInPlay) return;
        foreach (var element in UIElements) element.HandleTimeout();
    }

    /// <summary>Slides the cloud. A slide that is under way gives way.</summary>
    public virtual void HandleTransition(Vector2 start, Vector2 target, float duration, Action? callback = null) =>
        Over(ref transition, duration, progress =>
        {
            float way = Easing.Quadratic.Out(progress);
            cloudDispenserGroup.AnchoredPosition = Vector2.Lerp(start, target, way) - new Vector2(0, DipHeight * MathF.Sin(way * MathF.PI));
        }, callback);

    public virtual void SetCanvasCamera(Camera? camera) => canvasScaler.Camera = camera;

    protected override void OnCreated()
    {
        sceneCheck = sceneCheckObject as IActiveSceneCheck;
        timeoutController = timeoutControllerObject as ITimeOutController;
        foreach (var element in UIElements) element.Get<IDataSetter<CloudDispenserController>>()?.SetData(this);
    }

    protected override void OnEnabled()
    {
        if (scrollRect is not null) scrollRect.Position = scrollRect.Position with { X = 0 };
    }

    protected override void OnStarted()
    {
        scrollRect?.onBeginDrag += HandleBeginDrag;
        scrollRect?.onDrag += HandleDrag;
        scrollRect?.onEndDrag += HandleEndDrag;
        // Somebody may have called it already.
        if (transition is null) cloudDispenserGroup.AnchoredPosition = hiddenPosition;
        SetCanvasCamera(Camera.Main);
    }

    protected virtual void HandleBeginDrag(PointerEvent data)
    {
        CancelTimeout();
        // A quick finger has left the slot by now.
        selectedElement = SlotAt(data.Target) ?? (Pointers.HitsAt(data.PressPosition) is [var first, ..] ? SlotAt(first.Object) : null);
        drag.Begin(data, GetDragDirection(dragOutDir));
    }

    protected virtual void HandleDrag(PointerEvent data)
    {
        if (selectedElement.IsAlive() && scrollRect is { } strip && drag.PullsOut(data, dragTreshold, strip, canvasScaler))
            DragOutSelectedElement(data);
    }

    protected virtual void HandleEndDrag(PointerEvent data) => ResetTimeout();

    /// <summary>From now on the finger drags what has come out, and the strip comes to rest.</summary>
    protected virtual void DragOutSelectedElement(PointerEvent data)
    {
        selectedElement.OrNull()?.DragOut(data);
        scrollRect?.Velocity = default;
        scrollRect?.OnDragEnd(data);
    }

    static CloudDispenserUIElement? SlotAt(SceneObject? sceneObject) => sceneObject.OrNull()?.Get<CloudDispenserUIElement>();
}
