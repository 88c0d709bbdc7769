using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Playthroughs.Tests;

/// <summary>Base class for test scenes with a deliberate <see cref="Flaw"/>, which the end-to-end tests must detect.</summary>
abstract class FlawedScene(Flaw flaw) : BandSubScene(flaw)
{
    /// <summary>Adds the objects that cause the flaw, such as a cushion that covers the drum.</summary>
    protected void AddFlaw(SceneObject drum)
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
            case Flaw.TouchableFigure:
                AddFigure<MobbiTottle>(Characters.Leo, new(-5, 0, 0));
                break;
            case Flaw.FigureStaysUntouchable:
                var stuck = AddFigure<MobbiTottle>(Characters.Leo, new(-5, 0, 0));
                stuck.CallAfter(10, () => stuck.IsTouchable = false);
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
            case Flaw.SeatDoesNotHoldFigure:
                var stool = AddAttachPoint<SlipperyStool>("Stool", new(5, .5f, 0));
                AddFigure<MobbiTottle>(Characters.Leo, new(-5, 0, 0)).AddAttachPoint(stool);
                break;
            case Flaw.FiguresInsideEachOther:
                Add(Toy.Person(Characters.Leo), new(-5, 0, 0));
                Add(Toy.Person(Characters.Zuri), new(-4.8f, 0, 0));
                break;
            case Flaw.FigureTrembles:
                Add(Toy.Person(Characters.Leo), new(-5, 0, 0)).Transform.SpinBy(new(0, 10, 0), seconds: .05f)
                    .Repeat(Tweener.Infinite, LoopMode.PingPong);
                break;
            case Flaw.TouchesGoToOtherObject:
                AddFigureBehindCushion(cushionHeight: 0, radius: .5f);
                break;
            case Flaw.TouchesOnBodyGoToOtherObject:
                AddFigureBehindCushion(cushionHeight: -1.1f, radius: .85f);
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
        var stool = AddAttachPoint<AttachPoint>("Stool", new(-5, .5f, 0));
        Arrived += () => leo.AttachToPoint(stool);
        Leaving += leo.Detach;
    }

    // Adds a figure and a cushion in front of it. The height of the cushion is relative to the figure's face.
    void AddFigureBehindCushion(float cushionHeight, float radius)
    {
        var leo = Add(Toy.Person(Characters.Leo), new(-5, 0, 0), yaw: 180).AddTapResponse().Object;
        Vector3 beforeFace = leo.Require(Joint.Head).PointToWorld(new(0, .5f, 0)).Add(z: -.7f);
        AddCushion(beforeFace.Add(y: cushionHeight), radius).IsDraggable = false;
    }
}
