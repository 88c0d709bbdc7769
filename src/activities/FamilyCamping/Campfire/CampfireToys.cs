using SkiaSharp;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>Models of the campfire and the cooked fish, and textures for the door of the tent.</summary>
static class CampfireToys
{
    /// <summary>Colour of the cooked fish.</summary>
    public static readonly Colour CookedFishColour = new(0xF0BE72);

    public static readonly Toy Hearth = new()
    {
        Name = "Campfire",
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.7f, 2), new(0, .85f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawAsh(mesh);
            DrawStoneRing(mesh);
            DrawLogs(mesh);
        }),
    };

    /// <summary>Model of a cooked fish on a stick. The origin is near the end of the stick.</summary>
    public static readonly Toy CookedFish = new()
    {
        Name = "Cooked fish",
        CollisionShapes = [CollisionShape.Box(new(2.2f, 1.3f, 1), new(0, .75f, 0))],
        Model = Model.Create(DrawCookedFish),
        Controller = new("Cooked fish", new AnimatorLayer("All",
            WhenTriggered("DoSignal", Clip.Once("Wriggle", WriggleSeconds, AnimateWriggle)),
            While("IsCooking", Clip.Loop("Cooking", seconds: 2, AnimateTurningOverFire)),
            Else(ObjectClips.Resting)))
        {
            Bools = ["IsCooking"],
            Triggers = ["DoSignal"],
        },
    };

    /// <summary>Texture of the tent's door with the silhouette of a sleeping child.</summary>
    public static readonly Texture TentWithSleepingChild = CreateDoor(sleeperScale: .78f, hasTeddy: true);

    /// <summary>Texture of the tent's door with the silhouette of a sleeping adult.</summary>
    public static readonly Texture TentWithSleepingAdult = CreateDoor(sleeperScale: 1, hasTeddy: false);

    const float WriggleSeconds = 1.2f;

    static void AnimateWriggle(Pose pose, float t)
    {
        pose.Rotate(Joint.Root, z: 30 * SineWave(t, 2.5f) * (1 - t / WriggleSeconds));
        pose.Move(Joint.Root, y: .35f * (Arc(t, 0, .4f) + Arc(t, .4f, .8f)));
    }

    static void AnimateTurningOverFire(Pose pose, float t) => pose.Rotate(Joint.Root, y: 22 * SineWave(t, .5f), z: 4 * SineWave(t, 1));

    static void DrawAsh(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .4f).WithGloss(0);
        mesh.AddSphere(default, new Vector3(1.15f, .1f, 1.15f), detail: 5);
    }

    static void DrawStoneRing(MeshBuilder mesh)
    {
        const float Radius = 1.25f;
        mesh.Paint = new Colour(0xB8B0BC).WithGloss(.2f);
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * Radius, .12f, direction.Y * Radius), new Vector3(.36f, .26f, .34f), detail: 4);
    }

    // Adds the geometry of the logs of the campfire, which lean against each other.
    static void DrawLogs(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f);
        foreach (var direction in Angle.Directions(5, startAngle: 20))
        {
            Vector3 foot = new(direction.X * .85f, .15f, direction.Y * .85f);
            Vector3 top = new(direction.X * .14f, .85f, direction.Y * .14f);
            mesh.AddTube(radius: .17f, segments: 8, foot, top);
        }
    }

    static void DrawCookedFish(MeshBuilder mesh)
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
        mesh.Paint = CookedFishColour.WithGloss(.5f);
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

    /// <summary>Draws the closed door of the tent, lit from inside, with the silhouette of a sleeping figure.</summary>
    /// <param name="sleeperScale">Scale of the figure.</param>
    /// <param name="hasTeddy">Whether a teddy lies next to the figure.</param>
    static Texture CreateDoor(float sleeperScale, bool hasTeddy) => Texture.FromDrawing(width: 320, height: 256, canvas =>
    {
        SKColor lamplight = new(0xFFFFC45E);
        SKColor shadow = new(0xFF9C4E2E);
        using var paint = new SKPaint { IsAntialias = true, Color = lamplight };
        using var door = SKPath.ParseSvgPathData("M160 0 L320 256 H0 Z");
        canvas.DrawPath(door, paint);

        canvas.Translate(160, 252);
        canvas.Scale(sleeperScale);
        paint.Color = shadow;
        DrawSleeper(canvas, paint);
        if (hasTeddy) DrawTeddy(canvas, paint);
        paint.Color = lamplight;
        DrawSleepingFace(canvas, paint);
    });

    static void DrawSleeper(SKCanvas canvas, SKPaint paint)
    {
        canvas.DrawCircle(-62, -52, radius: 40, paint);
        canvas.DrawOval(42, -30, 76, 32, paint);
        canvas.DrawRoundRect(-122, -18, 240, 18, 9, 9, paint);
    }

    static void DrawTeddy(SKCanvas canvas, SKPaint paint)
    {
        canvas.DrawCircle(14, -76, radius: 21, paint);
        canvas.DrawCircle(-3, -95, radius: 9, paint);
        canvas.DrawCircle(31, -95, radius: 9, paint);
    }

    static void DrawSleepingFace(SKCanvas canvas, SKPaint paint)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = 5;
        paint.StrokeCap = SKStrokeCap.Round;
        using var eyesAndMouth = SKPath.ParseSvgPathData("M-86 -60 q8 9 16 0 M-56 -60 q8 9 16 0 M-69 -38 q6 5 12 0");
        canvas.DrawPath(eyesAndMouth, paint);
    }
}
