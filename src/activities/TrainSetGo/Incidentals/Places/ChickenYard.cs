using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Hens strut about before their house, and small birds sit on the fence until the train comes.</summary>
static class ChickenYard
{
    const float FenceAt = -2.8f, Rail = 1.2f;

    public static void Furnish(WaysideGround ground)
    {
        ground.Lay("Yard", yard, new(0, 0, -6.2f), role: Role.Backdrop);
        for (int i = -2; i <= 2; i++)
            ground.Prop(Toy.Fence(lastPost: i == 2), new(i * Grid.Tile, 0, FenceAt), sound: "sfx_wood_knock");
        ground.Flock(SFX.tsg_incidental_birds, 1.35f, Perch("robin", -7, 150), Perch("budgie", -4.9f, 200), Perch("robin", -2.9f, 165));
        ground.Flock(SFX.tsg_incidental_birds, 1.35f, Perch("budgie", 2.9f, 150), Perch("crow", 4.9f, 205), Perch("budgie", 7, 215));

        var run = ground.Object.Child("Run", new(0, 0, -6.2f)).With<AgentBounds>(bounds => (bounds.width, bounds.depth) = (11, 3.4f));
        Chicken("hen", new(-3.5f, 0, -6), 120, 1.35f);
        Chicken("rooster", new(1, 0, -5.2f), 220, 1.35f);
        Chicken("hen", new(4.5f, 0, -7), 250, 1.25f);
        Chicken("chick", new(-1.5f, 0, -7.4f), 100, 1.2f);
        Chicken("chick", new(2.4f, 0, -7.6f), 260, 1.2f);

        ground.Prop(new() { Name = "Hen house", Model = henHouse }, new(-9, 0, -5.8f), -20, sound: SFX.tsg_chicken_cluck);
        ground.Prop(Toy.Nest(), new(8.2f, 0, -7.2f), sound: "sfx_egg_ontap");
        ground.Prop(Toy.HayRoll(), new(12.4f, 0, -4.5f), 25, sound: SFX.tsg_hay_ontap);
        ground.Prop(Toy.BirdHouse(), new(-3, 0, 3.4f), scale: 1.3f, sound: SFX.tsg_incidental_birds);
        ground.Plant(Toy.AppleTree(), new(-10.5f, 0, 4));
        ground.Plant(Toy.Bush(), new(-6.5f, 0, 3.6f));
        ground.Plant(Toy.Bush(kind: 1), new(3.6f, 0, 3.6f), 1.3f);
        ground.Plant(Toy.CherryTree(), new(9.5f, 0, 4));

        var passing =
            ground.Trigger().Riders(TottleAnimations.Wave_Default).Moves("Wave", ground.Onlooker(Folk.Farmer, new(9.4f, 0, -4.2f), 205));
        passing.OnTrainEnter += () => PlaySoundOnTransform(SFX.tsg_chicken_idle_loop, run.Transform);
        passing.OnTrainExit += () => FadeOutSoundOnTransform(SFX.tsg_chicken_idle_loop, run.Transform, 1.5f);

        void Chicken(string species, Vector3 at, float yaw, float scale)
        {
            var toy = ground.Add(Toy.AnimalFigure(species), at, yaw, scale);
            toy.With<MobbiTouchInput>(input => input.IsDraggable = input.IsLongPressable = false);
            var chicken = toy.WithPassenger<ChickenTottle_TSG>(isAdult: false, chicken => chicken.Wandering = true);
            chicken.SteeredAiAgent!.Bounds = run;
        }
    }

    static (string, Vector3, float) Perch(string species, float x, float yaw) => (species, new(x, Rail, FenceAt), yaw);

    static readonly Model yard = Model.Of(b =>
    {
        b.Paint = Palette.Straw.Mix(Palette.Honey, .2f).Shine(.1f);
        b.Patch(new(11, 3), .05f);
        b.Paint = Palette.Carrot.Mix(Palette.Honey, .5f);
        for (int i = 0; i < 24; i++)
        {
            var grain = Angle.Way(i * 137.5f) * MathF.Sqrt(i / 24f);
            b.Ball(new(grain.X * 6, .07f, grain.Y * 2), new Vector3(.11f, .06f, .08f), 2);
        }
    });

    static readonly Model henHouse = Model.Of(b =>
    {
        b.Paint = Palette.Cocoa;
        foreach (var way in Angle.Around(4))
            using (b.At((way.X - way.Y) * .95f, 0, (way.X + way.Y) * .7f)) b.Block(new(.26f, .8f, .26f), .06f);
        b.Paint = Palette.Poppy;
        using (b.At(0, .7f, 0))
            b.Cutout(b.Closed(.1f, new(-1.25f, 0), new(1.25f, 0), new(1.25f, 1.5f), new(0, 2.4f), new(-1.25f, 1.5f)), 2, .1f);
        b.Paint = Palette.Milk;
        foreach (float side in (float[])[-1, 1])
            using (b.At(new Vector3(side * .76f, 2.66f, 0), roll: side * -36)) b.Box(new(2.05f, .22f, 2.4f), .09f);
        using (b.At(0, 1.5f, -1)) b.Cutout(Outline.Circle(default, .66f, b.Steps(24, 10)), .14f, .05f);
        b.Paint = Palette.Night.Shine(0);
        using (b.At(0, 1.5f, -1.04f)) b.Cutout(Outline.Circle(default, .52f, b.Steps(24, 10)), .12f, .02f);
        b.Paint = Palette.Honey;
        using var ramp = b.At(new Vector3(0, .46f, -1.65f), pitch: -33);
        b.Box(new(.9f, .1f, 1.6f), .04f);
        for (int i = -1; i <= 1; i++)
            using (b.At(0, .08f, i * .45f)) b.Box(new(.9f, .1f, .1f), .04f, 1);
    });
}
