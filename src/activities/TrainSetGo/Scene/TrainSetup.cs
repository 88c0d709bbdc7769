using Mobbi.AttachPoints;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the train: an engine and two carriages, each with a base plate for bricks.</summary>
static class TrainSetup
{
    const int CartCount = 3;

    static readonly Colour[] colours = [Palette.Poppy, Palette.Ocean, Palette.Lagoon];

    public static TrainController_TSG AddTrain(this Scene scene, float x)
    {
        var train = scene.Add("Train", Railway.GetRailPosition(x), new(0, Railway.GetYaw(x), 0));
        train.IsActive = false;
        var controller = train.Add<TrainController_TSG>();
        controller.splineContainer = Railway.CreateLine();
        controller.LuggageThrowTarget = train.AddChild("Luggage target").Add<LuggageTarget>(spot => spot.train = controller).Transform;
        CartParts[] carts = [.. Enumerable.Range(0, CartCount).Select(i => AddCart(scene, controller, i))];
        controller.carriages = [.. carts.Skip(1).Select(static parts => parts.Vehicle.Require<Carriage>())];
        controller.MudControllers = Array.ConvertAll(carts, static parts => parts.Mud);
        controller.trainCartHitboxes = Array.ConvertAll(carts, static parts => parts.Vehicle.Require<BoxCollider>());
        train.IsActive = true;
        return controller;
    }

    /// <summary>Adds the controller for the bricks on the train. Its object is in the building yard, where its sounds play.</summary>
    public static BrickBuildingController_MKTR AddBuilding(this Scene scene, TrainController_TSG train) =>
        scene.Add("Building", new(Railway.GetSectionCentreX(Railway.MakeYourTrainSection), 0, 0))
            .Add<BrickBuildingController_MKTR>(building => building.basePlates = [.. train.trainCarts]);

    /// <summary>Adds a cart to the train, with its base plate, mud and hitbox.</summary>
    /// <param name="index">Index of the cart, from 0 for the engine.</param>
    static CartParts AddCart(Scene scene, TrainController_TSG train, int index)
    {
        bool isEngine = index == 0;
        var vehicle = isEngine ? train.Object : train.Object.AddChild($"Carriage {index}");
        // All children of the cart use x as the forward axis.
        var cart = vehicle.AddChild("Frame", angles: new(0, -90, 0)).AddChild($"Cart {index + 1}");
        var chassis = isEngine ? AddEngine(scene, cart, train) : AddCarriage(cart, colours[index]);
        if (!isEngine) vehicle.Add<Carriage>();
        train.trainCarts.Add(CartBasePlate.AddPlate(cart, index));
        var mud = AddMud(cart, chassis);
        // The collider ends at the base plate, because bricks have their own colliders.
        vehicle.WithBoxCollider(new(2.4f, 1.4f, 4.4f), new(0, .45f, 0));
        return new(vehicle, mud);
    }

    static ModelRenderer[] AddEngine(Scene scene, SceneObject cart, TrainController_TSG train)
    {
        train.ChargerAttachPoint =
            cart.AddChild("Socket", TrainShapes.SocketPosition).WithModel(TrainShapes.PowerSocket).Add<AttachPoint>();
        cart.AddChild("Nose", TrainShapes.NosePosition - new Vector3(-.15f, .3f, 0)).Add<BoxCollider>(box => box.Size = new(1.9f, 3.6f, 2));
        var effects = cart.Add<EngineEffects>(effects =>
        {
            effects.train = train;
            effects.face = scene.Add(TrainShapes.Face, TrainShapes.NosePosition, 90 + TrainShapes.FaceYaw, parent: cart.Transform)
                .Require<Animator>();
            effects.steam = AddSteam(scene, cart);
        });
        train.OnTrainTapped += effects.PlayToot;
        AddLights(cart);
        var body = AddBody(cart, TrainShapes.Engine, colours[0]);
        var rearWheels = AddAxles(cart, radius: .6f, Palette.Ocean, -1.15f, .3f);
        var frontWheels = AddAxles(cart, radius: .42f, Palette.Ocean, 2.8f);
        return [body, .. rearWheels, .. frontWheels];
    }

    static ParticleSystem AddSteam(Scene scene, SceneObject cart)
    {
        var steam = scene.Add(ParticleEffect.Smoke, TrainShapes.WhistlePosition, parent: cart.Transform).Require<ParticleSystem>();
        steam.SimulatesInWorld = false;
        steam.StartColourChoices = [RgbaColour.White];
        steam.Speed = (9, 11);
        steam.Size = (1.1f, 1.7f);
        steam.SizeOverLife = KeyframeCurve.Linear((0, .2f), (.25f, .8f), (.7f, 1), (1, 0));
        steam.Lifetime = (1.2f, 1.7f);
        steam.Drag = 3.5f;
        steam.Gravity = -2.5f;
        steam.RockingDegrees = 10;
        steam.RotationSpeed = (-15, 15);
        return steam;
    }

    static ModelRenderer[] AddCarriage(SceneObject cart, Colour colour) =>
        [AddBody(cart, TrainShapes.Carriage, colour), .. AddAxles(cart, radius: .5f, Palette.Poppy, -1.15f, 1.15f)];

    static ModelRenderer AddBody(SceneObject cart, Model model, Colour colour, Vector3 position = default, float size = 1) =>
        cart.AddChild("Body", position, scale: size).WithModel(model, colour).Require<ModelRenderer>();

    /// <summary>Adds the wheels of a train cart, and returns their renderers.</summary>
    /// <param name="places">X coordinates of the axles. The front of the cart is at +x.</param>
    static ModelRenderer[] AddAxles(SceneObject cart, float radius, Colour colour, params float[] places)
    {
        // The wheels are just outside the base plates.
        const float WheelOffset = RailwayTracks.RailOffset + .08f;
        ModelRenderer[] wheels =
        [
            .. from x in places
            from z in (float[])[-WheelOffset, WheelOffset]
            select AddBody(cart, TrainShapes.Wheel, colour, new(x, radius, z), radius),
        ];
        cart.AddChild("Axles").Add<SpinningWheels_TSG>(axles =>
        {
            axles.wheelTransforms = [.. wheels.Select(static wheel => wheel.Transform)];
            axles.wheelRadius = radius;
            axles.wheelAxisLocalOrientation = -Vector3.UnitZ;
            axles.vehicleForwardOrientation = Vector3.UnitX;
        });
        return wheels;
    }

    static void AddLights(SceneObject cart)
    {
        var lamp = cart.AddChild("Lights", TrainShapes.LampPosition);
        var warmWhite = Palette.Honey.Mix(Palette.Milk, .6f);
        var bulb = AddBody(lamp, TrainShapes.Bulb, warmWhite).Object;
        var beam = AddLightSprite("Beam", new(.2f, 0, -.1f), TrainShapes.Beam, new(5.5f, 2.8f));
        beam.Transform.LocalEulerAngles = new(0, 0, -12);
        beam.Pivot = new(0, .5f);
        lamp.Add<TrainLightsController_TSG>(lights =>
        {
            lights.colorList = [warmWhite, Palette.Blossom, Palette.Sky, Palette.Lime, Palette.Carrot];
            lights.headlight = bulb.Add<KiroPlasticMaterial>();
            lights.spotlights = [beam, AddLightSprite("Glow", new(.25f, 0, -.45f), ParticleArt.Glow, new(1.5f))];
        });

        SpriteRenderer AddLightSprite(string name, Vector3 position, Texture texture, Vector2 size)
        {
            var sprite = lamp.AddChild(name, position).AddRenderer(texture, size);
            sprite.Colour = warmWhite;
            return sprite;
        }
    }

    /// <summary>Adds the mud controller of a train cart. The mud covers the chassis, the base plate and, on the engine, the face.</summary>
    static TrainMudController_TWSH AddMud(SceneObject cart, ModelRenderer[] chassis) => cart.Add<TrainMudController_TWSH>(mud =>
    {
        mud.cartMeshRenderers = [.. chassis, .. cart.GetAllInChildren<RiggedModelRenderer>(includeInactive: true)];
        mud.cartMeshRenderers.Add(cart.GetInChildren<BasePlate_MKTR>(includeInactive: true)!.Require<Renderer>());
        mud.sparkleParticle = Suds.Sparkle.Instantiate(cart.Transform, new(0, 2.2f, -1.5f)).Require<ParticleSystem>();
    });

    readonly record struct CartParts(SceneObject Vehicle, TrainMudController_TWSH Mud);
}
