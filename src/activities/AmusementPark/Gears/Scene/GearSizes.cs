namespace Mobbi.AmusementPark;

/// <summary>Sizes and colours of the gears in the gear puzzle, and the position of the board.</summary>
static class GearSizes
{
    /// <summary>Radius of the small gears on the board, in units.</summary>
    public const float SmallRadius = .59f;

    /// <summary>Radius of the large gears on the board, in units.</summary>
    public const float LargeRadius = .885f;

    /// <summary>Radius of the small gears in the tray, in units.</summary>
    public const float TrayRadius = .5f;

    public const int SmallTeeth = 8;
    public const int LargeTeeth = 12;

    public const float BoardHeight = 2.62f;
    public const float BoardLeft = -1.1f;
    public const float GearZ = -.14f;

    public static readonly Colour[] Colours = [Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];
}
