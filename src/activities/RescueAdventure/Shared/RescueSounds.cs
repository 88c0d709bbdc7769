using Toybox.Toys.Sounds;

namespace Mobbi.RescueAdventure;

/// <summary>The play set's own sounds; all others are the shared ones of the same words.</summary>
static class RescueSounds
{
    public static readonly SoundBook Book = new("RescueAdventure");
}
