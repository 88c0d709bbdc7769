namespace Mobbi.ConstructionSite;

/// <summary>A brick of the tower. It tells of its knocks, gives way to a tap, and is gone once it is wreckage and out of sight.</summary>
public sealed class TowerBrick : Component, ICollisionEnter, IPointerDown
{
    /// <summary>One brick unit in the world.</summary>
    public static readonly Vector3 Unit = new(.39625f, .48f, .39625f);

    /// <summary>Width, height and depth in brick units. It stands on its origin.</summary>
    public Vector3 unitSize = Vector3.One;

    public PhysicsBody rigidBody = null!;
    public Renderer look = null!;

    /// <summary>A roof; a platform that must come now and then; a platform that may lie twice, one behind the other.⧉3</summary>
    public bool isCap;
    public bool isImportant;
    public bool canBeDoubled;

    public Transform? seagullSitSpot;

    /// <summary>The last joint that was made to a brick below.</summary>
    public FixedJoint? FixedJoint { get; set; }

    public bool IsReadyToClear { get; set; }

    /// <summary>The middle of its upper side.</summary>
    public Vector3 Top => Transform.Position + Transform.Up * unitSize.Y * Unit.Y;

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    /// <summary>Whether its last joint still holds it to another.</summary>
    public bool RestsOn(TowerBrick other) => FixedJoint is { IsEnabled: true } joint && joint.ConnectedBody == other.rigidBody;

    public void Clear()
    {
        Site.WreckedBricksList.Remove(this);
        Object.Destroy();
    }

    public void OnCollisionEnter(Contact contact) => Site.BrickCollided(contact.Speed, contact.Point, contact.Normal);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (rigidBody.IsDynamic) rigidBody.AddImpulse(Vector3.UnitZ * Site.BrickTapForce);
        Site.BrickCollided(Site.BrickTapForce, pointer.WorldPosition, -Vector3.UnitZ);
    }

    protected override void OnUpdate()
    {
        if (IsReadyToClear && !look.IsVisible) Clear();
    }
}
