namespace Mobbi.FestiveFun;

/// <summary>Colours shared by the scenes of the winter holiday play set.</summary>
static class Festive
{
    public static readonly Colour Ribbon = new(0xD8323C);
    public static readonly Colour Fir = new(0x2F8F55);
    public static readonly Colour Gold = new(0xFFC23C);
    public static readonly Colour Snow = new(0xF7FAFF);
}
