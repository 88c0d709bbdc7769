namespace Mobbi.RescueAdventure;

/// <summary>
/// Component that throws characters through the air when the police car hits them. Each character flies to one of four positions, and two
/// characters never land at the same position.
/// </summary>
public sealed class BumpAwayCharacters : Component
{
    /// <summary>Distance from the centre of the police car to its side, in units.</summary>
    const float HalfWidth = .95f;

    /// <summary>Distance from the centre of the police car to its front, in units.</summary>
    const float HalfLength = 1.75f;

    public PoliceCar policeCar = null!;

    public ChasingOfficer chasingOfficer = null!;

    public Robber robber = null!;

    public Transform leftBumpBack = null!;
    public Transform leftBumpFront = null!;
    public Transform rightBumpBack = null!;
    public Transform rightBumpFront = null!;

    /// <summary>Position to which the last character hit by the police car was thrown, or null.</summary>
    Transform? lastLandingPoint;

    protected override void OnUpdate()
    {
        if (policeCar.IsParked) return;
        if (IsHit(robber)) ThrowAway(robber, chasingOfficer);
        if (IsHit(chasingOfficer)) ThrowAway(chasingOfficer, robber);
    }

    bool IsHit(YardRunner runner)
    {
        if (runner.IsBumped || runner.IsOnPeg()) return false;
        var offset = runner.Transform.Position - Transform.Position;
        return MathF.Abs(Vector3.Dot(offset, Transform.Right)) <= HalfWidth
            && MathF.Abs(Vector3.Dot(offset, Transform.Forward)) <= HalfLength;
    }

    /// <summary>
    /// Throws a character to the landing point on its side of the police car, or to the one next to it if the other character lands there.
    /// </summary>
    void ThrowAway(YardRunner runner, YardRunner other)
    {
        var offset = runner.Transform.Position - Transform.Position;
        var (front, back) = offset.X < 0 ? (leftBumpFront, leftBumpBack) : (rightBumpFront, rightBumpBack);
        var (nearest, alternative) = offset.Z > 0 ? (back, front) : (front, back);
        bool isNearestTaken = other.IsBumped && nearest == lastLandingPoint;
        lastLandingPoint = isNearestTaken ? alternative : nearest;
        runner.FlyAway(lastLandingPoint.Position);
    }
}
