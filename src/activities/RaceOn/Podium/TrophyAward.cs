namespace Mobbi.RacingCars;

/// <summary>Award of the trophy. When the player attaches the trophy to a car, the driver and the spectators celebrate.</summary>
sealed class TrophyAward(SceneController_TRPY ceremony, Spectators spectators)
{
    readonly Dictionary<AttachPoint, CarMovement_TRPY> trophyPointToCarMap = [];

    /// <summary>Whether the trophy is attached to a car.</summary>
    public bool IsTrophyAttached { get; private set; }

    BaseProp Trophy => ceremony.trophy;

    public void AddCar(CarMovement_TRPY car, AttachPoint trophyPoint) => trophyPointToCarMap[trophyPoint] = car;

    public void Subscribe()
    {
        Trophy.OnAttached += HandleTrophyAttached;
        Trophy.OnDetached += HandleTrophyDetached;
        Trophy.OnDragUpdate += HandleTrophyDrag;
        Trophy.OnTap += HandleTrophyTap;
    }

    public void Unsubscribe()
    {
        Trophy.OnAttached -= HandleTrophyAttached;
        Trophy.OnDetached -= HandleTrophyDetached;
        Trophy.OnDragUpdate -= HandleTrophyDrag;
        Trophy.OnTap -= HandleTrophyTap;
    }

    void HandleTrophyTap(ITouchable touchable)
    {
        ceremony.ResetTimeout();
        SceneController_TRPY.Wobble(Trophy.Object);
    }

    void HandleTrophyDrag(ITouchable touchable, PointerEvent pointer)
    {
        // Resetting the timeout also prevents the spectators from walking away while the trophy arrives.
        ceremony.ResetTimeout();
        spectators.Scream();
    }

    void HandleTrophyAttached(IAttachable prop, AttachPoint point)
    {
        ceremony.ResetTimeout();
        PlaySoundOnTransform(SFX.rem_brick_click, ceremony.Transform);
        if (trophyPointToCarMap.TryGetValue(point, out var car)) CelebrateWinner(car);
    }

    void CelebrateWinner(CarMovement_TRPY car)
    {
        PlaySound(SFX.rcrs_trophytime_celebration_sting);
        IsTrophyAttached = true;
        SceneController_TRPY.Wobble(car.carComponentBuilder.Object);
        car.DriverFace.Bliss();
        if (!spectators.TryDance()) return;
        PlaySound(SFX.rem_fireworks_mixed);
        PlaySound(SFX.rem_kids_cheer);
        ceremony.confettiCelebration.RevealConfetti();
    }

    void HandleTrophyDetached(IAttachable prop, AttachPoint point)
    {
        PlaySoundOnTransform(SFX.rem_brick_un_click, ceremony.Transform);
        if (!trophyPointToCarMap.TryGetValue(point, out var car)) return;
        IsTrophyAttached = false;
        car.DriverFace.Scream();
    }
}
