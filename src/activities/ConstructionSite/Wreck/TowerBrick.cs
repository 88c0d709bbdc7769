namespace Mobbi.ConstructionSite;

/// <summary>
/// Brick of a tower. It reports its collisions, and moves when tapped. After the tower has fallen, the brick is removed as soon as it is
/// off-screen.
/// </summary>
public sealed class TowerBrick : Component, ICollisionEnter, IPointerDown
{
    /// <summary>Size of one brick unit in world units. Tower bricks are measured in brick units.</summary>
    public static readonly Vector3 Unit = new(.39625f, .48f, .39625f);

    /// <summary>
    /// Width, height and depth of the brick, in brick units (<see cref="Unit"/>). The origin is at the centre of its base.
    /// </summary>
    public Vector3 unitSize = Vector3.One;

    public PhysicsBody rigidBody = null!;
    public Renderer modelRenderer = null!;

    /// <summary>Whether the brick is the cap (roof) of a tower.</summary>
    public bool isCap;

    /// <summary>Whether the brick is a platform that random towers have to contain at regular intervals.</summary>
    public bool isImportant;

    /// <summary>Whether the brick is a platform that can be placed twice at the same height, one behind the other.</summary>
    public bool canBeDoubled;

    /// <summary>Spot where the seagull sits on the brick, or null for the centre.</summary>
    public Transform? seagullSitSpot;

    /// <summary>Latest joint between this brick and a tower brick below it, or null.</summary>
    public FixedJoint? FixedJoint { get; set; }

    /// <summary>Whether the tower has fallen, so that the brick can be removed as soon as it is off-screen.</summary>
    public bool IsReadyToClear { get; set; }

    /// <summary>Centre of the brick's top, in world space.</summary>
    public Vector3 Top => Transform.Position + Transform.Up * unitSize.Y * Unit.Y;

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    /// <summary>Returns whether the brick's latest joint is intact and connects it to the given brick.</summary>
    public bool IsRestingOn(TowerBrick other) => FixedJoint is { IsEnabled: true } joint && joint.ConnectedBody == other.rigidBody;

    public void Clear()
    {
        Controller.WreckedBricksList.Remove(this);
        Object.Destroy();
    }

    public void OnCollisionEnter(Contact contact) => Controller.BrickCollided(contact.Speed, contact.Point, contact.Normal);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (rigidBody.IsDynamic) rigidBody.AddImpulse(Vector3.UnitZ * Controller.BrickTapForce);
        Controller.BrickCollided(Controller.BrickTapForce, pointer.WorldPosition, -Vector3.UnitZ);
    }

    protected override void OnUpdate()
    {
        if (IsReadyToClear && !modelRenderer.IsVisible) Clear();
    }
}
