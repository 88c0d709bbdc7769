using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Component that makes splashes where the player touches the water around the pier.</summary>
public sealed class SubmarineTapWaterSplasher : TapWaterSplasher;
