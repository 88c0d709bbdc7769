using Mobbi;
using Mobbi.Effects;
using Mobbi.PobblesBoat;
using Mobbi.VyxWater;

namespace Toybox.Examples;

/// <summary>
/// A lake that is cut open like a cake: fish below, a boat and a jetty above. The water can be touched, the ball jumps in, the hose washes
/// a muddy dog, and the kettle steams.
/// </summary>
sealed class LakeLife : Scene
{
    const float Deep = 4.6f, Jetty = .9f;
    const int Muddy = 8;

    ProceduralWater water = null!;

    protected override void Build()
    {
        var eye = Add<Camera>(new(0, 4.2f, -24), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(3.2f, 0, 0));
        Add<Stage>().Mood = Moods.Beach;
        this.RaiseHills(-1.5f);
        this.HangSky(new(14, 15, 44), false, new(-14, 14, 40), new(1, 15.5f, 42));
        Add(WaterLife.Splashes);
        Depths();
        CutWater();
        Boat();
        JettyWithHose();
        WashTub();
        Ball();
    }

    void Depths()
    {
        this.Paint("Wall", Model.Of(static b => b.Box(new(70, 9, .2f), .02f)), new(0, -5.4f, 6), Palette.Ocean.Mix(Palette.Lagoon, .35f));
        this.Paint("Bottom", Model.Of(static b => b.Box(new(70, 1.2f, 8), .1f)), new(0, -Deep - .3f, 4),
            Palette.Honey.Mix(Palette.Straw, .35f));
        Shimmer();
        foreach (var (toy, x, z, size) in new (Toy, float, float, float)[]
        {
            (Toy.BranchCoral(), -8.4f, 2.6f, .8f), (Toy.TubeCoral(), 9.3f, 2.8f, .8f), (Toy.BrainCoral(), 3.2f, 3, .7f),
            (Toy.SeaGrass(), -3.6f, 3.4f, .9f),
            (Toy.SeaGrass(), -2.9f, 2.8f, .7f), (Toy.SeaGrass(), 6.6f, 3.6f, .9f), (Toy.Shell(), .6f, 1.4f, 1),
            (Toy.Starfish(), -6, 1.3f, 1), (Toy.Stone(), 11.4f, 2, 1),
        })
            Add(toy, new(x, -Deep + .3f, z), x * 40, size);
        foreach (var (x, y, z, pace) in new[] { (-5f, -2.9f, 2.4f, 1f), (3.4f, -3.3f, 1.8f, .8f), (6.4f, -2.1f, 3.2f, 1.25f) })
            Add(Toy.Animal("fish"), new(x, y, z), 90, .8f).With<LakeFish>().pace = pace;
    }

    // Light that dances on the back wall, drawn by blobs before a camera of their own.
    void Shimmer()
    {
        var lens = Add("Shimmer lens", new(0, -300, 0)).With<Camera>(static it =>
            (it.Target, it.FlatSize, it.Near, it.Far, it.Background, it.ShowsSky) = (new(256, 128), 2, .1f, 10, Tint.Clear, false));
        var blob = new SceneObject("Blob", lens.Transform, isActive: false);
        blob.With<SpriteRenderer>(static it => (it.Picture, it.Size, it.Colour) = (Bits.Ring, new(.8f), new(1, 1, 1, .5f)));
        Add<WaterSurfaceEffect>(name: "Shimmer").renderTextureCamera = lens;
        Find("Shimmer")!.Get<WaterSurfaceEffect>()!.metaBallPrefab = blob;
        var light = Add("Light", new(0, -2.6f, 5.8f)).With<SpriteRenderer>();
        (light.Picture, light.Size, light.Colour) = (lens.Target!.Picture, new(34, 5.4f), new(.8f, .97f, 1, .4f));
    }

    void CutWater()
    {
        // The top reaches back to the hills, the front is where it is cut.
        var lid = Add("Top", new(0, .05f, 9)).With<ModelRenderer>();
        (lid.Model, lid.Colour, lid.Opacity, lid.Role) = (Model.Of(static b => b.Lid(70, 18, .02f)), Palette.Sky.Mix(Palette.Ocean, .25f),
            .86f, Role.Water);
        water = Add("Water").With<ProceduralWater>(static it =>
        {
            (it.waterSize, it.widthSegSpacing, it.extraEdge, it.waterEdgeHeight) = (new(32, Deep + .2f), .5f, 4, .35f);
            (it.idleWaveHeight, it.idleWaveLength, it.waveSpeed) = (.22f, 4, 1.2f);
            (it.splashPrefab, it.splashPoolSize, it.waterEdgeMaterial) = (WaterLife.SplashCrown(hides: false), 4, new());
            it.waterEdgeMaterial.Values.Set(Surface.Decal, WaterPicture());
        });
        var taps = water.With<TapWaterSplasher>(it => (it.proceduralWater, it.aSource, it.tapSplashMagnitude) =
            (water, water.With<SoundSource>(), .9f));
        // Behind the fish, who want to be touched too.
        Touch("Water front", new(0, -Deep / 2 - .2f, 5.6f), new(36, Deep + 1, .2f), taps.OnFacePointerDown);
        Touch("Water top", new(0, -.05f, 6), new(32, .1f, 12), taps.OnSurfPointerDown);
    }

    void Touch(string name, Vector3 at, Vector3 size, Action<PointerEvent> down)
    {
        var area = Add(name, at);
        area.With<BoxCollider>().Size = size;
        area.With<PointerRelay>().Down = down;
    }

    // From the foam down to where it gets dark. It is seen through.
    static Picture WaterPicture() => Picture.Svg("""
        <svg xmlns='http://www.w3.org/2000/svg' width='256' height='256' viewBox='0 0 256 256'>
        <linearGradient id='d' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#9be4f7' stop-opacity='.62'/>
        <stop offset='.25' stop-color='#5cc4ee' stop-opacity='.32'/><stop offset='1' stop-color='#2a78cf' stop-opacity='.36'/></linearGradient>
        <rect width='256' height='256' fill='url(#d)'/><rect width='256' height='7' fill='#ffffff' opacity='.95'/>
        <g fill='#fff' opacity='.35'><circle cx='40' cy='90' r='4'/><circle cx='52' cy='76' r='2.5'/><circle cx='170' cy='150' r='3.5'/><circle cx='180' cy='136' r='2'/>
        <circle cx='110' cy='200' r='3'/></g></svg>
        """, 256, 256);

    void Boat()
    {
        var boat = Add(Toy.SailingBoat(), new(1.2f, -.1f, 6), 96, .9f, name: "Boat");
        boat.With<Afloat>();
        Add(Toy.Person(Folk.Pirate), Boats.Deck, 55, parent: boat.Get<PuppetRenderer>()![Joint.Body], name: "Sailor");
        Rings(boat.Transform.Position with { Y = .12f });
        var duck = Add(Toy.Animal("duck"), new(-1.7f, -.2f, 1.6f), 110, .9f).With<Friend>();
        (duck.move, duck.sound) = ("Shake", "duck_quack");
        var rings = Add(Spray.Ripples, scale: 1);
        var ripples = Add<WaterRipples>(name: "Ripples");
        rings.Transform.Hang(ripples.Transform, keepWorld: false);
        (ripples.target, ripples.waterRipple, ripples.waterLevel) = (boat.Transform, rings.Get<ParticleSystem>(), .1f);
    }

    // One ring after the other grows out of the middle of its picture.
    void Rings(Vector3 at)
    {
        var sheet = Add("Rings", at);
        sheet.With<MeshRenderer>(static it =>
        {
            it.Mesh.Points.AddRange([new(-4.6f, 0, -2.4f), new(-4.6f, 0, 2.4f), new(4.6f, 0, 2.4f), new(4.6f, 0, -2.4f)]);
            it.Mesh.Spots.AddRange([new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
            it.Mesh.Triangles.AddRange([0, 1, 2, 0, 2, 3]);
            it.Mesh.Changed();
            (it.Picture, it.SortingOrder) = (Bits.Ring, 1);
        });
        sheet.With<WaterWave>(static it =>
        {
            (it.startTilingValue, it.startOffsetValue, it.endTilingValue) = (new(2.6f), new(-.8f), Vector2.One);
            (it.waveDuration, it.waveDensity) = (4, 3);
            it.waveGradient = new(new Colour(0xFFFFFF)) { Opacity = KeyCurve.Straight((0, 0), (.25f, .8f), (1, 0)) };
        });
    }

    void JettyWithHose()
    {
        var jetty = new Toy
        {
            Name = "Jetty", Model = Model.Of(static b =>
            {
                for (int i = 0; i < 8; i++)
                {
                    b.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f + i % 2 * .1f).Shine(.4f);
                    using (b.At(-3.3f + i * .95f, 0, 0)) b.Box(new(.88f, .3f, 4.2f), .08f);
                }
                b.Paint = Palette.Cocoa.Shine(.3f);
                foreach (float x in stackalloc[] { -3.2f, 3.2f })
                    foreach (float z in stackalloc[] { -1.7f, 1.7f }) b.Tube(.2f, 10, new(x, -6, z), new(x, .55f, z));
            }),
        };
        Add(jetty, new(-7.6f, Jetty - .15f, 2.4f));
        Add(jetty, new(9.4f, Jetty - .15f, 2.4f));

        var girl = Add(Toy.Person(Folk.Mei), new(-5.2f, Jetty, 1.6f), 152, name: "Hose girl");
        girl.With<HoseGame>(game =>
        {
            var nozzle = Add("Nozzle", new(-4.4f, Jetty + 1, 1.2f));
            nozzle.Transform.LocalAngles = new(-45, 90, 0);
            var brass = Add(new Toy { Name = "Brass", Solids = [], Model = Model.Of(static b =>
            {
                b.Paint = Palette.Honey.Shine(1);
                using (b.At(default, pitch: 90)) b.Turn(14, .04f, new(.12f, -.35f), new(.16f, 0), new(.1f, .12f), new(.14f, .25f),
                    new(0, .25f));
            }) }, parent: nozzle.Transform);
            var jet = Add("Jet").With<LineRenderer>();
            (jet.Width, jet.EndWidth, jet.Colour, jet.IsRound) = (.16f, .3f, new(.75f, .93f, 1, .9f), true);
            var spray = Add(Spray.Splash, name: "Hit spray");
            // It would be seen falling into the cut.
            spray.Get<ParticleSystem>()!.Lifetime = (.3f, .5f);
            game.nozzle = nozzle.Transform;
            game.jet = jet.With<WaterStream>(it =>
                (it.hitParticleSystems, it.waterCollisionMask, it.flowSpeed, it.flowSpeedMultiplier, it.gravity, it.maxLifeTime) =
                ([spray.Get<ParticleSystem>()!], 1 << Muddy, 3, 5.55f, 21, 1.2f));

            var tap = Add("Tap", new(-10.8f, Jetty + .5f, 3.4f));
            tap.Transform.LocalAngles = new(0, 90, 0);
            tap.With<ModelRenderer>().Model = Model.Of(static b =>
            {
                b.Paint = Palette.Poppy;
                b.Tube(.14f, 12, new(0, -.5f, 0), new(0, .3f, 0), new(0, .35f, .3f));
                b.Ball(new(0, .5f, 0), new Vector3(.2f, .08f, .2f), 5);
            });
            var grip = nozzle.Child("Grip", new(0, 0, -.3f));
            grip.With<LineRenderer>(static it => (it.Colour, it.IsRound) = (Palette.Leaf, true));
            grip.With<BezierHose>(it => (it.hoseAnchor, it.width, it.hoseElasticity) = (tap.Transform, .2f, .35f));
        });
        Kettle(new(-8.6f, Jetty, 1.1f));
    }

    void Kettle(Vector3 at)
    {
        var kettle = Add(new Toy
        {
            Name = "Stove", Model = Model.Of(static b =>
            {
                b.Paint = Palette.Milk;
                b.Block(new(1.3f, .7f, 1.1f), .12f);
                b.Paint = Palette.Poppy.Shine(1);
                using (b.At(0, .7f, 0)) b.Turn(24, .08f, new(.5f, 0), new(.56f, .3f), new(.36f, .72f), new(.12f, .8f), new(0, .8f));
                b.Tube(9, t => .14f - .06f * t, new(.42f, .95f, 0), new(.72f, 1.15f, 0), new(.8f, 1.42f, 0));
                b.Paint = Palette.Night;
                b.Ball(new(0, 1.56f, 0), new Vector3(.1f), 4);
            }),
        }, at, name: "Kettle");
        var steam = Add(WaterLife.Steam(Model.Of(static b => b.Box(new(.12f, .04f, .12f), .01f))), at + new Vector3(.8f, 1.4f, 0),
            scale: .7f).Get<Steam>()!;
        (steam.rate, steam.poolSize) = (3.5f, 8);
        kettle.With<Kettle>().steam = steam;
    }

    void WashTub()
    {
        var at = new Vector3(8.6f, Jetty, 2);
        Add(new Toy
        {
            Name = "Tub", Model = Model.Of(static b =>
            {
                b.Paint = Palette.Lagoon;
                b.Turn(32, .1f, new(1.35f, 0), new(1.75f, 1.15f), new(1.9f, 1.2f), new(1.85f, 1.34f), new(1.55f, 1.3f), new(1.2f, .15f),
                    new(0, .15f));
                b.Paint = Palette.Sky.Shine(1);
                using (b.At(0, .95f, 0)) b.Turn(28, .02f, new(1.5f, 0), new(0, 0));
            }),
        }, at);
        var dog = Add(Toy.Animal("dog"), at + new Vector3(0, .55f, 0), -118, 1.25f, name: "Muddy dog");
        dog.Layer = Muddy;
        var suds = Add(WaterLife.Suds(5, 2.4f), at + new Vector3(0, 1, -.5f)).Get<MobbiSuds>()!;
        Find("Hose girl")!.Get<HoseGame>()!.Wash(dog, suds);
    }

    void Ball()
    {
        Add(Toy.BeachBall(.75f), new(6.3f, Jetty + .1f, .9f), 20, name: "Ball").With<Splasher>(static it =>
            (it.waterLevel, it.smlashMagnitudeMultiplier, it.minSplashMagnitude) = (.2f, 2.4f, .6f)).With<DivingBall>();
    }
}
