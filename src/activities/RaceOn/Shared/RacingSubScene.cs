namespace Mobbi.RacingCars;

/// <summary>A place of the racing play set. All its toys are of half size, so that three cars fit side by side.</summary>
abstract class RacingSubScene : SubScene
{
    public override float ToySize => .5f;
}
