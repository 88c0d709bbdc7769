namespace Mobbi.PlayHouse;

/// <summary>How a kid climbs the slide step by step, slides down it, and bumps away whoever is at its foot.</summary>
sealed class SlideRiding(PlayroomKid kid)
{
    const float SegmentSeconds = .15f;
    const float CollisionRange = 1.3f;
    const float BoopArc = 1.2f;

    /// <summary>The point of the slide from which its top is free for the next one.</summary>
    const int HalfwayPoint = 2;

    static readonly Wait isSlidingDelay = Wait.Seconds(2.5f);

    /// <summary>He is on his way down, or has only just arrived.</summary>
    public bool IsSliding { get; private set; }

    public bool IsBooping { get; private set; }

    /// <summary>He walks to the steps or jumps up one: the only ways that he goes on his own feet.</summary>
    public bool IsJumping => kid.Motions.IsUnderWay;

    /// <summary>The step above the one that he stands on.</summary>
    public BaseSnapPeg? NextStep => OnSlideStep() is >= 0 and var step ? Room.slideStepPegs.ElementAtOrDefault(step + 1) : null;

    PlayroomController Room => kid.room;

    /// <summary>The index of the step that he stands on, or -1.</summary>
    public int OnSlideStep() => Array.IndexOf(Room.slideStepPegs, kid.Seat);

    public void GoToSteps()
    {
        const float Seconds = 1, NearEnough = .25f;
        float distance = Vector3.Distance(kid.Transform.Position, Room.bottomStepsPoint.Position);
        kid.LeaveAllSpots();
        if (distance <= NearEnough) JumpUpSteps(Room.slideStepPegs[0]);
        else kid.Motions.GoTo(Room.bottomStepsPoint.Position, () => JumpUpSteps(Room.slideStepPegs[0]), speed: distance / Seconds);
    }

    public void JumpUpSteps(BaseSnapPeg targetPeg)
    {
        if (!kid.Motions.HopOnto(targetPeg, style: new(.4f, .3f / kid.Transform.Scale.Y)))
        {
            // Somebody stands there, and he has walked up with his back to the viewer.
            kid.TurnToCamera();
            return;
        }
        kid.Play(kid.voice.jumpClip);
        kid.RestOn(targetPeg == Room.SlideStartSnapPeg ? Room.slideCheckMarkers[0] : null);
        kid.ReleaseGuitar();
    }

    public void StartSliding()
    {
        kid.Play(kid.voice.weeClip);
        kid.Play(kid.voice.slideDownClip);
        var nearest = Room.slideCheckMarkers.MinBy(marker => Vector3.Distance(marker.Transform.Position, kid.Transform.Position));
        kid.Ride(Sliding(Array.IndexOf(Room.slideCheckMarkers, nearest)));
    }

    void BoopOff()
    {
        var point = Room.boopPoints.Where(static point => point.IsAvailable).RandomElement();
        kid.Play(kid.voice.uhohClip);
        // With others at both landing places he flies on, rather than sit in the slider's lap.
        kid.Ride(BoopAwayFromSlide(point, point?.Transform ?? Room.runAwayPoint));
    }

    IEnumerator<Wait> Sliding(int pointStart)
    {
        var points = Room.slidePoints;
        kid.StopDancing();
        kid.animator.SetBool("Sliding", IsSliding = true);
        try
        {
            for (int point = pointStart; point < points.Length; point++)
            {
                kid.ObjectOfInterest = Camera.For(kid).Transform;
                if (point >= HalfwayPoint) kid.LeaveAllSpots();
                if (point == points.Length - 1) BumpBlockingKid();
                yield return Wait.For(TransformFlights.FlyTo(kid.Transform, points[point], SegmentSeconds, bow: 0));
            }
            kid.animator.SetBool("Sliding", false);
            kid.Play(kid.voice.slideEndClip);
            kid.ObjectOfInterest = null;
            Room.slideEndSnapPeg.AttachedItemAsAnimal?.LeaveSeat();
            kid.SitOn(Room.slideEndSnapPeg);
            yield return isSlidingDelay;
        }
        finally
        {
            kid.animator.SetBool("Sliding", IsSliding = false);
        }
        kid.DanceIfRadioIsOn();
    }

    void BumpBlockingKid()
    {
        if (Room.slideEndSnapPeg.AttachedItem is PlayroomKid { IsDragged: false } sitter && sitter != kid)
        {
            sitter.Sliding.BoopOff();
            return;
        }
        foreach (var other in Room.KidsInScene)
            if (other != kid && other is { IsDragged: false, Sliding.IsBooping: false }
                && Vector3.Distance(other.Transform.Position, kid.Transform.Position) < CollisionRange)
                other.Sliding.BoopOff();
    }

    IEnumerator<Wait> BoopAwayFromSlide(PlayroomBoopPoint? point, Transform target)
    {
        kid.ReleaseGuitar();
        kid.StopDancing();
        kid.Motions.Stop();
        kid.LeaveAllSpots();
        kid.CurrentWalkSpeed = 0;
        if (point is not null)
        {
            point.AttachedAnimal = kid;
            kid.Reservations.Acquire(point, () => point.AttachedAnimal = null);
        }
        kid.Play(kid.voice.ohClip);
        kid.Play(kid.voice.slideBoopClip);
        kid.animator.SetBool("Boop", IsBooping = true);
        try
        {
            yield return Wait.For(TransformFlights.FlyTo(kid.Transform, target, 1, bow: BoopArc));
            if (point is null) kid.TurnToCamera();
            kid.SetSitPoseActive(true);
        }
        finally
        {
            kid.animator.SetBool("Boop", IsBooping = false);
        }
    }
}
