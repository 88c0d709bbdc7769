using Mobbi.AttachPoints;
using Mobbi.Props;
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
    const float SameClick = .2f;

    /// <summary>Where it lives, and stands at first. Without one that is where it has been put.</summary>
    public Transform? initialPosition;

    /// <summary>Its side, in units of the world. Without one that is the middle of what fingers touch.</summary>
    public Silhouette? polygonCollider2d;

    /// <summary>How far from the viewer it lands before the building. Without that it is as far as at first.</summary>
    public float? zPos;

    /// <summary>What it says when it marvels.</summary>
    public string ohSound = "vo_character_wooo";

    /// <summary>Where it carries a brick; between its hands, if the scene names no place.</summary>
    public Transform? holdingBrick;

    Vector2[] outlineLocal = [];
    double detachTime = double.NegativeInfinity;

    public MobbiTottle Figure => field ??= this.The<MobbiTottle>();

    public Vector2[] OutlineWorld { get; private set; } = [];

    public Silhouette? PolygonCollider2d => polygonCollider2d;

    public Plane DraggingPlane => Figure.DraggingPlane;

    public AttachPoint? Seat => Figure.AttachPoint is { } point && Building?.TottleAttachPoints.Contains(point) == true ? point : null;

    Component? IBrickGuest.Seat => Seat;

    static BrickBuilding? Building => BrickBuilding.Instance.OrNone();

    Transform Home => initialPosition.OrNone() ?? (initialPosition = MarkHome());

    public void UpdateWorldOutline() => SideOutline.Place(outlineLocal, Transform.Position.AsVector2(), OutlineWorld);

    /// <summary>Runs home and turns to its viewer. The rest of what it does is over.</summary>
    public Errand GoToInitialPosition()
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
        var place = Transform.Position;
        if (Figure.IsInAir) Figure.TrySetState(new TumblingState(new(place.X, Figure.GroundLevel, zPos ?? place.Z)));
        GoToInitialPosition();
    }

    /// <summary>Marvels at something, such as the vacuum.</summary>
    public void OhReaction()
    {
        Figure.PushExpression(HumanExpression.Surprised, 2, true);
        Sound.Play(ohSound, Transform);
    }

    /// <summary>
    /// Shows how to play: it takes a loose brick, such as one that a menu has <see cref="BrickUIElement.RespawnFirstBrick">hung up</see>,
    /// carries it to the building and lets it go there. Until then nobody can touch it, and the vacuum sleeps.
    /// </summary>
    /// <param name="place">Where the brick is let go. A peg is near.</param>
    public Errand BringFirstBrick(KiroBrick brick, Transform place)
    {
        BrickBuilding.Instance.InvitationToPlayComplete = false;
        Figure.IsTouchable = false;
        brick.Interactable = false;
        return Figure.Do(errand => Bring(errand, brick, place));
    }

    /// <summary>Stands still and cannot be touched, until somebody lets it.</summary>
    public void ResetKid()
    {
        Figure.StopErrand();
        Figure.IsTouchable = false;
        Figure.TrySetState(new IdleState());
        if (Camera.Main is { } viewer) Figure.TurnTo(viewer.Transform);
    }

    protected override void OnStarted()
    {
        Transform.Position = Home.Position;
        zPos ??= Transform.Position.Z;
        polygonCollider2d = polygonCollider2d.OrNone() ?? this.With<Silhouette>(side => side.Corners = MiddleOf(this.GetBelow<Collider>()));
        outlineLocal = SideOutline.Around(polygonCollider2d);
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
    static Vector2[] MiddleOf(Collider? touched)
    {
        if (touched is null) return [];
        var size = touched.Bounds.High - touched.Bounds.Low;
        var (half, high) = (.3f * size.X, .95f * size.Y);
        return [new(-half, .06f), new(half, .06f), new(half, high), new(-half, high)];
    }

    Transform MarkHome()
    {
        var home = new SceneObject($"Home of {Name}");
        home.Transform.SetPose(Transform.Position, Transform.Rotation);
        return home.Transform;
    }

    void HandleAttachedToPoint(IAttachable figure, AttachPoint point)
    {
        if (Time.Now - detachTime > SameClick && Seat is not null) Building?.PlayClickedAudio(Transform);
    }

    void HandleDetachedFromPoint(IAttachable figure, AttachPoint point)
    {
        if (Building?.TottleAttachPoints.Contains(point) != true) return;
        detachTime = Time.Now;
        Building?.PlayUnclickedAudio(Transform);
    }

    IEnumerator<Wait> GoHome(Errand errand)
    {
        yield return errand.Seek(Home, .1f, doRun: true);
        if (Camera.Main is { } viewer) yield return errand.TurnTo(viewer.Transform);
    }

    IEnumerator<Wait> Bring(Errand errand, KiroBrick brick, Transform place)
    {
        var hands = holdingBrick.OrNone()
            ?? this.GetAllBelow<PropHoldPoint>().First(static hand => hand.HoldPosition == HoldPosition.BothHands).Transform;
        // It stays before the building.
        var spot = new SceneObject("Where the brick is").Transform;
        try
        {
            yield return errand.Seek(Before(brick.Transform), .3f);
            Figure.animator.IsHoldingItem = true;
            Sound.Play(ohSound, Transform);
            brick.Rigidbody?.IsFree = false;
            yield return Hop(brick.Transform, hands);
            brick.Transform.Hang(hands, keepWorld: true);
            yield return errand.Seek(Before(place), .3f);
            yield return errand.TurnTo(place);
            brick.Transform.Parent = null;
            Figure.animator.IsHoldingItem = false;
            yield return Hop(brick.Transform, place);
        }
        finally
        {
            spot.Object.Destroy();
            Figure.animator.IsHoldingItem = false;
            if (Building is { } building) LetGo(brick, building);
            GoToInitialPosition();
        }

        Transform Before(Transform thing)
        {
            spot.Position = Transform.Position with { X = thing.Position.X };
            return spot;
        }

        Wait Hop(Transform thing, Transform to)
        {
            var from = thing.Position;
            return Over(.3f, share => thing.Position = Timing.Throw(from, to.Position, .5f, share));
        }
    }

    static void LetGo(KiroBrick brick, BrickBuilding building)
    {
        if (brick.IsAlive())
        {
            brick.Transform.Parent = null;
            brick.Interactable = true;
            brick.OnPointerUp(null);
            if (brick.IsClicked) building.PlayClickedAudio(brick.Transform);
        }
        building.InvitationToPlayComplete = true;
    }

    sealed class TumblingState(Vector3 end) : FallingState(MobbiTottle.TowardViewer)
    {
        const float Duration = .3f;

        Vector3 start;
        Quaternion turned;
        float time;

        protected override void HandleEnter()
        {
            start = tottle.Transform.Position;
            turned = tottle.Transform.Rotation;
            base.HandleEnter();
        }

        protected override void HandleUpdate(float deltaTime)
        {
            time += deltaTime;
            float share = time / Duration;
            tottle.Transform.SetPose(Blend.Between(start, end, share), Blend.Between(turned, MobbiTottle.TowardViewer, share));
            if (share < 1) return;
            animator.IsInAir = false;
            animator.IsSitting = false;
            HandleGroundHit();
        }
    }
}
