using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>The pigs' mud has spread over the rails. They love it when a train comes through.</summary>
static class Wallow
{
    static readonly Colour mud = Palette.Cocoa.Mix(Palette.Honey, .16f), wet = new(0x623A1C);

    public static void Furnish(WaysideGround ground)
    {
        ground.Lay("Mud", mire, role: Role.Backdrop);
        var track = ground.Object.With<MuddyTrack_TSG>(track => track.mudSplashParticles =
            [.. from x in (float[])[-5, 0, 5] from side in (float[])[-1, 1] select Splash(new(x, .2f, side * 1.5f), side * 18, 1)]);
        SceneObject[] pigs =
        [
            Pig("pig", new(-6.2f, -.15f, -4.6f), 140), Pig("piglet", new(-2.6f, 0, -5.8f), 200), Pig("piglet", new(5.6f, 0, -4.8f), 220),
        ];
        var splashing =
            ground.Trigger(radius: 7).Sounds(SFX.tsg_puddle_splash).Sounds(SFX.tsg_screensplash).Riders(TottleAnimations.Laugh_Train);
        splashing.OnTrainEnter += track.OnTrainEnter;
        foreach (var pig in pigs) splashing.OnTrainEnter += () => pig.The<Animator>().Play(AnimalClips.Hop);
        ground.Trigger(radius: 17).Sounds(VO.character_uh_oh);

        var puddle = new Toy { Name = "Puddle", Model = wetPatch, Solids = [Solid.Box(new(3.4f, .6f, 2.2f), default)] };
        foreach (float x in (float[])[-9.4f, 1.8f, 9.2f])
        {
            var drops = Splash(new(x, .1f, -6.6f), 0, .55f);
            ground.Prop(puddle, new(x, .1f, -6.6f), sound: SFX.tsg_puddle_splash).Touched += () => drops.Play();
        }

        SceneObject Pig(string species, Vector3 at, float yaw)
        {
            var pig = ground.Animal(species, at, yaw, 1.5f).Object;
            pig.The<PuppetRenderer>().Values.Set(Surface.DirtAmount, .4f);
            return pig;
        }

        ParticleSystem Splash(Vector3 at, float lean, float strength)
        {
            var splash = ground.Add(Spray.Splash, at).The<ParticleSystem>();
            splash.Transform.LocalAngles = new(lean - 90, 0, 0);
            splash.StartColours = [mud, wet, mud.Mix(Palette.Carrot, .2f)];
            splash.Shape = ParticleShape.Cone(28, strength * strength * 1.4f);
            splash.Gravity = 22;
            splash.Speed = (8 * strength, 17 * strength);
            splash.Size = (.3f * strength, .75f * strength);
            splash.Lifetime = (.7f * strength, 1.3f * strength);
            splash.Bursts.Add(new(.25f * strength, 10));
            return splash;
        }
    }

    static readonly Model mire = Model.Of(b =>
    {
        using (b.At(0, 0, -1)) b.In(mud.Shine(.35f)).Patch(new(10.5f, 6), .1f);
        b.In(wet.Shine(.5f)).Patch(new(7.5f, 2.3f), .19f, 40);
    });

    static readonly Model wetPatch = Model.Of(b =>
    {
        b.In(wet.Shine(.6f)).Patch(new(1.6f, .95f), .08f, 200);
        b.In(Palette.Sky.Mix(wet, .35f).Shine(1)).Ball(new(-.4f, .07f, .2f), new Vector3(.55f, .03f, .16f), 4);
    });
}
