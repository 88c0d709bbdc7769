namespace Mobbi;

/// <summary>Menu button that dispenses bricks. A tap drops a brick from the button's position; a drag pulls one out of the menu.</summary>
public class BrickUIElement : Component, IPointerDown, IDragSource
{
    const float RegrowDuration = .4f;

    /// <summary>Inactive template with a <see cref="KiroBrick"/> that is copied for each brick.</summary>
    public SceneObject brickPrefab = null!;

    /// <summary>Scale of the button over time after it has dispensed a brick.</summary>
    public KeyframeCurve scaleUpCurve = BrickCurves.Grow;

    /// <summary>Rotation of the wobbling button over time, relative to <see cref="wobbleMagnitude"/>.</summary>
    public KeyframeCurve wobbleCurve = BrickCurves.Wag;

    /// <summary>Angle of the wobble in degrees.</summary>
    public float wobbleMagnitude = 8;

    /// <summary>Duration of the wobble in seconds.</summary>
    public float wobbleDuration = .75f;

    /// <summary>Sound when a tap drops a brick. Empty for none.</summary>
    public string dropSound = "brick_drop";

    /// <summary>Sound when a brick is dragged out. Empty for none.</summary>
    public string pullSound = "brick_tap";

    /// <summary>Sound when the button wobbles. Empty for none.</summary>
    public string promptSound = "";

    bool draggedOut;
    Coroutine? growth;
    Coroutine? wobble;
    WobbleController? wobbleController;

    public virtual void OnPointerDown(PointerEvent pointer) => draggedOut = false;

    /// <summary>Drops a brick, unless the tap has become a drag. The scene connects this method to the button.</summary>
    public void OnTap()
    {
        if (!draggedOut && !scaleAnimInProgress && ItemDrop() is not null) Sound.Play(dropSound, Transform);
    }

    /// <summary>Drops a new brick from the position of the button. Returns null if the maximum number of bricks is reached.</summary>
    public virtual KiroBrick? ItemDrop()
    {
        if (!HasBrick) return null;
        var brick = TakeBrick();
        var position = ScreenPosition;
        brick.DropFromScreenPos(position.X, position.Y);
        Regrow();
        return brick;
    }

    /// <summary>
    /// Creates a brick, and passes the current drag to it. Returns null if the button is disabled or the maximum number of bricks is
    /// reached.
    /// </summary>
    public virtual KiroBrick? ItemDragOut(PointerEvent pointer)
    {
        if (!HasBrick || this.Get<UiButton>() is { IsInteractable: false }) return null;
        var brick = TakeBrick();
        Sound.Play(pullSound, Transform);
        brick.MenuDragOut(pointer);
        draggedOut = true;
        Regrow();
        return brick;
    }

    void IDragSource.DragOut(PointerEvent pointer) => ItemDragOut(pointer);

    /// <summary>Creates a brick at a position in the scene, where a character takes it to show how to play.</summary>
    public KiroBrick RespawnFirstBrick(Transform dispenser)
    {
        var brick = TakeBrick();
        brick.DropFirstBrick(dispenser);
        Regrow();
        return brick;
    }

    public void Wobble()
    {
        Sound.PlayIfIdle(promptSound);
        Over(ref wobble, wobbleDuration,
            progress => Transform.LocalRotation = Angle.Euler(0, 0, wobbleMagnitude * wobbleCurve.Evaluate(progress)),
            onComplete: () => Transform.LocalRotation = Quaternion.Identity);
    }

    /// <summary>Creates the next brick.</summary>
    protected virtual KiroBrick CreateBrick() => brickPrefab.Copy(isActive: true).Require<KiroBrick>();

    protected override void OnStarted() => wobbleController = Scenes.FindFirst<WobbleController>();

    /// <summary>Restores scale and rotation, because disabling the component stops its animations.</summary>
    protected override void OnDisabled()
    {
        Transform.LocalScale = Vector3.One;
        Transform.LocalRotation = Quaternion.Identity;
    }

    bool scaleAnimInProgress => growth is { IsRunning: true };

    static bool HasBrick => BrickBuilding.Instance.AliveOrNull()?.IsBrickLimitReached() != true;

    // Centre of the button in screen pixels.
    Vector2 ScreenPosition
    {
        get
        {
            var rect = this.Require<UiRect>();
            var position = Transform.PointToWorld(new(rect.Area.Centre, 0));
            // Without a camera, world units of the UI are pixels.
            return (rect.Root?.Camera.AliveOrNull()?.ToScreen(position) ?? position).AsVector2();
        }
    }

    // Creates the next brick. New objects are added to the active scene, so the scene of the building must be active.
    KiroBrick TakeBrick()
    {
        Scenes.Activate(BrickBuilding.Instance.Object.Scene);
        wobbleController.AliveOrNull()?.WobbleDelay();
        return CreateBrick();
    }

    void Regrow() => Over(ref growth, RegrowDuration, progress => Transform.LocalScale = new(scaleUpCurve.Evaluate(progress)),
        onComplete: () => Transform.LocalScale = Vector3.One);
}
