namespace Mobbi;

/// <summary>
/// Parameters for the turn of an <see cref="AbstractCharacter"/>. The turn ends in a three-quarter view: halfway between the direction of
/// the target and the left or right side of the screen.
/// </summary>
/// <param name="MinAngle">Minimum angle to the target at which the character turns, in degrees. If negative, it always turns.</param>
/// <param name="Delay">Delay before the rotation, in seconds, so that it begins when the hop leaves the floor.</param>
/// <param name="Hops">Whether the character hops while turning. Uses the animator trigger "Jump".</param>
/// <param name="Duration">Duration of the rotation, in seconds.</param>
public sealed record TurnStyle(float MinAngle = 45, float Delay = .25f, float Duration = .3f, bool Hops = true) : ISharedOnCopy
{
    public static readonly TurnStyle Default = new();

    /// <summary>Easing function for the progress of the character's turn, or null for a linear movement.</summary>
    public Func<float, float>? Ease { get; init; }

    /// <summary>Returns the rotation of a character that has turned towards a target in a three-quarter view.</summary>
    /// <param name="from">Position of the character.</param>
    public static Quaternion GetThreeQuarterRotation(Vector3 from, Vector3 target) =>
        Angle.LookRotation((target - from).With(y: 0).Normalized() + (target.X >= from.X ? Vector3.UnitX : -Vector3.UnitX));
}
