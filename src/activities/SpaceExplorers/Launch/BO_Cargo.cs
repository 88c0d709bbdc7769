namespace Mobbi.SpaceExplorers;

/// <summary>
/// Cargo item on the cart beside the shuttle. Jumps into the shuttle when tapped, and flies back to the cart when dropped elsewhere.
/// </summary>
public sealed class BO_Cargo : Component, ISnappable
{
    /// <summary>Depth of the cargo bay below the centre of the upright shuttle, in units.</summary>
    const float BayDepth = 1.4f;

    /// <summary>Duration of the cargo item's flight back to the cart, in seconds per unit of distance.</summary>
    const float ReturnSecondsPerUnit = .05f;

    /// <summary>Time that the cargo item takes to shrink out of sight in the open shuttle, in seconds.</summary>
    const float StowSeconds = .2f;

    public BO_SceneController game = null!;
    public CargoType cargoType;
    public DraggableItem draggable = null!;

    /// <summary>World-space y coordinate of the ground. The cargo item cannot be dragged below it.</summary>
    public float groundLevel;

    Vector3 originalPosition;
    Quaternion originalRotation;
    Vector3 originalScale;
    Coroutine? flight;
    Tweener? hop;

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>Whether the cargo item is still waiting to be loaded, on the cart or in the player's hand.</summary>
    public bool IsWaiting => Object.IsActive && !HasBoarded;

    /// <summary>Whether the cargo item is in the shuttle or on its way there.</summary>
    public bool HasBoarded { get; private set; }

    Transform ISnappable.transform => Transform;

    protected override void OnCreated()
    {
        originalPosition = Transform.LocalPosition;
        originalRotation = Transform.LocalRotation;
        originalScale = Transform.LocalScale;
        draggable.OnTap += _ => HandleTap();
        draggable.OnDragBegin += _ => HandleDragBegin();
        draggable.OnDragUpdate += (position, rotation, _) =>
            Transform.SetPose(position with { Y = MathF.Max(position.Y, groundLevel + .05f) }, rotation);
        draggable.OnDragEnd += HandleDragEnd;
    }

    /// <summary>Puts the cargo item back in its place on the cart, and hides it.</summary>
    public void ResetItem()
    {
        draggable.CancelDrag();
        flight?.Stop();
        hop?.Kill();
        HasBoarded = false;
        Detach();
        draggable.AddSnapPeg(game.ShuttlePeg);
        Transform.SetLocalTransform(originalPosition, originalRotation, originalScale);
        draggable.CanDrag = true;
        Object.IsActive = false;
    }

    void Detach()
    {
        if (SnapHole.AttachedPeg is not { } peg) return;
        peg.Detach(this);
        peg.SetAvailable(true);
    }

    public void ClearSnapPegs() => draggable.ClearSnapPegs();

    /// <summary>
    /// Makes the cargo item hop to prompt the player to load it. Does nothing while it is being dragged or once it is loaded.
    /// </summary>
    public void Signal()
    {
        if (draggable.IsDragging || HasBoarded) return;
        hop?.Kill();
        hop = Transform.JumpLocalTo(originalPosition, GameRandom.Range(.2f, .3f), GameRandom.Range(.4f, .7f), count: 2);
    }

    void HandleTap()
    {
        if (HasBoarded || game.IsPropsLoaded) return;
        Sound.RaiseEvent("Astronaut_Jump", Transform);
        BoardShuttle(seconds: .6f, height: 1.6f);
    }

    /// <summary>
    /// Moves the cargo item into the shuttle, and counts it as loaded. Further touches are ignored, so that it is only counted once.
    /// </summary>
    void BoardShuttle(float seconds, float height)
    {
        HasBoarded = true;
        draggable.CanDrag = false;
        hop?.Kill();
        game.AddCargoToShuttle(this);
        Restart(ref flight, FlyIn(seconds, height));
    }

    IEnumerator<Wait> FlyIn(float seconds, float height)
    {
        var start = Transform.Position;
        var end = game.spaceShuttle.Transform.Position - new Vector3(0, BayDepth, 0);
        yield return Over(seconds, progress => Transform.Position = Curves.GetThrowPosition(start, end, height, progress));
        yield return Over(StowSeconds, progress => Transform.LocalScale = originalScale * (1 - progress));
        Detach();
        Object.IsActive = false;
    }

    void HandleDragBegin()
    {
        game.CancelTimeout();
        flight?.Stop();
        hop?.Kill();
        draggable.DraggingPlane = DragPlane.CreateThrough(Transform.Position + new Vector3(0, 0, -1));
        draggable.DragRotation = Transform.Rotation;
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        game.ResetTimeout();
        if (HasBoarded) return;
        bool isOverShuttle = SnapHole.AttachedPeg is SpaceShuttleSnapPeg || game.IsOverShuttle(Object, pointer);
        if (isOverShuttle && !game.IsPropsLoaded) BoardShuttle(seconds: .2f, height: 0);
        else Restart(ref flight, FlyBack());
    }

    IEnumerator<Wait> FlyBack()
    {
        Detach();
        var startPosition = Transform.LocalPosition;
        var startRotation = Transform.LocalRotation;
        float seconds = Vector3.Distance(startPosition, originalPosition) * ReturnSecondsPerUnit;
        yield return Over(seconds, progress =>
        {
            var position = Vector3.Lerp(startPosition, originalPosition, progress);
            var rotation = Blend.Lerp(startRotation, originalRotation, progress);
            Transform.SetLocalTransform(position, rotation, Transform.LocalScale);
        });
    }
}
