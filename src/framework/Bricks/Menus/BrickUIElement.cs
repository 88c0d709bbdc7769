namespace Mobbi;

/// <summary>
/// A button of a menu that hands out bricks: a tap drops one from where the button is, and a drag out of the menu goes on as the drag of a
/// new one.
/// </summary>
public class BrickUIElement : Component, IPointerDown, IDragSource
{
    const float RegrowDuration = .4f;

    /// <summary>A sleeping <see cref="KiroBrick"/>, copied for each one that is handed out.</summary>
    public SceneObject brickPrefab = null!;

    /// <summary>How the button grows again when it has handed out a brick, and how it wobbles to be noticed.⧉2</summary>
    public KeyCurve scaleUpCurve = BrickCurves.Grow;
    public KeyCurve wobbleCurve = BrickCurves.Wag;

    /// <summary>Degrees and seconds of the wobble.⧉2</summary>
    public float wobbleMagnitude = 8;
    public float wobbleDuration = .75f;

    /// <summary>How it sounds when a tap drops a brick, when one is pulled out, and when it wobbles; silent without a name.⧉3</summary>
    public string dropSound = "brick_drop";
    public string pullSound = "brick_tap";
    public string promptSound = "";

    bool draggedOut;
    Coroutine? growth;
    Coroutine? wobble;
    WobbleController? wobbleController;

    public virtual void OnPointerDown(PointerEvent pointer) => draggedOut = false;

    /// <summary>Wired in the scene to the click of the button.</summary>
    public void OnTap()
    {
        if (!draggedOut && !scaleAnimInProgress && ItemDrop() is not null) Sound.Play(dropSound, Transform);
    }

    /// <returns>None if it hands out nothing now.</returns>
    public virtual KiroBrick? ItemDrop()
    {
        if (!HasBrick) return null;
        var brick = TakeBrick();
        var position = ScreenPosition;
        brick.DropFromScreenPos(position.X, position.Y);
        Regrow();
        return brick;
    }

    /// <inheritdoc cref="ItemDrop"/>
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

    /// <summary>Makes one for somebody of the scene who shows how to play, and hangs it there.</summary>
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

    /// <summary>The brick that comes next.</summary>
    protected virtual KiroBrick CreateBrick() => brickPrefab.Copy(isActive: true).Require<KiroBrick>();

    protected override void OnStarted() => wobbleController = Scenes.FindFirst<WobbleController>();

    /// <summary>Switched off on the way, it would never be whole again.</summary>
    protected override void OnDisabled()
    {
        Transform.LocalScale = Vector3.One;
        Transform.LocalRotation = Quaternion.Identity;
    }

    bool scaleAnimInProgress => growth is { IsRunning: true };

    static bool HasBrick => BrickBuilding.Instance.OrNull()?.IsBrickLimitReached() != true;

    // Its middle, in pixels.
    Vector2 ScreenPosition
    {
        get
        {
            var rect = this.Require<UiRect>();
            var position = Transform.PointToWorld(new(rect.Area.Centre, 0));
            // What is laid over the screen counts in pixels already.
            return (rect.Root?.Camera.OrNull()?.ToScreen(position) ?? position).AsVector2();
        }
    }

    // It belongs to the scene of the building, wherever the menu is.
    KiroBrick TakeBrick()
    {
        Scenes.Activate(BrickBuilding.Instance.Object.Scene);
        wobbleController.OrNull()?.WobbleDelay();
        return CreateBrick();
    }

    void Regrow() => Over(ref growth, RegrowDuration, progress => Transform.LocalScale = new(scaleUpCurve.Evaluate(progress)),
        onComplete: () => Transform.LocalScale = Vector3.One);
}
