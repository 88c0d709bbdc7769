namespace Toybox.Toys.Practices;

/// <summary>Place for a figure that has to stand because all stools are taken.</summary>
public sealed class StandingPlace : Component
{
    public bool IsAvailable { get; set; } = true;
}
