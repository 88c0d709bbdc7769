using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>3D model of a cooked fish on a stick, which can wriggle and turn over the fire.</summary>
static class CookedFish
{
    const float WriggleSeconds = 1.2f;

    /// <summary>Golden brown colour of the cooked fish and its crumbs.</summary>
    public static readonly Colour Colour = new(0xF0BE72);

    /// <summary>Cooked fish on a stick. The pivot is near the end of the stick.</summary>
    public static readonly Toy Toy = new()
    {
        Name = "Cooked fish",
        CollisionShapes = [CollisionShape.Box(new(2.2f, 1.3f, 1), new(0, .75f, 0))],
        Model = Model.Create(Draw),
        Controller = new("Cooked fish", new AnimatorLayer("All",
            WhenTriggered("DoSignal", Clip.Once("Wriggle", WriggleSeconds, AnimateWriggle)),
            While("IsCooking", Clip.Loop("Cooking", seconds: 2, AnimateTurningOverFire)),
            Else(ObjectClips.Resting)))
        {
            Bools = ["IsCooking"],
            Triggers = ["DoSignal"],
        },
    };

    static void AnimateWriggle(Pose pose, float t)
    {
        pose.Rotate(Joint.Root, z: 30 * SineWave(t, 2.5f) * (1 - t / WriggleSeconds));
        pose.Move(Joint.Root, y: .35f * (Arc(t, 0, .4f) + Arc(t, .4f, .8f)));
    }

    static void AnimateTurningOverFire(Pose pose, float t) => pose.Rotate(Joint.Root, y: 22 * SineWave(t, .5f), z: 4 * SineWave(t, 1));

    static void Draw(MeshBuilder mesh)
    {
        DrawStick(mesh);
        using var _ = mesh.PushTransform(0, .8f, 0);
        DrawFishBody(mesh);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .4f);
        DrawGrillMarks(mesh);
        DrawEye(mesh);
    }

    static void DrawStick(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.WithGlow(.3f, coloured: true);
        mesh.AddTube(radius: .05f, segments: 6, new(0, -.3f, 0), new(0, .7f, 0));
    }

    static void DrawFishBody(MeshBuilder mesh)
    {
        mesh.Paint = Colour.WithGloss(.5f);
        mesh.AddSphere(default, new Vector3(.72f, .4f, .22f));
        var tail = mesh.RoundedOutline(.07f, new(.55f, 0), new(1.1f, -.38f), new(.98f, 0), new(1.1f, .38f));
        mesh.AddExtruded(tail, thickness: .12f, edgeRadius: .05f);
    }

    static void DrawGrillMarks(MeshBuilder mesh)
    {
        foreach (float x in (float[])[-.14f, .08f, .3f])
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), roll: -15);
            mesh.AddSphere(default, new Vector3(.04f, .3f, .24f), detail: 4);
        }
    }

    static void DrawEye(MeshBuilder mesh) => mesh.AddSphere(new(-.44f, .08f, 0), new Vector3(.06f, .06f, .2f), detail: 4);
}
