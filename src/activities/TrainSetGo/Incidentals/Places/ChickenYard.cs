using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Adds a chicken run beside the railway line, with small birds on its fence.</summary>
static class ChickenYard
{
    const float FenceZ = -2.8f;
    const float RailHeight = 1.2f;

    public static void Build(WaysideGround ground)
    {
        ground.AddPatch(Palette.Straw.Mix(Palette.Honey, .2f).WithGloss(.1f), new(0, 0, -6.2f), new(11, 3));
        for (int i = -2; i <= 2; i++) ground.AddTappableToy(Toy.Fence(hasLastPost: i == 2), new(i * Grid.TileSize, 0, FenceZ));
        ground.AddFlock(SFX.tsg_incidental_birds,
            CreatePerchedBird("robin", x: -7, yaw: 150),
            CreatePerchedBird("budgie", x: -4.9f, yaw: 200),
            CreatePerchedBird("robin", x: -2.9f, yaw: 165));
        ground.AddFlock(SFX.tsg_incidental_birds,
            CreatePerchedBird("budgie", x: 2.9f, yaw: 150),
            CreatePerchedBird("crow", x: 4.9f, yaw: 205),
            CreatePerchedBird("budgie", x: 7, yaw: 215));

        var run = AddChickenRun(ground);
        ground.Add(Toy.House(Palette.Poppy, Palette.Milk, Palette.Night), new(-10.4f, 0, -5.4f), yaw: -20, scale: .45f)
            .AddTapResponse(SFX.tsg_chicken_cluck);
        ground.AddTappableToy(Toy.Person(Characters.Farmer), new(9.4f, 0, -4.2f), yaw: 205);

        var trigger = ground.AddTrigger(riderAnimation: TottleAnimations.Wave_Default);
        trigger.OnTrainEnter += () => PlaySoundOnTransform(SFX.tsg_chicken_idle_loop, run.Transform);
        trigger.OnTrainExit += () => FadeOutSoundOnTransform(SFX.tsg_chicken_idle_loop, run.Transform, duration: 1.5f);
    }

    static (string Species, Vector3 Position, float Yaw) CreatePerchedBird(string species, float x, float yaw) =>
        (species, new(x, RailHeight, FenceZ), yaw);

    // Adds the area in which the chickens can walk, and the chickens.
    static AgentBounds AddChickenRun(WaysideGround ground)
    {
        var run = ground.Object.AddChild("Run", new(0, 0, -6.2f)).Add<AgentBounds>();
        run.width = 11;
        run.depth = 3.4f;
        AddChicken("hen", new(-3.5f, 0, -6), yaw: 120, scale: 1.35f);
        AddChicken("rooster", new(1, 0, -5.2f), yaw: 220, scale: 1.35f);
        AddChicken("hen", new(4.5f, 0, -7), yaw: 250, scale: 1.25f);
        AddChicken("chick", new(-1.5f, 0, -7.4f), yaw: 100, scale: 1.2f);
        AddChicken("chick", new(2.4f, 0, -7.6f), yaw: 260, scale: 1.2f);
        return run;

        void AddChicken(string species, Vector3 position, float yaw, float scale)
        {
            var sceneObject = ground.Add(Toy.AnimalFigure(species), position, yaw, scale);
            sceneObject.Add<MobbiTouchInput>(input =>
            {
                input.IsLongPressable = false;
                input.IsDraggable = false;
            });
            var chicken = sceneObject.AddStationFigure<ChickenTottle_TSG>(isAdult: false, chicken => chicken.Wandering = true);
            chicken.SteeredAiAgent!.Bounds = run;
        }
    }
}
