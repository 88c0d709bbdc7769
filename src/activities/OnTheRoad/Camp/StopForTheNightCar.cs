namespace Mobbi.OnTheRoad;

/// <summary>Brings the campers and their caravan, along a soft line through a few points.</summary>
public sealed class StopForTheNightCar : AbstractTappable
{
    const float RideTime = 8;
    const float OffscreenMargin = 15;
    const float Drag = 1.25f;

    public StopForTheNIghtTrailerRotation trailerRotation = null!;

    /// <summary>It stands where it will stay for the night.</summary>
    public bool HasEnteredScene { get; private set; }

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    public void Ride(IReadOnlyList<Vector3> pathPoints)
    {
        HasEnteredScene = false;
        Object.IsActive = true;
        Tweening.Kill(Transform);
        Transform.Position = Camera.For(this).LeftEdge(pathPoints[0], OffscreenMargin);
        Transform.MoveAlong(pathPoints, RideTime).LookAhead(.1f, Vector3.UnitX).WhenReached(PlayBreakAudio).Eased(Ease.OutQuad)
            .WhenUpdated(() => trailerRotation.UpdateRotation(Drag)).WhenDone(() =>
            {
                HasEnteredScene = true;
                Camp.ResetTimeout();
            });
    }

    /// <summary>Away for the next night.</summary>
    public void Leave()
    {
        Tweening.Kill(Transform);
        HasEnteredScene = false;
        Object.IsActive = false;
    }

    /// <summary>Hops on its springs for all to see.</summary>
    public void Honk()
    {
        Camp.PlaySoundOnTransform(SFX.or_car_horn_01, Transform);
        if (!HasEnteredScene) return;
        Tweening.Finish(Transform);
        Transform.Punch(new(0, .35f, 0), .8f, vibrato: 4);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = true;
    }

    protected override void HandleTap()
    {
        Camp.ResetTimeout();
        Honk();
    }

    /// <summary>Whoever pulls at somebody in it wants him out: that is a tap.</summary>
    protected override void HandleDragBegin(PointerEvent pointer)
    {
        pointer.CanClick = false;
        HandleTap();
    }

    void PlayBreakAudio(int point)
    {
        if (point == 1)
        {
            Camp.PlaySoundOnTransform(SFX.or_car_horn_02, Transform);
            Camp.PlaySoundOnTransform(SFX.or_car_engine_rev_01, Transform);
        }
        else if (point == 4) Camp.PlaySoundOnTransform(SFX.or_mobbi_tyre_skid, Transform);
    }
}
