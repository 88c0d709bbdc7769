using Toybox.Toys.Sounds;

namespace Mobbi.RecycleAndGo;

/// <summary>A place at half size, where a bin lorry drives by.</summary>
abstract class RecyclingPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => RecyclingSounds.Book;

    /// <summary>Something of our own design, drawn in the units of toys.</summary>
    protected SceneObject Own(string name, Vector3 at = default, float yaw = 0, Transform? parent = null)
    {
        var thing = Add(name, at, new(0, yaw, 0), parent: parent);
        thing.Transform.Sizing = Sizing.Toy;
        return thing;
    }

    /// <summary>Confetti that knows the edges of the picture as soon as the view has arrived.</summary>
    protected CelebrationConfetti Party()
    {
        var party = Confetti();
        Reached += party.HandleOnTransitionComplete;
        return party;
    }

    /// <param name="lane">How deep in the place it crosses.</param>
    protected SO_Truck Lorry(Component game, float lane, Colour colour)
    {
        var body = Add(Toy.RubbishLorry(colour, Palette.Milk), new(0, 0, lane), 90).Airy();
        body.GetOrAdd<MobbiTouchInput>().IsDraggable = false;
        var truck = body.With<SO_Truck>(it =>
        {
            it.activeSceneCheckObject = game;
            it.direction = ScreenCrosser2022.CameoDirection.Random;
            it.visibiltyRenderer = body.GetBelow<Renderer>();
            it.loopAudio = body.WithLoop(Sound.Clip("truck_engine_driving_loop"));
            it.oneShotAudio = body.With<SoundSource>();
            it.tapClips = [Sound.Clip("truck_horn")];
            it.seatPoint = body.Points()[0];
            it.driver = Figure<MobbiTottle>(Folk.RecyclingWorker, parent: it.seatPoint.Transform);
        });
        truck.driver.Object.Untouchable();
        return truck;
    }
}
