namespace Mobbi.RescueAdventure;

/// <summary>Makes the fire engine bounce at regular intervals, as if driving over bumps.</summary>
public sealed class RoadBounce : Component
{
    /// <summary>Interval between bounces, in seconds.</summary>
    const float BounceTime = 3;

    /// <summary>Minimum speed of the fire engine for it to bounce, in the unit of <see cref="FireTruck.CurrentSpeed"/>.</summary>
    const float MinBounceSpeed = 1.5f;

    public FireTruck fireTruck = null!;

    public Animator fireTruckAnimator = null!;

    float timeAccum;

    protected override void OnUpdate()
    {
        timeAccum = fireTruck.IsDriving ? timeAccum + Time.Delta : 0;
        if (timeAccum <= BounceTime) return;
        timeAccum = 0;
        if (fireTruck.CurrentSpeed > MinBounceSpeed) fireTruckAnimator.SetTrigger("bounce");
    }
}
