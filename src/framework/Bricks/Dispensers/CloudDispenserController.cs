namespace Mobbi.UI;

/// <summary>
/// Controller of a cloud-shaped dispenser menu at the edge of a sub-scene. Dragging either scrolls the menu or pulls an item out of it. The
/// menu slides in and out as the player enters and leaves the sub-scene.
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

    // Duration of the animation with which the cloud menu slides in, in seconds.
    const float RevealTime = 1.05f;

    // Duration of the animation with which the cloud menu slides out, in seconds.
    const float HideTime = .65f;

    /// <summary>Maximum dip of the cloud menu below its path while it slides in or out, in canvas units.</summary>
    const float DipHeight = 135;

    /// <summary>
    /// Component that tells whether the menu's sub-scene is active. Must implement <see cref="IActiveSceneCheck"/>. If null, the sub-scene
    /// always counts as active.
    /// </summary>
    public Component? sceneCheckObject;

    /// <summary>
    /// Idle timer that is restarted whenever the player uses the menu. Must implement <see cref="ITimeOutController"/>. Optional.
    /// </summary>
    public Component? timeoutControllerObject;

    public List<CloudDispenserUIElement> UIElements = [];

    /// <summary>Part of the cloud menu that slides in and out.</summary>
    public UiRect cloudDispenserGroup = null!;

    /// <summary>Scroll view that contains the menu slots. If null, the menu does not scroll and each slot handles drags itself.</summary>
    public MultiEventMultiTouchScrollRect? scrollRect;

    public UiRoot canvasScaler = null!;

    /// <summary>
    /// Drag distance after which the drag direction decides between scrolling the menu and pulling out an item, in canvas units.
    /// </summary>
    public float dragTreshold = 50;

    /// <summary>Z coordinate at which the menu spawns items, in world space.</summary>
    public float zSpawnPlane = 4.5f;

    /// <summary>Drag direction that pulls items out of the menu, perpendicular to the scroll direction.</summary>
    public DragOutDir dragOutDir = DragOutDir.Down;

    /// <summary>Anchored position of the cloud menu when it is hidden.</summary>
    public Vector2 hiddenPosition = new(0, 380);

    /// <summary>Anchored position of the cloud menu when it is visible.</summary>
    public Vector2 revealPosition;

    protected IActiveSceneCheck? sceneCheck;
    protected ITimeOutController? timeoutController;
    protected Coroutine? transition;

    readonly MenuDrag drag = new();
    CloudDispenserUIElement? selectedElement;

    public Plane SpawnPlane => DragPlane.CreateThrough(new(0, 0, zSpawnPlane));

    protected bool IsSceneActive => sceneCheck.AliveOrNull()?.IsActiveScene != false;

    protected override void OnCreated()
    {
        sceneCheck = sceneCheckObject as IActiveSceneCheck;
        timeoutController = timeoutControllerObject as ITimeOutController;
        foreach (var element in UIElements) element.Get<IDataSetter<CloudDispenserController>>()?.SetData(this);
    }

    protected override void OnEnabled()
    {
        if (scrollRect is not null) scrollRect.ScrollFraction = scrollRect.ScrollFraction with { X = 0 };
    }

    protected override void OnStarted()
    {
        scrollRect?.onBeginDrag += HandleBeginDrag;
        scrollRect?.onDrag += HandleDrag;
        scrollRect?.onEndDrag += HandleEndDrag;
        // A transition of the view may already have started to move the cloud.
        if (transition is null) cloudDispenserGroup.AnchoredPosition = hiddenPosition;
        SetCanvasCamera(Camera.Main);
    }

    public virtual void SetCanvasCamera(Camera? camera) => canvasScaler.Camera = camera;

    /// <summary>Slides the cloud menu in when the player has arrived at its sub-scene.</summary>
    public virtual void HandleTransitionComplete()
    {
        ResetTimeout();
        HandleTransition(hiddenPosition, revealPosition, RevealTime);
    }

    /// <summary>Slides the cloud menu off-screen when the player leaves its sub-scene.</summary>
    public virtual void HandleTransitionAway()
    {
        CancelTimeout();
        HandleTransition(revealPosition, hiddenPosition, HideTime);
    }

    /// <summary>Slides the cloud menu from one anchored position to another. Replaces any running slide animation.</summary>
    public virtual void HandleTransition(Vector2 start, Vector2 target, float duration, Action? callback = null) =>
        Over(ref transition, duration, progress =>
        {
            float easedProgress = Easing.Quadratic.Out(progress);
            var dip = new Vector2(0, DipHeight * MathF.Sin(easedProgress * MathF.PI));
            cloudDispenserGroup.AnchoredPosition = Vector2.Lerp(start, target, easedProgress) - dip;
        }, callback);

    protected virtual void HandleBeginDrag(PointerEvent pointer)
    {
        CancelTimeout();
        // A fast pointer may already have left the slot on which it was pressed.
        selectedElement = FindElement(FindTopObject(pointer.PressPosition)) ?? FindElement(pointer.ObjectUnderPointer);
        drag.Begin(pointer, GetDragDirection(dragOutDir));
    }

    static CloudDispenserUIElement? FindElement(SceneObject? sceneObject) => sceneObject.AliveOrNull()?.Get<CloudDispenserUIElement>();

    static SceneObject? FindTopObject(Vector2 position) => Pointers.FindHits(position) is [var first, ..] ? first.Object : null;

    protected virtual void HandleDrag(PointerEvent pointer)
    {
        if (!selectedElement.IsAlive() || scrollRect is not { } strip) return;
        drag.Update(pointer, dragTreshold, canvasScaler);
        bool hasLeftMenu = !cloudDispenserGroup.Contains(Vector2.Clamp(pointer.Position, Vector2.One, Screen.Size - Vector2.One));
        if (hasLeftMenu || drag.PullsItemOutOf(strip)) DragOutSelectedElement(pointer);
    }

    /// <summary>Pulls an item out of the selected menu slot. The pointer goes on to drag the item, and the menu stops scrolling.</summary>
    protected virtual void DragOutSelectedElement(PointerEvent pointer)
    {
        selectedElement.AliveOrNull()?.DragOut(pointer);
        scrollRect?.Velocity = default;
        scrollRect?.OnDragEnd(pointer);
    }

    protected virtual void HandleEndDrag(PointerEvent pointer)
    {
        ResetTimeout();
        drag.End(pointer, selectedElement);
    }

    public static Vector2 GetDragDirection(DragOutDir direction) => MenuDrag.GetDirection((DragOutController.DragOutDir)direction);

    /// <summary>Makes the menu slots wobble to prompt an idle player.</summary>
    public virtual void HandleTimeout()
    {
        if (!IsSceneActive) return;
        foreach (var element in UIElements) element.HandleTimeout();
    }

    public virtual void ResetTimeout() => timeoutController.AliveOrNull()?.ResetTimeout();

    public virtual void CancelTimeout() => timeoutController.AliveOrNull()?.CancelTimeout();
}
