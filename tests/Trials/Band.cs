using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Rounds.Tests;

/// <summary>A play set with one game and three empty places, so that the game can be unloaded.</summary>
static class Band
{
    sealed class Row : ActivityScene
    {
        protected override void Build() { }
    }

    abstract class Place(Flaw flaw) : SubScene
    {
        protected Flaw Flaw => flaw;

        // A world of its own keeps its sounds to itself.
        protected override bool SharesLand => flaw is Flaw.LoopPlaysOn or Flaw.CheersInNextPlace;
    }

    sealed class Empty(Flaw flaw) : Place(flaw)
    {
        protected override void Build() => Data.ambientLoop = Sound.Clip("ambience_night_loop");
    }

    sealed class DrumScene(Flaw flaw) : Place(flaw)
    {
        protected override void Build()
        {
            var game = AddController<DrumGame>();
            game.flaw = Flaw;
            Vector3 at = Flaw switch
            {
                Flaw.UnderButton => new(11.3f, 5, 0),
                Flaw.UnderButtonWhenNarrow => new(8.4f, 5, 0),
                _ => default,
            };
            var drum = Add(Toy.Drum(), at, scale: Flaw == Flaw.TooSmall ? .3f : 1);
            drum.With<BallCollider>(ball => ball.Radius = 1);
            game.drum = drum.With<Drum>();
            if (Flaw == Flaw.Covered)
                Add("Cushion", at).With<BallCollider>(static ball => ball.Radius = 2).With<Cushion>();
            // One that rides on it can be taken off; one that it holds stays.
            if (Flaw is Flaw.Ridden or Flaw.Laden)
                drum.Child("Cushion", new(0, 0, -.8f)).With<BallCollider>(static ball => ball.Radius = .5f).With<Cushion>()
                    .IsDraggable = Flaw == Flaw.Ridden;
            // Fingers go through it to the drum, but whoever comes down beside that does not mean what he cannot see.
            if (Flaw == Flaw.Hidden) Add(Toy.Brick(), at.Add(y: -1, z: -2), scale: 2.5f);
            if (Flaw == Flaw.OutOfReach) Add("Cymbal", new(0, 30, 0)).With<BallCollider>(static ball => ball.Radius = 1).With<Cushion>();
            if (Flaw is Flaw.RollsAway or Flaw.Swallowed)
                Add("Cushion", new(-5, 2, 0)).With<BallCollider>(static ball => ball.Radius = .8f).With<Cushion>()
                    .end = Flaw == Flaw.RollsAway ? new(40, 2, 0) : at.Add(z: 3);
            // It can be dragged, but answers no tap.
            if (Flaw == Flaw.InVain) Add(Toy.Brick(), new(-5, 0, 0), scale: 2.5f).With<Cushion>();
            if (Flaw is Flaw.GoneTooSoon or Flaw.TakenAway or Flaw.Leaps)
            {
                var brick = Add(Toy.Brick(), new(-5, 0, 0), scale: 2.5f);
                Left += () =>
                {
                    if (Flaw == Flaw.GoneTooSoon) brick.IsActive = false;
                    else if (Flaw == Flaw.TakenAway) brick.Destroy();
                    else brick.Transform.Position += new Vector3(0, 2, 0);
                };
            }
            if (Flaw == Flaw.GetsUp)
            {
                var leo = Figure<MobbiTottle>(Folk.Leo, new(-5, 0, 0));
                var stool = Seat<AttachPoint>("Stool", new(-5, .5f, 0));
                Reached += () => leo.AttachToPoint(stool);
                Left += leo.Detach;
            }
            if (Flaw == Flaw.TouchedElsewhere)
            {
                var leo = Add(Toy.Person(Folk.Leo), new(-5, 0, 0), yaw: 180).Answers().Object;
                Add("Cushion", leo.The(Joint.Head).PointToWorld(new(0, .5f, 0)).Add(z: -1.5f))
                    .With<BallCollider>(static ball => ball.Radius = .5f).With<Cushion>().IsDraggable = false;
            }
            if (Flaw == Flaw.NoPlayTime) return;
            var clock = game.With<ReportingDataCollector>(clock => clock.activitySectionId = "Drum");
            Reached += clock.StartTiming;
            Left += clock.StopTiming;
        }
    }

    public static void Register(Flaw flaw) => PlaySet.Register("Band", () => new Row(),
        ("Drum", () => new DrumScene(flaw)), ("Second", () => new Empty(flaw)),
        ("Third", () => new Empty(flaw)), ("Fourth", () => new Empty(flaw)));
}
