namespace Toybox.Toys.Practices;

/// <summary>Standing position in a waiting room, for a figure waiting for a free stool.</summary>
public sealed class StandingPlace : Component
{
    public bool IsAvailable { get; set; } = true;
}
