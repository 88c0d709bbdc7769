namespace Mobbi;

/// <summary>
/// Timing and animation of an <see cref="AbstractCharacter"/>'s turn towards a target. It ends in a three-quarter view, halfway between
/// facing the target and facing the left or right side of the screen.
/// </summary>
/// <param name="MinAngle">Minimum angle to the target for the character to turn, in degrees. Negative to always turn.</param>
/// <param name="Delay">Delay before the rotation, in seconds. Lets the hop leave the floor first.</param>
/// <param name="Hops">Whether the character hops while turning. Requires the animator trigger "Jump".</param>
/// <param name="Duration">Duration of the rotation, in seconds.</param>
public sealed record TurnStyle(float MinAngle = 45, float Delay = .25f, float Duration = .3f, bool Hops = true) : ISharedOnCopy
{
    public static readonly TurnStyle Default = new();

    /// <summary>Easing function for the character's turn, or null for linear.</summary>
    public Func<float, float>? Ease { get; init; }

    /// <summary>Returns the rotation in which a character faces a target in a three-quarter view.</summary>
    /// <param name="from">Position of the character.</param>
    public static Quaternion GetThreeQuarterRotation(Vector3 from, Vector3 target) =>
        Angle.LookRotation((target - from).With(y: 0).Normalized() + (target.X >= from.X ? Vector3.UnitX : -Vector3.UnitX));
}
