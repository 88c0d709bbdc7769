namespace Mobbi.RescueAdventure;

/// <summary>Now and then there is a hole in the road.</summary>
public sealed class RoadBounce : Component
{
    /// <summary>Seconds from one to the next, and the speed below which nobody feels it.⧉2</summary>
    const float BounceTime = 3;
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
