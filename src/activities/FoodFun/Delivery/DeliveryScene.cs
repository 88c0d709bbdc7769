using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FoodFun;

/// <summary>Sub-scene of the cake delivery game: a street in pastel colours, seen from the side, with the cake van.</summary>
sealed class DeliveryScene : FoodFunSubScene
{
    const float VanDepth = -3.04f;
    const float PavementDepth = -7.3f;

    /// <summary>Animation clip of the van's boost, in which the van first dips its front and then rears up.</summary>
    static readonly Clip rearing = Clip.Once("Rearing", seconds: 1.6f, static (pose, t) =>
    {
        float rear = InterpolateKeys(t, (0, 0), (.15f, -.3f), (.5f, 1), (1, .8f), (1.3f, -.15f), (1.6f, 0));
        pose.Rotate(Joint.Root, x: -7 * rear);
        pose.Move(Joint.Root, y: .28f * MathF.Abs(rear));
    });

    static readonly Clip braking = Clip.Once("Braking", seconds: 1, static (pose, t) =>
    {
        float dip = InterpolateKeys(t, (0, 0), (.12f, 1), (.3f, .8f), (.5f, -.4f), (.75f, .12f), (1, 0));
        pose.Rotate(Joint.Body, x: 6 * dip);
        pose.Move(Joint.Body, y: -.08f * MathF.Abs(dip));
    });

    static readonly Clip beeping =
        Clip.Once("Beeping", seconds: .6f, static (pose, t) => pose.Squash(Joint.Body, .08f * DampedOscillation(t)));

    static readonly Clip rolling = Clip.Loop("Rolling", seconds: 1, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .07f * SineWave(t, 3));
        pose.Rotate(Joint.Body, x: 1.1f * SineWave(t, 2));
    });

    static readonly AnimatorController vanMoves = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("Cake van", WhenTriggered("speedBoost", rearing), WhenTriggered("brake", braking) with { BlendSeconds = .04f },
            WhenTriggered("beep", beeping) with { BlendSeconds = .04f }, While("isDriving", rolling) with { SpeedParameter = "speed" });

    static readonly Colour chocolate = Palette.Cocoa.Mix(Palette.Night, .1f);

    CakeAwayController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(0, 6.5f, -25), new(0, 3.9f, 0));
        // The depth of the controller is the depth at which the roadside appears.
        game = AddController<CakeAwayController>(new(0, 0, 4));
        AddSounds();
        game.cakeAwayLevelSelect = new(LevelCustomerCount: [1, 2, 3, 4, 5], LevelCakeOptions: [1, 2, 3, 4, 5]);

        AddVan();
        AddStreet();
        AddRoadside();
        AddCakes();
        AddTray();
        AddCustomers();
        AddOrderSheet();
    }

    void AddSounds() => game.audioAsset = AddSoundscape("ambience_city")
        .WithIds("time_out_prompt")
        .MapLoop(CakeAwayVan.VanLoop, sound: "van_driving_loop")
        .MapLoop(CakeAwayVan.VanIdle, sound: "van_engine_idle_loop", volume: .4f)
        .Map(CakeAwayVan.Chime, sound: "rainbow")
        .Map(CakeAwayVan.Beep, sound: "van_horn")
        .Map(CakeAwayVan.TyreSkid, sound: "tyre_skid")
        .Map(CakeAwayUIController.StarsAppear, sound: "star_appear")
        .Map(CakeAwayUIController.StarPop, sound: "pop")
        .Map(CakeAwayUIController.SheetTransition, sound: "swish")
        .MapSequence(CakeAwayUIController.NewCustomerOrder, FoodSounds.GetNumberedNames("slot", 5))
        .WithIds<CakeAwayController.AudioId>()
        .Map("MenuPanelSound", sound: "panel_appear_gliss")
        .Map("CustomerUnhappy", sound: "vo_customer_unhappy")
        .Map("CakeLadyWoohooSound", sound: "vo_character_mum_woohoo");

    void AddCustomers()
    {
        Appearance[] appearances =
        [
            Characters.Amara, Characters.Leo, Characters.Grandfather, Characters.Mei, Characters.Singh, Characters.Postie,
            Characters.Noor, Characters.Firefighter, Characters.Ravi, Characters.Layla,
        ];
        game.customers = [.. appearances.Select(AddCustomerTemplate)];
    }

    void AddOrderSheet()
    {
        var canvas = AddCanvas("Orders", new(2048, 1152), distance: 12);
        var sheet = canvas.Rect.AddOrderSheet(game.orders[0].OrderSprite);
        game.cakeAwayUIController = sheet;
        sheet.audioAsset = game.audioAsset;
        sheet.collectedStarParticles = Add(ParticleEffect.Sparkles, scale: .6f).Require<ParticleSystem>();
        sheet.collectedStarParticles.PlaysOnStart = false;
        sheet.collectedStarParticles.Rate = 3;
    }

    void AddVan()
    {
        var toy = Add(Toy.CakeVan(), new(-2.4f, 0, VanDepth), yaw: 97, scale: 1.2f, name: "Van");
        var van = toy.Add<CakeAwayVan>();
        game.cakeAwayVan = van;
        van.animator = toy.Require<Animator>();
        van.animator.Controller = vanMoves;
        van.audioAsset = game.audioAsset;
        van.aSourcePitchChange = toy.Add<SoundSource>();
        van.engineStartClip = Sound.GetClip("van_engine_rev");
        van.centerPoint = AddMarker("Centre", toy.Transform.Position);
        van.maxPoint = AddMarker("Front", new(.2f, 0, VanDepth));
        van.deliveryPoint = AddMarker("Delivery point", new(-2.9f, 0, VanDepth));
        AddVanEffects(van);
        van.brakeParticleFront = AddWheelWithBrakeParticles(2.2f);
        van.brakeParticleBack = AddWheelWithBrakeParticles(-2.1f);
        AddCakeLady(toy);
        AddCakesForSale(toy);
    }

    /// <summary>Adds the particle effects of the van: the rainbow of a boost and the smoke of the exhaust.</summary>
    void AddVanEffects(CakeAwayVan van)
    {
        var rainbow = van.Object.AddChild("Rainbow", new(0, 2.2f, -3), new(0, -90, 0)).Add<RainbowTrail>();
        van.rainbowBoost = rainbow;
        rainbow.length = 12;
        rainbow.width = 2.2f;
        rainbow.glitterRate = 4;
        var smoke = Add(ParticleEffect.Smoke, new(.8f, .7f, -3.5f), parent: van.Transform).Require<ParticleSystem>();
        van.timeRateParticle = smoke;
        smoke.Transform.LocalEulerAngles = new(-12, 180, 0);
        smoke.PlaysOnStart = false;
        smoke.Speed = (4, 5);
        smoke.Rate = 6;
    }

    void AddCakeLady(SceneObject van)
    {
        var lady = AddPerson<CakeAwayCakeLady>(Characters.Baker, default, yaw: 0);
        game.cakeAwayLady = lady;
        lady.Object.Name = "Cake lady";
        lady.Object.DisableColliders();
        lady.Transform.SetParent(van.RequireInChildren<SocketMarker>(includeInactive: true).Transform, keepWorld: false);
        lady.Transform.SetLocalTransform(new(.05f, -.1f, .1f), Angle.Euler(0, 20, 0), new(.85f));
        // The touch area covers the whole cab, and extends beyond the van's own collider.
        var cab = van.AddChild("Cab", new(0, 2.3f, 2.3f));
        cab.Add<PointerRelay>(relay =>
        {
            relay.Down = lady.OnPointerDown;
            relay.Up = lady.OnPointerUp;
        });
        cab.WithBoxCollider(new(4.6f, 4.2f, 3));
    }

    void AddCakesForSale(SceneObject van)
    {
        var tray = van.Require("Seller").Transform.Parent!.Object;
        AddVisual(tray, Toy.Cake(), new(1.15f, 2.04f, -1.9f), scale: .55f);
        AddVisual(tray, Toy.Cupcake(), new(1.15f, 2.04f, -.7f), scale: 1.1f);
        AddVisual(tray, Toy.Cupcake(Palette.Sky, Palette.Honey), new(1.15f, 2.04f, 0), scale: 1.1f);
    }

    /// <summary>
    /// Adds the touch area of one of the van's wheels, with which the player brakes. Returns the particle system of the dust at the wheel.
    /// </summary>
    ParticleSystem AddWheelWithBrakeParticles(float z)
    {
        var van = game.cakeAwayVan;
        var wheel = van.Object.AddChild("Wheel", new(1.4f, .7f, z));
        // The touch area of the wheel extends beyond that of the cab.
        wheel.WithBoxCollider(new(2.2f, 1.5f, 1.7f));
        wheel.Add<PointerRelay>().Up = pointer =>
        {
            if (pointer.IsDragging) return;
            if (van.IsDriving) van.Brake();
            else van.CallVanBeep();
        };
        var dust = Add(ParticleEffect.Smoke, new(0, -.4f, 0), parent: wheel.Transform).Require<ParticleSystem>();
        dust.PlaysOnStart = false;
        dust.Speed = (1, 3);
        return dust;
    }

    void AddStreet()
    {
        var street = Add<Paralaxing>(name: "Street");
        street.cakeAwayVan = game.cakeAwayVan;
        street.paralaxSpeed = .5f;
        street.spriteWidth = Skyline.RepeatLength;
        street.backgrounds = street.Object.AddTiles(Skyline.RepeatLength, (tile, _) => AddStreetTile(tile));
    }

    /// <summary>Adds the houses, the pavement and the props of a section of the street. The props change at random.</summary>
    void AddStreetTile(ParallaxingElement tile)
    {
        const int PlotCount = 4;
        const float PlotWidth = 12;
        StreetBackdrop houses = new() { Width = Skyline.RepeatLength, KerbZ = 2, HousesZ = 9, RoadColour = new(0x9890B8) };
        FloorPanel pavement = new(Pattern.Slabs(new(0xF0E0D0))) { Width = Skyline.RepeatLength, BackZ = -5.9f, IsSolid = false };
        Add(houses, parent: tile.Transform);
        Add(pavement, new(0, .05f, 0), parent: tile.Transform);
        for (int i = 0; i < PlotCount; i++)
        {
            float x = (i - 1.5f) * PlotWidth;
            tile.AddRandomOption(mayBeEmpty: false,
                AddProp(Toy.CherryTree(), x, scale: 1.2f, sound: "sfx_leaves_rustle"),
                AddProp(Toy.LampPost(Palette.Plum), x, scale: 1, sound: "sfx_bell"));
            tile.AddRandomOption(mayBeEmpty: true,
                AddAnimal("cat", x + 5, sound: "vo_cat", yaw: 200),
                AddProp(Toy.FlowerTub(), x + 6, scale: 1.2f, sound: "sfx_leaves_rustle"),
                AddAnimal("dog", x + 7, sound: "vo_dog", yaw: 160));
        }

        SceneObject AddProp(Toy toy, float x, float scale, string sound) =>
            Add(toy, new(x, 0, 4.5f), yaw: 0, scale).AddTapResponse(sound).Object;

        SceneObject AddAnimal(string name, float x, string sound, float yaw) =>
            Add(Toy.Animal(name), new(x, 0, 3.2f), yaw, scale: 1.9f).AddTapResponse(sound).Object;
    }

    void AddRoadside()
    {
        game.customerCollectionEndPoint = AddMarker("Stop", new(6.6f, .05f, PavementDepth));
        var group = Add("Roadside", game.customerCollectionEndPoint.Position);
        group.IsActive = false;
        game.customerCollectionGroup = group.Transform;
        game.spawnPoint = group.AddChild("Customer's place", new(-2.2f, 0, 0), new(0, 205, 0)).Transform;
        game.customerCollectionGroupEndPoint = group.AddChild("End", new(7.5f, 0, 0)).Transform;
        Add(Toy.RoundRug(Palette.Honey, Palette.Milk, radius: 1.3f), new(-2.2f, -.06f, 0), parent: group.Transform);
        Add(Toy.Balloons(), new(.4f, 0, 1), scale: .7f, parent: group.Transform).AddTapResponse(sound: "sfx_squeak");

        var bubble = Add("Wish").AddThoughtBubble<PictureBubble>(width: 3.1f, cloudOffset: new(.3f, 2.3f));
        game.bubbleGroup = bubble;
        bubble.puffInterval = .3f;
        bubble.lifeTime = 3.6f;
        bubble.puffSound = null;
        bubble.cloudSound = "ThinkBubbleSound";
    }

    void AddCakes()
    {
        var highCake = Toy.Cake(Palette.Sky, Palette.Milk, layers: 2, candles: 1);
        var flatCake = Toy.Cake(Palette.Lime, Palette.Leaf, layers: 1, candles: 0);
        game.orders =
        [
            AddCakeTemplate(Toy.Cupcake(Palette.Blossom, Palette.Plum), scale: 1.9f, icing: Palette.Blossom),
            AddCakeTemplate(Toy.Doughnut(chocolate), scale: 2, icing: chocolate, tilt: 50),
            AddCakeTemplate(Toy.CakeSlice(Palette.Honey), scale: 1.7f, icing: Palette.Honey, yaw: 55),
            AddCakeTemplate(highCake, scale: .68f, icing: Palette.Sky),
            AddCakeTemplate(Toy.Pie(), scale: .9f, icing: Palette.Poppy, tilt: 35),
            AddCakeTemplate(flatCake, scale: .7f, icing: Palette.Lime, tilt: 15),
        ];
    }

    CakeAwayOrder AddCakeTemplate(Toy toy, float scale, Colour icing, float yaw = 0, float tilt = 0)
    {
        var cake = AddToyTemplate(toy.Name).Add<CakeAwayOrder>();
        Add(toy, new(0, -.35f, 0), yaw, scale, cake.Transform).Transform.RotateInWorld(x: -tilt);
        cake.OrderSprite = new Portrait(toy) { Yaw = yaw, Pitch = 14 + tilt }.CreateTexture();
        cake.SkinColor = icing;
        cake.PulpColor = Palette.Straw;
        return cake;
    }

    void AddTray()
    {
        var tray = Add("Tray", new(-1.7f, 6.55f, -6.8f), new(6, 0, 0), scale: 1.65f).AddChild("Cakes");
        var panel = tray.Add<CakeChoicePanel>();
        game.cakeUI = panel;
        panel.cakeBackgroundUISizes = [CreateTray(1.55f), CreateTray(2.75f), CreateTray(4.05f), CreateTray(5.15f), CreateTray(6.55f)];
        panel.cakeBackgroundUI = tray.AddChild("Backing", new(0, .7f, .2f)).AddRenderer(panel.cakeBackgroundUISizes[0]);
        panel.cakeBackgroundUI.Role = RenderRole.Backdrop;
        panel.cakeSelectionOptions = [.. Enumerable.Range(1, 5).Select(AddCakeSlot)];
        tray.IsActive = false;

        CakeAwayCakeSelection AddCakeSlot(int number)
        {
            var slot = tray.AddChild($"Cake {number}").Add<CakeAwayCakeSelection>();
            slot.spriteRenderer = slot.Object.AddChild("Picture").AddRenderer(texture: null, new Vector2(1.12f));
            slot.Object.WithBoxCollider(new(1.2f, 1.5f, .1f));
            return slot;
        }
    }

    static Model CreateTray(float width) => Model.Create(mesh =>
    {
        const float BorderWidth = .08f;
        var border = Symbols.CreateRectangle(mesh, width, height: 1.5f, cornerRadius: .5f, bottom: -.75f);
        var surface = Symbols.CreateRectangle(mesh, width - 2 * BorderWidth, height: 1.34f, cornerRadius: .43f, bottom: -.67f);
        mesh.SetPaint(Palette.Plum).AddExtruded(border, thickness: .1f, edgeRadius: .04f);
        using var _ = mesh.PushTransform(0, 0, -.04f);
        mesh.SetPaint(Palette.Milk.Unlit()).AddExtruded(surface, thickness: .1f, edgeRadius: .03f);
    });

    CakeAwayCustomer AddCustomerTemplate(Appearance appearance)
    {
        var customer = AddPerson<CakeAwayCustomer>(appearance, default, yaw: 0);
        var body = customer.Object;
        body.IsActive = false;
        body.Transform.LocalScale = new(1.1f);
        customer.floorLevel = .05f;
        customer.HoldCakePoint = body.Require(HoldSockets.BothHands)
            .AddChild("Cake", new(0, .3f, .35f), new(0, 180, 0), scale: .85f).Transform;
        customer.thinkingPoint = body.AddChild("Thoughts", new(0, appearance.Age.IsChild ? 2.9f : 3.2f, 0)).Transform;
        customer.eatingParticles = body.AddCrumbs();
        customer.CustomerSprite = new Portrait(Toy.RoundPerson(appearance)) { CloseUpJoint = Joint.Head }.CreateTexture();
        return customer;
    }
}
