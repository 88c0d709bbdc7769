namespace Mobbi;

/// <summary>Duration, height and animation of an <see cref="AbstractCharacter"/>'s hop.</summary>
/// <param name="Duration">Duration of the hop, in seconds.</param>
/// <param name="Height">Height of the arc above the straight line to the target, in units for a character with a scale of 1.</param>
/// <param name="Trigger">Animator trigger of the hop, or null for none.</param>
public sealed record HopStyle(float Duration = .4f, float Height = .8f, string? Trigger = "Jump") : ISharedOnCopy
{
    public static readonly HopStyle Default = new();
    public static readonly HopStyle ToSit = new(Trigger: "JumpToSit");
}
