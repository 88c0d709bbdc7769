namespace Mobbi.RescueAdventure;

/// <summary>Throws the robber and the officer into the air when the police car hits them. They never land at the same spot.</summary>
public sealed class BumpAwayCharacters : Component
{
    /// <summary>Half the width of the police car, in units.</summary>
    const float HalfWidth = .95f;

    /// <summary>Half the length of the police car, in units.</summary>
    const float HalfLength = 1.75f;

    public PoliceCar policeCar = null!;

    public ChasingOfficer chasingOfficer = null!;

    public Robber robber = null!;

    public Transform leftBumpBack = null!;
    public Transform leftBumpFront = null!;
    public Transform rightBumpBack = null!;
    public Transform rightBumpFront = null!;

    /// <summary>Landing point of the last character hit by the police car, or null.</summary>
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
    /// Throws a character to the nearest landing point beside the police car, or to the next one if the other character lands there.
    /// </summary>
    /// <param name="runner">Character to throw.</param>
    /// <param name="other">The other character in the yard.</param>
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
