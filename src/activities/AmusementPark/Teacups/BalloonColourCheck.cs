namespace Mobbi.AmusementPark;

/// <summary>
/// Checks whether a rider's balloon matches the colour of the teacup. The rider celebrates a match, and lets go of any other balloon.
/// </summary>
sealed class BalloonColourCheck(SpinningTeacup cup)
{
    /// <summary>Delay before the rider lets go of a balloon of the wrong colour, in seconds.</summary>
    const float WrongBalloonTime = .75f;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    /// <summary>Starts checking the balloons that a rider receives, including any that the rider already holds.</summary>
    public void Start(TeacupTottle rider)
    {
        rider.OnPropHeld += HandleBalloonHeld;
        // The rider and its balloon do not receive touches, so that these reach the cup.
        rider.Require<MobbiTouchInput>().IsEnabled = false;
        rider.IsTouchable = false;
        var hand = rider.balloonHoldPoints.Find(static hand => hand.Attached is not null);
        if (hand?.Attached is { } balloon) HandleBalloonHeld(rider, balloon, hand);
    }

    public void Stop(TeacupTottle rider)
    {
        rider.OnPropHeld -= HandleBalloonHeld;
        rider.Require<MobbiTouchInput>().IsEnabled = true;
    }

    void HandleBalloonHeld(MobbiTottle holder, IAttachable item, AttachPoint point)
    {
        if (item is not BaseProp prop || prop.Get<Balloon>() is not { } balloon) return;
        var rider = (TeacupTottle)holder;
        prop.Require<MobbiTouchInput>().IsEnabled = false;
        prop.IsTouchable = false;
        if (Game.IsSettingUpOnboardLevel) return;
        if (cup.IsOfColour(balloon)) RewardRider(rider);
        else cup.After(WrongBalloonTime, () => rider.ReleaseBalloon(withSadness: true, prop));
    }

    void RewardRider(TeacupTottle rider)
    {
        Game.AddCorrectTottle(rider);
        if (Game.IsCelebrating) return;
        rider.WhenIdle(() => cup.NextFrame(() => rider.Celebrate()));
        if (cup.ride.IsActiveCup(cup)) cup.After(1, SelectNextCup);
    }

    void SelectNextCup()
    {
        if (!Game.IsCelebrating) cup.ride.NextCup();
    }
}
