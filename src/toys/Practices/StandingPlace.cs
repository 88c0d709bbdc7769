namespace Toybox.Toys.Practices;

/// <summary>Place in a waiting room at which a figure can stand if all stools are taken.</summary>
public sealed class StandingPlace : Component
{
    public bool IsAvailable { get; set; } = true;
}
