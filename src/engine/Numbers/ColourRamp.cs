namespace Toybox;

public sealed class ColourRamp : IShared
{
    public Tint At(float share) => Tint.White;
}
