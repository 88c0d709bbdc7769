using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>Appearance and sounds of a region along the railway line. Neighbouring regions blend into each other.</summary>
sealed record LandRegion
{
    /// <summary>Lightest and darkest colour of the region's ground tiles.</summary>
    public (Colour Light, Colour Dark) Ground { get; init; } = (GroundColours.MixGrass(0), GroundColours.MixGrass(1));

    /// <summary>Colours of the region's three ridges of hills, from near to far.</summary>
    public Colour[] Hills { get; init; } = [Leaf.Mix(Lime, .55f), Leaf, Lagoon];

    /// <summary>Multiplier for the height of the region's hills. Negative values hide the hills below the sea.</summary>
    public float HillHeight { get; init; } = 1;

    /// <summary>Function that creates the trees and other objects on the region's hills.</summary>
    public required Func<Toy[]> HillObjects { get; init; }

    /// <summary>Function that creates the region's plants in front of the track.</summary>
    public required Func<Toy[]> GroundCover { get; init; }

    /// <summary>Name of the region's ambient sound.</summary>
    public string Ambience { get; init; } = Audio_TrainSetGo.SFX.tsg_ambience_countryside_loop;
}
