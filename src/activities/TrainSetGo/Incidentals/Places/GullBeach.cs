using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Gulls on posts keep an eye on a child's sand castle.</summary>
static class GullBeach
{
    public static void Furnish(WaysideGround ground)
    {
        ground.Flock(SFX.tsg_seagull_oneshot, 1.45f,
            Post(-9, -3.6f, 1.3f, 150), Post(-6.8f, -3.4f, .8f, 200), Post(-4.6f, -3.7f, 1.1f, 160));
        ground.Flock(SFX.tsg_seagull_oneshot, 1.45f, Post(4, 3, 3.2f, 160), Post(6.6f, 3.2f, 4.2f, 200), Post(8.8f, -3.8f, 1.2f, 215));
        ground.Prop(Toy.SandCastle(), new(1, 0, -5.6f), scale: .6f, sound: "sfx_sand_dust");
        ground.Prop(Toy.Bucket(), new(5.8f, 0, -6.8f), scale: .8f, sound: SFX.tsg_bucket_ontap);
        ground.Animal("crab", new(-3, 0, -6.6f), 170);
        ground.Trigger().Riders(TottleAnimations.Celebrate_Train).Moves("Wave", ground.Onlooker(Folk.Swimmer, new(3.8f, 0, -5.4f), 200));

        (string, Vector3, float) Post(float x, float z, float high, float yaw)
        {
            ground.Prop(new() { Name = "Post", Model = Model.Of(b => DrawPost(b, high)) }, new(x, 0, z), sound: "sfx_wood_knock");
            return ("seagull", new(x, high, z), yaw);
        }
    }

    static void DrawPost(MeshBuilder b, float high)
    {
        b.In(Palette.Cocoa.Mix(Palette.Straw, .25f).Shine(.3f)).Turn(16, .1f, new(.46f, 0), new(.44f, high), new(0, high));
        using (b.At(0, high - .5f, 0)) b.In(Palette.Milk.Shine(.1f)).Ring(.46f, .09f);
    }
}
