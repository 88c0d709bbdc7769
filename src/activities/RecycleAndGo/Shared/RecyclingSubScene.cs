using Toybox.Toys.Sounds;

namespace Mobbi.RecycleAndGo;

/// <summary>Base class for the sorting hall and workshop sub-scenes, in which a bin truck drives past from time to time.</summary>
abstract class RecyclingSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => RecyclingSounds.Book;

    /// <summary>Adds a bin truck with a driver that crosses the screen from time to time.</summary>
    /// <param name="lane">Z coordinate of the truck, in units.</param>
    /// <param name="seconds">
    /// Time the truck takes to cross the screen, in seconds. The truck must be in view after four seconds, when the driver waves.
    /// </param>
    protected SO_Truck AddTruck(Component game, float lane, Colour colour, float seconds)
    {
        var body = Add(Toy.RubbishLorry(colour, Palette.Milk), new(0, 0, lane), yaw: 90).MakeCollidersTriggers();
        body.GetOrAdd<MobbiTouchInput>().IsDraggable = false;
        var truck = body.Add<SO_Truck>(truck =>
        {
            truck.activeSceneCheckObject = game;
            truck.direction = ScreenCrosser2022.CameoDirection.Random;
            truck.timeToCrossScreen = seconds;
            truck.visibiltyRenderer = body.GetInChildren<Renderer>();
            truck.loopAudio = body.AddSoundLoop(Sound.GetClip("truck_engine_driving_loop"));
            truck.oneShotAudio = body.Add<SoundSource>();
            truck.tapClips = [Sound.GetClip("truck_horn")];
            truck.seatPoint = body.AddAttachPoints()[0];
            using var _ = WithParent(truck.seatPoint.Transform);
            truck.driver = AddFigure<MobbiTottle>(Characters.RecyclingWorker);
        });
        truck.driver.Object.DisableColliders();
        return truck;
    }
}
