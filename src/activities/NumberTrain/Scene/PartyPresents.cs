namespace Mobbi.NumberTrain;

/// <summary>Adds the three party presents, which release confetti, soap bubbles and a rainbow.</summary>
sealed class PartyPresents(Scene scene, CelebrationStation station)
{
    /// <summary>3D model of the cloud at each end of the party's rainbow.</summary>
    static readonly Model cloud = Model.Create(static mesh => mesh.AddCloud(kind: 1, hasStick: false)).Scaled(.6f, .6f, .6f);

    /// <summary>Adds the present that releases confetti.</summary>
    public void AddConfettiPresent() =>
        AddPresent<ConfettiPresent>(x: -2.55f, Toy.Present(Palette.Poppy, Palette.Honey), "confetti_loop", present =>
            present.confettiEmiters = [AddConfetti(present.Object)]);

    /// <summary>Adds the present that releases soap bubbles.</summary>
    public BubblePresent AddBubblePresent()
    {
        var present = AddPresent<BubblePresent>(x: -1.7f, Toy.Present(Palette.Sky, Palette.Milk), "bubbles_loop", static present =>
        {
            var leftNozzle = AddNozzle(present.Object, x: -.25f);
            var rightNozzle = AddNozzle(present.Object, x: .25f);
            present.squirter = present.Object.AddBubbleSquirter<Bubble>(1.1f, leftNozzle, rightNozzle);
        });
        present.squirter.squirtVelocity = 9;
        present.squirter.loop = present.loop;
        return present;
    }

    /// <summary>Adds the present that releases a rainbow.</summary>
    public void AddRainbowPresent()
    {
        var position = station.Transform.Position;
        var rainbow = scene.Add("Rainbow over the party", position + new Vector3(.4f, 2.75f, .9f), scale: .8f)
            .AddRainbow<RainbowOnClouds>(cloud);
        var bagPosition = position + new Vector3(-.88f, 0, CelebrationStationSetup.FrontZ);
        var bag = scene.Add(Toy.GiftBag(Palette.Plum, Palette.Honey), bagPosition, scale: 1.35f, name: nameof(RainbowPresent))
            .MakeCollidersTriggers();
        bag.Add<RainbowPresent>(present =>
        {
            present.dragZPos = CelebrationStationSetup.CarriedZ;
            present.sizeInHands = .85f;
            present.offsetInHands = .75f;
            present.rainbow = rainbow;
            present.cludPuffCLip = Sound.GetClip("sfx_default_cloud_puff");
        });
        rainbow.cloudPeg2 = bag.AddChild("Opening", new(0, 1.2f, 0)).Transform;
    }

    static Transform AddNozzle(SceneObject sceneObject, float x) => sceneObject.AddChild("Nozzle", new(x, 1, 0)).Transform;

    // Adds a confetti emitter. Its rate is 0 until the present opens.
    ParticleSystem AddConfetti(SceneObject sceneObject)
    {
        var particles = scene.Add(ParticleEffect.Confetti, new(0, .9f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
        particles.Loops = true;
        particles.PlaysOnStart = true;
        particles.Bursts.Clear();
        particles.Rate = 0;
        particles.Speed = (7, 12);
        return particles;
    }

    T AddPresent<T>(float x, Toy toy, string loopSound, Action<T> configure) where T : Present, new()
    {
        var position = new Vector3(x, 0, CelebrationStationSetup.FrontZ) + station.Transform.Position;
        var sceneObject = scene.Add(toy, position, scale: 1.35f, name: typeof(T).Name).MakeCollidersTriggers();
        return sceneObject.Add<T>(present =>
        {
            present.dragZPos = CelebrationStationSetup.CarriedZ;
            present.sizeInHands = .85f;
            present.offsetInHands = .55f;
            present.animator = sceneObject.Require<Animator>();
            present.rattleClip = Sound.GetClip("box_rattle");
            present.loop = sceneObject.Add<FadingLoop>(loop => loop.source = sceneObject.AddSoundLoop(loopSound));
            configure(present);
        });
    }
}
