using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi;

/// <summary>
/// Lets the small figure beside it stand on the bricks of a <see cref="BrickBuilding"/>, wherever they have a place for it with room above.
/// Once its brick goes, it tumbles down and runs home.
/// </summary>
public class BrickGuest : Component, IBrickGuest
{
    /// <summary>Back on a place within so many seconds, it does not click.</summary>
    const float ClickCooldown = .2f;

    /// <summary>Where it lives, and stands at first. Without one that is where it has been put.</summary>
    public Transform? initialPosition;

    /// <summary>Its side, in units of the world. Without one that is the middle of what fingers touch.</summary>
    public Silhouette? PolygonCollider2d { get; set; }

    /// <summary>How far from the viewer it lands before the building. Without that it is as far as at first.</summary>
    public float? zPos;

    /// <summary>What it says when it marvels.</summary>
    public string amazedSound = "vo_character_wooo";

    /// <summary>Where it carries a brick; between its hands, if the scene names no place.</summary>
    public Transform? holdingBrick;

    Vector2[] outlineLocal = [];
    double detachTime = double.NegativeInfinity;

    public MobbiTottle Figure => field ??= this.Require<MobbiTottle>();

    public Vector2[] OutlineWorld { get; private set; } = [];

    public Plane DraggingPlane => Figure.DraggingPlane;

    public AttachPoint? Seat => Figure.AttachPoint is { } point && Building?.TottleAttachPoints.Contains(point) == true ? point : null;

    Component? IBrickGuest.Seat => Seat;

    static BrickBuilding? Building => BrickBuilding.Instance.OrNull();

    Transform Home => initialPosition.OrNull() ?? (initialPosition = MarkHome());

    public void UpdateWorldOutline() => SideOutline.Translate(outlineLocal, Transform.Position.AsVector2(), OutlineWorld);

    /// <summary>Runs home and turns to its viewer. The rest of what it does is over.</summary>
    public FigureTask GoToInitialPosition()
    {
        Figure.IsTouchable = true;
        return Figure.Do(GoHome);
    }

    /// <summary>Leaves the place that it stands on, whichever that is, and goes home.</summary>
    public virtual void JumpOff()
    {
        Figure.Detach();
        // A finger that holds it decides where it goes.
        if (Figure.IsDragging) return;
        Figure.animator.IsSitting = false;
        var position = Transform.Position;
        if (Figure.IsInAir) Figure.TrySetState(new TumblingState(new(position.X, Figure.groundLevel, zPos ?? position.Z)));
        GoToInitialPosition();
    }

    /// <summary>Marvels at something, such as the vacuum.</summary>
    public void OhReaction()
    {
        Figure.PushExpression(HumanExpression.Surprised, 2, true);
        Sound.Play(amazedSound, Transform);
    }

    /// <summary>
    /// Shows how to play: it takes a loose brick, such as one that a menu has <see cref="BrickUIElement.RespawnFirstBrick">hung up</see>,
    /// carries it to the building and lets it go there. Until then nobody can touch it, and the vacuum sleeps.
    /// </summary>
    /// <param name="target">Where the brick is let go. A peg is near.</param>
    public FigureTask BringFirstBrick(KiroBrick brick, Transform target)
    {
        BrickBuilding.Instance.InvitationToPlayComplete = false;
        Figure.IsTouchable = false;
        brick.Interactable = false;
        return Figure.Do(new BuildingTutorial(this, brick, target).BringBrick);
    }

    /// <summary>Stands still, or comes down first, looks at its viewer, and cannot be touched until somebody lets it.</summary>
    public void ResetKid()
    {
        Figure.StopAllTasks();
        Figure.IsTouchable = false;
        Figure.TrySetState(new IdleState());
        if (Camera.Main is { } viewer) Figure.WhenIdle(() => Figure.TurnTo(viewer.Transform));
    }

    protected override void OnStarted()
    {
        Transform.Position = Home.Position;
        zPos ??= Transform.Position.Z;
        PolygonCollider2d = PolygonCollider2d.OrNull()
            ?? this.Add<Silhouette>(side => side.Corners = TorsoOutline(this.GetBelow<Collider>()));
        outlineLocal = SideOutline.OutlineOf(PolygonCollider2d);
        OutlineWorld = new Vector2[outlineLocal.Length];
        UpdateWorldOutline();
        Figure.OnAttached += HandleAttachedToPoint;
        Figure.OnDetached += HandleDetachedFromPoint;
        Building?.AddHumanBrick(this);
    }

    /// <summary>
    /// However it came there or was taken away: it is part of the building as long as it stands on it and no finger has it.
    /// </summary>
    protected override void OnLateUpdate()
    {
        if (Building is not { } building) return;
        bool stands = Seat is not null && !Figure.IsDragging;
        if (stands == building.AnchoredHumanBricks.Contains(this)) return;
        UpdateWorldOutline();
        if (stands) building.AnchorBrick(this);
        else building.ReleaseBrick(this);
    }

    protected override void OnDestroyed()
    {
        Figure.OnAttached -= HandleAttachedToPoint;
        Figure.OnDetached -= HandleDetachedFromPoint;
        Building?.RemoveHumanBrick(this);
    }

    // Its outline without the arms, which may reach into what stands beside it.
    static Vector2[] TorsoOutline(Collider? touched)
    {
        if (touched is null) return [];
        var size = touched.Bounds.Max - touched.Bounds.Min;
        float half = .3f * size.X;
        float height = .95f * size.Y;
        return [new(-half, .06f), new(half, .06f), new(half, height), new(-half, height)];
    }

    Transform MarkHome()
    {
        var home = new SceneObject($"Home of {Name}");
        home.Transform.SetPose(Transform.Position, Transform.Rotation);
        return home.Transform;
    }

    void HandleAttachedToPoint(IAttachable figure, AttachPoint point)
    {
        if (Time.Now - detachTime > ClickCooldown && Seat is not null) Building?.PlayClickedAudio(Transform);
    }

    void HandleDetachedFromPoint(IAttachable figure, AttachPoint point)
    {
        if (Building?.TottleAttachPoints.Contains(point) != true) return;
        detachTime = Time.Now;
        Building?.PlayUnclickedAudio(Transform);
    }

    IEnumerator<Wait> GoHome(FigureTask task)
    {
        yield return task.Seek(Home, .1f, doRun: true);
        if (Camera.Main is { } viewer) yield return task.TurnTo(viewer.Transform);
    }

    sealed class TumblingState(Vector3 end) : FallingState(MobbiTottle.FacingCamera)
    {
        const float Duration = .3f;

        Vector3 start;
        Quaternion rotation;
        float time;

        protected override void HandleEnter()
        {
            start = tottle.Transform.Position;
            rotation = tottle.Transform.Rotation;
            base.HandleEnter();
        }

        protected override void HandleUpdate(float deltaTime)
        {
            time += deltaTime;
            float progress = time / Duration;
            tottle.Transform.SetPose(Blend.Lerp(start, end, progress), Blend.Lerp(rotation, MobbiTottle.FacingCamera, progress));
            if (progress < 1) return;
            animator.IsInAir = false;
            animator.IsSitting = false;
            HandleGroundHit();
        }
    }
}
