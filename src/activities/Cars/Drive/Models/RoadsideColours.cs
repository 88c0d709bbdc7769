namespace Mobbi.Cars;

/// <summary>Colours that several roadside stations share.</summary>
static class RoadsideColours
{
    public static readonly Colour Steel = new(0xC6CCDC);
    public static readonly Colour Rubber = new(0x3A4166);
}
