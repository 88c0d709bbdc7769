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
        protected override bool SharesLandscape => flaw is Flaw.LoopPlaysOn or Flaw.CheersInNextPlace;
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
            Vector3 position = Flaw switch
            {
                Flaw.UnderButton => new(11.3f, 5, 0),
                Flaw.UnderButtonWhenNarrow => new(8.4f, 5, 0),
                _ => default,
            };
            var drum = Add(Toy.Drum(), position, scale: Flaw == Flaw.TooSmall ? .3f : 1);
            drum.Add<SphereCollider>(ball => ball.Radius = 1);
            game.drum = drum.Add<Drum>();
            if (Flaw == Flaw.Covered)
                Add("Cushion", position).Add<SphereCollider>(static ball => ball.Radius = 2).Add<Cushion>();
            // One that rides on it can be taken off; one that it holds stays.
            if (Flaw is Flaw.Ridden or Flaw.Laden)
                drum.AddChild("Cushion", new(0, 0, -.8f)).Add<SphereCollider>(static ball => ball.Radius = .5f).Add<Cushion>()
                    .IsDraggable = Flaw == Flaw.Ridden;
            // Fingers go through it to the drum, but whoever comes down beside that does not mean what he cannot see.
            if (Flaw == Flaw.Hidden) Add(Toy.Brick(), position.Add(y: -1, z: -2), scale: 2.5f);
            if (Flaw == Flaw.OutOfReach) Add("Cymbal", new(0, 30, 0)).Add<SphereCollider>(static ball => ball.Radius = 1).Add<Cushion>();
            if (Flaw is Flaw.RollsAway or Flaw.Swallowed)
                Add("Cushion", new(-5, 2, 0)).Add<SphereCollider>(static ball => ball.Radius = .8f).Add<Cushion>()
                    .end = Flaw == Flaw.RollsAway ? new(40, 2, 0) : position.Add(z: 3);
            // It can be dragged, but answers no tap.
            if (Flaw == Flaw.NoResponse) Add(Toy.Brick(), new(-5, 0, 0), scale: 2.5f).Add<Cushion>();
            if (Flaw is Flaw.GoneTooSoon or Flaw.TakenAway or Flaw.Leaps)
            {
                var brick = Add(Toy.Brick(), new(-5, 0, 0), scale: 2.5f);
                Leaving += () =>
                {
                    if (Flaw == Flaw.GoneTooSoon) brick.IsActive = false;
                    else if (Flaw == Flaw.TakenAway) brick.Destroy();
                    else brick.Transform.Position += new Vector3(0, 2, 0);
                };
            }
            if (Flaw == Flaw.GetsUp)
            {
                var leo = AddFigure<MobbiTottle>(Characters.Leo, new(-5, 0, 0));
                var stool = Seat<AttachPoint>("Stool", new(-5, .5f, 0));
                Arrived += () => leo.AttachToPoint(stool);
                Leaving += leo.Detach;
            }
            if (Flaw == Flaw.TouchedElsewhere)
            {
                var leo = Add(Toy.Person(Characters.Leo), new(-5, 0, 0), yaw: 180).WithTapResponse().Object;
                Add("Cushion", leo.Require(Joint.Head).PointToWorld(new(0, .5f, 0)).Add(z: -1.5f))
                    .Add<SphereCollider>(static ball => ball.Radius = .5f).Add<Cushion>().IsDraggable = false;
            }
            if (Flaw == Flaw.NoPlayTime) return;
            var clock = game.Add<ReportingDataCollector>(clock => clock.activitySectionId = "Drum");
            Arrived += clock.StartTiming;
            Leaving += clock.StopTiming;
        }
    }

    public static void Register(Flaw flaw) => PlaySet.Register("Band", () => new Row(),
        ("Drum", () => new DrumScene(flaw)), ("Second", () => new Empty(flaw)),
        ("Third", () => new Empty(flaw)), ("Fourth", () => new Empty(flaw)));
}
