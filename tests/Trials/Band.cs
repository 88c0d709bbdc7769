using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Test play set with a <see cref="DrumGame"/> and three empty scenes. Three scenes are enough to unload the game when the player leaves.
/// </summary>
static class Band
{
    sealed class BandScene : ActivityScene
    {
        protected override void Build() { }
    }

    abstract class BandSubScene(Flaw flaw) : SubScene
    {
        protected Flaw Flaw => flaw;

        // Separate worlds are muted when the player leaves them. Only sub-scenes in a shared world can have lingering sounds.
        protected override bool SharesLandscape => flaw is Flaw.LoopContinues or Flaw.SoundStartsInNextScene;
    }

    sealed class EmptyScene(Flaw flaw) : BandSubScene(flaw)
    {
        protected override void Build() => ViewSettings.ambientLoop = Sound.GetClip("ambience_night_loop");
    }

    sealed class DrumScene(Flaw flaw) : BandSubScene(flaw)
    {
        protected override void Build()
        {
            var game = AddController<DrumGame>();
            game.flaw = Flaw;
            Vector3 position = Flaw switch
            {
                Flaw.DrumUnderButton => new(11.3f, 5, 0),
                Flaw.DrumUnderButtonOnNarrowScreen => new(8.4f, 5, 0),
                _ => default,
            };
            var drum = Add(Toy.Drum(), position, scale: Flaw == Flaw.DrumTooSmall ? .3f : 1);
            drum.Add<SphereCollider>(static sphere => sphere.Radius = 1);
            game.drum = drum.Add<Drum>();
            AddFlaw(drum);
            if (Flaw != Flaw.ReportsNoPlayTime) ReportPlayTime(game);
        }

        void AddFlaw(SceneObject drum)
        {
            var position = drum.Transform.Position;
            switch (Flaw)
            {
                case Flaw.DrumCovered:
                    AddCushion(position, radius: 2);
                    break;
                case Flaw.DraggableObjectOnDrum:
                    AddCushionOnDrum(drum, isDraggable: true);
                    break;
                case Flaw.FixedObjectOnDrum:
                    AddCushionOnDrum(drum, isDraggable: false);
                    break;
                case Flaw.DrumHiddenByBrick:
                    // The brick has no collider, so touches reach the drum behind it.
                    AddBrick(position.Add(y: -1, z: -2));
                    break;
                case Flaw.ObjectOffScreen:
                    AddCushion(new(0, 30, 0), radius: 1, name: "Cymbal");
                    break;
                case Flaw.ObjectLostOffScreen:
                    AddCushion(new(-5, 2, 0), radius: .8f).Destination = new(40, 2, 0);
                    break;
                case Flaw.ObjectLostBehindDrum:
                    AddCushion(new(-5, 2, 0), radius: .8f).Destination = position.Add(z: 3);
                    break;
                case Flaw.BrickHasNoOwnResponse:
                    // The brick can be dragged, but only the shared touch feedback responds to taps.
                    AddBrick(new(-5, 0, 0)).Add<Cushion>();
                    break;
                case Flaw.HidesObjectTooSoon:
                    AddBrickThatChangesTooSoon(static brick => brick.IsActive = false);
                    break;
                case Flaw.DestroysObjectTooSoon:
                    AddBrickThatChangesTooSoon(static brick => brick.Destroy());
                    break;
                case Flaw.MovesObjectTooSoon:
                    AddBrickThatChangesTooSoon(static brick => brick.Transform.Position += new Vector3(0, 2, 0));
                    break;
                case Flaw.FigureGetsUpTooSoon:
                    AddSeatedFigure();
                    break;
                case Flaw.TouchesGoToOtherObject:
                    AddFigureBehindCushion();
                    break;
            }
        }

        Cushion AddCushion(Vector3 position, float radius, string name = "Cushion") =>
            Add(name, position).Add<SphereCollider>(sphere => sphere.Radius = radius).Add<Cushion>();

        static void AddCushionOnDrum(SceneObject drum, bool isDraggable) =>
            drum.AddChild("Cushion", new(0, 0, -.8f)).Add<SphereCollider>(static sphere => sphere.Radius = .5f)
                .Add<Cushion>().IsDraggable = isDraggable;

        SceneObject AddBrick(Vector3 position) => Add(Toy.Brick(), position, scale: 2.5f);

        // Adds a brick that changes when the player leaves the scene, while it is still visible.
        void AddBrickThatChangesTooSoon(Action<SceneObject> change)
        {
            var brick = AddBrick(new(-5, 0, 0));
            Leaving += () => change(brick);
        }

        void AddSeatedFigure()
        {
            var leo = AddFigure<MobbiTottle>(Characters.Leo, new(-5, 0, 0));
            var stool = AddSeat<AttachPoint>("Stool", new(-5, .5f, 0));
            Arrived += () => leo.AttachToPoint(stool);
            Leaving += leo.Detach;
        }

        void AddFigureBehindCushion()
        {
            var leo = Add(Toy.Person(Characters.Leo), new(-5, 0, 0), yaw: 180).AddTapResponse().Object;
            Vector3 beforeFace = leo.Require(Joint.Head).PointToWorld(new(0, .5f, 0)).Add(z: -1.5f);
            AddCushion(beforeFace, radius: .5f).IsDraggable = false;
        }

        void ReportPlayTime(DrumGame game)
        {
            var timer = game.Add<ReportingDataCollector>(static timer => timer.activitySectionId = "Drum");
            Arrived += timer.StartTiming;
            Leaving += timer.StopTiming;
        }
    }

    public static void Register(Flaw flaw) => PlaySet.Register("Band", () => new BandScene(),
        ("Drum", () => new DrumScene(flaw)), ("Second", () => new EmptyScene(flaw)),
        ("Third", () => new EmptyScene(flaw)), ("Fourth", () => new EmptyScene(flaw)));
}
