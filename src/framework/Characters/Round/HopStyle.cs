namespace Mobbi;

/// <summary>Parameters for the hop of an <see cref="AbstractCharacter"/>.</summary>
/// <param name="Duration">Duration of the hop, in seconds.</param>
/// <param name="Height">Height of the arc above the straight line, in units for a character with a scale of 1.</param>
/// <param name="Trigger">Animator trigger for the hop, or null.</param>
public sealed record HopStyle(float Duration = .4f, float Height = .8f, string? Trigger = "Jump") : ISharedOnCopy
{
    public static readonly HopStyle Default = new();
    public static readonly HopStyle ToSit = new(Trigger: "JumpToSit");
}
