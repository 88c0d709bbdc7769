namespace Mobbi.OnTheRoad;

/// <summary>Car that brings the campers and their caravan along a curved path.</summary>
public sealed class StopForTheNightCar : AbstractTappable
{
    /// <summary>Duration of the car's drive to the camp, in seconds.</summary>
    const float RideTime = 8;

    /// <summary>Distance past the screen edge at which the car starts its drive, in units.</summary>
    const float OffscreenMargin = 15;

    /// <summary>Rate at which the caravan follows the car's direction, as a fraction of the remaining angle per second.</summary>
    const float TrailerDrag = 1.25f;

    /// <summary>Index of the path point where the car comes into view, honks and accelerates.</summary>
    const int ArrivalPoint = 1;

    /// <summary>Index of the path point where the car brakes.</summary>
    const int BrakingPoint = 4;

    public StopForTheNIghtTrailerRotation trailerRotation = null!;

    /// <summary>Whether the car has arrived at the camp.</summary>
    public bool HasEnteredScene { get; private set; }

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = true;
    }

    /// <summary>Starts the car's drive to the camp.</summary>
    /// <param name="pathPoints">Points of the path, in world space. The last one is the parking spot.</param>
    public void Ride(IReadOnlyList<Vector3> pathPoints)
    {
        HasEnteredScene = false;
        Object.IsActive = true;
        Tweening.Kill(Transform);
        Transform.Position = Camera.GetCameraOf(this).GetLeftEdge(pathPoints[0], OffscreenMargin);
        Transform.MoveAlong(pathPoints, RideTime)
            .FacePath(ahead: .1f, Vector3.UnitX)
            .WhenPointReached(PlayBreakAudio)
            .WithEase(Ease.OutQuad)
            .WhenUpdated(() => trailerRotation.UpdateRotation(TrailerDrag))
            .WhenDone(() =>
            {
                HasEnteredScene = true;
                Camp.ResetTimeout();
            });
    }

    // Plays the driving and braking sounds that belong to a point on the car's path.
    void PlayBreakAudio(int point)
    {
        switch (point)
        {
            case ArrivalPoint:
                Camp.PlaySoundOnTransform(SFX.or_car_horn_02, Transform);
                Camp.PlaySoundOnTransform(SFX.or_car_engine_rev_01, Transform);
                break;
            case BrakingPoint:
                Camp.PlaySoundOnTransform(SFX.or_mobbi_tyre_skid, Transform);
                break;
        }
    }

    protected override void HandleTap()
    {
        Camp.ResetTimeout();
        Honk();
    }

    /// <summary>
    /// Called when the player drags the car. Makes it react as if tapped, because the player is probably trying to pull a camper out.
    /// </summary>
    protected override void HandleDragBegin(PointerEvent pointer)
    {
        pointer.CanClick = false;
        HandleTap();
    }

    /// <summary>Makes the car honk, and also hop once it has arrived at the camp.</summary>
    public void Honk()
    {
        Camp.PlaySoundOnTransform(SFX.or_car_horn_01, Transform);
        if (!HasEnteredScene) return;
        Tweening.CompleteNow(Transform);
        Transform.PunchPosition(new(0, .35f, 0), seconds: .8f, vibrato: 4);
    }

    /// <summary>Removes the car from the camp immediately.</summary>
    public void Leave()
    {
        Tweening.Kill(Transform);
        HasEnteredScene = false;
        Object.IsActive = false;
    }
}
