namespace Mobbi.RescueAdventure;

/// <summary>Component that makes the fire engine bounce at regular intervals, as if it drove through potholes.</summary>
public sealed class RoadBounce : Component
{
    /// <summary>Interval at which the fire engine bounces, in seconds.</summary>
    const float BounceTime = 3;

    /// <summary>Minimum speed of the fire engine at which it bounces, in the unit of <see cref="FireTruck.CurrentSpeed"/>.</summary>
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
