using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FoodFun;

/// <summary>Sub-scene of the cake delivery: a street in pastel colours, seen from the side, with the cake van.</summary>
sealed class DeliveryScene : FoodFunSubScene
{
    const float VanDepth = -3.04f;
    const float PavementDepth = -7.3f;

    static readonly AnimatorController vanMoves = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("Cake van", WhenTriggered("speedBoost", Clip.Once("Rearing", 1.6f, static (pose, t) =>
        {
            float rear = InterpolateKeys(t, 0, 0, .15f, -.3f, .5f, 1, 1, .8f, 1.3f, -.15f, 1.6f, 0);
            pose.Rotate(Joint.Root, x: -7 * rear);
            pose.Move(Joint.Root, y: .28f * MathF.Abs(rear));
        })),
        WhenTriggered("brake", Clip.Once("Braking", 1, static (pose, t) =>
        {
            float dip = InterpolateKeys(t, 0, 0, .12f, 1, .3f, .8f, .5f, -.4f, .75f, .12f, 1, 0);
            pose.Rotate(Joint.Body, x: 6 * dip);
            pose.Move(Joint.Body, y: -.08f * MathF.Abs(dip));
        })) with { BlendSeconds = .04f },
        WhenTriggered("beep",
        Clip.Once("Beeping", .6f, static (pose, t) => pose.Squash(Joint.Body, .08f * DampedOscillation(t)))) with { BlendSeconds = .04f },
        While("isDriving", Clip.Loop("Rolling", 1, static (pose, t) =>
        {
            pose.Move(Joint.Body, y: .07f * SineWave(t, 3));
            pose.Rotate(Joint.Body, x: 1.1f * SineWave(t, 2));
        })) with { SpeedParameter = "speed" });

    static readonly Colour chocolate = Palette.Cocoa.Mix(Palette.Night, .1f);

    CakeAwayController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(0, 6.5f, -25), new(0, 3.9f, 0));
        // The depth of the controller is the depth at which the roadside appears.
        game = AddController<CakeAwayController>(new(0, 0, 4));
        game.audioAsset = AddSoundscape("ambience_city").WithIds("time_out_prompt")
            .MapLoop(CakeAwayVan.VanLoop, "van_driving_loop").MapLoop(CakeAwayVan.VanIdle, "van_engine_idle_loop", volume: .4f)
            .Map(CakeAwayVan.Chime, "rainbow").Map(CakeAwayVan.Beep, "van_horn").Map(CakeAwayVan.TyreSkid, "tyre_skid")
            .Map(CakeAwayUIController.StarsAppear, "star_appear").Map(CakeAwayUIController.StarPop, "pop")
            .Map(CakeAwayUIController.SheetTransition, "swish")
            .MapSequence(CakeAwayUIController.NewCustomerOrder, FoodSounds.Rising("slot", 5))
            .WithIds<CakeAwayController.AudioId>()
            .Map("MenuPanelSound", "panel_appear_gliss").Map("CustomerUnhappy", "vo_customer_unhappy")
            .Map("CakeLadyWoohooSound", "vo_character_mum_woohoo");
        game.cakeAwayLevelSelect = new([1, 2, 3, 4, 5], [1, 2, 3, 4, 5]);

        AddVan();
        AddStreet();
        AddRoadside();
        AddCakes();
        AddTray();
        Appearance[] looks =
        [
            Characters.Amara, Characters.Leo, Characters.Grandfather, Characters.Mei, Characters.Singh, Characters.Postie,
            Characters.Noor, Characters.Firefighter, Characters.Ravi, Characters.Layla,
        ];
        game.customers = [.. looks.Select(AddCustomerTemplate)];

        var sheet = game.cakeAwayUIController =
            AddCanvas("Orders", new(2048, 1152), distance: 12).Rect.AddOrderSheet(game.orders[0].OrderSprite);
        sheet.audioAsset = game.audioAsset;
        sheet.collectedStarParticles = Add(ParticleEffect.Sparkles, scale: .6f).Require<ParticleSystem>();
        sheet.collectedStarParticles.PlaysOnStart = false;
        sheet.collectedStarParticles.Rate = 3;
    }

    void AddVan()
    {
        var toy = Add(Toy.CakeVan(), new(-2.4f, 0, VanDepth), yaw: 97, scale: 1.2f, name: "Van");
        var van = game.cakeAwayVan = toy.Add<CakeAwayVan>();
        van.animator = toy.Require<Animator>();
        van.animator.Controller = vanMoves;
        van.audioAsset = game.audioAsset;
        van.aSourcePitchChange = toy.Add<SoundSource>();
        van.engineStartClip = Sound.GetClip("van_engine_rev");
        van.centerPoint = AddMarker("Centre", toy.Transform.Position);
        van.maxPoint = AddMarker("Front", new(.2f, 0, VanDepth));
        van.deliveryPoint = AddMarker("Delivery point", new(-2.9f, 0, VanDepth));
        van.rainbowBoost = toy.AddChild("Rainbow", new(0, 2.2f, -3), new(0, -90, 0)).Add<RainbowTrail>();
        van.rainbowBoost.length = 12;
        van.rainbowBoost.width = 2.2f;
        van.rainbowBoost.glitterRate = 4;
        van.timeRateParticle = Add(ParticleEffect.Smoke, new(.8f, .7f, -3.5f), parent: toy.Transform).Require<ParticleSystem>();
        van.timeRateParticle.Transform.LocalEulerAngles = new(-12, 180, 0);
        van.timeRateParticle.PlaysOnStart = false;
        van.timeRateParticle.Speed = (4, 5);
        van.timeRateParticle.Rate = 6;

        van.brakeParticleFront = AddWheel(2.2f);
        van.brakeParticleBack = AddWheel(-2.1f);

        var lady = game.cakeAwayLady = Person<CakeAwayCakeLady>(Characters.Baker, default, 0);
        lady.Object.Name = "Cake lady";
        lady.Object.DisableColliders();
        lady.Transform.SetParent(toy.RequireInChildren<SocketMarker>(inactive: true).Transform, keepWorld: false);
        lady.Transform.SetLocalTransform(new(.05f, -.1f, .1f), Angle.Euler(0, 20, 0), new(.85f));
        // The touch area covers the whole cab, and extends beyond the van's own collider.
        toy.AddChild("Cab", new(0, 2.3f, 2.3f)).Add<PointerRelay>(cab =>
        {
            cab.Down = lady.OnPointerDown;
            cab.Up = lady.OnPointerUp;
        }).Object.WithBoxCollider(new(4.6f, 4.2f, 3));
        var tray = toy.Require("Seller").Transform.Parent!.Object;
        AddVisual(tray, Toy.Cake(), new(1.15f, 2.04f, -1.9f), scale: .55f);
        AddVisual(tray, Toy.Cupcake(), new(1.15f, 2.04f, -.7f), scale: 1.1f);
        AddVisual(tray, Toy.Cupcake(Palette.Sky, Palette.Honey), new(1.15f, 2.04f, 0), scale: 1.1f);
    }

    /// <summary>
    /// Adds the touch area of a wheel, with which the player brakes the van. Returns the particle system of the dust at the wheel.
    /// </summary>
    ParticleSystem AddWheel(float z)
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
        street.backgrounds = street.Object.AddTiles(Skyline.RepeatLength, (tile, _) =>
        {
            Add(new StreetBackdrop { Width = Skyline.RepeatLength, KerbZ = 2, HousesZ = 9, Road = new(0x9890B8) }, parent: tile.Transform);
            Add(new FloorPanel(Pattern.Slabs(new(0xF0E0D0))) { Width = Skyline.RepeatLength, BackZ = -5.9f, IsSolid = false },
                new(0, .05f, 0), parent: tile.Transform);
            for (int i = 0; i < 4; i++)
            {
                float x = (i - 1.5f) * 12;
                tile.AddRandomOption(mayBeEmpty: false, AddProp(Toy.CherryTree(), x, 1.2f, "sfx_leaves_rustle"),
                    AddProp(Toy.LampPost(Palette.Plum), x, 1, "sfx_bell"));
                tile.AddRandomOption(mayBeEmpty: true, AddProp(Toy.Animal("cat"), x + 5, 1.9f, "vo_cat", yaw: 200),
                    AddProp(Toy.FlowerTub(), x + 6, 1.2f, "sfx_leaves_rustle"),
                    AddProp(Toy.Animal("dog"), x + 7, 1.9f, "vo_dog", yaw: 160));
            }
        });

        SceneObject AddProp(Toy toy, float x, float scale, string sound, float yaw = 0) =>
            Add(toy, new(x, 0, yaw == 0 ? 4.5f : 3.2f), yaw, scale).AddTapResponse(sound).Object;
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
        Add(Toy.Balloons(), new(.4f, 0, 1), scale: .7f, parent: group.Transform).AddTapResponse("sfx_squeak");

        var bubble = game.bubbleGroup = Add("Wish").AddThoughtBubble<PictureBubble>(width: 3.1f, rise: new(.3f, 2.3f));
        bubble.stepSeconds = .3f;
        bubble.lifeTime = 3.6f;
        bubble.puffSound = null;
        bubble.cloudSound = "ThinkBubbleSound";
    }

    void AddCakes() => game.orders =
    [
        AddCakeTemplate(Toy.Cupcake(Palette.Blossom, Palette.Plum), 1.9f, Palette.Blossom),
        AddCakeTemplate(Toy.Doughnut(chocolate), 2, chocolate, tilt: 50),
        AddCakeTemplate(Toy.CakeSlice(Palette.Honey), 1.7f, Palette.Honey, yaw: 55),
        AddCakeTemplate(Toy.Cake(Palette.Sky, Palette.Milk, layers: 2, candles: 1), .68f, Palette.Sky),
        AddCakeTemplate(Toy.Pie(), .9f, Palette.Poppy, tilt: 35),
        AddCakeTemplate(Toy.Cake(Palette.Lime, Palette.Leaf, layers: 1, candles: 0), .7f, Palette.Lime, tilt: 15),
    ];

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
        var panel = game.cakeUI = tray.Add<CakeChoicePanel>();
        panel.cakeBackgroundUISizes = [.. new[] { 1.55f, 2.75f, 4.05f, 5.15f, 6.55f }.Select(static width => Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Plum).AddExtruded(Symbols.CreateBox(mesh, width, 1.5f, round: .5f, low: -.75f), .1f, .04f);
            using (mesh.PushTransform(0, 0, -.04f))
                mesh.SetPaint(Palette.Milk.Unlit())
                    .AddExtruded(Symbols.CreateBox(mesh, width - .16f, 1.34f, round: .43f, low: -.67f), .1f, .03f);
        }))];
        panel.cakeBackgroundUI = tray.AddChild("Backing", new(0, .7f, .2f)).AddRenderer(panel.cakeBackgroundUISizes[0]);
        panel.cakeBackgroundUI.Role = RenderRole.Backdrop;
        panel.cakeSelectionOptions = [.. Enumerable.Range(1, 5).Select(number =>
        {
            var slot = tray.AddChild($"Cake {number}").Add<CakeAwayCakeSelection>();
            slot.spriteRenderer = slot.Object.AddChild("Picture").AddRenderer(texture: null, new Vector2(1.12f));
            slot.Object.WithBoxCollider(new(1.2f, 1.5f, .1f));
            return slot;
        })];
        tray.IsActive = false;
    }

    CakeAwayCustomer AddCustomerTemplate(Appearance appearance)
    {
        var customer = Person<CakeAwayCustomer>(appearance, default, 0);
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
