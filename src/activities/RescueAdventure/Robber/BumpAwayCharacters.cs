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
        HandleCollision(robber, chasingOfficer);
        HandleCollision(chasingOfficer, robber);
    }

    /// <summary>Knocks a character away if the police car hits it.</summary>
    void HandleCollision(YardRunner runner, YardRunner other)
    {
        if (runner.IsBumped || runner.IsOnPeg()) return;
        var offset = runner.Transform.Position - Transform.Position;
        bool isBesideCar = MathF.Abs(Vector3.Dot(offset, Transform.Right)) > HalfWidth;
        bool isAheadOrBehind = MathF.Abs(Vector3.Dot(offset, Transform.Forward)) > HalfLength;
        if (isBesideCar || isAheadOrBehind) return;
        bool isLeft = offset.X < 0;
        var target = GetLandingPoint(isLeft, offset.Z > 0);
        if (other.IsBumped && target == lastLandingPoint) target = GetLandingPoint(isLeft, offset.Z <= 0);
        lastLandingPoint = target;
        runner.FlyAway(target.Position);
    }

    Transform GetLandingPoint(bool isLeft, bool isBack) => (isLeft, isBack) switch
    {
        (true, true) => leftBumpBack,
        (true, false) => leftBumpFront,
        (false, true) => rightBumpBack,
        (false, false) => rightBumpFront,
    };
}
