using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Toybox.AnimatorState;
using static Toybox.Timing;

namespace Mobbi.FoodFun;

/// <summary>A pastel street on a lilac morning, seen from the side, and the pink cake van on it.</summary>
sealed class DeliveryScene : FoodFunPlace
{
    const float VanDepth = -3.04f, PavementDepth = -7.3f;

    static readonly AnimatorController vanMoves = ThingMoves.Doing(RideClips.Chugging).With("Cake van",
        On("speedBoost", Clip.Once("Rearing", 1.6f, static (pose, t) =>
        {
            float rear = Keys(t, 0, 0, .15f, -.3f, .5f, 1, 1, .8f, 1.3f, -.15f, 1.6f, 0);
            pose.Turn(Joint.Root, x: -7 * rear);
            pose.Move(Joint.Root, y: .28f * MathF.Abs(rear));
        })),
        On("brake", Clip.Once("Braking", 1, static (pose, t) =>
        {
            float dip = Keys(t, 0, 0, .12f, 1, .3f, .8f, .5f, -.4f, .75f, .12f, 1, 0);
            pose.Turn(Joint.Body, x: 6 * dip);
            pose.Move(Joint.Body, y: -.08f * MathF.Abs(dip));
        })) with { Blend = .04f },
        On("beep", Clip.Once("Beeping", .6f, static (pose, t) => pose.Squash(Joint.Body, .08f * Settle(t)))) with { Blend = .04f },
        While("isDriving", Clip.Loop("Rolling", 1, static (pose, t) =>
        {
            pose.Move(Joint.Body, y: .07f * Swing(t, 3));
            pose.Turn(Joint.Body, x: 1.1f * Swing(t, 2));
        })) with { PaceBy = "speed" });

    static readonly Colour chocolate = Palette.Cocoa.Mix(Palette.Night, .1f);

    CakeAwayController game = null!;

    protected override void Build()
    {
        Stage.Mood = Moods.Morning;
        LookFrom(new(0, 6.5f, -25), new(0, 3.9f, 0));
        // Customers come in where the picture ends at the controller's depth.
        game = AddController<CakeAwayController>(new(0, 0, 4));
        game.audioAsset = Hear("ambience_city").With("time_out_prompt")
            .Loop(CakeAwayVan.VanLoop, "van_driving_loop").Loop(CakeAwayVan.VanIdle, "van_engine_idle_loop", volume: .4f)
            .As(CakeAwayVan.Chime, "rainbow").As(CakeAwayVan.Beep, "van_horn").As(CakeAwayVan.TyreSkid, "tyre_skid")
            .As(CakeAwayUIController.StarsAppear, "star_appear").As(CakeAwayUIController.StarPop, "pop")
            .As(CakeAwayUIController.SheetTransition, "swish").InTurn(CakeAwayUIController.NewCustomerOrder, FoodSounds.Rising("slot", 5))
            .With<CakeAwayController.AudioId>()
            .As("MenuPanelSound", "panel_appear_gliss").As("CustomerUnhappy", "vo_customer_unhappy")
            .As("CakeLadyWoohooSound", "vo_character_mum_woohoo");
        game.cakeAwayLevelSelect = new([1, 2, 3, 4, 5], [1, 2, 3, 4, 5]);

        AddVan();
        AddStreet();
        AddRoadside();
        AddCakes();
        AddTray();
        Look[] looks =
            [Folk.Amara, Folk.Leo, Folk.Grandfather, Folk.Mei, Folk.Singh, Folk.Postie, Folk.Noor, Folk.Firefighter, Folk.Ravi, Folk.Layla];
        game.customers = [.. looks.Select(CustomerTemplate)];

        var sheet = game.cakeAwayUIController =
            AddCanvas("Orders", new(2048, 1152), distance: 12).Rect.AddOrderSheet(game.orders[0].OrderSprite);
        sheet.audioAsset = game.audioAsset;
        sheet.collectedStarParticles = Add(Spray.Sparkles, scale: .6f).The<ParticleSystem>();
        sheet.collectedStarParticles.PlaysOnStart = false;
        sheet.collectedStarParticles.Rate = 3;
    }

    void AddVan()
    {
        var toy = Add(Toy.CakeVan(), new(-2.4f, 0, VanDepth), 97, 1.2f, name: "Van");
        var van = game.cakeAwayVan = toy.With<CakeAwayVan>();
        van.animator = toy.The<Animator>();
        van.animator.Controller = vanMoves;
        van.audioAsset = game.audioAsset;
        van.aSourcePitchChange = toy.With<SoundSource>();
        van.engineStartClip = Sound.Clip("van_engine_rev");
        van.centerPoint = Mark("Centre", toy.Transform.Position);
        van.maxPoint = Mark("Front", new(.2f, 0, VanDepth));
        van.deliveryPoint = Mark("Delivery point", new(-2.9f, 0, VanDepth));
        van.rainbowBoost = toy.Child("Rainbow", new(0, 2.2f, -3), new(0, -90, 0)).With<RainbowTrail>();
        van.rainbowBoost.length = 12;
        van.rainbowBoost.width = 2.2f;
        van.rainbowBoost.glitterRate = 4;
        van.timeRateParticle = Add(Spray.Smoke, new(.8f, .7f, -3.5f), parent: toy.Transform).The<ParticleSystem>();
        van.timeRateParticle.Transform.LocalAngles = new(-12, 180, 0);
        van.timeRateParticle.PlaysOnStart = false;
        van.timeRateParticle.Speed = (4, 5);
        van.timeRateParticle.Rate = 6;

        van.brakeParticleFront = AddWheel(2.2f);
        van.brakeParticleBack = AddWheel(-2.1f);

        var lady = game.cakeAwayLady = Person<CakeAwayCakeLady>(Folk.Baker, default, 0);
        lady.Object.Name = "Cake lady";
        lady.Object.Untouchable();
        lady.Transform.Hang(toy.TheBelow<SpotMark>(inactive: true).Transform, keepWorld: false);
        lady.Transform.SetLocal(new(.05f, -.1f, .1f), Angle.Turn(0, 20, 0), new(.85f));
        // The whole cab is hers, and stands out from the van's own shape.
        toy.Child("Cab", new(0, 2.3f, 2.3f)).With<PointerRelay>(cab =>
        {
            cab.Down = lady.OnPointerDown;
            cab.Up = lady.OnPointerUp;
        }).Object.Boxed(new(4.6f, 4.2f, 3));
        foreach (var (cake, z) in new[] { (Toy.Cake(), -1.9f), (Toy.Cupcake(), -.7f), (Toy.Cupcake(Palette.Sky, Palette.Honey), 0) })
            Dress(toy.The("Seller").Transform.Parent!.Object, cake, new(1.15f, 2.04f, z), cake == Toy.Cake() ? .55f : 1.1f);
    }

    /// <summary>A place to brake by, and the dust that it makes.</summary>
    ParticleSystem AddWheel(float z)
    {
        var van = game.cakeAwayVan;
        var wheel = van.Object.Child("Wheel", new(1.4f, .7f, z));
        // It stands out from the cab.
        wheel.Boxed(new(2.2f, 1.5f, 1.7f));
        wheel.With<PointerRelay>().Up = finger =>
        {
            if (finger.IsDragging) return;
            if (van.IsDriving) van.Brake();
            else van.CallVanBeep();
        };
        var dust = Add(Spray.Smoke, new(0, -.4f, 0), parent: wheel.Transform).The<ParticleSystem>();
        dust.PlaysOnStart = false;
        dust.Speed = (1, 3);
        return dust;
    }

    void AddStreet()
    {
        var street = Add<Paralaxing>(name: "Street");
        street.cakeAwayVan = game.cakeAwayVan;
        street.paralaxSpeed = .5f;
        street.spriteWidth = Skyline.Repeat;
        street.backgrounds = street.Object.AddTiles(Skyline.Repeat, (tile, _) =>
        {
            Add(new StreetBackdrop { Wide = Skyline.Repeat, Kerb = 2, Back = 9, Road = new(0x9890B8) }, parent: tile.Transform);
            Add(new Flooring(Pattern.Slabs(new(0xF0E0D0))) { Wide = Skyline.Repeat, Back = -5.9f, IsSolid = false }, new(0, .05f, 0),
                parent: tile.Transform);
            for (int i = 0; i < 4; i++)
            {
                float x = (i - 1.5f) * 12;
                tile.OneOf(mayBeEmpty: false, Prop(Toy.CherryTree(), x, 1.2f, "sfx_leaves_rustle"),
                    Prop(Toy.LampPost(Palette.Plum), x, 1, "sfx_bell"));
                tile.OneOf(mayBeEmpty: true, Prop(Toy.Animal("cat"), x + 5, 1.9f, "vo_cat", 200),
                    Prop(Toy.FlowerTub(), x + 6, 1.2f, "sfx_leaves_rustle"),
                    Prop(Toy.Animal("dog"), x + 7, 1.9f, "vo_dog", 160));
            }
        });

        SceneObject Prop(Toy toy, float x, float scale, string sound, float yaw = 0) =>
            Add(toy, new(x, 0, yaw == 0 ? 4.5f : 3.2f), yaw, scale).Answers(sound).Object;
    }

    void AddRoadside()
    {
        game.customerCollectionEndPoint = Mark("Stop", new(6.6f, .05f, PavementDepth));
        var group = Add("Roadside", game.customerCollectionEndPoint.Position);
        group.IsActive = false;
        game.customerCollectionGroup = group.Transform;
        game.spawnPoint = group.Child("Customer's place", new(-2.2f, 0, 0), new(0, 205, 0)).Transform;
        game.customerCollectionGroupEndPoint = group.Child("End", new(7.5f, 0, 0)).Transform;
        Add(Toy.RoundRug(Palette.Honey, Palette.Milk, 1.3f), new(-2.2f, -.06f, 0), parent: group.Transform);
        Add(Toy.Balloons(), new(.4f, 0, 1), scale: .7f, parent: group.Transform).Answers("sfx_squeak");

        var bubble = game.bubbleGroup = Add("Wish").WithThoughtBubble<PictureBubble>(width: 3.1f, rise: new(.3f, 2.3f));
        bubble.stepSeconds = .3f;
        bubble.lifeTime = 3.6f;
        bubble.puffSound = null;
        bubble.cloudSound = "ThinkBubbleSound";
    }

    void AddCakes() => game.orders =
    [
        Cake(Toy.Cupcake(Palette.Blossom, Palette.Plum), 1.9f, Palette.Blossom),
        Cake(Toy.Doughnut(chocolate), 2, chocolate, tilt: 50),
        Cake(Toy.CakeSlice(Palette.Honey), 1.7f, Palette.Honey, yaw: 55),
        Cake(Toy.Cake(Palette.Sky, Palette.Milk, layers: 2, candles: 1), .68f, Palette.Sky),
        Cake(Toy.Pie(), .9f, Palette.Poppy, tilt: 35),
        Cake(Toy.Cake(Palette.Lime, Palette.Leaf, layers: 1, candles: 0), .7f, Palette.Lime, tilt: 15),
    ];

    CakeAwayOrder Cake(Toy toy, float scale, Colour icing, float yaw = 0, float tilt = 0)
    {
        var cake = ToyTemplate(toy.Name).With<CakeAwayOrder>();
        Add(toy, new(0, -.35f, 0), yaw, scale, cake.Transform).Transform.TurnInWorld(x: -tilt);
        cake.OrderSprite = new Portrait(toy) { Yaw = yaw, Pitch = 14 + tilt }.Take();
        cake.SkinColor = icing;
        cake.PulpColor = Palette.Straw;
        return cake;
    }

    void AddTray()
    {
        var tray = Add("Tray", new(-1.7f, 6.55f, -6.8f), new(6, 0, 0), scale: 1.65f).Child("Cakes");
        var panel = game.cakeUI = tray.With<CakeChoicePanel>();
        panel.cakeBackgroundUISizes = [.. new[] { 1.55f, 2.75f, 4.05f, 5.15f, 6.55f }.Select(static wide => Model.Of(b =>
        {
            b.In(Palette.Plum).Cutout(Shapes.Box(b, wide, 1.5f, .5f, -.75f), .1f, .04f);
            using (b.At(0, 0, -.04f)) b.In(Palette.Milk.Bright()).Cutout(Shapes.Box(b, wide - .16f, 1.34f, .43f, -.67f), .1f, .03f);
        }))];
        panel.cakeBackgroundUI = tray.Child("Backing", new(0, .7f, .2f)).Shows(panel.cakeBackgroundUISizes[0]);
        panel.cakeBackgroundUI.Role = Role.Backdrop;
        panel.cakeSelectionOptions = [.. Enumerable.Range(1, 5).Select(number =>
        {
            var slot = tray.Child($"Cake {number}").With<CakeAwayCakeSelection>();
            slot.spriteRenderer = slot.Object.Child("Picture").Shows(null, new Vector2(1.12f));
            slot.Object.Boxed(new(1.2f, 1.5f, .1f));
            return slot;
        })];
        tray.IsActive = false;
    }

    CakeAwayCustomer CustomerTemplate(Look look)
    {
        var customer = Person<CakeAwayCustomer>(look, default, 0);
        var body = customer.Object;
        body.IsActive = false;
        body.Transform.LocalScale = new(1.1f);
        customer.floorLevel = .05f;
        customer.HoldCakePoint = body.The(Hold.BothHands).Child("Cake", new(0, .3f, .35f), new(0, 180, 0), .85f).Transform;
        customer.thinkingPoint = body.Child("Thoughts", new(0, look.Age.IsChild ? 2.9f : 3.2f, 0)).Transform;
        customer.eatingParticles = body.WithCrumbs();
        customer.CustomerSprite = new Portrait(Toy.RoundPerson(look)) { CloseUp = Joint.Head }.Take();
        return customer;
    }
}
