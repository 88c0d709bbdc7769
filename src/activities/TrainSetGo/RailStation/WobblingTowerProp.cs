using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>A piece of luggage. Code moves it as long as it is stacked, held or thrown; only when it falls is it left to physics.</summary>
public class WobblingTowerProp : TwoHandedProp, IInFrontOfTrain
{
    const float HopHeight = 1.5f;
    const float HopSeconds = .5f;

    // How much of its speed it keeps when it comes back from the edge of its reach.
    const float Restitution = .4f;

    /// <summary>On its lid, where the next one stands.</summary>
    public AttachPoint towerAttachPoint = null!;

    /// <summary>Neither a fall nor a finger takes it out of this part of the world.</summary>
    public Bounds allowedBounds;

    PhysicsBody rBody = null!;
    Collider shape = null!;

    /// <summary>It stands in the tower, lies on the ground or is in a child's arms, and is not on its way anywhere.</summary>
    public bool CanBeFetched => IsTouchable && !IsDragging && Holder is not { IsAdult: true };

    /// <summary>Topples to one side or the other, unless a finger has it.</summary>
    public virtual void Fall()
    {
        if (IsDragging) return;
        rBody.IsDynamic = true;
        // Without a push, what stood in a tower would come down as a tower.
        float way = Chance.Range(-1f, 1.6f);
        rBody.Velocity = new(way * 3, 1.5f, 0);
        rBody.AngularVelocity = new(0, 0, way * -110);
    }

    /// <summary>Takes it from hands, fingers and physics, for a flight that nothing can spoil.</summary>
    public void TakeOff()
    {
        IsTouchable = false;
        Detach();
        rBody.IsDynamic = false;
    }

    /// <summary>Hops into somebody's arms, also if they are carried elsewhere meanwhile.</summary>
    public void HopInto(PropHoldPoint arms)
    {
        TakeOff();
        Run(Hop(arms));
    }

    /// <summary>Ends whatever it is doing, and hops back to where it came from.</summary>
    public void Reset()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
        TakeOff();
        Transform.Parent = null;
        ReturnToOriginalPosition();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Require<PhysicsBody>();
        shape = this.Require<Collider>();
        SetOrigin(Transform.Position, Transform.Angles);
    }

    // By now it stands on another piece or lies in somebody's arms, and neither is its home.
    protected override void OnStarted() { }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (rBody.IsDynamic) KeepInReach();
        // In hands and in flight it would bat the others out of the picture, or carry them along.
        bool passesThrough = !IsTouchable || IsDragging || Holder is not null;
        if (shape.IsTrigger != passesThrough) shape.IsTrigger = passesThrough;
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { Y = MathF.Min(position.Y, allowedBounds.Max.Y) }, rotation);

    protected override void HandleTouchBegin(PointerEvent eventData) => Sound.Restart(Audio_TrainSetGo.SFX.rem_brick_movement, Transform);

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) this.Require<Props.Physics>().ResetPhysics();
    }

    IEnumerator<Wait> Hop(PropHoldPoint arms)
    {
        var from = Transform.Position;
        var rotation = Transform.Rotation;
        arms.ReserveFor(this);
        try
        {
            yield return Over(HopSeconds, progress => Transform.SetPose(
                Curves.Throw(from, arms.Transform.PointToWorld(armOffset), HopHeight, progress),
                Blend.Lerp(rotation, arms.Transform.Rotation, progress)));
            AttachToPoint(arms);
            IsTouchable = true;
        }
        finally { arms.CancelReservationFor(this); }
    }

    void KeepInReach()
    {
        Vector3 position = Transform.Position;
        Vector3 outside = position - Vector3.Clamp(position, allowedBounds.Min, allowedBounds.Max);
        if (outside == Vector3.Zero) return;
        Transform.Position = position.MoveToward(position - outside, 30 * Time.Delta);
        var direction = outside.Normalized();
        rBody.Velocity -= direction * MathF.Max(Vector3.Dot(rBody.Velocity, direction), 0) * (1 + Restitution);
    }
}
