using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>Component for the flowers of the café, which spin when they are tapped.</summary>
public class TappableFlower_PSTP : SpinningFlowers
{
    public TappableFlower_PSTP() => spinSound = Audio_TrainSetGo.SFX.tsg_flower_spin;
}
