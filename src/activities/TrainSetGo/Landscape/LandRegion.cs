using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>Appearance and ambience of a region along the railway line. Neighbouring regions blend into each other.</summary>
sealed record LandRegion
{
    /// <summary>Lightest and darkest colour of the ground tiles.</summary>
    public (Colour Light, Colour Dark) Ground { get; init; } = (GroundColours.MixGrass(0), GroundColours.MixGrass(1));

    /// <summary>Colours of the three ridges of hills, from near to far.</summary>
    public Colour[] Hills { get; init; } = [Leaf.Mix(Lime, .55f), Leaf, Lagoon];

    /// <summary>Height multiplier for the hills. Negative values sink them below the sea.</summary>
    public float HillHeight { get; init; } = 1;

    /// <summary>Creates the trees and other objects on the hills.</summary>
    public required Func<Toy[]> HillObjects { get; init; }

    /// <summary>Creates the plants in front of the track.</summary>
    public required Func<Toy[]> GroundCover { get; init; }

    /// <summary>Name of the ambience loop.</summary>
    public string Ambience { get; init; } = Audio_TrainSetGo.SFX.tsg_ambience_countryside_loop;
}
