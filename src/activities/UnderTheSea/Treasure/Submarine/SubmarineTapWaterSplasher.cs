using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Makes splashes where the player touches the water around the pier.</summary>
public sealed class SubmarineTapWaterSplasher : TapWaterSplasher;
