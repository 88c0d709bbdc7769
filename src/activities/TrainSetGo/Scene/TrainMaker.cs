using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Puts the train together: an engine and two carriages, each with a plate to build on.</summary>
static partial class TrainMaker
{
    const int Carts = 3;

    static readonly Colour[] colours = [Palette.Poppy, Palette.Ocean, Palette.Lagoon];

    public static TrainController_TSG AddTrain(this Scene scene, SplineContainer rails, float x)
    {
        var train = scene.Add("Train", new(x, Tracks.Height, Railway.DepthAt(x)), new(0, 90, 0));
        train.IsActive = false;
        var controller = train.With<TrainController_TSG>();
        (controller.splineContainer, controller.focusHeight) = (rails, View.Middle - Tracks.Height);
        // The camera trails far behind at top speed, and has to aim so much further ahead.
        (controller.whenMaxPositiveSpeed, controller.whenMaxNegativeSpeed) = (17, -23);
        controller.OnTrainDragged += train.With<TrainGrip>(grip => grip.train = controller).TakeHold;
        controller.LuggageThrowTarget = train.Child("Luggage target").With<LuggageSpot>(spot => spot.train = controller).Transform;
        for (int i = 0; i < Carts; i++)
        {
            var vehicle = i == 0 ? train : train.Child($"Carriage {i}");
            // From here on x leads ahead, as it does for all that is built.
            var cart = vehicle.Child("Frame", angles: new(0, -90, 0)).Child($"Cart {i + 1}");
            var chassis = i == 0 ? AddEngine(scene, cart, controller) : AddCarriage(cart, colours[i]);
            if (i > 0) controller.carriages = [.. controller.carriages, vehicle.With<Carriage>()];
            controller.trainCarts.Add(AddPlate(cart, i));
            controller.mudControllers = [.. controller.mudControllers, AddMud(cart, chassis)];
            // No higher than the plate: what is built on it is touched for itself.
            var hitbox = vehicle.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, .45f, 0), new(2.4f, 1.4f, 4.4f)));
            controller.trainCartHitboxes = [.. controller.trainCartHitboxes, hitbox];
        }
        train.IsActive = true;
        return controller;
    }

    static ModelRenderer[] AddEngine(Scene scene, SceneObject cart, TrainController_TSG train)
    {
        train.chargerAttachPoint = cart.Child("Socket", Chassis.Socket).Showing(Chassis.PowerSocket).With<AttachPoint>();
        cart.Child("Nose", Chassis.Nose - new Vector3(-.15f, .3f, 0)).With<BoxCollider>(box => box.Size = new(1.9f, 3.6f, 2));
        var face = scene.Add(Chassis.Face, Chassis.Nose, 90 + Chassis.FaceTurn, parent: cart.Transform);
        var steam = scene.Add(Spray.Smoke, Chassis.Whistle, parent: cart.Transform).The<ParticleSystem>();
        (steam.Speed, steam.Size, steam.Lifetime, steam.Drag, steam.IsInWorld) = ((9, 11), (1.1f, 1.7f), (1.2f, 1.7f), 3.5f, false);
        (steam.StartColours, steam.SizeOverLife) = ([Tint.White], KeyCurve.Straight((0, .2f), (.25f, .8f), (.7f, 1), (1, 0)));
        (steam.Model, steam.Tumble, steam.Spin, steam.Gravity) = (Chassis.Puff, 10, (-15, 15), -2.5f);
        var life = cart.With<LivelyEngine>(life => (life.train, life.face, life.steam) = (train, face.The<Animator>(), steam));
        train.OnTrainTapped += life.Toot;
        AddLights(cart);
        var wheels = Axles(cart, .6f, Palette.Ocean, -1.15f, .3f).Concat(Axles(cart, .42f, Palette.Ocean, 2.8f));
        return [Body(cart, Chassis.Engine, colours[0]), .. wheels];
    }

    static ModelRenderer[] AddCarriage(SceneObject cart, Colour colour) =>
        [Body(cart, Chassis.Carriage, colour), .. Axles(cart, .5f, Palette.Poppy, -1.15f, 1.15f)];

    static ModelRenderer Body(SceneObject cart, Model model, Colour colour) =>
        cart.Child("Body").With<ModelRenderer>(look => (look.Model, look.Colour) = (model, colour));

    /// <param name="places">How far ahead each pair of wheels is.</param>
    static ModelRenderer[] Axles(SceneObject cart, float radius, Colour colour, params float[] places)
    {
        // Just outside the plates.
        const float Aside = Tracks.Gauge + .08f;
        ModelRenderer[] wheels = [.. places.SelectMany(x => new[] { Wheel(x, -Aside), Wheel(x, Aside) })];
        cart.Child("Axles").With<SpinningWheels_TSG>(axles =>
        {
            (axles.wheelTransforms, axles.wheelRadius) = ([.. wheels.Select(static wheel => wheel.Transform)], radius);
            (axles.wheelAxisLocalOrientation, axles.vehicleForwardOrientation) = (-Vector3.UnitZ, Vector3.UnitX);
        });
        return wheels;

        ModelRenderer Wheel(float x, float z)
        {
            var wheel = cart.Child("Wheel", new(x, radius, z));
            wheel.Transform.LocalScale = new(radius);
            return wheel.With<ModelRenderer>(look => (look.Model, look.Colour) = (Chassis.Wheel, colour));
        }
    }

    static void AddLights(SceneObject cart)
    {
        var lamp = cart.Child("Lights", Chassis.Lamp);
        var warm = Palette.Honey.Mix(Palette.Milk, .6f);
        Tint[] lights = [warm, Palette.Blossom, Palette.Sky, Palette.Lime, Palette.Carrot];
        var bulb = lamp.Child("Headlight");
        bulb.With<ModelRenderer>(look => (look.Model, look.Colour) = (Chassis.Bulb, warm));
        var beam = lamp.Child("Beam", new(.2f, 0, -.1f), new(0, 0, -12)).With<SpriteRenderer>(beam =>
            (beam.Picture, beam.Size, beam.Pivot, beam.Colour) = (Chassis.Beam, new(5.5f, 2.8f), new(0, .5f), lights[0]));
        var glow = lamp.Child("Glow", new(.25f, 0, -.45f)).With<SpriteRenderer>(glow =>
            (glow.Picture, glow.Size, glow.Colour) = (Bits.Glow, new(1.5f), lights[0]));
        lamp.With<TrainLightsController_TSG>(controller =>
            (controller.headlight, controller.spotlights, controller.colorList) = (bulb.With<KiroPlasticMaterial>(), [beam, glow], lights));
    }
}
