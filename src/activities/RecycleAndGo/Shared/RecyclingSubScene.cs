using Toybox.Toys.Sounds;

namespace Mobbi.RecycleAndGo;

/// <summary>A place at half size, where a bin lorry drives by.</summary>
abstract class RecyclingSubScene : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => RecyclingSounds.Book;

    /// <param name="lane">How deep in the place it crosses.</param>
    /// <param name="seconds">How long that takes. Its driver waves early on the way, and should be seen then.</param>
    protected SO_Truck AddLorry(Component game, float lane, Colour colour, float seconds)
    {
        var body = Add(Toy.RubbishLorry(colour, Palette.Milk), new(0, 0, lane), 90).PassThrough();
        body.GetOrAdd<MobbiTouchInput>().IsDraggable = false;
        var truck = body.Add<SO_Truck>(it =>
        {
            it.activeSceneCheckObject = game;
            it.direction = ScreenCrosser2022.CameoDirection.Random;
            it.timeToCrossScreen = seconds;
            it.visibiltyRenderer = body.GetBelow<Renderer>();
            it.loopAudio = body.WithLoop(Sound.Clip("truck_engine_driving_loop"));
            it.oneShotAudio = body.Add<SoundSource>();
            it.tapClips = [Sound.Clip("truck_horn")];
            it.seatPoint = body.Points()[0];
            it.driver = AddFigure<MobbiTottle>(Characters.RecyclingWorker, parent: it.seatPoint.Transform);
        });
        truck.driver.Object.Untouchable();
        return truck;
    }
}
