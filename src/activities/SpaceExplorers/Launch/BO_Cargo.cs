namespace Mobbi.SpaceExplorers;

/// <summary>One thing on the cart. A tap lets it jump into the shuttle; let go anywhere else, it flies back to its place.</summary>
public sealed class BO_Cargo : Component, ISnappable
{
    /// <summary>The cargo bay, from the middle of the shuttle.</summary>
    const float BayDepth = 1.4f;

    /// <summary>Seconds for each unit of the way back.</summary>
    const float ReturnSecondsPerUnit = .05f;

    public BO_SceneController game = null!;
    public CargoType cargoType;
    public DraggableItem draggable = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>A finger does not take it lower.</summary>
    public float groundLevel;

    Vector3 originalPosition;
    Quaternion originalRotation;
    Coroutine? moving;
    Tweener? hop;

    Transform ISnappable.transform => Transform;

    /// <summary>It still lies on the cart, or is in the hand of the child.</summary>
    public bool IsWaiting => Object.IsActive && !HasBoarded;

    /// <summary>It is in the shuttle, or on its way.</summary>
    public bool HasBoarded { get; private set; }

    /// <summary>Lies in its place, unseen.</summary>
    public void ResetItem()
    {
        draggable.CancelDrag();
        moving?.Stop();
        hop?.Kill();
        HasBoarded = false;
        Detach();
        draggable.AddSnapPeg(game.ShuttlePeg);
        Transform.SetLocal(originalPosition, originalRotation, Transform.LocalScale);
        draggable.CanDrag = true;
        Object.IsActive = false;
    }

    public void ClearSnapPegs() => draggable.ClearSnapPegs();

    /// <summary>Hops on the spot, to say that it wants to come along.</summary>
    public void Signal()
    {
        if (draggable.IsDragging || HasBoarded) return;
        hop?.Kill();
        hop = Transform.JumpLocalTo(originalPosition, Chance.Range(.2f, .3f), Chance.Range(.4f, .7f), 2);
    }

    protected override void OnCreated()
    {
        (originalPosition, originalRotation) = (Transform.LocalPosition, Transform.LocalRotation);
        draggable.OnTap += _ => HandleTap();
        draggable.OnDragBegin += _ => HandleDragBegin();
        draggable.OnDragUpdate += (position, rotation, _) =>
            Transform.SetPose(position with { Y = MathF.Max(position.Y, groundLevel + .05f) }, rotation);
        draggable.OnDragEnd += HandleDragEnd;
    }

    void HandleTap()
    {
        if (HasBoarded || game.IsPropsLoaded) return;
        Sound.Fire("Astronaut_Jump", Transform);
        Board(.6f, height: 1.6f);
    }

    void HandleDragBegin()
    {
        game.CancelTimeout();
        moving?.Stop();
        hop?.Kill();
        draggable.DraggingPlane = DragPlane.Through(Transform.Position + new Vector3(0, 0, -1));
        draggable.DragRotation = Transform.Rotation;
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        game.ResetTimeout();
        if (HasBoarded) return;
        bool isThere = SnapHole.AttachedPeg is SpaceShuttleSnapPeg || game.IsOverShuttle(Object, pointer);
        if (isThere && !game.IsPropsLoaded) Board(.2f, height: 0);
        else Restart(ref moving, FlyBack());
    }

    // Whatever happens to it now, it counts only once.
    void Board(float seconds, float height)
    {
        HasBoarded = true;
        draggable.CanDrag = false;
        hop?.Kill();
        game.AddCargoToShuttle(this);
        Restart(ref moving, GoIn(seconds, height));
    }

    IEnumerator<Wait> GoIn(float seconds, float height)
    {
        Vector3 start = Transform.Position;
        Vector3 end = game.spaceShuttle.Transform.Position - new Vector3(0, BayDepth, 0);
        yield return Over(seconds, progress => Transform.Position = Curves.Throw(start, end, height, progress));
        Detach();
        Object.IsActive = false;
    }

    IEnumerator<Wait> FlyBack()
    {
        Detach();
        var from = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        yield return Over(Vector3.Distance(from, originalPosition) * ReturnSecondsPerUnit, progress => Transform.SetLocal(
            Vector3.Lerp(from, originalPosition, progress), Blend.Lerp(rotation, originalRotation, progress), Transform.LocalScale));
    }

    void Detach()
    {
        if (SnapHole.AttachedPeg is { } peg)
        {
            peg.Detach(this);
            peg.SetAvailable(true);
        }
    }
}
