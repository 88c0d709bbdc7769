namespace Mobbi.AirplaneAdventures;

/// <summary>Animal sitting on a cloud. It calls when tapped, and when the plane flies past.</summary>
public sealed class CloudAnimal : Component, IPointerDown
{
    // Distance from the plane within which the animal greets it, in units. Depth is ignored.
    const float GreetingDistance = 9;

    public Airplane airplane = null!;
    public Animator animator = null!;

    /// <summary>Cloud that the animal sits on. It wobbles when the animal calls.</summary>
    public SceneObject cloud = null!;

    /// <summary>Sound id of the animal's call.</summary>
    public string callSound = "";

    bool hasGreeted;

    public void OnPointerDown(PointerEvent pointer) => PlayGreeting("Call");

    protected override void OnUpdate()
    {
        var offset = (airplane.Transform.Position - Transform.Position) with { Z = 0 };
        bool isNear = airplane.IsInAir && offset.Length() < GreetingDistance;
        if (isNear && !hasGreeted) PlayGreeting("Happy");
        hasGreeted = isNear;
    }

    void PlayGreeting(string trigger)
    {
        animator.SetTrigger(trigger);
        cloud.TriggerAnimation("Wobble");
        Sound.Restart(callSound, Transform);
    }
}
