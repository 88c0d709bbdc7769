using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for animal tests. Provides a pony that records its events.</summary>
public abstract class AnimalFixture
{
    protected sealed class Pony : Animal
    {
        public readonly List<string> events = [];

        public override void OnTap(PointerEvent eventData) => events.Add("tap");

        public override void Land()
        {
            base.Land();
            events.Add($"lands at {BodyVelocity.Y:0}");
        }

        protected override void HandleOnSnappedToPeg(BaseSnapPeg peg) => events.Add($"clicks onto {peg.Name}");

        protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => events.Add($"leaves {peg.Name}");
    }

    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    protected Pony AddPony(float x = 0, float y = 0, Action<Pony>? configure = null) => TestCharacters.Add("Pony", x, y, configure);
}
