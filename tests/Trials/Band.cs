using Toybox.Toys;

namespace Toybox.Rounds.Tests;

/// <summary>A play set with one game and three empty places, so that the game can be unloaded.</summary>
static class Band
{
    sealed class Row : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class Empty : SubScene
    {
        protected override void Build() => Data.ambientLoop = Sound.Clip("ambience_night_loop");
    }

    sealed class DrumScene(Flaw flaw) : SubScene
    {
        protected override void Build()
        {
            var game = AddController<DrumGame>();
            game.flaw = flaw;
            Vector3 at = flaw switch
            {
                Flaw.UnderButton => new(11.3f, 5, 0),
                Flaw.UnderButtonWhenNarrow => new(8.4f, 5, 0),
                _ => default,
            };
            var drum = Add(Toy.Drum(), at, scale: flaw == Flaw.TooSmall ? .3f : 1);
            drum.With<BallCollider>(ball => ball.Radius = 1);
            game.drum = drum.With<Drum>();
            if (flaw == Flaw.NoPlayTime) return;
            var clock = game.With<ReportingDataCollector>(clock => clock.activitySectionId = "Drum");
            Reached += clock.StartTiming;
            Left += clock.StopTiming;
        }
    }

    public static void Register(Flaw flaw) => PlaySet.Register("Band", () => new Row(),
        ("Drum", () => new DrumScene(flaw)), ("Second", () => new Empty()), ("Third", () => new Empty()), ("Fourth", () => new Empty()));
}
