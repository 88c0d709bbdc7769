namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the sub-scenes of the RaceOn play set. Shared models are at half their usual size, so that three cars fit side by side.
/// </summary>
abstract class RacingSubScene : SubScene
{
    public override float ToyScale => .5f;

    /// <summary>Converts a length from world units to toy units, which are used for floors and models.</summary>
    public static float ToToyUnits(float length) => 2 * length;
}
