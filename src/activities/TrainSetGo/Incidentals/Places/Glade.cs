using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Builds a forest clearing with birds on logs and branches.</summary>
static class Glade
{
    public static void Build(WaysideGround ground)
    {
        ground.AddPatch(Palette.Lime.Mix(Palette.Honey, .25f).WithGloss(.1f), new(0, 0, -5.8f), new(11, 2.8f));
        ground.AddGreeter(Toy.Log(length: 5), new(-5.5f, 0, -4.4f));
        ground.AddGreeter(Toy.Stump(), new(3.6f, 0, -4.6f), scale: 1.3f);
        ground.AddGreeter(new() { Name = "Old tree", Model = oldTree, CollisionShapes = [CollisionShape.Capsule(.8f, 8, new(0, 4, 0))] },
            new(8.5f, 0, 3.6f));
        ground.AddFlock(SFX.tsg_incidental_birds,
            ("robin", new(-7, 1.05f, -4.4f), 150), ("budgie", new(-5.5f, 1.05f, -4.4f), 185), ("robin", new(-4, 1.05f, -4.4f), 210));
        ground.AddFlock(SFX.tsg_incidental_birds, ("budgie", new(3.6f, 1.1f, -4.6f), 200), ("robin", new(2.8f, 5.2f, 3.6f), 160));
        ground.AddFlock("vo_owl", ("owl", new(6.2f, 5.2f, 3.6f), 185));
        ground.AddTrigger(radius: 20, sound: SFX.tsg_incidental_forest);
        ground.AddTrigger(riders: TottleAnimations.Wave_Default);
        ground.AddGreeter(Toy.Animal("hedgehog"), new(-.6f, 0, -6.6f), yaw: 140);
        ground.AddGreeter(Toy.Animal("squirrel"), new(7.6f, 0, -5.8f), yaw: 215);
        foreach (var (x, size) in new[] { (-8.6f, .9f), (-7.4f, .6f), (5.4f, .8f) })
            ground.AddGreeter(Toy.Mushroom(), new(x, 0, -7), scale: size);
    }

    // Model of a tree with a long branch on the left, on which birds sit.
    static readonly Model oldTree = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f))
            .AddRevolved(16, Outline.SmoothOpen(new(1.2f, 0), new(.75f, .7f), new(.6f, 3), new(.55f, 7.5f)));
        mesh.AddTube(8, static t => .34f - .14f * t, new(0, 4.2f, 0), new(-1.4f, 4.9f, 0), new(-4, 4.98f, 0), new(-6.6f, 5.05f, 0));
        using (mesh.PushTransform(.3f, 8.4f, .4f))
            mesh.SetPaint(Palette.Leaf.WithGloss(.55f))
                .AddMetaballs([new(0, .5f, 0, 2), new(-1.8f, 0, 0, 1.4f), new(1.9f, -.4f, 0, 1.7f), new(.2f, -.7f, -.7f, 1.3f)], .3f);
    });
}
