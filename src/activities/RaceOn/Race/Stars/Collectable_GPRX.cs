namespace Mobbi.RacingCars;

/// <summary>A star on the road. If it lies in another lane it wobbles just in time.</summary>
public sealed class Collectable_GPRX : Obstacle_GPRX
{
    const float MinWobbleDistance = 0;
    const float MaxWobbleDistance = 40;
    const float WobbleDelay = 6;

    public Transform starTransform = null!;
    public ParticleSystem collectParticles = null!;

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        starTransform.ScaleTo(0, .2f).Eased(Ease.Linear);
        collectParticles.Play();
        PlaySoundOnTransform(SFX.rcrs_star_collect, Transform);
        SceneController_GPRX.Instance.CollectStart();
    }

    public void Wobble()
    {
        if (!SceneController_GPRX.Instance.IsActiveScene || !CanBeHit || !CanWobble()) return;
        var star = Transform.Children[0];
        star.JumpLocalTo(star.LocalPosition, .4f, .5f);
        star.PunchAbout(star.Forward, 25, .5f);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    public bool CanWobble() => Transform.Position.Z is > MinWobbleDistance and < MaxWobbleDistance
        && LaneOffset != SceneController_GPRX.Instance.car.RoadLane.X;

    protected override void OnStarted() => After(WobbleDelay, Wobble);
}
