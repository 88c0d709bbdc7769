namespace Mobbi.RacingCars;

/// <summary>Collectable star on the road. Wobbles as a hint if the player's car is in a different lane.</summary>
public sealed class Collectable_GPRX : Obstacle_GPRX
{
    const float MinWobbleDistance = 0;
    const float MaxWobbleDistance = 40;

    /// <summary>Delay between the star's spawning and its wobble, in seconds.</summary>
    const float WobbleDelay = 6;

    public Transform starTransform = null!;
    public ParticleSystem collectParticles = null!;

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        starTransform.ScaleTo(0, seconds: .2f).WithEase(Ease.Linear);
        collectParticles.Play();
        PlaySoundOnTransform(SFX.rcrs_star_collect, Transform);
        SceneController_GPRX.Instance.CollectStart();
    }

    public void Wobble()
    {
        if (!SceneController_GPRX.Instance.IsActiveScene || !CanBeHit || !CanWobble()) return;
        // The star itself cannot jump, because it is pulsing.
        var starHolder = Transform.Children[0];
        starHolder.JumpLocalTo(starHolder.LocalPosition, height: .4f, seconds: .5f);
        starHolder.PunchAroundAxis(starHolder.Forward, degrees: 25, seconds: .5f);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    /// <summary>Whether the star can wobble as a hint: it is close ahead of the car, but in a different lane.</summary>
    public bool CanWobble()
    {
        bool isNear = Transform.Position.Z is > MinWobbleDistance and < MaxWobbleDistance;
        return isNear && LaneOffset != SceneController_GPRX.Instance.car.RoadLane.X;
    }

    protected override void OnStarted() => After(WobbleDelay, Wobble);
}
