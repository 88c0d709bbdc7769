namespace Mobbi.RescueAdventure;

/// <summary>The bumper of the police car: whoever it meets flies to one of four places, and never onto the other one.</summary>
public sealed class BumpAwayCharacters : Component
{
    /// <summary>From the middle of the car to its side and to its front.</summary>
    const float HalfWidth = .95f, HalfLength = 1.75f;

    public PoliceCar policeCar = null!;

    public ChasingOfficer chasingOfficer = null!;

    public Robber robber = null!;

    public Transform leftBumpBack = null!, leftBumpFront = null!, rightBumpBack = null!, rightBumpFront = null!;

    Transform? lastSpot;

    protected override void OnUpdate()
    {
        if (policeCar.IsParked) return;
        MeetCharacter(robber, chasingOfficer);
        MeetCharacter(chasingOfficer, robber);
    }

    void MeetCharacter(YardRunner who, YardRunner other)
    {
        if (who.IsBumped || who.IsOnPeg()) return;
        var way = who.Transform.Position - Transform.Position;
        if (MathF.Abs(Vector3.Dot(way, Transform.Right)) > HalfWidth || MathF.Abs(Vector3.Dot(way, Transform.Forward)) > HalfLength) return;
        var spot = FindSpot(way.X < 0, way.Z > 0);
        if (other.IsBumped && spot == lastSpot) spot = FindSpot(way.X < 0, way.Z <= 0);
        lastSpot = spot;
        who.BumpCharacter(spot.Position);
    }

    Transform FindSpot(bool left, bool back) => left ? back ? leftBumpBack : leftBumpFront : back ? rightBumpBack : rightBumpFront;
}
