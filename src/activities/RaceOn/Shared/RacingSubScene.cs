namespace Mobbi.RacingCars;

/// <summary>
/// Base class for the sub-scenes of the racing activity. All shared models have half their usual size, so that three cars fit next to each
/// other.
/// </summary>
abstract class RacingSubScene : SubScene
{
    public override float ToyScale => .5f;

    /// <summary>Converts a length to toy units, in which floors and models are measured.</summary>
    public static float ToToyUnits(float length) => 2 * length;
}
