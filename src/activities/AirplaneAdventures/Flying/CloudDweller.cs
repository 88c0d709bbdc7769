namespace Mobbi.AirplaneAdventures;

/// <summary>An animal that lives on a cloud. It calls when it is tapped, and greets the plane that flies by.</summary>
public sealed class CloudDweller : Component, IPointerDown
{
    // Units in the picture between it and the plane.
    const float GreetingDistance = 9;

    public Airplane airplane = null!;
    public Animator animator = null!;

    /// <summary>What it sits on, which is pressed down when it jumps for joy.</summary>
    public SceneObject cloud = null!;

    public string call = "";

    bool hasGreeted;

    public void OnPointerDown(PointerEvent finger) => Greet("Call");

    protected override void OnUpdate()
    {
        var way = (airplane.Transform.Position - Transform.Position) with { Z = 0 };
        bool isNear = airplane.IsInAir && way.Length() < GreetingDistance;
        if (isNear && !hasGreeted) Greet("Happy");
        hasGreeted = isNear;
    }

    void Greet(string movement)
    {
        animator.SetTrigger(movement);
        cloud.Act("Wobble");
        Sound.Restart(call, Transform);
    }
}
