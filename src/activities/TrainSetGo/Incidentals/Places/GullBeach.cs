using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Builds a beach with gulls on posts and a sand castle.</summary>
static class GullBeach
{
    public static void Build(WaysideGround ground)
    {
        ground.AddFlock(SFX.tsg_seagull_oneshot,
            AddPost(-9, -3.6f, 1.3f, 150), AddPost(-6.8f, -3.4f, .8f, 200), AddPost(-4.6f, -3.7f, 1.1f, 160));
        ground.AddFlock(SFX.tsg_seagull_oneshot, AddPost(4, 3, 3.2f, 160), AddPost(6.6f, 3.2f, 4.2f, 200), AddPost(8.8f, -3.8f, 1.2f, 215));
        ground.AddGreeter(Toy.SandCastle(), new(1, 0, -5.6f), scale: .6f);
        ground.AddGreeter(Toy.Bucket(), new(5.8f, 0, -6.8f), scale: .8f);
        ground.AddGreeter(Toy.Animal("crab"), new(-3, 0, -6.6f), yaw: 170);
        ground.AddGreeter(Toy.Person(Characters.Swimmer), new(3.8f, 0, -5.4f), yaw: 200);
        ground.AddTrigger(riders: TottleAnimations.Celebrate_Train);

        // Adds a post and returns the perch of a gull on top of it.
        (string Species, Vector3 Position, float Yaw) AddPost(float x, float z, float height, float yaw)
        {
            var post = Model.Create(mesh =>
            {
                mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .25f).WithGloss(.3f))
                    .AddRevolved(16, .1f, new(.46f, 0), new(.44f, height), new(0, height));
                using (mesh.PushTransform(0, height - .5f, 0)) mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddFlatRing(.46f, .09f);
            });
            ground.AddGreeter(new() { Name = "Post", Model = post }, new(x, 0, z));
            return ("seagull", new(x, height, z), yaw);
        }
    }
}
