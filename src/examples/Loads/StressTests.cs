namespace Toybox.Examples;

/// <summary>
/// Registers the stress tests: scenes with more objects than any activity. Run them as benchmarks, for example with <c>./play --bench
/// "Examples/Load/500 toys"</c>.
/// </summary>
static class StressTests
{
    public static void Register()
    {
        Scenes.Register("Examples/Load/100 friends", static () => new ToyStressTest(figureCount: 100, brickCount: 0));
        Scenes.Register("Examples/Load/100 walkers", static () => new Crowd());
        Scenes.Register("Examples/Load/500 toys", static () => new ToyStressTest(figureCount: 60, brickCount: 440));
        Scenes.Register("Examples/Load/2000 colours", static () => new WallOf2000());
        Scenes.Register("Examples/Load/300 bricks", static () => new BrickCity());
        Scenes.Register("Examples/Load/300 pieces", static () => new WallOf300());
    }
}
