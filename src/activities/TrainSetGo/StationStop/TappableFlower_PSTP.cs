using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>Flowers at the café that spin when tapped.</summary>
public class TappableFlower_PSTP : SpinningFlowers
{
    public TappableFlower_PSTP() => spinSound = Audio_TrainSetGo.SFX.tsg_flower_spin;
}
