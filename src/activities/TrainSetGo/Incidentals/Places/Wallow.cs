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
            Pig("pig", new(2.5f, 0, 3.8f), 215),
        ];
        var splashing =
            ground.Trigger(radius: 7).Sounds(SFX.tsg_puddle_splash).Sounds(SFX.tsg_screensplash).Riders(TottleAnimations.Laugh_Train);
        splashing.Moves("Celebrate", ground.Onlooker(Folk.Amara, new(7.4f, 0, 4), 195));
        splashing.OnTrainEnter += track.OnTrainEnter;
        foreach (var pig in pigs) splashing.OnTrainEnter += () => pig.The<Animator>().Play(AnimalClips.Hop);
        ground.Trigger(radius: 17).Sounds(VO.character_uh_oh);

        foreach (var at in (Vector3[])[new(1.8f, .1f, -5.2f), new(-9.4f, .02f, -7), new(9.2f, .02f, -6.8f)])
        {
            var drops = Splash(at, 0, .55f);
            ground.Prop(new() { Name = "Puddle", Model = puddle, Solids = [Solid.Box(new(3.4f, .6f, 2.2f), default)] }, at,
                sound: SFX.tsg_puddle_splash)
                .Touched += () => drops.Play();
        }
        for (int i = -2; i <= 2; i++)
            ground.Prop(Toy.Fence(Palette.Straw.Mix(Palette.Carrot, .4f), i == 2), new(i * Grid.Tile, 0, 6), sound: "sfx_wood_knock");
        ground.Prop(Toy.HayRoll(), new(-8.5f, 0, 4.2f), -20, sound: SFX.tsg_hay_ontap);
        ground.Prop(Toy.Wheelbarrow(), new(-4.5f, 0, 4.2f), 80);
        ground.Plant(Toy.Tree(), new(12.4f, 0, 5.4f));
        foreach (float x in (float[])[-11.4f, -6.4f, 5.6f, 11.5f]) ground.Plant(Toy.Grass(), new(x, 0, x * x > 100 ? -4 : -7.6f));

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
            (splash.StartColours, splash.Shape, splash.Gravity) =
                ([mud, wet, mud.Mix(Palette.Carrot, .2f)], ParticleShape.Cone(28, strength * strength * 1.4f), 22);
            (splash.Speed, splash.Size, splash.Lifetime) =
                ((8 * strength, 17 * strength), (.3f * strength, .75f * strength), (.7f * strength, 1.3f * strength));
            splash.Bursts.Add(new(.25f * strength, 10));
            return splash;
        }
    }

    static readonly Model mire = Model.Of(b =>
    {
        b.Paint = mud.Shine(.35f);
        using (b.At(0, 0, -1)) b.Patch(new(10.5f, 6), .1f);
        b.Paint = wet.Shine(.5f);
        b.Patch(new(7.5f, 2.3f), .19f, 40);
        using (b.At(-5.4f, 0, -4.6f)) b.Patch(new(2.8f, 1.3f), .14f, 120);
        b.Paint = mud.Shine(.6f);
        for (int i = 0; i < 16; i++)
        {
            var lump = Angle.Way(i * 137.5f) * new Vector2(8.2f, 2.7f);
            b.Ball(new(lump.X, .1f, lump.Y), new Vector3(.5f, .22f, .36f) * (1 + i % 3 * .3f), 4);
        }
    });

    static readonly Model puddle = Model.Of(b =>
    {
        b.Paint = mud.Shine(.35f);
        b.Patch(new(1.8f, 1.1f), .05f, 200);
        b.Paint = wet.Shine(.6f);
        b.Patch(new(1.5f, .85f), .08f, 200);
        b.Paint = Palette.Sky.Mix(wet, .35f).Shine(1);
        b.Ball(new(-.4f, .07f, .2f), new Vector3(.55f, .03f, .16f), 4);
    });
}
