using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi;

/// <summary>
/// Lets a small toy figure stand on the bricks of a <see cref="BrickBuilding"/>. When the brick below is removed, the figure tumbles down
/// and runs back to its initial position.
/// </summary>
public class TottleBrick : Component, IHumanBrick
{
    /// <summary>Initial position, to which the figure returns. By default, its spawn position.</summary>
    public Transform? initialPosition;

    /// <summary>ID of the sound for the figure's amazed reaction.</summary>
    public string amazedSound = "vo_character_wooo";

    /// <summary>Parent transform for a brick that the figure carries. By default, its two-handed hold point.</summary>
    public Transform? holdingBrick;

    /// <summary>Z coordinate at which the figure lands in front of the building, in world space. By default, its initial one.</summary>
    public float? zPos;

    readonly TottleBrickSounds sounds;
    CollisionOutline outline = new([]);

    public TottleBrick() => sounds = new(this);

    /// <summary>Silhouette of the figure in the XY plane, in world units. By default, derived from the collider.</summary>
    public Silhouette? PolygonCollider2d { get; set; }

    public MobbiTottle Tottle => field ??= this.Require<MobbiTottle>();

    /// <summary>Outline of the figure as of its last update, in world space.</summary>
    public Vector2[] OutlineWorld => outline.outlineWorld;

    public Plane DraggingPlane => Tottle.DraggingPlane;

    /// <summary>Attach point of the building on which the figure is standing, or null.</summary>
    public AttachPoint? Seat => Tottle.AttachPoint is { } point && Building?.TottleAttachPoints.Contains(point) == true ? point : null;

    Component? IHumanBrick.Seat => Seat;

    static BrickBuilding? Building => BrickBuilding.Instance.AliveOrNull();

    protected override void OnStarted()
    {
        Transform.Position = GetOrCreateInitialPosition().Position;
        zPos ??= Transform.Position.Z;
        CreateOutline();
        Tottle.OnAttached += sounds.HandleAttached;
        Tottle.OnDetached += sounds.HandleDetached;
        Building?.AddHumanBrick(this);
    }

    // Returns the marker for the initial position. If there is none, or if it has been destroyed, creates one at the current position.
    Transform GetOrCreateInitialPosition()
    {
        if (!initialPosition.IsAlive()) initialPosition = CreateInitialPosition();
        return initialPosition;
    }

    Transform CreateInitialPosition()
    {
        var marker = new SceneObject($"Home of {Name}");
        marker.Transform.CopyPose(Transform);
        return marker.Transform;
    }

    void CreateOutline()
    {
        PolygonCollider2d = PolygonCollider2d.AliveOrNull()
            ?? this.Add<Silhouette>(side => side.Corners = CreateTorsoOutline(this.GetInChildren<Collider>()));
        outline = CollisionOutline.Around(PolygonCollider2d);
        UpdateWorldOutline();
    }

    // Creates an outline without the arms, because they may touch neighbouring objects.
    static Vector2[] CreateTorsoOutline(Collider? collider)
    {
        if (collider is null) return [];
        const float Bottom = .06f;
        const float HalfWidthFraction = .3f;
        const float HeightFraction = .95f;
        var size = collider.Bounds.Max - collider.Bounds.Min;
        float right = HalfWidthFraction * size.X;
        float top = HeightFraction * size.Y;
        return [new(-right, Bottom), new(right, Bottom), new(right, top), new(-right, top)];
    }

    /// <summary>
    /// Plays the building tutorial: the figure carries a loose brick to the building and drops it there. Until then, the player can neither
    /// touch the brick or the figure nor clear the building.
    /// </summary>
    /// <param name="target">Drop position for the brick, near a peg.</param>
    /// <param name="brick">Loose brick, for example from <see cref="BrickUIElement.RespawnFirstBrick"/>.</param>
    public FigureTask BringFirstBrick(KiroBrick brick, Transform target)
    {
        BrickBuilding.Instance.InvitationToPlayComplete = false;
        Tottle.IsTouchable = false;
        brick.Interactable = false;
        return Tottle.StartTask(new BuildingTutorial(this, brick, target).BringBrick);
    }

    /// <summary>Makes the figure run to its initial position and face the camera. Cancels its other tasks.</summary>
    public FigureTask GoToInitialPosition()
    {
        Tottle.IsTouchable = true;
        return Tottle.StartTask(RunToInitialPosition);
    }

    IEnumerator<Wait> RunToInitialPosition(FigureTask task)
    {
        yield return task.Seek(GetOrCreateInitialPosition(), stoppingDistance: .1f, doRun: true);
        if (Camera.Main is { } camera) yield return task.TurnTo(camera.Transform);
    }

    /// <summary>Keeps the figure registered with the building while it is standing there and not being dragged.</summary>
    protected override void OnLateUpdate()
    {
        if (Building is not { } building) return;
        bool isOnBuilding = Seat is not null && !Tottle.IsDragging;
        if (isOnBuilding == building.AnchoredHumanBricks.Contains(this)) return;
        UpdateWorldOutline();
        if (isOnBuilding) building.AnchorBrick(this);
        else building.ReleaseBrick(this);
    }

    public void UpdateWorldOutline() => outline.MoveTo(Transform.Position.AsVector2());

    /// <summary>Makes the figure jump off its attach point and return to its initial position.</summary>
    public virtual void JumpOff()
    {
        Tottle.Detach();
        // The figure must not move by itself while the player drags it.
        if (Tottle.IsDragging) return;
        Tottle.animator.IsSitting = false;
        if (Tottle.IsInAir) Tottle.TrySetState(new TumblingState(GetLandingPosition()));
        GoToInitialPosition();
    }

    Vector3 GetLandingPosition() => new(Transform.Position.X, Tottle.groundLevel, zPos ?? Transform.Position.Z);

    /// <summary>Plays the figure's amazed reaction, for example to the vacuum cleaner.</summary>
    public void OhReaction()
    {
        Tottle.PushExpression(HumanExpression.Surprised, duration: 2, overwritePreviousExpressions: true);
        Sound.Play(amazedSound, Transform);
    }

    /// <summary>Cancels the figure's tasks and disables touch for it. It faces the camera as soon as it is idle.</summary>
    public void ResetKid()
    {
        Tottle.StopAllTasks();
        Tottle.IsTouchable = false;
        Tottle.TrySetState(new IdleState());
        if (Camera.Main is { } camera) Tottle.WhenIdle(() => Tottle.TurnTo(camera.Transform));
    }

    protected override void OnDestroyed()
    {
        Tottle.OnAttached -= sounds.HandleAttached;
        Tottle.OnDetached -= sounds.HandleDetached;
        Building?.RemoveHumanBrick(this);
    }
}
