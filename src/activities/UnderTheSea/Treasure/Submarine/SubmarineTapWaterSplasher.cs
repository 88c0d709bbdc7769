using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Splashes where a finger touches the water around the pier.</summary>
public sealed class SubmarineTapWaterSplasher : TapWaterSplasher;
