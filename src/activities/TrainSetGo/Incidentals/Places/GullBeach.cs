using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Adds a beach with a sandcastle and gulls on posts.</summary>
static class GullBeach
{
    public static void Build(WaysideGround ground)
    {
        ground.AddFlock(SFX.tsg_seagull_oneshot,
            AddPost(x: -9, z: -3.6f, height: 1.3f, gullYaw: 150),
            AddPost(x: -6.8f, z: -3.4f, height: .8f, gullYaw: 200),
            AddPost(x: -4.6f, z: -3.7f, height: 1.1f, gullYaw: 160));
        ground.AddFlock(SFX.tsg_seagull_oneshot,
            AddPost(x: 4, z: 3, height: 3.2f, gullYaw: 160),
            AddPost(x: 6.6f, z: 3.2f, height: 4.2f, gullYaw: 200),
            AddPost(x: 8.8f, z: -3.8f, height: 1.2f, gullYaw: 215));
        ground.AddTappableToy(Toy.SandCastle(), new(1, 0, -5.6f), scale: .6f);
        ground.AddTappableToy(Toy.Bucket(), new(5.8f, 0, -6.8f), scale: .8f);
        ground.AddTappableToy(Toy.Animal("crab"), new(-3, 0, -6.6f), yaw: 170);
        ground.AddTappableToy(Toy.Person(Characters.Swimmer), new(3.8f, 0, -5.4f), yaw: 200);
        ground.AddTrigger(riderAnimation: TottleAnimations.Celebrate_Train);

        // Adds a wooden post to the beach, and returns the perch of a gull on top of it.
        (string Species, Vector3 Position, float Yaw) AddPost(float x, float z, float height, float gullYaw)
        {
            ground.AddTappableToy(new() { Name = "Post", Model = CreatePost(height) }, new(x, 0, z));
            return ("seagull", new(x, height, z), gullYaw);
        }
    }

    // Creates the model of a wooden post with a rope around it.
    static Model CreatePost(float height) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .25f).WithGloss(.3f))
            .AddRevolved(segments: 16, edgeRadius: .1f, new(.46f, 0), new(.44f, height), new(0, height));
        using (mesh.PushTransform(0, height - .5f, 0))
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddFlatRing(radius: .46f, thickness: .09f);
    });
}
