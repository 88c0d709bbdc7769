using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Adds a forest clearing with birds on logs and branches.</summary>
static class Glade
{
    static readonly Vector3 logPosition = new(-5.5f, 0, -4.4f);
    static readonly Vector3 stumpPosition = new(3.6f, 0, -4.6f);
    static readonly Vector3 treePosition = new(8.5f, 0, 3.6f);

    public static void Build(WaysideGround ground)
    {
        ground.AddPatch(Palette.Lime.Mix(Palette.Honey, .25f).WithGloss(.1f), new(0, 0, -5.8f), new(11, 2.8f));
        ground.AddTappableToy(Toy.Log(length: 5), logPosition);
        ground.AddTappableToy(Toy.Stump(), stumpPosition, scale: 1.3f);
        ground.AddTappableToy(oldTree, treePosition);
        AddBirds(ground);
        ground.AddTrigger(radius: 20, sound: SFX.tsg_incidental_forest);
        ground.AddTrigger(riderAnimation: TottleAnimations.Wave_Default);
        ground.AddTappableToy(Toy.Animal("hedgehog"), new(-.6f, 0, -6.6f), yaw: 140);
        ground.AddTappableToy(Toy.Animal("squirrel"), new(7.6f, 0, -5.8f), yaw: 215);
        ground.AddTappableToy(Toy.Mushroom(), new(-8.6f, 0, -7), scale: .9f);
        ground.AddTappableToy(Toy.Mushroom(), new(-7.4f, 0, -7), scale: .6f);
        ground.AddTappableToy(Toy.Mushroom(), new(5.4f, 0, -7), scale: .8f);
    }

    // Adds birds on the log, on the stump, and on the branch of the old tree.
    static void AddBirds(WaysideGround ground)
    {
        ground.AddFlock(SFX.tsg_incidental_birds,
            (Species: "robin", GetLogPosition(x: -7), Yaw: 150),
            (Species: "budgie", GetLogPosition(logPosition.X), Yaw: 185),
            (Species: "robin", GetLogPosition(x: -4), Yaw: 210));
        ground.AddFlock(SFX.tsg_incidental_birds,
            (Species: "budgie", stumpPosition with { Y = 1.1f }, Yaw: 200),
            (Species: "robin", GetBranchPosition(x: 2.8f), Yaw: 160));
        ground.AddFlock("vo_owl", (Species: "owl", GetBranchPosition(x: 6.2f), Yaw: 185));

        static Vector3 GetLogPosition(float x) => new(x, 1.05f, logPosition.Z);

        static Vector3 GetBranchPosition(float x) => new(x, 5.2f, treePosition.Z);
    }

    // Model of a tree with a long branch on the left, on which birds sit.
    static readonly Toy oldTree = new()
    {
        Name = "Old tree", CollisionShapes = [CollisionShape.Capsule(radius: .8f, height: 8, new(0, 4, 0))],
        Model = Model.Create(DrawOldTree),
    };

    static void DrawOldTree(MeshBuilder mesh)
    {
        Vector3[] branch = [new(0, 4.2f, 0), new(-1.4f, 4.9f, 0), new(-4, 4.98f, 0), new(-6.6f, 5.05f, 0)];
        Vector4[] crown = [new(0, .5f, 0, 2), new(-1.8f, 0, 0, 1.4f), new(1.9f, -.4f, 0, 1.7f), new(.2f, -.7f, -.7f, 1.3f)];
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f))
            .AddRevolved(segments: 16, Outline.SmoothOpen(new(1.2f, 0), new(.75f, .7f), new(.6f, 3), new(.55f, 7.5f)));
        mesh.AddTube(segments: 8, static t => .34f - .14f * t, branch);
        using (mesh.PushTransform(.3f, 8.4f, .4f)) mesh.SetPaint(Palette.Leaf.WithGloss(.55f)).AddMetaballs(crown, blendDistance: .3f);
    }
}
