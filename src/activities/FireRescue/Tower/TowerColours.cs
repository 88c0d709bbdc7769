namespace Mobbi.FireRescue;

/// <summary>Colour palette of the training tower.</summary>
static class TowerColours
{
    public static readonly Colour White = new(0xFFF6E8);
    public static readonly Colour Steel = new(0xB9C3CF);
    public static readonly Paint OrangeLacquer = new Colour(0xF5842A).WithGloss(.6f);
}
