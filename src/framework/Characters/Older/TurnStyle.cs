namespace Mobbi;

/// <summary>How an older figure makes its three-quarter turn: halfway between somebody and the side of the picture that he is on.</summary>
/// <param name="MinAngle">Degrees that it may be turned away before it minds; below 0 it always turns.</param>
/// <param name="Delay">Seconds before it begins: as long as a hop takes to leave the ground.</param>
/// <param name="Hops">With the trigger "Jump".</param>
public sealed record TurnStyle(float MinAngle = 45, float Delay = .25f, float Duration = .3f, bool Hops = true) : IShared
{
    public static readonly TurnStyle Default = new();

    /// <summary>From time to the share of the turn that is made; evenly if there is none.</summary>
    public Func<float, float>? Ease { get; init; }

    /// <summary>How somebody at one place is turned who has turned to another.</summary>
    public static Quaternion ThreeQuarterView(Vector3 from, Vector3 target) =>
        Angle.LookRotation((target - from).With(y: 0).Normalized() + (target.X >= from.X ? Vector3.UnitX : -Vector3.UnitX));
}
