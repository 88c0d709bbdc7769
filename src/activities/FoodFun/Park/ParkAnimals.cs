namespace Mobbi.FoodFun;

/// <summary>Creates the pug, squirrel and bird in the park, with their paths.</summary>
static class ParkAnimals
{
    /// <summary>Adds the pug, which walks around in front of the pizza stall.</summary>
    public static PizzaParkPug AddPug(ParkScene scene)
    {
        var toy = scene.Add(Toy.Animal("pug"), new(.7f, 0, ParkScene.FrontZ), yaw: 235, name: "Pug");
        toy.Require<Animator>().Controller = FoodAnimators.Pug;
        var pug = toy.AddCharacter<PizzaParkPug>();
        pug.zPos = ParkScene.FrontZ;
        pug.walkMaxSpeed = 3;
        pug.eatingParticles = toy.AddCrumbs();
        pug.paths =
        [
            AddPath(scene,
                new(.7f, 0, ParkScene.FrontZ, Yaw: 90),
                new(1.5f, 0, -1.2f, Yaw: 20),
                new(1.1f, 0, -.9f, Yaw: 300),
                new(.5f, 0, -1.2f, Yaw: 250)),
            AddPath(scene,
                new(.5f, 0, -1.2f, Yaw: 90),
                new(1, 0, -1.6f, Yaw: 120),
                new(1.7f, 0, -1.4f, Yaw: 0),
                new(1.2f, 0, -1.1f, Yaw: 290)),
        ];
        return pug;
    }

    /// <summary>Adds the squirrel, which starts out on a tree stump.</summary>
    public static void AddSquirrel(ParkScene scene)
    {
        PathPoint stump = new(3.9f, .42f, -1.6f, Yaw: 200);
        PathPoint ground = new(1.4f, 0, -1.5f, Yaw: 290);
        PathPoint roof = new(.1f, 3.47f, 2.9f, Yaw: 190);
        scene.Add(Toy.Stump(), new(stump.X, 0, stump.Z)).AddTapResponse(sound: "sfx_wood_knock");
        var toy = scene.Add(Toy.Animal("squirrel"), new(stump.X, stump.Y, stump.Z), stump.Yaw, name: "Squirrel");
        var squirrel = toy.AddCharacter<Squirrel>();
        squirrel.jumpClip = Sound.GetClip("sfx_hop");
        squirrel.callClip = Sound.GetClip("squirrel_call");
        // Paths of the squirrel. The first path leads down past the pug, the second up to the roof of the stall, where the pug cannot reach
        // the squirrel, and the third back to the start.
        squirrel.paths =
        [
            AddPath(scene,
                stump,
                new(2.7f, 0, -1.4f, Yaw: 260),
                new(2, 0, -1.7f, Yaw: 270),
                ground),
            AddPath(scene,
                ground,
                new(1.3f, 0, -.4f, Yaw: 340),
                new(.3f, .9f, 1.15f, Yaw: 330),
                roof),
            AddPath(scene,
                roof,
                new(1.1f, 0, 1.2f, Yaw: 140),
                new(1.9f, 0, -.3f, Yaw: 130),
                new(2.7f, 0, -1, Yaw: 110),
                stump with { Yaw = 120 }),
        ];
    }

    /// <summary>Adds the bird on its perch.</summary>
    public static void AddBird(ParkScene scene, BaseSnapPeg perch)
    {
        var toy = scene.Add(Toy.Animal("robin"), perch.Transform.Position, yaw: 215, scale: 1.6f, name: "Bird");
        toy.Require<Animator>().Controller = FoodAnimators.Bird;
        var bird = toy.AddCharacter<Bird>();
        bird.flyingSquawkClip = Sound.GetClip("robin_chirp");
        bird.activePeg = perch;
        // This is just below the upper edge of the screen, where the bird waits while a character sits on its perch.
        bird.maxHeight = 3.8f;
    }

    static SquirrelPath AddPath(ParkScene scene, params PathPoint[] points)
    {
        var path = scene.Add("Path");
        return path.Add<SquirrelPath>(component => component.wayPoints = [.. points.Select(AddWayPoint)]);

        Transform AddWayPoint(PathPoint point) => scene.AddMarker("Way point", new(point.X, point.Y, point.Z), point.Yaw);
    }

    readonly record struct PathPoint(float X, float Y, float Z, float Yaw);
}
