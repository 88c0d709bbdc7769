namespace Toybox.Toys.Practices;

/// <summary>Where somebody stands who has found no stool.</summary>
public sealed class StandingPlace : Component
{
    public bool IsAvailable { get; set; } = true;
}
