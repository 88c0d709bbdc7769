using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Adds a muddy section of track, next to a mud pool with pigs.</summary>
static class MudWallow
{
    static readonly Colour mud = Palette.Cocoa.Mix(Palette.Honey, .16f);
    static readonly Colour wet = new(0x623A1C);

    public static void Build(WaysideGround ground)
    {
        ground.AddPatch(mud.WithGloss(.35f), new(0, 0, -1), new(10.5f, 6), height: .1f);
        ground.AddPatch(wet.WithGloss(.5f), default, new(7.5f, 2.3f), height: .19f);
        ground.Object.Add<ScreenSplatEffect_TSG>();
        var track = ground.Object.Add<MuddyTrack_TSG>(track => track.mudSplashParticles = AddTrackSplashes(ground));
        AddPig(ground, "pig", new(-6.2f, -.05f, -4.6f), yaw: 140);
        AddPig(ground, "piglet", new(-2.6f, -.05f, -5.8f), yaw: 200);
        AddPig(ground, "piglet", new(5.6f, -.05f, -4.8f), yaw: 220);
        ground.AddTrigger(radius: 17, sound: VO.character_uh_oh);
        ground.AddTrigger(radius: 7, sound: SFX.tsg_puddle_splash);
        ground.AddTrigger(radius: 7, sound: SFX.tsg_screensplash,
            riderAnimation: TottleAnimations.Laugh_Train).OnTrainEnter += track.OnTrainEnter;
        foreach (float x in (float[])[-9.4f, 1.8f, 9.2f]) AddPuddle(ground, new(x, .1f, -6.6f));
    }

    // Adds the mud that splashes up on both sides of the track when the train passes.
    static ParticleSystem[] AddTrackSplashes(WaysideGround ground) =>
    [
        .. from x in (float[])[-5, 0, 5]
        from side in (float[])[-1, 1]
        select AddSplash(ground, new(x, .2f, side * 1.5f), lean: side * 18, strength: 1),
    ];

    static void AddPig(WaysideGround ground, string species, Vector3 position, float yaw)
    {
        var pig = ground.AddTappableToy(Toy.Animal(species), position, yaw, scale: 1.5f);
        pig.Require<RiggedModelRenderer>().Properties.Set(Surface.DirtAmount, .4f);
    }

    // Adds a puddle that splashes when it is tapped.
    static void AddPuddle(WaysideGround ground, Vector3 position)
    {
        var drops = AddSplash(ground, position, lean: 0, strength: .55f);
        var puddle = ground.AddPatch(wet.WithGloss(.6f), position, new(1.6f, .95f), height: .08f).WithBoxCollider(new(3.4f, .6f, 2.2f));
        puddle.AddPart("Gleam", gleam, new(-.4f, .07f, .2f));
        puddle.AddTapResponse(SFX.tsg_puddle_splash).Tapped += () => drops.Play();
    }

    /// <summary>Adds a particle system for mud splashes.</summary>
    /// <param name="lean">Tilt of the splash from the vertical, in degrees.</param>
    /// <param name="strength">Multiplier for the size, speed and lifetime of the drops.</param>
    static ParticleSystem AddSplash(WaysideGround ground, Vector3 position, float lean, float strength)
    {
        var splash = ground.Add(ParticleEffect.Splash, position).Require<ParticleSystem>();
        splash.Transform.LocalEulerAngles = new(lean - 90, 0, 0);
        splash.StartColourChoices = [mud, wet, mud.Mix(Palette.Carrot, .2f)];
        splash.Shape = EmissionShape.Cone(28, strength * strength * 1.4f);
        splash.Gravity = 22;
        splash.Speed = (8 * strength, 17 * strength);
        splash.Size = (.3f * strength, .75f * strength);
        splash.Lifetime = (.7f * strength, 1.3f * strength);
        splash.Bursts.Add(new(.25f * strength, 10));
        return splash;
    }

    static readonly Model gleam = Model.Create(mesh => mesh.SetPaint(Palette.Sky.Mix(wet, .35f).WithGloss(1))
        .AddSphere(default, new Vector3(.55f, .03f, .16f), detail: 4));
}
