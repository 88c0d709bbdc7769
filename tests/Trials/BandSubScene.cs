using Toybox.Toys;

namespace Toybox.Playthroughs.Tests;

/// <summary>Base class for the sub-scenes of the <see cref="Band"/> activity.</summary>
abstract class BandSubScene(Flaw flaw) : SubScene
{
    protected Flaw Flaw => flaw;

    // Separate worlds are muted when the player leaves them. Only sub-scenes in a shared world can have lingering sounds.
    protected override bool SharesLandscape => flaw is Flaw.LoopContinues or Flaw.SoundStartsInNextScene;
}
