using static Toybox.AnimatorState;

namespace Mobbi.UnderTheSea;

/// <summary>3D models for the creature garden: the rock under the base plate, the flower stalk and the clump of seaweed.</summary>
static class GardenModels
{
    public static readonly Colour Mint = new(0x50E0B8);
    public static readonly Colour Weed = new(0x60D860);

    static readonly Clip wobbling =
        Clip.Once("wobble", seconds: .9f, static (pose, t) => pose.Squash(Joint.Body, .3f * Curves.DampedOscillation(t)));

    static readonly Clip swaying =
        Clip.Loop("Idle", seconds: 4, static (pose, t) => pose.Rotate(Joint.Body, z: 4 * Curves.SineWave(t, .25f)));

    static readonly AnimatorLayer clumpMovements =
        new("Whole", WhenTriggered("wobble", wobbling) with { BlendSeconds = .03f }, Else(swaying));

    public static Model Rock => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0x8878C8).WithGloss(.2f);
        mesh.AddStandingBox(new(8.8f, .4f, 3.4f), edgeRadius: .2f, steps: 3);
        mesh.Paint = Mint.Unlit();
        for (int i = -5; i <= 5; i++) mesh.AddSphere(new(i * Grid.PegSpacing, .2f, -1.7f), radius: .1f, detail: 3);
    });

    public static Model FlowerStalk => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0x38A890).WithGloss(.4f);
        mesh.AddTube(9, static progress => .3f - .1f * progress, new(.2f, 0, 0), new(-.15f, .6f, 0), new(0, 1.3f, 0));
        mesh.ForBothSides(58, roll => DrawLeaf(mesh, roll));
    });

    static void DrawLeaf(MeshBuilder mesh, float roll)
    {
        using var _ = mesh.PushTransform(new Vector3(.1f, .15f, 0), roll: roll);
        mesh.AddSphere(new(0, .55f, 0), new Vector3(.24f, .6f, .12f), detail: 4);
    }

    public static Toy SeaweedClump =>
        field ??= SeaEffects.CreateJointedToy("Clump", Model.Create(DrawClump), new AnimatorController("Clump").With(clumpMovements));

    static void DrawClump(MeshBuilder mesh)
    {
        mesh.Paint = Weed.WithGloss(.5f);
        for (int i = -2; i <= 2; i++)
        {
            // The outer leaves are smaller, lean outward and stand further to the front.
            int parabola = i * i;
            Vector3 position = new(i * .2f, 0, parabola * -.06f);
            using var _ = mesh.PushTransform(position, roll: i * -11, scale: 1.25f - .08f * parabola);
            CreatureBricks.AddFrond(mesh, height: 1.9f);
        }
    }
}
