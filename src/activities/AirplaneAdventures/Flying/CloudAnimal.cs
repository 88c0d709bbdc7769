namespace Mobbi.AirplaneAdventures;

/// <summary>Animal that sits on a cloud. It calls when it is tapped, and when the plane flies past.</summary>
public sealed class CloudAnimal : Component, IPointerDown
{
    // Distance from the plane within which the animal greets it, in units. Depth is ignored.
    const float GreetingDistance = 9;

    public Airplane airplane = null!;
    public Animator animator = null!;

    /// <summary>Cloud on which the animal sits. The cloud wobbles when the animal calls.</summary>
    public SceneObject cloud = null!;

    /// <summary>Id of the sound with which the animal calls.</summary>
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
