using Toybox.Toys;

namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Test play set with a <see cref="DrumGame"/> and three empty sub-scenes. With this many sub-scenes, the game is unloaded when the player
/// leaves it.
/// </summary>
static class Band
{
    sealed class BandScene : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class EmptyScene(Flaw flaw) : BandSubScene(flaw)
    {
        protected override void Build() => ViewSettings.ambientLoop = Sound.GetClip("ambience_night_loop");
    }

    public static void Register(Flaw flaw) => PlaySet.Register("Band", () => new BandScene(),
        ("Drum", () => new DrumScene(flaw)), ("Second", () => new EmptyScene(flaw)),
        ("Third", () => new EmptyScene(flaw)), ("Fourth", () => new EmptyScene(flaw)));
}
