namespace Mobbi.RescueAdventure;

/// <summary>Colours of the fire engine and the finish gate.</summary>
static class TruckColours
{
    public static readonly Colour Red = new(0xE4352B);
    public static readonly Colour Steel = new(0xC6CEDE);
    public static readonly Colour Navy = new(0x2F3764);
}
