namespace Mobbi.PlayHouse;

/// <summary>Makes a kid climb the slide steps, slide down, and bump away any kid sitting at the bottom.</summary>
sealed class SlideRiding(PlayroomKid kid)
{
    const float SegmentSeconds = .15f;

    /// <summary>Maximum distance at which a sliding kid bumps away another kid at the bottom of the slide, in units.</summary>
    const float CollisionRange = 1.3f;

    const float BoopArc = 1.2f;

    /// <summary>Index of the point on the slide path where a sliding kid frees the top for the next kid.</summary>
    const int HalfwayPoint = 2;

    static readonly Wait isSlidingDelay = Wait.Seconds(2.5f);

    /// <summary>Whether the kid is sliding or reached the bottom less than 2.5 seconds ago.</summary>
    public bool IsSliding { get; private set; }

    /// <summary>Whether the kid has been bumped off the slide and is still in mid-air.</summary>
    public bool IsBooping { get; private set; }

    /// <summary>Whether the kid is walking to the slide steps or hopping up a step.</summary>
    public bool IsJumping => kid.Motions.IsMoving;

    /// <summary>Snap peg on the next step up, or null if the kid is not on a step or is already at the top.</summary>
    public BaseSnapPeg? NextStep
    {
        get
        {
            int step = OnSlideStep();
            return step >= 0 ? Room.slideStepPegs.ElementAtOrDefault(step + 1) : null;
        }
    }

    PlayroomController Room => kid.room;

    /// <summary>Returns the index of the slide step that the kid is standing on, or -1 if none.</summary>
    public int OnSlideStep() => Array.IndexOf(Room.slideStepPegs, kid.Seat);

    public void GoToSteps()
    {
        const float Seconds = 1;
        const float NearEnough = .25f;
        float distance = Vector3.Distance(kid.Transform.Position, Room.bottomStepsPoint.Position);
        kid.LeaveAllMarkers();
        if (distance <= NearEnough) JumpUpSteps(Room.slideStepPegs[0]);
        else kid.Motions.GoTo(Room.bottomStepsPoint.Position, () => JumpUpSteps(Room.slideStepPegs[0]), speed: distance / Seconds);
    }

    public void JumpUpSteps(BaseSnapPeg targetPeg)
    {
        if (!kid.Motions.HopOnto(targetPeg, style: new(Duration: .4f, .3f / kid.Transform.Scale.Y)))
        {
            // Another kid has taken the step. This kid has walked to it with its back to the camera, and turns round.
            kid.TurnToCamera();
            return;
        }
        kid.Play(kid.voice.jumpClip);
        kid.OccupyMarker(targetPeg == Room.SlideStartSnapPeg ? Room.slideCheckMarkers[0] : null);
        kid.ReleaseGuitar();
    }

    public void StartSliding()
    {
        if (IsSliding) return;
        kid.Play(kid.voice.weeClip);
        kid.Play(kid.voice.slideDownClip);
        var nearest = Room.slideCheckMarkers.MinBy(marker => Vector3.Distance(marker.Transform.Position, kid.Transform.Position));
        kid.StartActivity(SlideDown(Array.IndexOf(Room.slideCheckMarkers, nearest)));
    }

    IEnumerator<Wait> SlideDown(int pointStart)
    {
        var points = Room.slidePoints;
        kid.StopDancing();
        IsSliding = true;
        kid.animator.SetBool("Sliding", true);
        try
        {
            for (int point = pointStart; point < points.Length; point++)
            {
                kid.ObjectOfInterest = Camera.GetCameraOf(kid).Transform;
                if (point >= HalfwayPoint) kid.LeaveAllMarkers();
                if (point == points.Length - 1) BumpBlockingKid();
                yield return Wait.For(TransformFlights.FlyTo(kid.Transform, points[point], SegmentSeconds, arcHeight: 0));
            }
            SitAtBottom();
            yield return isSlidingDelay;
        }
        finally
        {
            IsSliding = false;
            kid.animator.SetBool("Sliding", false);
        }
        kid.DanceIfRadioIsOn();
    }

    void SitAtBottom()
    {
        kid.animator.SetBool("Sliding", false);
        kid.Play(kid.voice.slideEndClip);
        kid.ObjectOfInterest = null;
        Room.slideEndSnapPeg.AttachedItemAsAnimal?.LeaveSeat();
        kid.SitOn(Room.slideEndSnapPeg);
    }

    void BumpBlockingKid()
    {
        if (Room.slideEndSnapPeg.AttachedItem is PlayroomKid { IsDragged: false } blockingKid && blockingKid != kid)
        {
            blockingKid.Sliding.BumpOffSlide();
            return;
        }
        foreach (var other in Room.KidsInScene)
            if (IsInTheWay(other)) other.Sliding.BumpOffSlide();
    }

    bool IsInTheWay(PlayroomKid other)
    {
        if (other == kid || other is not { IsDragged: false, Sliding.IsBooping: false }) return false;
        return Vector3.Distance(other.Transform.Position, kid.Transform.Position) < CollisionRange;
    }

    /// <summary>Makes the kid fly off the bottom of the slide, bumped by the next one.</summary>
    void BumpOffSlide()
    {
        var point = Room.boopPoints.Where(static point => point.IsAvailable).RandomElement();
        kid.Play(kid.voice.uhohClip);
        // If both landing points are taken, the kid flies further, so that it does not collide with the kids there.
        kid.StartActivity(BoopAwayFromSlide(point, point?.Transform ?? Room.runAwayPoint));
    }

    IEnumerator<Wait> BoopAwayFromSlide(PlayroomBoopPoint? point, Transform target)
    {
        InterruptEverything();
        if (point is not null) Occupy(point);
        kid.Play(kid.voice.ohClip);
        kid.Play(kid.voice.slideBoopClip);
        IsBooping = true;
        kid.animator.SetBool("Boop", true);
        try
        {
            yield return Wait.For(TransformFlights.FlyTo(kid.Transform, target, seconds: 1, arcHeight: BoopArc));
            if (point is null) kid.TurnToCamera();
            kid.SetSitPoseActive(true);
        }
        finally
        {
            IsBooping = false;
            kid.animator.SetBool("Boop", false);
        }
    }

    void InterruptEverything()
    {
        kid.ReleaseGuitar();
        kid.StopDancing();
        kid.Motions.Stop();
        kid.LeaveAllMarkers();
        kid.CurrentWalkSpeed = 0;
    }

    void Occupy(PlayroomBoopPoint point)
    {
        point.AttachedAnimal = kid;
        kid.Reservations.Reserve(point, () => point.AttachedAnimal = null);
    }
}
