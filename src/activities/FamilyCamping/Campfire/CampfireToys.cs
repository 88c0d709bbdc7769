using SkiaSharp;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>Models of the campfire and the cooked fish, and the images in the door of the tent.</summary>
static class CampfireToys
{
    /// <summary>Colour of the cooked fish.</summary>
    public static readonly Colour Roast = new(0xF0BE72);

    public static readonly Toy Hearth = new()
    {
        Name = "Campfire",
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.7f, 2), new(0, .85f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .4f).WithGloss(0);
            mesh.AddSphere(default, new Vector3(1.15f, .1f, 1.15f), detail: 5);
            mesh.Paint = new Colour(0xB8B0BC).WithGloss(.2f);
            foreach (var direction in Angle.Directions(10))
                mesh.AddSphere(new(direction.X * 1.25f, .12f, direction.Y * 1.25f), new Vector3(.36f, .26f, .34f), detail: 4);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f);
            foreach (var direction in Angle.Directions(5, from: 20))
                mesh.AddTube(.17f, 8, new(direction.X * .85f, .15f, direction.Y * .85f), new(direction.X * .14f, .85f, direction.Y * .14f));
        }),
    };

    /// <summary>Cooked fish on a stick. The origin is near the end of the stick.</summary>
    public static readonly Toy CookedFish = new()
    {
        Name = "Cooked fish",
        CollisionShapes = [CollisionShape.Box(new(2.2f, 1.3f, 1), new(0, .75f, 0))],
        Model = Model.Create(DrawCookedFish),
        Controller = new("Cooked fish", new AnimatorLayer("All", WhenTriggered("DoSignal", Clip.Once("Wriggle", 1.2f, (pose, t) =>
            {
                pose.Rotate(Joint.Root, z: 30 * SineWave(t, 2.5f) * (1 - t / 1.2f));
                pose.Move(Joint.Root, y: .35f * (Arc(t, 0, .4f) + Arc(t, .4f, .8f)));
            })),
            While("IsCooking",
            Clip.Loop("Cooking", 2, (pose, t) => pose.Rotate(Joint.Root, y: 22 * SineWave(t, .5f), z: 4 * SineWave(t, 1)))),
            Else(ObjectClips.Resting)))
        {
            Bools = ["IsCooking"],
            Triggers = ["DoSignal"],
        },
    };

    /// <summary>Texture of the tent's door with the shadow of a sleeping child.</summary>
    public static readonly Texture SleepingChild = CreateDoor(size: .78f, hasTeddy: true);

    /// <summary>Texture of the tent's door with the shadow of a sleeping adult.</summary>
    public static readonly Texture SleepingParent = CreateDoor(size: 1, hasTeddy: false);

    static void DrawCookedFish(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.WithGlow(.3f, coloured: true);
        mesh.AddTube(.05f, 6, new(0, -.3f, 0), new(0, .7f, 0));
        using var _ = mesh.PushTransform(0, .8f, 0);
        mesh.Paint = Roast.WithGloss(.5f);
        mesh.AddSphere(default, new Vector3(.72f, .4f, .22f));
        mesh.AddExtruded(mesh.RoundedOutline(.07f, new(.55f, 0), new(1.1f, -.38f), new(.98f, 0), new(1.1f, .38f)), .12f, .05f);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .4f);
        foreach (float x in (float[])[-.14f, .08f, .3f])
            using (mesh.PushTransform(new Vector3(x, 0, 0), roll: -15)) mesh.AddSphere(default, new Vector3(.04f, .3f, .24f), detail: 4);
        mesh.AddSphere(new(-.44f, .08f, 0), new Vector3(.06f, .06f, .2f), detail: 4);
    }

    /// <summary>Draws the closed door of the tent, lit from inside, with the shadow of a sleeping figure.</summary>
    static Texture CreateDoor(float size, bool hasTeddy) => Texture.FromDrawing(320, 256, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xFFFFC45E) };
        using var cloth = SKPath.ParseSvgPathData("M160 0 L320 256 H0 Z");
        canvas.DrawPath(cloth, paint);
        canvas.Translate(160, 252);
        canvas.Scale(size);
        paint.Color = new(0xFF9C4E2E);
        canvas.DrawCircle(-62, -52, 40, paint);
        canvas.DrawOval(42, -30, 76, 32, paint);
        canvas.DrawRoundRect(-122, -18, 240, 18, 9, 9, paint);
        if (hasTeddy)
            foreach (var (x, y, radius) in new[] { (14, -76, 21), (-3, -95, 9), (31, -95, 9) }) canvas.DrawCircle(x, y, radius, paint);
        paint.Color = new(0xFFFFC45E);
        paint.IsStroke = true;
        paint.StrokeWidth = 5;
        paint.StrokeCap = SKStrokeCap.Round;
        using var face = SKPath.ParseSvgPathData("M-86 -60 q8 9 16 0 M-56 -60 q8 9 16 0 M-69 -38 q6 5 12 0");
        canvas.DrawPath(face, paint);
    });
}
