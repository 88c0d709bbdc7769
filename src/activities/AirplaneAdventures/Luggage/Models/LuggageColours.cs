namespace Mobbi.AirplaneAdventures;

/// <summary>Colour palette of the baggage hall. Everything except the luggage is blue.</summary>
static class LuggageColours
{
    /// <summary>Colours of luggage and carts, indexed by <see cref="LoadsOfLuggageController.ColorChoice"/>.</summary>
    public static readonly Colour[] Choices =
        [new(0xFF8410), new(0xD82420), new(0xFFDC20), new(0x28A8F4), new(0xFF8CA4), new(0xF4F4F0), new(0x38B440)];

    public static readonly Colour Navy = new(0x24386E);
    public static readonly Colour Steel = new(0x5A88D4);
    public static readonly Colour Ice = new(0xC4DCFA);
}
