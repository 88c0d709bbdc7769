using Toybox.Toys;

namespace Toybox.Playthroughs.Tests;

/// <summary>Base class of the scenes in the <see cref="Band"/>.</summary>
abstract class BandSubScene(Flaw flaw) : SubScene
{
    protected Flaw Flaw => flaw;

    // Separate worlds are muted when the player leaves them. Only sub-scenes in a shared world can have lingering sounds.
    protected override bool SharesLandscape => flaw is Flaw.LoopContinues or Flaw.SoundStartsInNextScene;
}
