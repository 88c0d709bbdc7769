namespace Mobbi;

/// <summary>
/// Menu button that dispenses bricks. Tapping the button drops a brick into the scene, and dragging pulls one out of the menu.
/// </summary>
public class BrickUIElement : Component, IPointerDown, IDragSource
{
    const float RegrowDuration = .4f;

    /// <summary>Prefab of the bricks that the button dispenses. Requires a <see cref="KiroBrick"/>.</summary>
    public SceneObject brickPrefab = null!;

    /// <summary>Scale of the menu button over normalised time (0 to 1) after it has dispensed a brick.</summary>
    public KeyframeCurve scaleUpCurve = BrickCurves.Grow;

    /// <summary>
    /// Rotation of the menu button over normalised time (0 to 1) while it wobbles, as a multiple of <see cref="wobbleMagnitude"/>.
    /// </summary>
    public KeyframeCurve wobbleCurve = BrickCurves.Wobble;

    /// <summary>Amplitude of the menu button's wobble, in degrees.</summary>
    public float wobbleMagnitude = 8;

    /// <summary>Duration of the menu button's wobble, in seconds.</summary>
    public float wobbleDuration = .75f;

    /// <summary>ID of the sound for tapping the button to drop a brick. Empty for none.</summary>
    public string dropSound = "brick_drop";

    /// <summary>ID of the sound for pulling a brick out of the menu. Empty for none.</summary>
    public string pullSound = "brick_tap";

    /// <summary>ID of the sound for the wobble that prompts an idle player. Empty for none.</summary>
    public string promptSound = "";

    bool draggedOut;
    Coroutine? growthCoroutine;
    Coroutine? wobble;
    WobbleController? wobbleController;

    bool scaleAnimInProgress => growthCoroutine is { IsRunning: true };

    static bool CanDispense => BrickBuilding.Instance.AliveOrNull()?.IsBrickLimitReached() != true;

    // Centre of the menu button on the screen, in pixels.
    Vector2 ScreenPosition
    {
        get
        {
            var rect = this.Require<UiRect>();
            var position = Transform.PointToWorld(new(rect.Area.Centre, 0));
            var camera = rect.Root?.Camera.AliveOrNull();
            // If the canvas has no camera, its world units are pixels.
            return (camera?.ToScreen(position) ?? position).AsVector2();
        }
    }

    protected override void OnStarted() => wobbleController = Scenes.FindFirst<WobbleController>();

    public virtual void OnPointerDown(PointerEvent pointer) => draggedOut = false;

    /// <summary>
    /// Drops a brick from the menu button, unless the tap has become a drag. Click handler of the button, to be connected in the scene.
    /// </summary>
    public void OnTap()
    {
        if (draggedOut || scaleAnimInProgress) return;
        if (ItemDrop() is not null) Sound.Play(dropSound, Transform);
    }

    /// <summary>Spawns a brick and drops it from the button's position. Returns null if the building has reached its brick limit.</summary>
    public virtual KiroBrick? ItemDrop()
    {
        if (!CanDispense) return null;
        var brick = DispenseBrick();
        var position = ScreenPosition;
        brick.DropFromScreenPos(position.X, position.Y);
        Regrow();
        return brick;
    }

    void IDragSource.DragOut(PointerEvent pointer) => ItemDragOut(pointer);

    /// <summary>
    /// Spawns a brick and hands the current drag over to it. Returns null if the button is disabled or the building has reached its brick
    /// limit.
    /// </summary>
    public virtual KiroBrick? ItemDragOut(PointerEvent pointer)
    {
        if (!CanDispense || this.Get<UiButton>() is { IsInteractable: false }) return null;
        var brick = DispenseBrick();
        Sound.Play(pullSound, Transform);
        brick.MenuDragOut(pointer);
        draggedOut = true;
        Regrow();
        return brick;
    }

    /// <summary>Spawns a brick at a dispenser, where a character can pick it up for the building tutorial.</summary>
    public KiroBrick RespawnFirstBrick(Transform dispenser)
    {
        var brick = DispenseBrick();
        brick.DropFirstBrick(dispenser);
        Regrow();
        return brick;
    }

    // Creates the next brick. New objects are added to the active scene, so the scene of the building must be active.
    KiroBrick DispenseBrick()
    {
        Scenes.Activate(BrickBuilding.Instance.Object.Scene);
        wobbleController.AliveOrNull()?.WobbleDelay();
        return CreateBrick();
    }

    /// <summary>Instantiates the next brick that the menu button dispenses.</summary>
    protected virtual KiroBrick CreateBrick() => brickPrefab.Copy(isActive: true).Require<KiroBrick>();

    void Regrow() => Over(ref growthCoroutine, RegrowDuration, progress => Transform.LocalScale = new(scaleUpCurve.Evaluate(progress)),
        onComplete: () => Transform.LocalScale = Vector3.One);

    public void Wobble()
    {
        Sound.PlayIfIdle(promptSound);
        Over(ref wobble, wobbleDuration,
            progress => Transform.LocalRotation = Angle.Euler(0, 0, wobbleMagnitude * wobbleCurve.Evaluate(progress)),
            onComplete: () => Transform.LocalRotation = Quaternion.Identity);
    }

    /// <summary>Resets the button's scale and rotation, because disabling it stops its animations halfway.</summary>
    protected override void OnDisabled()
    {
        Transform.LocalScale = Vector3.One;
        Transform.LocalRotation = Quaternion.Identity;
    }
}
