namespace Mobbi.WorldAnimals;

/// <summary>
/// A brick of the sandcastle. A finger carries it upright before the castle, and near free pegs it jumps onto them. Let go there, it
/// belongs to the castle; anywhere else it flies on with the finger's speed and falls.
/// </summary>
public class Brick : Component, IPointerDown, IPointerUp, IDragListener
{
    /// <summary>Leaning further than this, in degrees, a castle takes no bricks.</summary>
    const float MaxAngleDifference = 30;

    /// <summary>The impulse of a throw for each height of the screen that the finger goes in a frame.</summary>
    const float ThrowForce = 115;

    /// <summary>How far inside the edge of the picture it comes to rest. What is thrown harder is gone.</summary>
    const float ScreenMargin = .5f;

    static readonly List<Collider> overlapResults = Scratch.List<Collider>();

    /// <summary>Only one at a time: a finger that has just let go would still build in what the next one has already taken.</summary>
    Coroutine? following;

    public Peg[] pegs = [];
    public Hole[] holes = [];

    /// <summary>Where figures stand on it.</summary>
    public BaseSnapPeg[] SnapPegs = [];

    public float mass = 1;

    /// <summary>
    /// Half as large in all directions as what has to be free for it. So it is less than half a brick, or the one below would be in the
    /// way.
    /// </summary>
    public BoxCollider overlapTestBox = null!;

    /// <summary>What fingers and other bricks meet.</summary>
    public Collider physicsCollider = null!;

    /// <summary>A finger begins to carry it, and it has become part of a castle.</summary>
    public event Action<Brick>? Touched, Connected;

    /// <summary>The castle that it belongs to; a base belongs to itself.</summary>
    public ImmovableBrick? BaseBrick { get; protected set; }

    /// <summary>A finger brings it no lower, and it is as far away as the beach's play.</summary>
    public float InteractionPlaneY { get; set; }

    /// <inheritdoc cref="InteractionPlaneY"/>
    public float InteractionPlaneZ { get; set; }

    /// <summary>The finger that carries it.</summary>
    public PointerEvent? TouchEventData { get; private set; }

    /// <summary>It stands upright.</summary>
    public bool IsUp => Angle.Between(Transform.Rotation, Quaternion.Identity) < MaxAngleDifference;

    public bool IsAttached => BaseBrick is not null;

    public bool AreAllPegsEmpty => Array.TrueForAll(pegs, static peg => !peg.IsOccupied);

    public bool HasAnimalAttached => Array.Exists(SnapPegs, static spot => spot.AttachedItem is not null);

    /// <summary>Nothing stands on it, and nobody else has it.</summary>
    public virtual bool IsDraggable => AreAllPegsEmpty && !HasAnimalAttached && TouchEventData is not { IsDown: true };

    bool IDragListener.CanBeDragged => IsDraggable || TouchEventData is not null;

    protected static BrickSystemManager Manager => BrickSystemManager.Instance;

    /// <summary>Its body, which it only has as long as it is loose.</summary>
    public PhysicsBody SetUpRigidbody(bool isKinematic)
    {
        var body = Object.GetOrAdd<PhysicsBody>();
        body.Mass = mass;
        body.FrozenAxes = Axes.Depth;
        body.IsDynamic = !isKinematic;
        body.AngularVelocity = default;
        body.Velocity = default;
        return body;
    }

    public void SetCollidersActive(bool isActive) => physicsCollider.IsEnabled = overlapTestBox.IsEnabled = isActive;

    public void ConnectTo(ImmovableBrick castle)
    {
        Manager.TiePegsAndHoles(this, castle.AllPegs);
        Manager.RemoveBrick(this);
        Transform.Parent = castle.Transform;
        BaseBrick = castle;
        castle.AllPegs.AddRange(pegs);
        this.Get<PhysicsBody>()?.Remove();
    }

    /// <summary>Takes it off its castle.</summary>
    public void Disconnect()
    {
        if (BaseBrick is not { } castle) return;
        foreach (var peg in pegs) castle.AllPegs.Remove(peg);
        BaseBrick = null;
        Transform.Parent = null;
        SetUpRigidbody(isKinematic: true);
        Manager.AddBrick(this);
        Manager.UntiePegsAndHoles(this);
    }

    /// <summary>The free peg and the hole of this brick that are nearest to each other, if it has room there.</summary>
    public (Peg Peg, Hole Hole)? GetClosestPegAndHole()
    {
        (Peg, Hole)? closest = null;
        float best = Manager.SnapDistanceSquared;
        Manager.EachBaseBrick(castle =>
        {
            if (castle == this || !castle.IsUp) return;
            foreach (var hole in holes)
                foreach (var peg in castle.AllPegs)
                {
                    if (peg.IsOccupied) continue;
                    float distance = Vector2.DistanceSquared(peg.Transform.Position.AsVector2(), hole.Transform.Position.AsVector2());
                    if (distance < best && IsFreeAt(SnapPosition(peg, hole)))
                    {
                        closest = (peg, hole);
                        best = distance;
                    }
                }
        });
        return closest;
    }

    /// <summary>Whether no other brick and nobody is where it would stand, upright even if it lies in the sand now.</summary>
    public bool IsFreeAt(Vector3 position)
    {
        var centre = position + overlapTestBox.Centre;
        overlapResults.Clear();
        Physics.Overlaps(centre with { Z = InteractionPlaneZ }, 2 * overlapTestBox.Size, Quaternion.Identity, overlapResults,
            Manager.bricksOverlapTestLayerMask);
        return overlapResults.TrueForAll(other => other.GetAbove<Brick>() == this);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        Sound.Play("brick_tap", Transform);
        if (!IsDraggable)
        {
            // Sand holds, but not quite.
            BaseBrick?.Transform.PunchRotation(new(0, 0, 1.5f), .5f);
            return;
        }
        Touched?.Invoke(this);
        Disconnect();
        TouchEventData = pointer;
        Restart(ref following, FollowFinger(pointer));
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == TouchEventData) TouchEventData = null;
    }

    protected override void OnPhysicsStep()
    {
        if (this.Get<PhysicsBody>() is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }

    protected override void OnDisabled() => TouchEventData = null;

    Vector3 SnapPosition(Peg peg, Hole hole) => peg.Transform.Position - (hole.Transform.Position - Transform.Position);

    IEnumerator<Wait> FollowFinger(PointerEvent pointer)
    {
        var body = SetUpRigidbody(isKinematic: true);
        // It passes through others, but the finger keeps it.
        physicsCollider.IsTrigger = true;
        var plane = DragPlane.Through(Transform.Position);
        var camera = Camera.Main;
        Vector3 grip = plane.PointUnder(pointer, camera) ?? Transform.Position;
        Vector3 offset = Transform.Position - grip;
        (Peg Peg, Hole Hole)? goal = null;
        var last = pointer.Position;
        try
        {
            while (pointer == TouchEventData && pointer.IsDown)
            {
                last = pointer.Position;
                var position = (plane.PointUnder(pointer, camera) ?? grip) + offset;
                Transform.SetPose(new(position.X, MathF.Max(position.Y, InteractionPlaneY), InteractionPlaneZ - 1), Quaternion.Identity);
                goal = GetClosestPegAndHole();
                if (goal is var (peg, hole)) Transform.Position = SnapPosition(peg, hole);
                yield return Wait.Frame;
            }
            if (goal?.Peg is { IsOccupied: false, ParentBrick.BaseBrick: { } castle })
            {
                ConnectTo(castle);
                Connected?.Invoke(this);
                yield break;
            }
            Manager.AddBrick(this);
            body.IsDynamic = true;
            body.AddImpulse(((pointer.Position - last) / Screen.Height * ThrowForce).AsVector3());
        }
        finally
        {
            physicsCollider.IsTrigger = false;
        }
    }
}
