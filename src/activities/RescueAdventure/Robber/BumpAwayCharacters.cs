namespace Mobbi.RescueAdventure;

/// <summary>The bumper of the police car: whoever it meets flies to one of four places, and never onto the other one.</summary>
public sealed class BumpAwayCharacters : Component
{
    /// <summary>From the middle of the car to its side and to its front.⧉2</summary>
    const float HalfWidth = .95f;
    const float HalfLength = 1.75f;

    public PoliceCar policeCar = null!;

    public ChasingOfficer chasingOfficer = null!;

    public Robber robber = null!;

    public Transform leftBumpBack = null!;
    public Transform leftBumpFront = null!;
    public Transform rightBumpBack = null!;
    public Transform rightBumpFront = null!;

    Transform? lastSpot;

    protected override void OnUpdate()
    {
        if (policeCar.IsParked) return;
        HandleCollision(robber, chasingOfficer);
        HandleCollision(chasingOfficer, robber);
    }

    void HandleCollision(YardRunner runner, YardRunner other)
    {
        if (runner.IsBumped || runner.IsOnPeg()) return;
        var offset = runner.Transform.Position - Transform.Position;
        if (MathF.Abs(Vector3.Dot(offset, Transform.Right)) > HalfWidth
            || MathF.Abs(Vector3.Dot(offset, Transform.Forward)) > HalfLength) return;
        var target = FindSpot(offset.X < 0, offset.Z > 0);
        if (other.IsBumped && target == lastSpot) target = FindSpot(offset.X < 0, offset.Z <= 0);
        lastSpot = target;
        runner.BumpCharacter(target.Position);
    }

    Transform FindSpot(bool left, bool back) => left ? back ? leftBumpBack : leftBumpFront : back ? rightBumpBack : rightBumpFront;
}
