using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>3D models of the shipwreck and its cannon.</summary>
static class Shipwreck
{
    static readonly Colour wood = new(0xB8784A);

    static readonly Clip capsizing = Clip.Once("Capsizing", seconds: 4, Capsize) with
    {
        Events = [(1.5f, PirateShip.PointOfNoReturnEvent), (3.9f, PirateShip.CapsizeCompleteEvent)],
    };

    static readonly Clip shaking = Clip.Loop("Shaking", seconds: 1, static (pose, t) => pose.Rotate(Joint.Body, z: 2 * SineWave(t, 8)));

    /// <summary>
    /// Shipwreck with the animation in which it capsizes. During the first 1.5 seconds of the animation, the ship stops tilting when the
    /// player releases it, but not later.
    /// </summary>
    public static Toy Ship => field ??= SeaEffects.CreateJointedToy("Ship", Model.Create(DrawShip), new AnimatorController("Wreck")
        .With(new AnimatorLayer("Whole", Else(capsizing) with { SpeedParameter = "capsizingSpeed" }))
        .With(new AnimatorLayer("Shaking", Else(shaking) with { SpeedParameter = "shakingSpeed" }) { IsAdditive = true }));

    public static Model Cannon => field ??= Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Sky, .2f))
            .AddTaperedTube(startRadius: .45f, endRadius: .33f, segments: 10, new(-.4f, .4f, .1f), new(.9f, .85f, -.5f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.2f, .25f, -.4f), new Vector3(.38f, .38f, .12f), detail: 4);
    });

    static void Capsize(Pose pose, float t)
    {
        float pitch = InterpolateKeys(t, (0, 0), (1.5f, -18), (2.6f, -75));
        float roll = InterpolateKeys(t, (0, -6), (1.5f, 8), (3, 14));
        pose.Rotate(Joint.Body, x: pitch, z: roll);
        pose.Move(Joint.Body, y: InterpolateKeys(t, (2, 0), (3.9f, -4)));
    }

    static void DrawShip(MeshBuilder mesh)
    {
        DrawHull(mesh);
        DrawPortholes(mesh);
        // The mast is at the stern, so that it does not hide the submarine.
        using var stern = mesh.PushTransform(-1.5f, 0, 0);
        DrawMast(mesh);
        DrawTornSail(mesh);
    }

    // Adds the hull to the mesh. It consists of layers, which become longer and wider towards the red rail at the top.
    static void DrawHull(MeshBuilder mesh)
    {
        const int Layers = 4;
        for (int i = 0; i < Layers; i++)
        {
            bool isRail = i == Layers - 1;
            mesh.Paint = (isRail ? Palette.Poppy : wood.Mix(Palette.Cocoa, i % 2 * .4f)).WithGloss(.2f);
            mesh.AddStandingBox(i * .12f, i * .55f, 0, new(4.4f + .75f * i, .62f, 1.8f + .25f * i), edgeRadius: .3f, steps: 3);
        }
        mesh.SetPaint(wood.WithGloss(.2f)).AddStandingBox(-2, 2.1f, 0, new(1.9f, 1.2f, 2.2f), edgeRadius: .2f);
        Vector3 bowspritFoot = new(3, 2, 0);
        mesh.AddTube(radius: .11f, segments: 8, bowspritFoot, bowspritFoot + new Vector3(1.6f, .9f, 0));
    }

    static void DrawPortholes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        for (int i = -2; i <= 2; i++) mesh.AddSphere(new(i * 1.05f + .2f, 1.4f, -1.15f), new Vector3(.2f, .2f, .08f), detail: 3);
    }

    static void DrawMast(MeshBuilder mesh)
    {
        mesh.Paint = wood.WithGloss(.2f);
        mesh.AddTube(radius: .15f, segments: 8, new(.2f, 2, .3f), new(.4f, 6.6f, .3f));
        mesh.AddTube(radius: .11f, segments: 8, new(-1.3f, 5.7f, .1f), new(2, 5.5f, .1f));
    }

    // Adds the stripes of the torn sail to the mesh. They end at different heights.
    static void DrawTornSail(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++)
        {
            int tear = i * i % 3;
            mesh.SetPaint((i % 2 == 0 ? Palette.Milk : Palette.Poppy).WithGloss(.1f));
            mesh.AddBox(.35f + i * .58f, 4.7f - .04f * i + .12f * tear, 0, new(.6f, 1.8f - .24f * tear, .12f), edgeRadius: .05f);
        }
    }
}
