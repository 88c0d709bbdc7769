using Toybox.Toys.Household;

namespace Mobbi.TrainSetGo;

/// <summary>The flowers of the terrace.</summary>
public class TappableFlower_PSTP : SpinningFlowers
{
    public TappableFlower_PSTP() => spinSound = Audio_TrainSetGo.SFX.tsg_flower_spin;
}
