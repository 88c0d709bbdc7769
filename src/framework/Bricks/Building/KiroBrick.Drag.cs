namespace Mobbi;

/// <summary>How a finger takes a brick, carries it about and lets it go.</summary>
public partial class KiroBrick
{
    /// <summary>The share of the hand's speed that stays with a brick that falls.</summary>
    const float KeptSpeed = .85f;

    /// <summary>Seconds over which that speed is measured.</summary>
    const float SpeedWindow = .05f;

    /// <summary>Square of the distance on the ground, and height above it, at which a brick counts as arrived at a peg.</summary>
    const float AboveSpot = .02f, OnSpot = .005f;

    /// <summary>Spots that are nearer than this, squared, are one.</summary>
    const float SameSpot = 1e-10f;

    readonly RunToken drag = new();
    Vector3 snapPosVelocity;

    /// <summary>Only the uppermost bricks of a building can be taken, and only by one finger.</summary>
    public virtual void OnPointerDown(PointerEvent eventData)
    {
        // A finger that was lifted without a word holds nothing.
        if (touchEventData is { IsDown: true } || !interactable || IsAnchored && !IsTopBrick()) return;
        touchEventData = eventData;
        rgdbody?.IsFree = false;
        velocity = default;
        dragOffset = PointUnder(eventData, DragPlane.Through(Transform.Position)) is { } touched
            ? (Transform.Position - touched) with { Z = 0 } : default;
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        Building.ReleaseBrick(this);
        Run(DragCoroutine(eventData));
        Building.OnBrickDragBegin(this);
    }

    /// <summary>Only tells the building: the brick follows once a frame.</summary>
    public virtual void OnDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) Building.OnBrickDrag(this);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger) => OnBeginDrag(finger);

    void IPointerUp.OnPointerUp(PointerEvent finger) => OnPointerUp(finger);

    /// <summary>Lets go: onto the peg that is near enough, or down.</summary>
    /// <param name="eventData">Without a finger, a brick that nobody holds is let go where it is.</param>
    public virtual void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData != touchEventData) return;
        Building.OnBrickPointerUp(this);
        var drop = eventData is null ? Transform.Position : Goal(eventData, Building.Plane);
        if (GetSnappingPegAndHolePair(WithinReach(drop)) is { } pair)
        {
            Transform.SetPose(pair.SnapSpot, Quaternion.Identity);
            BrickInvitationLocked(this);
            BlockCliked();
        }
        else
        {
            LetFall();
            BlockUnCliked();
        }
        touchEventData = null;
    }

    /// <summary>Ends the touch, if there is one, as if the finger had been lifted.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } finger) OnPointerUp(finger);
    }

    /// <summary>It was let go and sits on a peg.</summary>
    protected virtual void BlockCliked() { }

    /// <summary>It was let go and falls.</summary>
    protected virtual void BlockUnCliked() { }

    /// <summary>The nearest point to which a finger can bring it: above the floor, and in a room also between the walls.</summary>
    protected virtual Vector3 WithinReach(Vector3 point) => point with { Y = MathF.Max(point.Y, floorLevel) };

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var run = drag.Next();
        var (smoothTime, timer, remembered, target) = (snapSmoothTime, 0f, Transform.Position, Transform.Position);
        Transform.Rotation = Quaternion.Identity;
        velocity = default;
        IsDragged = true;
        SetSolid(false);
        while (true)
        {
            if (finger == touchEventData && !finger.IsDown) OnPointerUp(finger);
            if (finger != touchEventData || !BrickBuilding.Instance.IsAlive()) break;
            target = Goal(finger, Building.Plane, target);
            if (GetSnappingPegAndHolePair(target) is { } pair)
            {
                GoTo(pair.SnapSpot, ref smoothTime);
                (velocity, timer, remembered) = (default, 0, Transform.Position);
            }
            else
            {
                Unclick();
                Transform.Position = AroundBuilding(finger, target);
                timer += Time.Delta;
                if (timer > SpeedWindow)
                {
                    velocity = (Transform.Position - remembered) / timer;
                    while (timer > SpeedWindow) timer -= SpeedWindow;
                    remembered = Transform.Position;
                }
            }
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        IsDragged = false;
        SetSolid(true);
    }

    // First it hovers over the spot, then it glides down and clicks.
    void GoTo(Vector3 spot, ref float smoothTime)
    {
        if (Vector3.DistanceSquared(spot, prevSnapPosition) >= SameSpot)
        {
            if (IsClicked) Building.PlayUnclickedAudio();
            IsClicked = aligned = false;
            prevSnapPosition = spot;
        }
        var goal = spot;
        if ((Transform.Position - spot).With(y: 0).LengthSquared() > AboveSpot)
        {
            smoothTime = snapSmoothTime;
            goal.Y += Building.PegHeight;
        }
        else
        {
            if (!aligned) (aligned, snapPosVelocity, smoothTime) = (true, default, clickSmoothTime);
            if (!IsClicked && MathF.Abs(Transform.Position.Y - spot.Y) < OnSpot)
            {
                IsClicked = true;
                Building.PlayClickedAudio();
            }
            Transform.SetPose(spot with { Y = Transform.Position.Y }, Quaternion.Identity);
        }
        Transform.Position = Smooth.Damp(Transform.Position, goal, ref snapPosVelocity, smoothTime);
    }

    void Unclick()
    {
        if (!aligned && !IsClicked) return;
        IsClicked = aligned = false;
        Building.PlayUnclickedAudio();
    }

    /// <summary>Where the building is in the way, the brick passes before it and before those who stand there.</summary>
    protected virtual Vector3 AroundBuilding(PointerEvent finger, Vector3 target)
    {
        var people = Building.HumanBricks;
        UpdateWorldOutline(target.X, target.Y);
        if (people.Length == 0 || !Building.OutlineCollidesAnchoredBricks(OutlineWorld)) return target;
        for (int i = 0; i < 2; i++)
        {
            var person = people[i];
            target = Goal(finger, person.DraggingPlane, target);
            if (Building.AnchoredHumanBricks.Contains(person)) return target;
            UpdateWorldOutline(target.X, target.Y);
            person.UpdateWorldOutline();
            if (people.Length < 2 || !GeometryClasses.DoOutlinesCollide(person.OutlineWorld, OutlineWorld)) return target;
        }
        return Goal(finger, Building.BackupDraggingPlane, target);
    }

    Vector3 Goal(PointerEvent finger, Plane plane, Vector3? otherwise = null) =>
        WithinReach(PointUnder(finger, plane) + dragOffset ?? otherwise ?? Transform.Position);

    static Vector3? PointUnder(PointerEvent finger, Plane plane) => plane.PointUnder(finger, Camera.Main);

    static Vector3? PointUnder(Vector2 pixel, Plane plane) =>
        Camera.Main is { } eye ? GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, eye.RayThrough(pixel)) : null;
}
